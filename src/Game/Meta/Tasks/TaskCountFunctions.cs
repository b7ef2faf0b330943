using static Game.Config.GameConstants;
using static Game.Meta.TaskTypeEnum;

namespace Game.Meta;

/// <summary>Turns the messages of the features, which know nothing of tasks, into task counts.</summary>
public static partial class TaskCountFunctions
{
    private const int ManorDiceAd = 124;

    private static AllTaskProxy Store => AllTaskProxy.GetInstance();

    public static void RegisterEventCallback(Scope owner)
    {
        (Message, TaskTypeEnum)[] deeds =
        [
            (MSG_ONHOOK_COLLECT_AWARD, TimesOfGetOnHookAward),
            (MSG_TASK_COLLECT_FLOTAGE_BOX_AWARD, TimesOfCollectFlotageBoxAward),
            (MSG_TASK_FISH_DAILY_ORDER_TASK_REFRESH_ONE_TASK, TheTimesOfRefreshOrResetFishingOrderTask),
            (MSG_TASK_ARENA_CHALLENGE_ONCE_TIME, TheTimesOfSlefChallengeInTheArena),
            (MSG_TASK_ARENA_CHALLENGE_AND_WIN, TheTimesOfSelfChallengeInTheArenaAndWin),
            (MSG_TASK_ARENA_ACTIVATE_REFRESH_OPPONENTS, TheTimesOfSelfRefreshOpponentsInTheArena),
            (MSG_MANOR_CHALLENGE_SUCCESS, TheTimesOfChallageBuilding),
            (MSG_MANOR_UPGRADE_BUILDING, TheTimesOfUpgradeBuilding),
            (MSG_MANOR_CHALLENGE_ONCE_TIME, TheTimesOfChallenge),
            (MSG_MANOR_TRIGGER_CHACE_GP_ONCE_TIME, TheTimesOfTriggerChanceGP),
            (MSG_LOGIN_GAME, TheTimesOfLogin),
            (MSG_MONSTER_STOMP_PLAY, TheTimesOfPlay_MonsterStomp),
            (MSG_PURCHASE_EVENT_SHEEP_PLAY, TheTimesOfPlay_PurchaseEventSheep),
        ];
        (Message<int>, TaskTypeEnum)[] deedsWithId =
        [
            (MSG_RESEARCHING_DONE, TimesOfCompleteResearch),
            (MSG_MINING_DIGOUT_ORE, NumOfDestroyMiningCell),
            (MSG_BLESSING_BUFF_GET, TimesOfGetBlessingBuff),
            (MSG_DAILY_TASK_COMPLETE, TheNumberOfCompleteDailyTask),
            (MSG_RING_INTENSIFY, TimesOfIntensifyRing),
            (MSG_RING_DELETE, TimesOfDecomposeRing),
            (MSG_TASK_FISH_DAILY_ORDER_TASK_COMPLETE, TheNumOfCompleteFishDailyOrderTask),
        ];
        (Message<int>, TaskTypeEnum)[] amounts =
        [
            (MSG_TASK_SUMMON_SOCKET_GEM, TimesOfSummonSocketDiamond),
            (MSG_MANOR_CONSUME_DICE_COUNT, TheNumberOfConsumeDice),
            (MSG_MONSTER_STOMP_USE_PROPERTY, TheNumOfUseProperty_MonsterStomp),
            (MSG_MONSTER_STOMP_ROULETTE, TheTimesOfRoulette_MonsterStomp),
            (MSG_PURCHASE_EVENT_SHEEP_USE_PROPERTY, TheNumOfUseProperty_PurchaseEventSheep),
            (MSG_PURCHASE_EVENT_SHEEP_ROULETTE, TheTimesOfRoulette_PurchaseEventSheep),
        ];

        foreach (var (message, type) in deeds)
        {
            message.Listen(owner, () => Count(type));
        }

        foreach (var (message, type) in deedsWithId)
        {
            message.Listen(owner, _ => Count(type));
        }

        foreach (var (message, type) in amounts)
        {
            message.Listen(owner, amount => Count(type, amount));
        }

        ListenToFights(owner);
        ListenToGrowth(owner);
        ListenToFishing(owner);
    }

    private static void ListenToFights(Scope owner)
    {
        MSG_SPRITE_ENTER_DYING.Listen(owner, OnEnemyDying);
        MSG_EPISODE_JUDGE.Listen(owner, (levelID, judge) => OnLevelWon(WonLevelType(levelID, judge)));
        MSG_TASK_COMPLETE_DUNGEON_SWEEP.Listen(owner, OnLevelWon);
        MSG_LEVEL_JUDGE.Listen(owner, (levelID, judge, _) =>
            Count(WonLevelType(levelID, judge) == LEVEL_TYPE_MAIN ? TheTimesOfCompleteAnyAreaOfLevelType1 : null));
    }

