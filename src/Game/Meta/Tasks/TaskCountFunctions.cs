/*
 * Each task type is mapped to a Counter, a function that subscribes to the messages which advance
 * that type. RegisterEventCallback runs them all once for a scope, and from then on every message
 * ends in Count or CountUnder, which hand positive amounts to AllTaskProxy. The small factories
 * (Each, Sum, Summoned, Used, Earned, Completed) build the usual counters, while rules that need
 * more have a handler of their own. Filters answer 0 for a message that is not theirs, and rely on
 * Count to drop it.
 */
using static Game.Config.GameConstants;
using static Game.Meta.TaskTypeEnum;

namespace Game.Meta;

/// <summary>Turns the messages of the features, which know nothing of tasks, into task counts.</summary>
public static partial class TaskCountFunctions
{
    private const int ManorDiceAd = 124;

    /// <summary>What adds to the tasks of each type.</summary>
    private static readonly Dictionary<TaskTypeEnum, Counter> Counters = new()
    {
        [TimesOfGetOnHookAward] = Each(MSG_ONHOOK_COLLECT_AWARD),
        [TimesOfCollectFlotageBoxAward] = Each(MSG_TASK_COLLECT_FLOTAGE_BOX_AWARD),
        [TheTimesOfSlefChallengeInTheArena] = Each(MSG_TASK_ARENA_CHALLENGE_ONCE_TIME),
        [TheTimesOfSelfChallengeInTheArenaAndWin] = Each(MSG_TASK_ARENA_CHALLENGE_AND_WIN),
        [TheTimesOfSelfRefreshOpponentsInTheArena] = Each(MSG_TASK_ARENA_ACTIVATE_REFRESH_OPPONENTS),
        [TheTimesOfChallageBuilding] = Each(MSG_MANOR_CHALLENGE_SUCCESS),
        [TheTimesOfUpgradeBuilding] = Each(MSG_MANOR_UPGRADE_BUILDING),
        [TheTimesOfChallenge] = Each(MSG_MANOR_CHALLENGE_ONCE_TIME),
        [TheTimesOfTriggerChanceGP] = Each(MSG_MANOR_TRIGGER_CHACE_GP_ONCE_TIME),
        [TheTimesOfLogin] = Each(MSG_LOGIN_GAME),
        [TheTimesOfPlay_MonsterStomp] = Each(MSG_MONSTER_STOMP_PLAY),
        [TheTimesOfPlay_PurchaseEventSheep] = Each(MSG_PURCHASE_EVENT_SHEEP_PLAY),
        [TimesOfCompleteResearch] = Each(MSG_RESEARCHING_DONE),
        [NumOfDestroyMiningCell] = Each(MSG_MINING_DIGOUT_ORE),
        [TimesOfGetBlessingBuff] = Each(MSG_BLESSING_BUFF_GET),
        [TheNumberOfCompleteDailyTask] = Each(MSG_DAILY_TASK_COMPLETE),
        [TimesOfIntensifyRing] = Each(MSG_RING_INTENSIFY),

        [TimesOfSummonSocketDiamond] = Sum(MSG_TASK_SUMMON_SOCKET_GEM, amount => amount),
        [TheNumberOfConsumeDice] = Sum(MSG_MANOR_CONSUME_DICE_COUNT, amount => amount),
        [TheNumOfUseProperty_MonsterStomp] = Sum(MSG_MONSTER_STOMP_USE_PROPERTY, amount => amount),
        [TheTimesOfRoulette_MonsterStomp] = Sum(MSG_MONSTER_STOMP_ROULETTE, amount => amount),
        [TheNumOfUseProperty_PurchaseEventSheep] = Sum(MSG_PURCHASE_EVENT_SHEEP_USE_PROPERTY, amount => amount),
        [TheTimesOfRoulette_PurchaseEventSheep] = Sum(MSG_PURCHASE_EVENT_SHEEP_ROULETTE, amount => amount),

        [TotleTimesOfSummonEquip] = Summoned(PROP_TYPE_EQUIPMENT),
        [TotleTimesOfSummonSkill] = Summoned(PROP_TYPE_SKILL),
        [TotleTimesOfSummonPartner] = Summoned(PROP_TYPE_PARTNER),
        [TimesOfSummonToy] = Summoned(SPECIAL_PROP_TYPE_TOY),
        [TheTimesOfSummonAnyProp] = Sum(MSG_SUMMON_PROPS, (_, count) => count),
        [TimesOfIntensifySockedDiamond] = Sum(MSG_PROP_UPGRADE_1_PROP, (kind, _) => kind == PROP_TYPE_SOCKET_GEM ? 1 : 0),
        [TimesOfDecomposeRing] = (owner, type) =>
        {
            // Rings leave one at a time or in a batch; the batch adds its size, so an empty one
            // adds nothing.
            MSG_RING_DELETE.Listen(owner, _ => Count(type));
            MSG_RING_BATCH_DELETE.Listen(owner, rings => Count(type, rings.Count));
        },
        [TimesOfUsePickaxe] = Used(CURRENCY_TYPE_PICKAXE),
        [TimesOfUseSmallBomb] = Used(CURRENCY_TYPE_SMALL_BOOM),
        [TimesOfUseBomb] = Used(CURRENCY_TYPE_BIG_BOOM),
        [TimesOfWatchADVideo] = Sum(MSG_AD_PLAYTIMES_CHANGED, (_, _) => 1),
        [TheTimesOfWatchDiceAD] = Sum(MSG_AD_PLAYTIMES_CHANGED, (ad, _) => ad == ManorDiceAd ? 1 : 0),
        [TheTimesOfBoughtSpecifiedShelfIDPackage] = (owner, type) =>
            MSG_SHOP_BOUGHT_GOODS.Listen(owner, (shelf, _, price) => CountUnder(type, shelf, price > 0 ? 1 : 0)),

        [TheNumOfGetFootprint_PurchaseEventSheep] = Earned(CURRENCY_TYPE_SHEEP_POINT),
        [TheNumOfGetFootprint_MonsterStomp] = Earned(CURRENCY_TYPE_MONSTER_STOMP_FOOTPRINT),
        [TheNumOfGetPearl] = Earned(CURRENCY_TYPE_FISH_PEARL),
        [TheNumberOfGotSpecialCurrencyInManor] = (owner, _) => MSG_COIN_CHANGED.Listen(owner, OnManorIncome),

        [TheNumberOfEnemiesDefeated] = (owner, _) => MSG_SPRITE_ENTER_DYING.Listen(owner, OnEnemyDying),
        [TheTimesOfCompleteAnyAreaOfLevelType1] = (owner, type) => MSG_LEVEL_JUDGE.Listen(owner, (levelID, judge, _) =>
            Count(type, judge == LEVEL_ARE_JUDGE_SUCCESS && LevelCatalogue.TypeOf(levelID) == LEVEL_TYPE_MAIN ? 1 : 0)),
        [TheTimesOfCompleteLevelOfLevelType1] = Completed(LEVEL_TYPE_MAIN),
        [TheTimesOfCompleteLevelOfLevelType2] = Completed(LEVEL_TYPE_DIAMOND),
        [TheTimesOfCompleteLevelOfLevelType3] = Completed(LEVEL_TYPE_GOLDCOIN),
        [TheTimesOfCompleteLevelOfLevelType4] = Completed(LEVEL_TYPE_FORK),
        [TheTimesOfCompleteLevelOfLevelType5] = Completed(LEVEL_TYPE_ROKECT),
        [TheTimesOfCompleteLevelOfLevelType6] = Completed(LEVEL_TYPE_DESTROYBUILDING),
        [TheTimesOfCompleteLevelOfLevelType7] = Completed(LEVEL_TYPE_ASSAULTSLIME),
    };

