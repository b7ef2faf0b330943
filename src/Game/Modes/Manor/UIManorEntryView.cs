using static Game.Home.UIBigMapBanner.TrendStatus;

namespace Game.Modes.Manor;

/// <summary>The manor's banner on the big map: the period's clock and the player's rank, or the award of a finished period.</summary>
public sealed class UIManorEntryView(UIBigMapBanner banner) : BigMapEntry(banner)
{
    private float _secondsToRefresh;

    protected override bool HasRedpoint => Manor.HasRedpoint;

    private static ManorSystem Manor => ManorSystem.GetInstance();

    public override void OnRefreshLocalization() => Refresh();

    public override void OnUpdate(float deltaTime)
    {
        if ((_secondsToRefresh -= deltaTime) <= 0)
        {
            Refresh();
        }
    }

    protected override void OnEnter() => Manor.Enter();

    private void Refresh()
    {
        _secondsToRefresh = 1;
        var (period, closed) = (ManorProxy.Period, Manor.PendingAward);
        if (period.CurrentRank != period.Ranking)
        {
            (period.LastRank, period.CurrentRank) = (period.CurrentRank, period.Ranking);
        }

        var clock = Manor.Scheduled == null ? "----" : TimeHelper.GeneralTimeFormat_3Parts(Manor.SecondsLeft);
        var trend = period.LastRank < 0 || period.CurrentRank < period.LastRank ? Rise : Fall;
        Banner.ShowTitles(Localization.Format(Row.Key), closed == null ? null : Localization.Format("manor_award_waits"));
        Banner.ShowOpen(ManorProxy.HasPeriod ? "比赛模块文本2" : "比赛模块文本1", clock);
        Banner.ShowRank("比赛模块文本3", ManorRankBoard.Describe((closed ?? period).Ranking));
        Banner.SetTrendStatus(closed == null && ManorProxy.HasPeriod ? trend : Hide);
    }
}
