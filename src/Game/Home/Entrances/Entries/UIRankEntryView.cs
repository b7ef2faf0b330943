namespace Game.Home;

/// <summary>The menu's way to the leaderboards, which are a tab of the player's own screen.</summary>
public sealed class UIRankEntryView : EntranceEntry
{
    protected override RedpointNode.ePointType? Point => SettingSystem.GetInstance().RedPoint_Rank();

    protected override void OnTap() => OpenView(new UISettingModel(SettingTab.Ranks));
}
