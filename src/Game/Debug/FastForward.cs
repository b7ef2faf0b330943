namespace Game.Debug;

/// <summary>Makes a new player into a seasoned one, so that late features can be looked at and tested as they are met in play.</summary>
public static partial class FastForward
{
    private const int FirstKillsOfGold = 1000;
    private const int CopiesOfGear = 5000;

    // Several times what a player who is stuck at a level has, and what one has who has just got there and not yet used every prize.
    private static readonly Fortune Ample = new(PowerPerHealth: 1000, GoldDoublings: 24);
    private static readonly Fortune Fair = new(PowerPerHealth: 80, GoldDoublings: 7);

    /// <summary>Passes the levels up to and including this number, with their prizes and unlocks, and starts the next.</summary>
    public static void PastLevel(int number) => PastLevel(number, Ample);

    private static void PastLevel(int number, Fortune fortune)
    {
        var level = LevelCatalogue.FirstMainLevel!;
        for (var passed = 0; passed < number && LevelCatalogue.Find(level.nextLevelID) is { } next; passed++, level = next)
        {
            Pass(level.levelID);
        }

        Grow(level.levelID, fortune);
        LevelData.GetInstance().AdvanceTo(level.levelID);
        SystemManagement.GetInstance().Check();
        MSG_LEVEL_GOTO_EPISODE_SINGLE.Post(level.levelID);
        UIManager.GetInstance().ClearPopupCache();
        UIManagerExtension.CloseAllViewsWithoutDefaultMainViews();
    }

    private static void Pass(int levelID)
    {
        if (LevelReminder.GetInstance().PassCount(levelID) == 0)
        {
            LevelReminder.GetInstance().AddExperience(levelID);
            if (TableCache.Get<StageRewards>().DropOf(levelID) is > 0 and var drop)
            {
                DropSystem.GetInstance().Drop(drop, CurrencyObtainPass.GM);
            }
        }
    }

    private static void Grow(int levelID, Fortune fortune)
    {
        var wanted = PowerAskedBy(levelID, fortune);
        var factors = FactorsOf(levelID);
        var gold = OperationData.Create(factors.DropList[0].Mantissa * FirstKillsOfGold, factors.DropList[0].Power);
        var wallet = CoinProxy.GetInstance();
        for (var round = 0; round < fortune.GoldDoublings && Player.GetInstance().GetCurrentFCV() < wanted; round++, gold *= 2)
        {
            wallet.Gain(GameConstants.CURRENCY_TYPE_GOLD, gold, CurrencyObtainPass.GM);
            BuyGrowth();
        }

        if (fortune == Ample)
        {
            AddGear(wanted, CopiesOfGear);
        }
    }

    private static OperationData PowerAskedBy(int levelID, Fortune fortune)
    {
        var health = FactorsOf(levelID).HpList[0];
        return OperationData.Create(health.Mantissa * fortune.PowerPerHealth, health.Power);
    }

    private static LevelDiffPropertyTableData FactorsOf(int levelID) =>
        new(TableDatas.GetRow("level_difficulty", TableDatas.GetRow("level", levelID).Int("level_difficulty")));

    // From the third land on, gold alone does not buy enough.
    private static void AddGear(OperationData wanted, int copies)
    {
        var (props, gear) = (SystemsManager.GetInstance().PropGrowthSystem, SystemsManager.GetInstance().EquipmentSystem);
        var pieces = props.tableDatas.tableDatas.Values.Where(prop => prop.type == GameConstants.PROP_TYPE_EQUIPMENT);
        foreach (var piece in pieces.OrderBy(prop => prop.quality).TakeWhile(_ => Player.GetInstance().GetCurrentFCV() < wanted))
        {
            DropSystem.GetInstance().DropItem(new DropResultItem(DropContentItemType.Item, piece.id, copies), CurrencyObtainPass.GM);
            props.IntensifyProp(piece.type, piece.id);
            props.Calculate_HavingBonus(piece.type);
            gear.Wear(gear.WeaponID_MaxWearingBonus);
            gear.Wear(gear.ShieldID_MaxWearingBonus);
        }
    }

    /// <summary>Buys the cheapest growth level until the gold runs out, and answers how many.</summary>
    public static int BuyGrowth() => BuyGrowth(SystemsManager.GetInstance().AttributeGrowthSystem);

    /// <inheritdoc cref="BuyGrowth()"/>
    public static int BuyGrowth(AttributeGrowthSystem growth)
    {
        var bought = 0;
        while (Cheapest(growth) is var id && growth.Funds >= growth.GetCurrentIntensifyPrice(id) && growth.IntifyAttribute(id))
        {
            bought++;
        }

        return bought;
    }

    private static int Cheapest(AttributeGrowthSystem growth) =>
        growth.AttributeIDs.Where(id => !growth.IsLocked(id) && !growth.IsMaxLv(id)).MinBy(growth.GetCurrentIntensifyPrice);

    /// <param name="PowerPerHealth">The combat power, measured against the health of the level's monsters.</param>
    /// <param name="GoldDoublings">How often the gold of the first kills was doubled and spent.</param>
    private readonly record struct Fortune(int PowerPerHealth, int GoldDoublings);
}