    /// <summary>
    /// Subscribes what advances the given type, with listeners that belong to the owner; it does
    /// not count anything itself.
    /// </summary>
    private delegate void Counter(Scope owner, TaskTypeEnum type);

    /// <summary>
    /// Fetched on each use, so the static tables above hold no reference to the store.
    /// </summary>
    private static AllTaskProxy Store => AllTaskProxy.GetInstance();

    /// <summary>Whether anything that a player does adds to the tasks of a type.</summary>
    public static bool CanCount(TaskTypeEnum type) => Counters.ContainsKey(type) || FishingCounters.ContainsKey(type);

    /// <summary>
    /// Subscribes anew on each call, so it must run once per scope or events would count twice;
    /// TaskSystem.Init guards this with its _alreadyInit flag.
    /// </summary>
    public static void RegisterEventCallback(Scope owner)
    {
        foreach (var (type, counter) in Counters.Concat(FishingCounters))
        {
            counter(owner, type);
        }
    }

    /// <summary>
    /// The lambda captures the type it is registered under, so one factory serves any number of
    /// entries.
    /// </summary>
    private static Counter Each(Message message) => (owner, type) => message.Listen(owner, () => Count(type));

    /// <summary>
    /// The value in the message is ignored: a message carrying 5 still counts as 1.
    /// </summary>
    private static Counter Each(Message<int> message) => Sum(message, _ => 1);

    /// <summary>
    /// The amount function may answer 0 to skip a message, since Count passes on positive amounts
    /// only.
    /// </summary>
    private static Counter Sum(Message<int> message, Func<int, int> amount) =>
        (owner, type) => message.Listen(owner, value => Count(type, amount(value)));

    /// <summary>
    /// Both values reach the amount function, so one can serve as a filter and the other as the
    /// quantity.
    /// </summary>
    private static Counter Sum(Message<int, int> message, Func<int, int, int> amount) =>
        (owner, type) => message.Listen(owner, (first, second) => Count(type, amount(first, second)));

    /// <summary>
    /// The first value becomes the key, so that amounts for different keys are kept apart instead
    /// of going into one total.
    /// </summary>
    private static Counter SumUnder(Message<int, int> message) =>
        (owner, type) => message.Listen(owner, (key, amount) => CountUnder(type, key, amount));

