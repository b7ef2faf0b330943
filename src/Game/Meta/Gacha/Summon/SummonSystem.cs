/*
 * Carries a summon from payment to result. Summon checks the room, takes the price unless the
 * summon is free, and draws props or toys; Count then adds to the proxy's counts and raises the
 * level. With notifyUI it ends by posting MSG_SUMMON_RESULT, which Start connects to the result
 * screen. The order matters, because the draw depends on the level and the lifetime count from
 * before the summon.
 */
using static Game.Config.GameConstants;
using static Game.Meta.SummonSystemTableDatas;

namespace Game.Meta;

/// <summary>Pays for a summon, draws by the odds of the summon level, grants the result and raises the level.</summary>
public sealed partial class SummonSystem : SingletonObject<SummonSystem>
{
    public static int MaxToyCapacityCount => ToySystem.BagCapacity;

    public SummonSystemTableDatas tableDatas => TableCache.Get<SummonSystemTableDatas>();

    public AutoSummonFunction autoSummonFunction { get; } = new();

    private static SummonProxy Store => SummonProxy.GetInstance();

    private static PropGrowthSystem Props => SystemsManager.GetInstance().PropGrowthSystem;

    public static int LevelOf(int propType) => Store.GetSummonLevelAndTimes(propType).Level;

    public bool IsFirstSummon(int propType) => Store.GetSummonTotleTimes(propType) == 0;

    /// <summary>
    /// A toy machine's Large is SummonTimes_10, so a toy summon does not become free.
    /// </summary>
    public bool IsFreeSummon(int propType, SummonType summonType) => summonType == SummonType.SummonTimes_35 && IsFirstSummon(propType);

    public bool TokenIsEnough(SummonType summonType)
    {
        // Looks at the price alone; whether the summon is free is a separate question for
        // IsFreeSummon.
        var (_, price, currency) = GetSummonTimesAndPrice(summonType);
        return CoinProxy.GetInstance().CanAfford(currency, price);
    }

    /// <summary>Whether an open machine has something to give away, or no more than a video.</summary>
    public RedpointNode.ePointType? GetPoint() => RedpointNode.PointFor(
        Array.Exists(SummonKind.All, static kind => kind.IsOpen && GetInstance().IsFreeSummon(kind.PropType, kind.Large)),
        Array.Exists(SummonKind.All, static kind => kind.IsOpen && GetInstance().VideoSummonIsInteractable(kind.PropType)));

    /// <summary>
    /// Null when the table has no row for the current level.
    /// </summary>
    public SummonTableData? GetCurrentSummonTableData(int propType) => tableDatas.GetTableData(propType, LevelOf(propType));

    public int GetRandomQuality(int propType) => tableDatas.GetRandomQuality(propType, LevelOf(propType));

    /// <summary>The limit and the rest of a video summon are the caller's to check.</summary>
    public bool Summon(int propType, SummonType summonType, bool notifyUI = true, bool auto = false)
    {
        // Room comes before payment, so a full toy box costs nothing. Pay is skipped for a free
        // summon.
        if (!FindRoom(propType, summonType) || (!IsFreeSummon(propType, summonType) && !Pay(summonType, auto)))
        {
            return false;
        }

        // The count is fixed before the video is recorded, since a recorded video raises what
        // CountOf answers.
        var (isVideo, count) = (summonType == SummonType.SummonTimes_AD, CountOf(propType, summonType));
        var result = propType == SPECIAL_PROP_TYPE_TOY ? GrantToys(count) : GrantProps(propType, count);
        // Has to follow the grant: once the lifetime count grows, IsFirstSummon is false and
        // DrawProps would leave out the starting set. The price is the listed one even when the
        // summon was free.
        Count(propType, count, GetSummonTimesAndPrice(summonType).Price);
        if (isVideo)
        {
            Store.AddSummonAdPlayTimes(propType, 1);
            // Reads the time stamp that the line before has just written.
            StartAdCountdown();
        }

        if (notifyUI)
        {
            MSG_SUMMON_RESULT.Post(result);
        }

        return true;
    }

    /// <summary>Whether the toy box can take a summon, which it tells the player if it cannot. Everything else has room.</summary>
    public bool FindRoom(int propType, SummonType summonType)
    {
        // With room for 100 and 95 toys held, a summon of 5 fits and one of 6 does not.
        if (propType != SPECIAL_PROP_TYPE_TOY || ToyProxy.GetInstance().ToyCount + CountOf(propType, summonType) <= MaxToyCapacityCount)
        {
            return true;
        }

        UICommonTools.ShowTips("tips文字key08");
        return false;
    }

