namespace Game.Home;

/// <summary>The menu's way to the leaderboards, which are a tab of the player's own screen.</summary>
public sealed class UIRankEntryView : EntranceEntry
{
    protected override bool HasRedpoint => SettingSystem.GetInstance().RedPoint_Rank(out _);

    protected override RedpointNode.ePointType PointType =>
        SettingSystem.GetInstance().RedPoint_Rank(out var kind) ? kind : RedpointNode.ePointType.Redpoint;

    protected override void OnTap() => OpenView(new UISettingModel(SettingTab.Ranks));
}