    /// <summary>
    /// The message is shared by all kinds of summons: 10 skills add 10 to the skill counter and 0
    /// to the equipment, partner and toy counters.
    /// </summary>
    private static Counter Summoned(int propType) => Sum(MSG_SUMMON_PROPS, (kind, count) => kind == propType ? count : 0);

    /// <summary>
    /// Matches the tool first: using 3 pickaxes adds 3 to the pickaxe type, while both bomb
    /// counters see 0.
    /// </summary>
    private static Counter Used(int tool) => Sum(MSG_MINING_USE_BOMB, (used, count) => used == tool ? count : 0);

    /// <summary>
    /// Only gains count, so spending the currency later does not take progress back. The change is
    /// used, not the new total, which would count the earlier balance again.
    /// </summary>
    private static Counter Earned(int currency) => (owner, type) =>
        MSG_COIN_CHANGED.Listen(owner, (changed, _, operation, change, _) =>
            Count(type, changed == currency && operation == MonitorOperation.Plus ? Whole(change) : 0));

    // The skyline is fought for damage until the team has fallen, so that a run to its end is as good as a win.
    private static Counter Completed(int levelType) => (owner, type) =>
    {
        // A sweep is announced by level type and has no judgement to test, so it counts as one
        // completion whenever the type matches.
        MSG_TASK_COMPLETE_DUNGEON_SWEEP.Listen(owner, swept => Count(type, swept == levelType ? 1 : 0));
        MSG_EPISODE_JUDGE.Listen(owner, (levelID, judge) =>
        {
            // For LEVEL_TYPE_DESTROYBUILDING a failed run counts as well; for the other types a
            // failure gives 0. The level must still be of the counter's own type, or one finished
            // run would advance all the Completed counters.
            var isDone = judge == LEVEL_ARE_JUDGE_SUCCESS || levelType == LEVEL_TYPE_DESTROYBUILDING;
            Count(type, isDone && LevelCatalogue.TypeOf(levelID) == levelType ? 1 : 0);
        });
    };

    // The themed activity is a world apart: its kills count only for its own tasks, and no others do.
    private static void OnEnemyDying(int spriteID)
    {
        // The sprite may be gone by the time the message arrives; the null then fails the pattern
        // and the kill is not counted.
        if (GameServer.GetInstance().SpriteHelper?.GetSprite(spriteID)?.SpriteType
            is SPRITE_TYPE_BIOLOGY_ENEMY_NOMAL or SPRITE_TYPE_BIOLOGY_PLANE)
        {
            // The state is read at the moment of the kill, because the same message serves both
            // the themed activity and the rest of the game.
            Store.ExchangeTaskStorageData(TheNumberOfEnemiesDefeated, 1, GameControl.GetCurrentStateId() == GAME_STATE_ACTIVITY_THEME
                ? AllTaskTableDatas.ExceptModuleList_NoActivityTheme
                : AllTaskTableDatas.ExceptModuleList_OnlyActivityTheme);
        }
    }

    private static void OnManorIncome(int currency, object total, MonitorOperation operation, object change, CurrencyObtainPass pass)
    {
        // Currency also changes through spending and from other sources; only gains booked under
        // the manor's reason go further.
        if (operation != MonitorOperation.Plus || pass != CurrencyObtainPass.庄园)
        {
            return;
        }

        // The currency is the key, so each one has its own count. A change that is not a long
        // becomes 0 here and is dropped by CountUnder.
        CountUnder(TheNumberOfGotSpecialCurrencyInManor, currency, Whole(change));
        // Large amounts arrive as OperationData and go to the store unconverted. As Whole gives 0
        // for them, a single income is added by one of the two ways and not by both.
        if (change is OperationData { GreaterThanZero: true } big)
        {
            Store.ExchangeTaskStorageData(TheNumberOfGotSpecialCurrencyInManor, currency, big);
        }
    }

    /// <summary>
    /// Caps instead of wrapping round: a gain of 3,000,000,000 counts as 2,147,483,647. Anything
    /// but a long, even a boxed int, gives 0.
    /// </summary>
    private static int Whole(object amount) => amount is long whole ? int.CreateSaturating(whole) : 0;

    /// <summary>
    /// The common end of the unkeyed counters. Dropping zero and negative amounts lets filters
    /// answer 0 for "not mine", and keeps progress from going backwards.
    /// </summary>
    private static void Count(TaskTypeEnum type, int amount = 1)
    {
        if (amount > 0)
        {
            Store.ExchangeTaskStorageData(type, amount);
        }
    }

    /// <summary>
    /// Does the same for counts kept under a key, such as a shop shelf or a currency; a free
    /// purchase arrives as 0 and is left out.
    /// </summary>
    private static void CountUnder(TaskTypeEnum type, int key, int amount)
    {
        if (amount > 0)
        {
            Store.ExchangeTaskStorageData(type, key, amount);
        }
    }
}
