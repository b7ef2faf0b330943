/*
 * Redraws the whole banner every second and on a change of language, from the state of ManorSystem
 * and the current period. An award that waits takes precedence over a running period in the line
 * of text, the rank and the trend.
 */
using static Game.Home.UIBigMapBanner.TrendStatus;

namespace Game.Modes.Manor;

/// <summary>The manor's banner on the big map: the period's clock and the player's rank, or the award of a finished period.</summary>
public sealed class UIManorEntryView(UIBigMapBanner banner) : BigMapEntry(banner)
{
    protected override bool HasRedpoint => Manor.HasRedpoint;

    private static ManorSystem Manor => ManorSystem.GetInstance();

    private static ManorProxy.Helper Period => ManorProxy.CurrentStorageHelper;

    public override void OnRefreshLocalization()
    {
        var (isOpen, closed) = (Manor.HasPeriod, Manor.PendingAward);
        // Noted before Trend is read below, and on each pass, so the trend follows the present
        // rank.
        Period.NoteRank(Period.ActivityRanking);
        // Without a scheduled period there is nothing to count down to, hence the dashes.
        var clock = Manor.Scheduled == null ? "----" : TimeHelper.GeneralTimeFormat_3Parts(Manor.SecondsLeft);
        var line = closed != null ? "manor_award_waits" : isOpen ? "PVP活动界面信息key01" : "PVP活动界面信息key02";
        Banner.ShowTitles(Localization.Format(Row.Key), IsUnlocked ? Localization.Format(line) : null);
        Banner.ShowReward(closed != null);
        Banner.ShowOpen(isOpen ? "比赛模块文本2" : "比赛模块文本1", clock);
        Banner.ShowRank("比赛模块文本3", ManorRankBoard.Describe(closed?.Ranking ?? Period.ActivityRanking));
        Banner.SetTrendStatus(closed == null && isOpen ? Period.Trend : Hide);
    }

    protected override void OnSecond() => OnRefreshLocalization();

    protected override void OnEnter() => Manor.Enter();
}
