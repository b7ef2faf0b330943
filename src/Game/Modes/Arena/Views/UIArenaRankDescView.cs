/*
 * Shows the reward ranges of one zone and what the player would get. Model.IsWeekly chooses the
 * table, the countdown and the own reward; a change of tab writes it first and then redraws
 * through ShowZone, as a click on a zone does. Me is read anew at each use, so a redraw takes in a
 * standing that has changed since.
 */
using static Game.Modes.Arena.ArenaRewardManager;

namespace Game.Modes.Arena;

/// <summary>What each rank of each zone is sent at the end of the day and of the season, and what the player would get now.</summary>
public sealed class UIArenaRankDescView : UIBaseView<UIArenaRankDescComponents, UIArenaRankDescModel>
{
    private const float ChosenZone = 230;
    private const float OtherZone = 180;

    protected override UIArenaRankDescModel DefaultModel => new(isWeekly: false);

    /// <summary>
    /// Without own data the rank is 0 and the zone is the last one stored.
    /// </summary>
    private static (int Rank, int ZoneId) Me =>
        ArenaProxy.GetInstance().me is { } me ? (me.rank, me.ZoneId) : (0, ArenaProxy.GetInstance().Data.LastZoneId);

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

    /// <summary>
    /// 11, 12 and 13 take "th" whatever their last digit, in each hundred: 112 leaves 12, so 0 and
    /// "th", while 121 leaves 21, so 1 and "st".
    /// </summary>
    private static string OrdinalKey(int rank) => (rank % 100 is 11 or 12 or 13 ? 0 : rank % 10) switch
    {
        1 => "arena_rank_st",
        2 => "arena_rank_nd",
        3 => "arena_rank_rd",
        _ => "arena_rank_th",
    };

    private void ShowZone(int zoneId)
    {
        // Only size and mark are set here; the clicks were added on loading, and this runs at each
        // switch.
        Ui.Zones.Show(Rows<PvpZone>.All, (tab, zone) =>
        {
            tab.Root.Width = tab.Root.Height = zone.ID == zoneId ? ChosenZone : OtherZone;
            tab.Here.Active = zone.ID == Me.ZoneId;
        });
        Ui.ZoneName.Key = Rows<PvpZone>.Find(zoneId)?.ZoneName;
        var table = Model.IsWeekly ? weekly_table_name : daily_table_name;
        Ui.Ranges.Show(GetZoneRankRewards(table, zoneId), (line, reward) => line.Row.Refresh(reward));
        UIMotion.Cascade(Ui.Ranges.Select(line => line.Root));
        ShowOwnReward(isShown: zoneId == Me.ZoneId);
    }

    private void ShowOwnReward(bool isShown)
    {
        // The reward is worked out for the player's own zone even while another is chosen; isShown
        // then hides it.
        var (rank, zoneId) = Me;
        var reward = new RankReward(Model.IsWeekly
            ? TableDatas.GetRow(weekly_table_name, GetWeeklyRewardIDByRank(rank, zoneId))
            : TableDatas.GetRow(daily_table_name, GetDailyRewardIDByRank(rank, zoneId)));
        Ui.Own.Active = isShown;
        Ui.OwnReward.Refresh(reward);
        // Rank 0 comes out as "2000+" with the "th" key.
        Ui.OwnRank.Format(OrdinalKey(rank), UIArenaPlayerSubview.RankText(rank));
        Ui.OwnInfo.Format("竞技场排名保持文本", reward.GetRankText());
    }
}
