/*
 * Works out what the buildings of the current period earn, and carries out building, upgrading and
 * collecting. Landing payouts and hourly output both start from the grade's value for the
 * building's level and are scaled by Factor. Build and Upgrade both end in SetLevel, which stores
 * the level and announces the changed output. The class holds no state of its own: levels, guards
 * and the collection stamp belong to the period and its items.
 */
using static Game.Modes.Manor.ManorItemLogicType;
using static Game.Modes.Manor.ManorStageTableItem;

namespace Game.Modes.Manor;

/// <summary>The economy of the current board: what its buildings pay, cost and allow.</summary>
public static class ManorHelper
{
    public const int GridsNumOfBuilding = 16;
    /// <summary>
    /// Build numbers its buildings above this, so the first one gets 10000001 unless a higher ID is
    /// in use.
    /// </summary>
    private const int DynamicItemStartID = 10000000;
    private const int GuardLevelCells = 3;

    public static IEnumerable<RTSManorItem> Buildings => Period.ItemsOf(ManorItemLogicType.Building);

    /// <summary>The building level that opens each place for a guard.</summary>
    public static int[] GuardItemUnlockLevelList =>
        [.. Enumerable.Range(1, GuardLevelCells).Select(cell => BaseConfig.Int(ManorConfig.GuardLevels, cell)).Where(lv => lv > 0).Order()];

    /// <summary>For how many seconds the hourly output piles up.</summary>
    public static long UpperLimitTime =>
        (long)(BuffValue(GlobalBuffType.ManorVip_OnHookAward) ?? BaseConfig.Int(ManorConfig.OutputHours)) * TimeHelper.SecondsPerHour;

    /// <summary>
    /// Time beyond the limit earns nothing: with a limit of 2 hours, at most 7200 seconds count.
    /// </summary>
    public static long PiledSeconds => Math.Min(Refill.Waited(Period.GetReceiveOutputStamp(), UpperLimitTime), UpperLimitTime);

    private static GlobalBuffProxy Buffs => GlobalBuffProxy.GetInstance();

    private static ManorProxy.Helper Period => ManorProxy.CurrentStorageHelper;

    /// <summary>The first parameter of a buff; null while it is not held.</summary>
    public static float? BuffValue(GlobalBuffType type) =>
        Buffs.HasBuff(type) && UIHelper.ParseFloat(Buffs.GetBuffPara1(type)) is > 0 and var value ? value : null;

    /// <summary>The last rung of the ladder.</summary>
    public static int GetMaxChallengeLevel() => BaseConfig.Int(ManorConfig.TopRung);

    /// <summary>The unit of most rewards and prices.</summary>
    public static int GetAverageArriveOutput()
    {
        var plots = (long)Period.ItemsOf(BaseBuilding).Count() * BaseConfig.Int(ManorConfig.PlotCoins);
        var built = Buildings.Sum(item => (long)(item.Grade().GetArriveOutput_Long(item.GetLevel()) * Factor(item, Type_Arrive)));
        // Divides by all 16 places, not by the buildings that stand: 10 plots at 100 coins and
        // buildings worth 2200 give 3200 / 16 = 200. The sum is a long and is capped before the
        // cast, so a rich board cannot overflow the int.
        var average = (int)Math.Min(int.MaxValue, (plots + built) / GridsNumOfBuilding);
        // Asking for the average also stores it in the period; the comparison spares the write
        // when nothing has changed.
        if (Period.AverageOutput != average)
        {
            Period.AverageOutput = average;
        }

        return average;
    }

    public static float GetBuildingGuardTotalValue(RTSManorItem building)
    {
        var bonuses = building.Grade().Role_Addition;
        // The first star reads index 0, and more stars than there are entries read the last one:
        // with three entries, 5 stars give bonuses[2]. Guards without stars are dropped first,
        // since they would read index -1.
        return building.GetRoles().Select(RoleProxy.GetInstance().GetRolePormotionLevel).Where(stars => stars > 0)
            .Sum(stars => bonuses[Math.Min(stars, bonuses.Length) - 1]);
    }

    /// <summary>
    /// Places without a building count as 0: two buildings with bonuses of 0.8 each average 0.1.
    /// </summary>
    public static float GetAverageItemGuardBonus() => Buildings.Sum(GetBuildingGuardTotalValue) / GridsNumOfBuilding;

    public static HashSet<int> GetRolesInBuildings() => [.. Buildings.SelectMany(building => building.GetRoles())];

    /// <summary>What a landing on the building would pay now.</summary>
    public static DropResultItem TryGetArriveOutput(RTSManorItem building)
    {
        var single = building.Grade().GetArriveOutput(building.GetLevel(), Factor(building, Type_Arrive));
        // The two multipliers are added, not multiplied: odds of 2 and an extra 3 pay five times
        // the single output.
        return Goods(building.Grade().OutputID, single * (OperationData)(long)(ManorSystem.GetInstance().ODDS + building.SuperDoubling));
    }

    /// <summary>Pays for a landing, which uses up the building's extra multiplier.</summary>
    public static DropResultItem TryGetArriveOutputAndSendOutput(RTSManorItem building)
    {
        var output = TryGetArriveOutput(building);
        // Cleared only after the output has been worked out, because the extra multiplier is part
        // of it.
        building.SuperDoubling = 0;
        return DropSystem.GetInstance().DropItem(output, ManorPurse.Pass).Items[0];
    }

    /// <summary>By currency; less than one of anything is left out.</summary>
    public static List<DropResultItem> GetTimtOutput_PerHour_AllBuildings() => GetTimeOutput(hours: 1);

