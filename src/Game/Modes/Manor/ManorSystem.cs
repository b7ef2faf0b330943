using static Game.Config.GameConstants;

namespace Game.Modes.Manor;

/// <summary>The manor's calendar, which opens and closes the periods by the clock; the score; and the stays on the board.</summary>
public sealed partial class ManorSystem : SingletonObject<ManorSystem>, IChangeUser
{
    public const int ChallengeTargetNum = 4;
    public const int ShelfID = ShopSystem.PopupShelfID_Saizi;
    private const int SmallPackageID = 2002216;
    private const int BigPackageID = 2002217;

    private bool _isEntered;
    private long _lastLook;

    /// <summary>The period that runs or opens next; null when the calendar has ended.</summary>
    public ManorOpenTableData? Scheduled { get; private set; }

    /// <summary>Until the current period ends, or the next one opens.</summary>
    public long SecondsLeft => Scheduled is { } period ? Math.Max(0, (HasPeriod ? period.endTime : period.startTime) - Now) : 0;

    public bool HasPeriod => Period.ActivityID > 0;

    public bool HasRedpoint => IsAvailable && (Period.GetFirstEnter() || PendingAward != null);

    private static bool IsAvailable => UIBigMapView.IsManorEnable() && SystemManagement.IsSystemOpen(SystemIds.Manor);

    private static long Now => TimeProxy.GetInstance().EventTime;

    private static ManorProxy Store => ManorProxy.GetInstance();

    private static ManorProxy.Helper Period => ManorProxy.CurrentStorageHelper;

    // The ladder's battles are fought in the street, and yet for the manor.
    private bool CountsGains => _isEntered || GameControl.State<GameLevel>().Contexts is ManorContexts;

    public static string TimeLeftText(long seconds) =>
        Localization.Format("庄园活动活动剩余时间") + TimeHelper.GeneralTimeFormat_3Parts(seconds);

    public static void PopupPackage() => ShopSystem.GetInstance().OpenShopShlefPopupView(Packages());

    /// <summary>For a player who asked for them.</summary>
    public static void OfferPackages() => ShopSystem.GetInstance().OfferShelf(Packages());

    [GameStep(GamePhase.StartUp, 17)]
    public void Init()
    {
        var scope = SingletonManager.UserScope;
        ResetODDS();
        MSG_COIN_CHANGED.Listen(scope, (currency, _, operation, amount, _) =>
        {
            if (currency == CURRENCY_TYPE_MANOR_COIN && operation == MonitorOperation.Plus && CountsGains)
            {
                AddScore((long)amount);
            }
        });
        Scheduled = null;
        CheckActivityState();
        scope.EverySecond(CheckActivityState);
        PauseNotifications.GetInstance().AddBuilder(nameof(Manor_Open), Manor_Open);
    }

    public void CheckActivityState()
    {
        if (!SystemManagement.IsSystemOpen(SystemIds.Manor) || !Store.IsLoaded)
        {
            return;
        }

        // It goes back only when the clock that was ahead has been put right.
        var hasGoneBack = Now < _lastLook;
        _lastLook = Now;
        if (Scheduled == null || hasGoneBack || Now >= (HasPeriod ? Scheduled.endTime : Scheduled.startTime))
        {
            FollowCalendar();
        }

        RobotManager.GetInstance().Update();
    }

    /// <summary>Goes to the board, unless an earlier period's award is still waiting; that comes first.</summary>
    public void Enter()
    {
        CheckActivityState();
        if (PendingAward != null)
        {
            CollectRankAward();
            return;
        }

        if (!HasPeriod)
        {
            UICommonTools.ShowTips("tips文字key26");
            return;
        }

        UIManager.GetInstance().ClearPopupCache();
        Period.SetFirstEnter();
        BIEventHelper.SendManorJoinEvent();
        MSG_GAMESTATE_GOTO_MANOR.Post(new GameManorParameter(Period.ActivityID));
    }