    public void CheckSummonUpgrade()
    {
        // A type at its highest level is passed over, and its count simply goes on growing.
        foreach (var propType in tableDatas.PropTypes.Where(type => LevelOf(type) < tableDatas.GetMaxLevel(type)))
        {
            var (level, times) = Store.GetSummonLevelAndTimes(propType);
            // What is left over carries on to the next level: 130 summons at level 1, with costs
            // of 50, 70 and 90, end at level 3 with 10. A level without a row stops the climb.
            while (level < tableDatas.GetMaxLevel(propType) && tableDatas.GetTableData(propType, level) is { } row
                && times >= row.CountOfUpgrade)
            {
                (level, times) = (level + 1, times - row.CountOfUpgrade);
            }

            Store.SetSummonLevelAndTimes(propType, level, times);
        }
    }

    [GameStep(GamePhase.Start, 20)]
    internal void Start()
    {
        MainTabRedpoints.GetInstance().Add(MainTab.Shop, GetPoint);
        MSG_SUMMON_RESULT.Listen(SingletonManager.GameScope, UISummonResultView.Show);
    }

    /// <summary>
    /// A video has no offer of its own, so its count comes from the ad table and the videos watched
    /// so far.
    /// </summary>
    private int CountOf(int propType, SummonType summonType) =>
        summonType == SummonType.SummonTimes_AD ? GetSummonAdTimes(propType) : GetSummonTimesAndPrice(summonType).Count;

    private static bool Pay(SummonType summonType, bool auto)
    {
        var (_, price, currency) = GetSummonTimesAndPrice(summonType);
        // A video summon has a price of 0 and passes here without touching the coins.
        if (price == 0 || CoinProxy.GetInstance().TrySpend(currency, price, CurrencyObtainPass.商店))
        {
            return true;
        }

        if (currency == CURRENCY_TYPE_TOY_HEART_GEM)
        {
            UILackView.Show(currency);
        }
        else if (currency == CURRENCY_TYPE_DIAMOND && !auto)
        {
            // An automatic summon that lacks diamonds posts nothing; the false answer is what
            // stops AutoSummonFunction.
            MSG_CURRENY_NOT_NOTENOUTH.Post(currency);
        }

        return false;
    }

    private UISummonResultModel GrantProps(int propType, int count)
    {
        // Ownership is compared before AddProps, after which a drawn prop would no longer look
        // new. The result also keeps the level that the odds came from, since Count may raise it
        // afterwards.
        var ids = DrawProps(propType, count);
        var result = new UISummonResultModel(propType, LevelOf(propType))
        {
            idList = ids,
            NewIDs = [.. ids.Where(id => !Props.OwnOneProp(id))],
        };
        Props.AddProps(propType, ids, 1);
        MSG_ADD_PROPS_Summon.Post(propType, ids.Count);
        return result;
    }

    // The first summon starts with one of everything that its level can draw.
    private List<int> DrawProps(int propType, int count)
    {
        var qualities = IsFirstSummon(propType) ? tableDatas.GetAllQualityByLevel(propType, LevelOf(propType)) : [];
        // Take cuts the starting set to the count and the loop fills the rest by the odds: 35
        // draws with a set of 20 leave 15 to chance. On later summons the set is empty.
        var ids = qualities.SelectMany(quality => Props.tableDatas.GetAllPropByQuality(propType, quality)).Take(count).ToList();
        while (ids.Count < count)
        {
            ids.Add(Props.tableDatas.GetRandomProp(propType, GetRandomQuality(propType)));
        }

        // Ids below 1 are dropped, so the list can be shorter than the count.
        return ids.FindAll(id => id >= 1);
    }

    private UISummonResultModel GrantToys(int count)
    {
        var result = new UISummonResultModel(SPECIAL_PROP_TYPE_TOY, LevelOf(SPECIAL_PROP_TYPE_TOY));
        for (var i = 0; i < count; i++)
        {
            // The summon level decides the quality only; the toy itself is picked apart from it.
            // Room is not checked here, as Summon has done so.
            var (quality, toyID) = (GetRandomQuality(SPECIAL_PROP_TYPE_TOY), TableDatas.GetRandomToyID());
            result.id_qualityList.Add((toyID, quality));
            ToyProxy.GetInstance().AddToy(toyID, quality);
        }

        return result;
    }

    private void Count(int propType, int count, int price)
    {
        // The counts come first, then the upgrade they may cause, so the message and the event
        // below see the new level and total.
        Store.AddSummonTimes(propType, count);
        CheckSummonUpgrade();
        MSG_SUMMON_PROPS.Post(propType, count);
        BIEventHelper.SendShopEvent(propType, LevelOf(propType), price, count, Store.GetSummonTotleTimes(propType));
    }
}
