namespace Game.Modes.BlocWar;

/// <summary>The bloc war's banner on the big map: its clock, the ranks of the player and their faction, and the final prizes.</summary>
public sealed class UIBlocWarEntryView : BigMapEntry
{
    private const string NoRank = "--";

    private BlocWarMyRanK? _ranks;
    private int _rankedWar;
    private float _secondsToRefresh;

    public UIBlocWarEntryView(UIBigMapBanner banner)
        : base(banner) => banner.ShowsInfoWhileLocked = true;

    protected override bool HasRedpoint => War.ShowRed();

    private static BlocWarProxy War => BlocWarProxy.GetInstance();

    private static ActivityTimeProxy.ActivityTimeData? Current =>
        ActivityTimeProxy.GetInstance().GetCurrentActivity(ActivityTimeProxy.ActivityType.BlocWar);

    /// <summary>Hands out the prizes that wait, then opens the war.</summary>
    public static void OnClickEntryButton()
    {
        if (War.CanReceiveReward())
        {
            War.ReceiveReward(OpenView);
        }
        else
        {
            OpenView();
        }
    }

    public override void OnOpen()
    {
        if (IsUnlocked)
        {
            War.CheckActivity();
            War.CalcResultRank(GameRequest.Silent, ranks => (_ranks, _rankedWar) = (ranks, War.ActivityID));
        }

        OnRefreshLocalization();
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
        if (IsUnlocked)
        {
            JoinCurrent();
        }

        var window = IsUnlocked && War.ActivityID > 0 ? War.Window : Current;
        Banner.Active = window != null && (window.IsInActTime(useCloseTime: true) || (IsUnlocked && War.CanReceiveReward()));
        if (window == null)
        {
            return;
        }

        var isOver = !window.IsInActTime();
        var seconds = window.GetLastTime(useCloseTime: isOver);
        Banner.ShowTitles(
            Localization.Format(isOver ? "阵营争锋结算期标题" : "阵营争锋标题"),
            seconds > 0 ? Localization.Format("阵营争锋剩余时间", TimeHelper.GeneralTimeFormat_3Parts(seconds)) : "");
        Banner.ShowReward(IsUnlocked && War.CanReceiveReward());
        ShowRanks(War.FinalRanks ?? (IsUnlocked && _rankedWar == War.ActivityID ? _ranks : null));
    }

    protected override void OnEnter() => OnClickEntryButton();

    // A war may have begun while the prizes of the one before were still waiting.
    private static void JoinCurrent()
    {
        if (War.ActivityID < 1 && Current != null)
        {
            War.CheckActivity();
        }
    }

    /// <summary>The first visit leads by way of the draw of the faction.</summary>
    private static void OpenView()
    {
        War.CheckActivity();
        JoinCurrent();
        if (War.ActivityID < 1)
        {
            UICommonTools.ShowTips("tips文字key26");
            return;
        }

        var isNew = War.Data.GroupID == 0;
        War.ReqBlocInfo(isAnswered =>
        {
            if (!isAnswered || War.GroupID < 1)
            {
                return;
            }

            if (isNew)
            {
                UIManager.GetInstance().Open<UIBlocWarRandomGroupView>(
                    new UIBlocWarRandomGroupModel(() => UIManager.GetInstance().Open<UIBlocWarMainView>()));
            }
            else
            {
                UIManager.GetInstance().Open<UIBlocWarMainView>();
            }
        });
    }

    private static string OwnRank(BlocWarMyRanK? ranks) => ranks is { SelfRank: >= 0 } ? $"{ranks.SelfRank + 1}"
        : !SystemManagement.IsSystemOpen(SystemIds.BlocWar) || War.blocInfo is not { } info ? NoRank
        : BlocWarProxy.CheckOpenRank(info.Score) ? $"{BlocWarTableDatas.GetMaxRank(BlocWarLadder.Personal)}+"
        : Localization.Format("排行榜未上榜");

    private void ShowRanks(BlocWarMyRanK? ranks)
    {
        Banner.ShowOpen("阵营争锋阵营排名", ranks is { FactionRank: >= 0 } ? $"{ranks.FactionRank + 1}" : NoRank, "icon-cur-war-score");
        Banner.ShowRank("阵营争锋个人排名", OwnRank(ranks));
        Banner.SetTrendStatus(UIBigMapBanner.TrendStatus.Hide);
    }
}