    /// <summary>Until the exit, every manor coin that is gained counts for the ranking.</summary>
    public void EnterManorStatus()
    {
        _isEntered = true;
        CheckActivityState();
    }

    public void ExitManorStatus() => _isEntered = false;

    public void ChangeUser() => (_isEntered, _isAsked) = (false, false);

    [Jump(SystemIds.Manor)]
    internal static void Jump(object? args) => GetInstance().Enter();

    private static UIShopShelfPopupModel Packages() => new(ShelfID) { OnPurchasedDone = OnPurchasedDoneCB };

    private static void OnPurchasedDoneCB(int packageID, bool isPaid)
    {
        if (!isPaid || packageID is not (SmallPackageID or BigPackageID))
        {
            return;
        }

        var isBig = packageID == BigPackageID;
        Period.BoughtBigPackageCount += isBig ? 1 : 0;
        Period.BoughtSmallPackageCount += isBig ? 0 : 1;
        BIEventHelper.SendManorBuyEvent(
            isBig ? BIEventEnum.eManorBoughtPackageType.BigPackage : BIEventEnum.eManorBoughtPackageType.SmallPackage);
    }

    [ShownDuring]
    internal static long Run() => GetInstance().HasPeriod ? Period.ActivityID : EventRun.Over;

    private static bool HasRunOut(RTSManor period) =>
        !period.IsClosed && !(ManorTableDatas.GetTableData(period.ActivityID)?.endTime > Now);

    private static void AddScore(long gain)
    {
        Period.ManorCoinNum += gain;
        RobotManager.GetInstance().RefreshPlayerRanking();
    }

    private static NotificationMessage? Manor_Open() =>
        ManorTableDatas.GetNextData(Now) is { } next ? PauseNotifications.PvpSeason_Open(next.startTime) : null;

    [GameStep(GamePhase.Start, 31)]
    private void LightTheMainTab() => MainTabRedpoints.GetInstance().Add(MainTab.BigMap, () => HasRedpoint);

    private void Close(RTSManor period)
    {
        Period.SwitchActivityID(period.ActivityID);

        // What was won in a game that was closed before it was shown counts as well.
        var won = ManorPurse.PayOwed().Where(change => change is { ID: CURRENCY_TYPE_MANOR_COIN, Count: > 0 }).Sum(change => change.Count);
        if (!CountsGains)
        {
            AddScore(won);
        }

        RobotManager.GetInstance().Update(isFinal: true);
        period.IsClosed = true;
        BIEventHelper.SendManorEndEvent(period);
        RobotManager.GetInstance().ClearManorRankData();
        ManorTaskSystem.DeActiveTask();
        MSG_MANOR_ACTIVITY_CLOSE.Post(period.ActivityID);
    }

    private void FollowCalendar()
    {
        Scheduled = ManorTableDatas.Upcoming(Now).MinBy(period => period.startTime);
        var running = Scheduled?.startTime <= Now ? Scheduled : null;
        if (ManorTableDatas.GetTableData(Period.ActivityID)?.startTime > Now)
        {
            // A clock that was ahead has opened it. It goes on when its time has come.
            MSG_MANOR_ACTIVITY_CLOSE.Post(Period.ActivityID);
        }

        Store.Data.ManorDatas.Values().Where(HasRunOut).ToList().ForEach(Close);
        Period.ClearCurrentActivity();

        // A clock that was put back must not reopen a period that has been ranked.
        if (running != null && Store.GetStorageItemData(running.id, out var record) && record.IsClosed)
        {
            Scheduled = ManorTableDatas.GetNextData(Now);
            return;
        }

        if (running == null)
        {
            return;
        }

        var isNew = Store.CreateItemData(running.id, running.type) != null;
        if (isNew)
        {
            CoinProxy.GetInstance().ResetValue(CURRENCY_TYPE_MANOR_COIN);
        }

        Period.SwitchActivityID(running.id);
        if (isNew)
        {
            MSG_MANOR_ACTIVITY_NEWSTART.Post();
        }
    }
}