    private static void ListenToGrowth(Scope owner)
    {
        MSG_SUMMON_PROPS.Listen(owner, OnSummonProp);
        MSG_COIN_CHANGED.Listen(owner, OnCoinModify);
        MSG_RING_BATCH_DELETE.Listen(owner, rings => Count(TimesOfDecomposeRing, rings.Count));
        MSG_PROP_UPGRADE_1_PROP.Listen(owner, (propType, _) =>
            Count(propType == PROP_TYPE_SOCKET_GEM ? TimesOfIntensifySockedDiamond : null));
        MSG_SHOP_BOUGHT_GOODS.Listen(owner, (shelfID, _, price) =>
            CountUnder(TheTimesOfBoughtSpecifiedShelfIDPackage, shelfID, price > 0 ? 1 : 0));
        MSG_AD_PLAYTIMES_CHANGED.Listen(owner, (adID, _) =>
        {
            Count(TimesOfWatchADVideo);
            Count(adID == ManorDiceAd ? TheTimesOfWatchDiceAD : null);
        });
        MSG_MINING_USE_BOMB.Listen(owner, (tool, count) => Count(tool switch
        {
            CURRENCY_TYPE_PICKAXE => TimesOfUsePickaxe,
            CURRENCY_TYPE_SMALL_BOOM => TimesOfUseSmallBomb,
            CURRENCY_TYPE_BIG_BOOM => TimesOfUseBomb,
            _ => null,
        }, count));
    }

    // The themed activity is a world apart: its kills count only for its own tasks, and no others do.
    private static void OnEnemyDying(int spriteID)
    {
        if (GameServer.GetInstance().SpriteHelper?.GetSprite(spriteID)?.SpriteType
            is SPRITE_TYPE_BIOLOGY_ENEMY_NOMAL or SPRITE_TYPE_BIOLOGY_PLANE)
        {
            Store.ExchangeTaskStorageData(TheNumberOfEnemiesDefeated, 1, GameControl.GetCurrentStateId() == GAME_STATE_ACTIVITY_THEME
                ? AllTaskTableDatas.ExceptModuleList_NoActivityTheme
                : AllTaskTableDatas.ExceptModuleList_OnlyActivityTheme);
        }
    }

    private static int WonLevelType(int levelID, int judge) =>
        judge == LEVEL_ARE_JUDGE_SUCCESS ? LevelCatalogue.Find(levelID)?.levelType ?? 0 : 0;

    private static void OnLevelWon(int levelType)
    {
        if (levelType is >= LEVEL_TYPE_MAIN and <= LEVEL_TYPE_ASSAULTSLIME)
        {
            Count(TheTimesOfCompleteLevelOfLevelType1 + (levelType - LEVEL_TYPE_MAIN));
        }
    }

    private static void OnSummonProp(int propType, int count)
    {
        Count(propType switch
        {
            PROP_TYPE_EQUIPMENT => TotleTimesOfSummonEquip,
            PROP_TYPE_SKILL => TotleTimesOfSummonSkill,
            PROP_TYPE_PARTNER => TotleTimesOfSummonPartner,
            SPECIAL_PROP_TYPE_TOY => TimesOfSummonToy,
            _ => null,
        }, count);
        Count(TheTimesOfSummonAnyProp, count);
    }

    private static void OnCoinModify(int currency, object total, MonitorOperation operation, object change, CurrencyObtainPass pass)
    {
        if (operation != MonitorOperation.Plus)
        {
            return;
        }

        var amount = change is long whole ? int.CreateSaturating(whole) : 0;
        Count(currency switch
        {
            CURRENCY_TYPE_SHEEP_POINT => TheNumOfGetFootprint_PurchaseEventSheep,
            CURRENCY_TYPE_MONSTER_STOMP_FOOTPRINT => TheNumOfGetFootprint_MonsterStomp,
            CURRENCY_TYPE_FISH_PEARL => TheNumOfGetPearl,
            _ => null,
        }, amount);
        if (pass != CurrencyObtainPass.庄园)
        {
            return;
        }

        CountUnder(TheNumberOfGotSpecialCurrencyInManor, currency, amount);
        if (change is OperationData { GreaterThanZero: true } big)
        {
            Store.ExchangeTaskStorageData(TheNumberOfGotSpecialCurrencyInManor, currency, big);
        }
    }

    private static void Count(TaskTypeEnum? type, int amount = 1)
    {
        if (type is { } counted && amount > 0)
        {
            Store.ExchangeTaskStorageData(counted, amount);
        }
    }

    private static void CountUnder(TaskTypeEnum type, int key, int amount)
    {
        if (amount > 0)
        {
            Store.ExchangeTaskStorageData(type, key, amount);
        }
    }
}
