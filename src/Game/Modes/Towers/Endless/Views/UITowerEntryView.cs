namespace Game.Modes.Towers;

/// <summary>The endless tower's banner, with the layer reached and the player's place among the climbers.</summary>
public sealed class UITowerEntryView(UIBigMapBanner banner) : BigMapEntry(banner)
{
    protected override bool HasRedpoint => Tower.HasRedpoint;

    private static TowerSystem Tower => TowerSystem.GetInstance();

    public override void OnRefreshLocalization()
    {
        Banner.ShowTitles(Tower.GetTowerTitleText(), IsUnlocked ? Tower.GetTowerLvText() : null);
        ShowRank(IsUnlocked ? RankSystem.GetInstance().GetMyRank(RankType.TOWER, data => ShowRank(data?.selfRank ?? -1)) : -1);
    }

    // A visit counts as a look into the daily box, which puts the day's red point out.
    protected override void OnEnter()
    {
        UIManager.GetInstance().Open<UITowerMainView>();
        TowerProxy.GetInstance().DaysOfDailyBox = TimeProxy.GetInstance().GetDaysFromFirstPlay();
    }

    private void ShowRank(int rank)
    {
        Banner.ShowRank(rank < 0 ? null : "比赛模块文本3", $"{rank + 1}");
        if (rank >= 0)
        {
            var saved = TowerProxy.GetInstance().Data;
            saved.NoteRank(rank + 1);
            Banner.SetTrendStatus(saved.Trend);
        }
    }
}
