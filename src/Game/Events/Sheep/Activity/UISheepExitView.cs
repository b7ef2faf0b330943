namespace Game.Events.Sheep;

/// <summary>Asks before the player leaves a heap of the scheduled activity, which stays as it is.</summary>
public sealed class UISheepExitView : SheepExitView
{
    protected override long CurrentRun => SheepLevelSelectProxy.GetInstance().StoredRun;

    protected override void Exit() => SheepLevelSelectProxy.GetInstance().ShowMap(isAfterWin: false);
}