    /// <summary>What the buildings have piled up since the last collection.</summary>
    public static List<DropResultItem> GetPile() => GetTimeOutput((float)PiledSeconds / TimeHelper.SecondsPerHour);

    public static DropResult TryReceiveTimeOutput()
    {
        // The pile is measured from the old stamp, so it must be read before the stamp moves to
        // now; the other way round it would come out empty.
        var pile = GetPile();
        Period.SetReceiveOutputStamp(TimeHelper.GetTimeStamp());
        return DropSystem.GetInstance().DropByResult(pile, ManorPurse.Pass);
    }

    public static int GetBuildingCount(int tableID) => Buildings.Count(building => building.ConfigID == tableID);

    public static bool IsBuildingLimit(ManorBuildingGrade grade) => GetBuildingCount(grade.ID) >= grade.MaxNum;

    /// <summary>
    /// The grade's Level is the highest level it allows, while GetLevel is the one reached.
    /// </summary>
    public static bool IsBuildingMaxLevel(RTSManorItem building) => building.GetLevel() >= building.Grade().Level;

    /// <summary>Replaces the plot by a new building, which is free.</summary>
    public static RTSManorItem Build(RTSManorItem plot, ManorBuildingGrade grade)
    {
        // Taken while the plot is still stored, so that Max has at least one item to look at.
        var id = Math.Max(DynamicItemStartID, Period.GetItems().Max(item => item.StorageID)) + 1;
        Period.TryRemoveItem(plot.StorageID);
        var building = Period.AddItem(id, plot.Cell(), grade.ID, ManorItemLogicType.Building, grade.Collection, plot.Direction)!;
        SetLevel(building, 1);
        return building;
    }

    public static bool TryUpgrade(RTSManorItem building)
    {
        var cost = building.Grade().GetUpgradeCost(building.GetLevel());
        // The coins are checked here because Pay takes no more than is held and does not fail;
        // without the check a poor player would get the upgrade for less.
        if (IsBuildingMaxLevel(building) || !Period.CanActOn(building)
            || ManorPurse.Coins < cost)
        {
            return false;
        }

        BIEventHelper.SendManorMoneyEvent(BIEventEnum.eManorCoinObtainPass.BuildingUpgrade, cost);
        ManorPurse.Pay(GameConstants.CURRENCY_TYPE_MANOR_COIN, -cost);
        Upgrade(building);
        return true;
    }

    /// <summary>
    /// Neither charges nor checks the highest level. TryUpgrade does both first, and any other
    /// caller has to decide on them itself.
    /// </summary>
    public static void Upgrade(RTSManorItem building)
    {
        SetLevel(building, building.GetLevel() + 1);
        MSG_MANOR_UPGRADE_BUILDING.Post();
    }

    /// <summary>
    /// The task's first condition is the building's table ID. DefaultIfEmpty makes the result 0
    /// while no such building stands, where Max alone would throw.
    /// </summary>
    [TaskTotal(TaskTypeEnum.TheMaxLevelOfSpecialBuilding)]
    internal static int GetMaxBuildingLv(TaskTableData task) =>
        Buildings.Where(building => building.ConfigID == task.taskCondition_1).Select(item => item.GetLevel()).DefaultIfEmpty().Max();

    [TaskTotal(TaskTypeEnum.TheSumOfAllBuildingLevel)]
    internal static int GetTotalBuildingLv(TaskTableData task) => Buildings.Sum(building => building.GetLevel());

    private static void SetLevel(RTSManorItem building, int level)
    {
        // SetBuilding takes the level and the guards together, so the present guards are handed
        // back to keep them.
        building.SetBuilding(level, building.GetRoles());
        Period.SetAction();
        BIEventHelper.SendManorBuildingEvent(building.ConfigID, level);
        MSG_MANOR_RESOURCE_OUTPUT_CHANGED.Post();
    }

    /// <summary>
    /// Adds up the hourly rates by currency and then multiplies by the hours: two buildings at 30
    /// and 20 an hour give 75 after 1.5 hours. A group has at least one building, so Aggregate
    /// never meets an empty sequence. The zero check follows Goods because the conversion there can
    /// reduce an amount to nothing.
    /// </summary>
    private static List<DropResultItem> GetTimeOutput(float hours) =>
    [
        .. Buildings.GroupBy(item => item.Grade().OutputID, item => item.Grade().GetTimeOutput(item.GetLevel(), Factor(item, Type_Time)))
            .Select(rates => Goods(rates.Key, rates.Aggregate((sum, rate) => sum + rate) * OperationData.Create(hours, 0)))
            .Where(goods => goods.Amount.GreaterThanZero),
    ];

    /// <summary>
    /// The three bonuses multiply each other: 0.5 from guards, 0.2 from the level and 0.1 from the
    /// buff give 1.5 * 1.2 * 1.1 = 1.98. The bonus type selects the level bonus for landings or for
    /// hourly output; a buff that is not held counts as 0.
    /// </summary>
    private static float Factor(RTSManorItem building, int bonusType) =>
        (1 + GetBuildingGuardTotalValue(building)) * (1 + Reached(bonusType, building.GetLevel()))
        * (1 + (BuffValue(GlobalBuffType.ManorVip_OutputAddition) ?? 0));

    /// <summary>
    /// Currencies of the group keep their OperationData amount; the others are converted to a plain
    /// long.
    /// </summary>
    private static DropResultItem Goods(int currency, OperationData amount) =>
        GameConstants.CURRENCY_TYPE_OPERATION_DATA_GROUP.Contains(currency)
            ? new DropResultItem(DropContentItemType.Currency, currency, amount)
            : new DropResultItem(DropContentItemType.Currency, currency, (long)amount);
}
