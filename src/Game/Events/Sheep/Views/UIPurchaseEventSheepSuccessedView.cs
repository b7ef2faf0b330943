/*
 * Fixes the shared result screen to its winning form.
 */
namespace Game.Events.Sheep;

public sealed class UIPurchaseEventSheepSuccessedView() : SheepResultView(isWon: true);
