public sealed class UIPurchaseEventSheepSuccessedView() : SheepResultView(isWon: true);
