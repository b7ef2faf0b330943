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
    ViewPrefix = "UIPurchaseEventSheep",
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

    public override EventPassSystem Pass => field ??= new PurchaseEventSheepPassSystem(this);

    public override LevelLadder Levels =>
        new(Record.LevelProgressData, Rows<SheepEventLevel>.All.Count, level => RowOf(level).Reward, Terms.Reason);

    public int CurrentLevel => Levels.CurrentLevelID;

    public int CurrentHeap => RowOf(CurrentLevel).Levelid;

    /// <summary>The time until the current level opens.</summary>
    public long WaitSeconds => Window is { } window
        ? Math.Max(0, window.startTime + Rows<SheepEventLevel>.Get(CurrentLevel).OpenTime - TimeHelper.GetTimeStamp_UTC())
        : 0;

    public bool CanPlay => IsRunning && WaitSeconds == 0;

    private static PurchaseEventSheepProxy Store => PurchaseEventSheepProxy.GetInstance();

    public DropResult Win() => IsRunning ? Levels.ToNextLevel() : new DropResult();

    public void ShowResult(UISheepResultModel result) => UIManager.GetInstance().Open(
        result.IsWon ? nameof(UIPurchaseEventSheepSuccessedView) : nameof(UIPurchaseEventSheepFailView), result);

    public void ShowMap(bool isAfterWin) =>
        UIManager.GetInstance().Open<UIPurchaseEventSheepSelectView>(new UILevelPathModel(isAfterWin && !Levels.IsMaxLevel));

    public void Return()
    {
        if (IsRunning)
        {
            Open("MainView");
        }
    }

    protected override void Renew() => Store.Initialized();

    private static SheepReward RowOf(int level) => Rows<SheepReward>.Get(Rows<SheepEventLevel>.Get(level).RewardID);
}
