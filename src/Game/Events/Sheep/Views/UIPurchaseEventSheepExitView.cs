namespace Game.Events.Sheep;

/// <summary>Asks before the player leaves a heap of the sheep event, which stays as it is.</summary>
public sealed class UIPurchaseEventSheepExitView : SheepExitView
{
    protected override void Exit()
    {
        SheepEvent.Current.ShowMap(isAfterWin: false);
        SheepSystem.GetInstance().Report(BIEventHelper.TreadResult.Left);
    }
}
