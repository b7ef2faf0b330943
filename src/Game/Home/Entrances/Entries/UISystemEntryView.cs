namespace Game.Home;

/// <summary>The list of features to come and their rewards; it leaves once the last reward is taken.</summary>
public sealed class UISystemEntryView : EntranceEntry
{
    protected override bool IsAvailable => !SystemManagement.GetInstance().HasComplete();

    protected override bool HasRedpoint => SystemManagement.GetInstance().HasSystemRewardGet();

    protected override void OnCreate() => MSG_SYSTEM_OPEN_REFRESH_VIEW.Listen(Scope, Refresh);
}
