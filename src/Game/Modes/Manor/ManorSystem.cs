using static Game.Config.GameConstants;

namespace Game.Modes.Manor;

/// <summary>The manor's calendar: it opens and closes the periods by the clock, keeps the score and hands out the rank award.</summary>
public sealed class ManorSystem : SingletonObject<ManorSystem>
{
    public const int ShelfID = ShopSystem.PopupShelfID_Saizi;
    private const int SmallPackageID = 2002216;
    private const int BigPackageID = 2002217;

    /// <summary>The period that runs or opens next; null when the calendar has ended.</summary>
    public ManorOpenTableData? Scheduled { get; private set; }

    /// <summary>Until the current period ends, or the next one opens.</summary>
    public long SecondsLeft => Scheduled is { } period ? Math.Max(0, (ManorProxy.HasPeriod ? period.endTime : period.startTime) - Now) : 0;

    public static string TimeLeftText(long seconds) =>
        Localization.Format("庄园活动活动剩余时间") + TimeHelper.GeneralTimeFormat_3Parts(seconds);

    /// <summary>The oldest period whose rank award has not been collected.</summary>
    public RTSManor? PendingAward => Store.Data.ManorDatas.Values().FirstOrDefault(period => period.IsClosed);

    public bool HasRedpoint => IsAvailable && (ManorProxy.Period.FirstEnter || PendingAward != null);

    private static bool IsAvailable => UIBigMapView.IsManorEnable() && SystemManagement.IsSystemOpen(SystemIds.Manor);

    private static long Now => TimeProxy.GetInstance().EventTime;

    private static ManorProxy Store => ManorProxy.GetInstance();

    public static void PopupPackage()
    {
        ShopSystem.GetInstance().CheckShlef(ShelfID);
        ShopSystem.GetInstance().OpenShopShlefPopupView(ShelfID, onPurchasedDone: OnPurchasedDone);
    }

    [GameStep(GamePhase.StartUp, 17)]
    public void Init()
    {
        var scope = SingletonManager.UserScope;
        ManorDice.GetInstance().ResetODDS();
        MSG_COIN_CHANGED.Listen(scope, (currency, _, operation, amount, _) =>
        {
            if (currency == CURRENCY_TYPE_MANOR_COIN && operation == MonitorOperation.Plus)
            {
                ManorProxy.Period.ManorCoinNum += (long)amount;
                ManorRobots.GetInstance().RefreshPlayerRanking();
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

        if (Scheduled == null || Now >= (ManorProxy.HasPeriod ? Scheduled.endTime : Scheduled.startTime))
        {
            FollowCalendar();
        }

        ManorRobots.GetInstance().Grow();
    }

    /// <summary>Goes to the board, unless an earlier period's award is still waiting; that comes first.</summary>
    public void Enter()
    {
        CheckActivityState();
        if (PendingAward is { } closed)
        {
            CollectRankAward(closed);
            return;
        }

        if (!ManorProxy.HasPeriod)
        {
            UICommonTools.ShowTips("tips文字key26");
            return;
        }

        UIManager.GetInstance().ClearPopupCache();
        ManorProxy.Period.FirstEnter = false;
        BIEventHelper.SendManorJoinEvent();
        MSG_GAMESTATE_GOTO_MANOR.Post(new GameManorParameter(ManorProxy.Period.ActivityID));
    }

    [Jump(SystemIds.Manor)]
    internal static void Jump(object? args) => GetInstance().Enter();

    private static void OnPurchasedDone(int packageID, bool isPaid)
    {
        if (!isPaid || packageID is not (SmallPackageID or BigPackageID))
        {
            return;
        }

        var isBig = packageID == BigPackageID;
        ManorProxy.Period.BoughtBigPackageCount += isBig ? 1 : 0;
        ManorProxy.Period.BoughtSmallPackageCount += isBig ? 0 : 1;
        BIEventHelper.SendManorBuyEvent(
            isBig ? BIEventEnum.eManorBoughtPackageType.BigPackage : BIEventEnum.eManorBoughtPackageType.SmallPackage);
    }

    private static void Close(RTSManor period)
    {
        Store.SwitchActivityID(period.ActivityID);
        ManorPurse.Settle();
        ManorRobots.GetInstance().Grow(isFinal: true);
        period.IsClosed = true;
        BIEventHelper.SendManorEndEvent(period);
        ManorRobots.GetInstance().ClearManorRankData();
        ManorTaskSystem.DeActiveTask();
        MSG_MANOR_ACTIVITY_CLOSE.Post(period.ActivityID);
    }

    private static bool HasRunOut(RTSManor period) => !period.IsClosed && !(ManorOpenTableData.Find(period.ActivityID)?.endTime > Now);

    // A period that the player never set foot in has earned no prize.
    private static bool IsForfeit(RTSManor period) => period.IsClosed && !period.IsValid;

    [GameStep(GamePhase.Start, 31)]
    private void LightTheMainTab() => MainTabRedpoints.GetInstance().Add(MainTab.BigMap, () => HasRedpoint);

    private void FollowCalendar()
    {
        Scheduled = ManorOpenTableData.Upcoming(Now).MinBy(period => period.startTime);
        var running = Scheduled?.startTime <= Now ? Scheduled : null;
        var records = Store.Data.ManorDatas;
        records.Values().Where(HasRunOut).ToList().ForEach(Close);
        records.Values().Where(IsForfeit).ToList().ForEach(period => records.Remove(period.ActivityID));
        Store.ClearCurrentActivity();

        // A clock that was put back must not reopen a period that has been ranked.
        if (running == null || records.GetValueOrDefault(running.id) is { IsClosed: true })
        {
            return;
        }

        var isNew = !records.ContainsKey(running.id);
        if (isNew)
        {
            CoinProxy.GetInstance().ResetValue(CURRENCY_TYPE_MANOR_COIN);
            Store.CreateItemData(running.id, running.type);
        }

        Store.SwitchActivityID(running.id);
        if (isNew)
        {
            MSG_MANOR_ACTIVITY_NEWSTART.Post();
        }
    }

    // The award is granted and the record deleted in one step, so that closing the game can neither lose nor repeat it.
    private void CollectRankAward(RTSManor closed)
    {
        const CurrencyObtainPass Pass = CurrencyObtainPass.庄园活动;
        var board = new ManorRankBoard();
        var award = DropSystem.GetInstance().Drop(board.GetDropByRank(closed.Ranking), Pass);
        Store.DeleteItemData(closed.ActivityID);
        var rank = closed.Ranking > ManorRankBoard.LastPlainRank ? UIUniversalAwardModel.Unplaced : closed.Ranking;
        UIManager.GetInstance().Open<UIUniversalAwardView>(new UIUniversalAwardModel(rank, award, Pass)
        {
            IsGranted = true,
            OnCollectionCB = PendingAward is { } next ? () => CollectRankAward(next) : null,
        });
    }

    private static NotificationMessage? Manor_Open() =>
        ManorOpenTableData.Next(Now) is { } next ? PauseNotifications.PvpSeason_Open(next.startTime) : null;
}
