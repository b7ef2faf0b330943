/*
 * Describes the sheep event to the shared purchase event code by one block of terms, and serves
 * the tile-matching game as its entrance: it names the level and heap to play, books a win and
 * opens the screens that follow. Progress lives in the store's record. A level row leads by its
 * RewardID to a reward row, which holds both the heap and the award. The store creates the event,
 * and callers reach it through Current.
 */
using Game.Events.PurchaseEvents;

namespace Game.Events.Sheep;

/// <summary>The purchase event around the tile-matching game, whose levels open day by day.</summary>
public sealed class SheepEvent() : PurchaseEvent(new PurchaseEventTerms
{
    Type = ActivityTimeProxy.ActivityType.Sheep,
    RankType = RankType.PurchaseEventSheep,
    ServerRankType = "1002",
    TaskModule = TaskModuleEnum.PurchaseEventSheepDailyTask,
    Reason = CurrencyObtainPass.活动羊,
    Points = GameConstants.CURRENCY_TYPE_SHEEP_POINT,
    Coin = GameConstants.CURRENCY_TYPE_SHEEP_TURNTABLE_COIN,
    TablePrefix = "purchase_event_sheep_",
    Started = MSG_ACTIVITY_PURCHASE_EVENT_SHEEP_START,
    Ended = MSG_ACTIVITY_PURCHASE_EVENT_SHEEP_END,
    Spun = MSG_PURCHASE_EVENT_SHEEP_ROULETTE,
    ReportSpin = BIEventHelper.SentSheepTeadSpinEvent,
    Screens = new()
    {
        Main = nameof(UIPurchaseEventSheepMainView),
        Select = nameof(UIPurchaseEventSheepSelectView),
        Roulette = nameof(UIPurchaseEventSheepRouletteView),
        DailyTask = nameof(UIPurchaseEventSheepDailyTaskView),
        Pass = nameof(UIPurchaseEventSheepPassView),
        Package = nameof(UIPurchaseEventSheepPackageView),
    },
    Ground = "SheepGround",
    HostRoleID = 101,
    TitleKey = "羊入口标题03",
    InvitationKey = "羊运营活动拍脸描述",
    RouletteKey = "羊入口标题02",
    PassKey = "羊入口标题01",
    PassTipKey = "羊pass提示",
    RankClosedKey = "羊运营活动排行榜未开启",
}), ISheepEntrance
{
    public static SheepEvent Current => Store.Event;

    public override IPurchaseEventRecord Record => Store.Data;

    // Built on first use, since it takes this event itself, and kept from then on.
    public override EventPassSystem Pass => field ??= new PurchaseEventSheepPassSystem(this);

    // Each read makes a new proxy around the same saved progress, paired with the award of each
    // level.
    public override MonsterStompLevelProgressProxy LevelProgressProxy =>
        new(Record.LevelProgressData, TableCache.Get<Ladder>().LevelID2AwardID);

    /// <summary>The run that holds Christmas Day, or the last one to begin before it.</summary>
    public override bool IsSpeAct => Window is { startTime: var start }
        && DateTimeOffset.FromUnixTimeSeconds(start).Year is var year
        && new DateTimeOffset(year, 12, 25, 0, 0, 0, TimeSpan.Zero).ToUnixTimeSeconds() is var christmas
        && start <= christmas && !(ActivityTimeProxy.GetInstance().GetActivityTimeData(Record.Id + 1)?.startTime <= christmas);

    public long CurrentRun => SalePeriod;

    public int CurrentLevel => LevelProgressProxy.CurrentLevelID;

    // The heap's id, which need not equal the level's: a level with RewardID 5 plays the Levelid
    // of reward row 5.
    public int CurrentHeap => RewardOf(Rows<SheepEventLevel>.Get(CurrentLevel)).Levelid;

    private static PurchaseEventSheepProxy Store => PurchaseEventSheepProxy.GetInstance();

    public override void OpenMainView() =>
        UIManager.GetInstance().Open(IsSpeAct ? nameof(UIPurchaseEventSheepMainSDView) : Terms.Screens.Main);

    // A win that comes after the run has ended books nothing and yields an empty result.
    public DropResult Win() => IsRunning ? WinLevel() : new DropResult();

    public void ShowResult(UISheepResultModel result) => UIManager.GetInstance().Open(
        result.IsWon ? nameof(UIPurchaseEventSheepSuccessedView) : nameof(UIPurchaseEventSheepFailView), result);

    public void AskToLeave() => UIManager.GetInstance().Open<UIPurchaseEventSheepExitView>();

    // The flag is true only after a win with levels still ahead; at the top level the map opens as
    // it does without a win.
    public void ShowMap(bool isAfterWin) => UIManager.GetInstance().Open<UIPurchaseEventSheepSelectView>(
        new UILevelPathModel(isAfterWin && !LevelProgressProxy.IsMaxLevel()));

    public void Return()
    {
        // Once the run is over there is no main view to go back to, so nothing opens.
        if (IsRunning)
        {
            OpenMainView();
        }
    }

    protected override void Renew() => Store.Initialized();

    private static SheepReward RewardOf(SheepEventLevel level) => Rows<SheepReward>.Get(level.RewardID);

    private sealed class Ladder : ITableCache
    {
        public SortedList<int, int> LevelID2AwardID { get; private set; } = [];

        /// <summary>
        /// Joins each level to the award of its reward row, sorted by level. Two levels with the
        /// same ID would make ToDictionary throw.
        /// </summary>
        public void CacheConfig() =>
            LevelID2AwardID = new(Rows<SheepEventLevel>.All.ToDictionary(level => level.ID, level => RewardOf(level).Reward));
    }
}
