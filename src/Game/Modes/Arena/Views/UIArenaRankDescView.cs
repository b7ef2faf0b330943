using static Game.Modes.Arena.ArenaRewardManager;

namespace Game.Modes.Arena;

/// <summary>What each rank of each zone is sent at the end of the day and of the season.</summary>
public sealed class UIArenaRankDescView : UIBaseView<UIArenaRankDescComponents, UIArenaRankDescModel>
{
    protected override UIArenaRankDescModel DefaultModel => new(isWeekly: false);

    private static PvpRank Me => ArenaProxy.GetInstance().me ?? new PvpRank { ZoneId = ArenaProxy.GetInstance().Data.LastZoneId };

    protected override void OnLoadedFunction()
    {
        Ui.Tabs.Changed.Add(tab =>
        {
            Model.IsWeekly = tab == 1;
            ShowZone(Me.ZoneId);
        });
        Ui.Zones.Show(Rows<PvpZone>.All, (tab, zone) =>
        {
            tab.Badge.Show(zone.ZoneIcon);
            tab.Root.Clicked.Add(() => ShowZone(zone.ID));
        });
    }

    protected override void OnOpenFunction()
    {
        Ui.Tabs.Select(Model.IsWeekly ? 1 : 0);
        Ui.Countdown.CountDown(() => Model.IsWeekly ? ArenaProxy.PvpArenaIsClose().Seconds : ArenaProxy.PvpArenaDayTime(),
            static left => Localization.Format("结算倒计时文本") + TimeHelper.GeneralTimeFormat_3Parts(left));
        ShowZone(Me.ZoneId);
    }

    private void ShowZone(int zoneId)
    {
        var table = Model.IsWeekly ? weekly_table_name : daily_table_name;
        var own = zoneId == Me.ZoneId ? GetRewardByRank(table, Me.Rank, zoneId) : null;
        Ui.Zones.Show(Rows<PvpZone>.All, (tab, zone) =>
        {
            tab.Badge.SetScale(zone.ID == zoneId ? 1.2f : 0.8f);
            tab.Here.Active = zone.ID == Me.ZoneId;
        });
        Ui.ZoneName.Key = Rows<PvpZone>.Find(zoneId)?.ZoneName;
        Ui.Ranges.Show(GetZoneRankRewards(table, zoneId), (line, reward) =>
        {
            line.Rank.Show(reward.Rank1 == reward.Rank2 ? reward.Rank1 : int.MaxValue, reward.RankText);
            line.Prizes.ShowDrop(reward.DropID);
            line.OwnMark.Active = reward == own;
        });
        UIMotion.Cascade(Ui.Ranges.Select(line => line.Root));
        Ui.Hint.Text = own == null ? "" : Localization.Format("竞技场排名保持文本", own.RankText, ArenaRankRow.RankText(Me.Rank));
    }
}
