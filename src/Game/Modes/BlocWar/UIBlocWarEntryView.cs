namespace Game.Modes.BlocWar;

/// <summary>The bloc war's banner on the big map: its clock, the ranks of the player and their faction, and the final prizes.</summary>
public sealed class UIBlocWarEntryView(UIBigMapBanner banner) : BigMapEntry(banner)
{
    private BlocWarMyRanK? _ranks;
    private float _secondsToRefresh;

    protected override bool HasRedpoint => War.ShowRed();

    private static BlocWarProxy War => BlocWarProxy.GetInstance();

    /// <summary>Hands out the prizes that wait; otherwise opens the war, at the first visit by way of the draw of the faction.</summary>
    public static void OnClickEntryButton()
    {
        War.CheckActivity();
        var isNew = War.Data.GroupID == 0;
        if (BlocWarRewards.CanReceiveReward())
        {
            BlocWarRewards.ReceiveReward();
            return;
        }

        if (isNew && !War.IsRunning)
        {
            UICommonTools.ShowTips("tips文字key26");
            return;
        }

        War.ReqBlocInfo(isAnswered =>
        {
            if (isAnswered)
            {
                UIManager.GetInstance().Open(isNew ? nameof(UIBlocWarRandomGroupView) : nameof(UIBlocWarMainView));
            }
        });
    }

    public override void OnOpen()
    {
        OnRefreshLocalization();
        if (IsUnlocked && War.Data.GroupID > 0)
        {
            BlocWarRewards.CalcResultRank(GameRequest.Silent, ranks => _ranks = ranks);
        }
    }

    public override void OnUpdate(float deltaTime)
    {
        _secondsToRefresh -= deltaTime;
        if (_secondsToRefresh <= 0)
        {
            OnRefreshLocalization();
        }
    }

    public override void OnRefreshLocalization()
    {
        _secondsToRefresh = 1;
        var ranks = War.Data.GroupID > 0 ? _ranks : null;
        var next = ActivityTimeProxy.GetInstance().GetNextActivityData(ActivityTimeProxy.ActivityType.BlocWar);
        var seconds = War.IsRunning ? War.Window!.GetLastTime() : (next?.startTime - TimeHelper.GetTimeStamp_UTC()) ?? 0;
        var line = BlocWarRewards.CanReceiveReward() ? Localization.Format("event_prize_waiting")
            : ranks is { FactionRank: >= 0 } ? Localization.Format("阵营争锋阵营排名", ranks.FactionRank + 1) : null;
        Banner.ShowTitles(Localization.Format(Row.Key), line);
        Banner.ShowOpen(War.IsRunning ? "比赛模块文本2" : "比赛模块文本1", TimeHelper.GeneralTimeFormat_3Parts(seconds));
        Banner.ShowRank("比赛模块文本3", ranks is { SelfRank: >= 0 } ? $"{ranks.SelfRank + 1}" : "--");
        Banner.SetTrendStatus(UIBigMapBanner.TrendStatus.Hide);
    }

    protected override void OnEnter() => OnClickEntryButton();
}
