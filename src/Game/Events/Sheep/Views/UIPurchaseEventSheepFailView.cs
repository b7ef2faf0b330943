namespace Game.Events.Sheep;

/// <summary>A loss in the sheep event costs nothing.</summary>
public sealed class UIPurchaseEventSheepFailView() : SheepResultView(isWon: false)
{
    protected override void OnOpenFunction()
    {
        base.OnOpenFunction();
        BIEventHelper.SendSheepResult(Model.Level, isSuccessed: false);
    }
}
