/*
 * Ties the shared purchase event to the stomp game: it names the currencies, messages, screens and
 * texts, and supplies the record, the pass and the level progress. The event itself lives in
 * PurchaseEventMonsterStompProxy, where Current finds it and which Renew initialises again.
 * Players reach the hub through Join or a jump, and Ladder caches the reward of each level for the
 * level progress.
 */
using Game.Events.PurchaseEvents;

namespace Game.Events.Stomp;

/// <summary>The purchase event around the game in which the player stomps toy soldiers away from their shelter.</summary>
public sealed class MonsterStompEvent() : PurchaseEvent(new PurchaseEventTerms
{
    Type = ActivityTimeProxy.ActivityType.Purchase,
    RankType = RankType.MonsterStomp,
    ServerRankType = "1000",
    TaskModule = TaskModuleEnum.MonsterStompDailyTask,
    Reason = CurrencyObtainPass.怪兽踩踏,
    Points = GameConstants.CURRENCY_TYPE_MONSTER_STOMP_FOOTPRINT,
    Coin = GameConstants.CURRENCY_TYPE_MONSTER_STOMP_TURNTABLE_COIN,
    TablePrefix = "purchase_event_",
    Started = MSG_ACTIVITY_PURCHASE_EVENT_MONSTER_STOMP_START,
    Ended = MSG_ACTIVITY_PURCHASE_EVENT_MONSTER_STOMP_END,
    Spun = MSG_MONSTER_STOMP_ROULETTE,
    ReportSpin = BIEventHelper.SentMonsterStompTeadSpinEvent,
    Screens = new()
    {
        Main = nameof(UIMonsterStompMainView),
        Select = nameof(UIMonsterStompSelectView),
        Roulette = nameof(UIMonsterStompRouletteView),
        DailyTask = nameof(UIMonsterStompDailyTaskView),
        Pass = nameof(UIMonsterStompPassView),
        Package = nameof(UIMonsterStompPackageView),
    },
    Ground = "StompGround",
    HostRoleID = 100,
    TitleKey = "怪兽践踏小游戏tit",
    InvitationKey = "运营活动拍脸描述",
    RouletteKey = "转盘本地化01",
    PassKey = "运营活动passTit",
    PassTipKey = "运营活动passDesc",
    RankClosedKey = "运营活动排行榜未开启",
})
{
    public static MonsterStompEvent Current => Store.Event;

    public override IPurchaseEventRecord Record => Store.Data;

    public override EventPassSystem Pass => field ??= new MonsterStompPassSystem(this);

    // Made anew at each read, unlike Pass, so it takes the record and the ladder as they stand at
    // that moment. Anything stored only in the returned object is gone at the next read.
    public override MonsterStompLevelProgressProxy LevelProgressProxy => new(
        Record.LevelProgressData, TableCache.Get<Ladder>().LevelID2AwardID);

    private static PurchaseEventMonsterStompProxy Store => PurchaseEventMonsterStompProxy.GetInstance();

    /// <summary>Opens the hub for a player who looks for it, which is reported; an invitation only opens it.</summary>
    public void Join()
    {
        OpenMainView();
        BIEventHelper.SendTreadEvent("TreadJoin", this);
    }

    protected override void Renew() => Store.Initialized();

    /// <param name="args">The event that the player is invited to, or <see cref="FeatureJumps.EventRoulette"/>.</param>
    [Jump(SystemIds.PurchaseEvents)]
    private static void Jump(object? args)
    {
        // Without a PurchaseEvent in args the current event is meant, and the comparison below is
        // then false. So an invitation opens its own event's hub unreported, while null or
        // EventRoulette goes through Join. The roulette opens after the hub.
        var purchaseEvent = args as PurchaseEvent ?? Current;
        if (purchaseEvent.IsRunning)
        {
            UIManagerExtension.CloseAllViewsWithoutDefaultMainViews();
            if (purchaseEvent == args)
            {
                purchaseEvent.OpenMainView();
            }
            else
            {
                Current.Join();
            }

            if (args is FeatureJumps.EventRoulette)
            {
                UIManager.GetInstance().Open<UIMonsterStompRouletteView>();
            }
        }
        else
        {
            UICommonTools.ShowTips("角色界面跳转活动未开启飘字");
        }
    }

    private sealed class Ladder : ITableCache
    {
        public SortedList<int, int> LevelID2AwardID { get; private set; } = [];

        /// <summary>
        /// A level ID may occur only once in the table, as ToDictionary throws on a duplicate.
        /// </summary>
        public void CacheConfig() =>
            LevelID2AwardID = new(Rows<MonsterStompConfig.LevelItem>.All.ToDictionary(level => level.ID, level => level.Reward));
    }
}
