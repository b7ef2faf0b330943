namespace Game.Growth;

/// <summary>The rules of a page of the mastery tree: what is open, what it costs, what it is worth.</summary>
public static class UIProficiencyHelper
{
    // Its text names an amount instead of a percentage.
    private const int CountedItem = 411;

    private const int RowCanLvUp = 1;
    private const int RowIsFinished = 0;
    private const int RowIsBarred = -1;

    public static bool IsSkill(int topIndex, int tableID) => Cache(topIndex).GetSkillID(tableID) > 0;

    public static bool IsItemLock(int topIndex, int tableID) =>
        Cache(topIndex).GetParentOfID(tableID).Exists(Store(topIndex), static (parent, store) => !store.IsMaxLevel(parent));

    /// <summary>The row of the level after the present one.</summary>
    public static int GetNextSubID(int topIndex, int tableID) =>
        Cache(topIndex).GetSubIDByLevel(tableID, Store(topIndex).GetLevel(tableID) + 1);

    public static int GetNextCost(int topIndex, int tableID) => Cache(topIndex).GetTableData(GetNextSubID(topIndex, tableID)).Cost;

    public static bool CanLvUp(int topIndex, int tableID) => !Store(topIndex).IsMaxLevel(tableID) && !IsItemLock(topIndex, tableID)
        && CoinProxy.GetInstance().CanAfford(ProficiencyConfig.Configs[topIndex].KeyID, GetNextCost(topIndex, tableID));

    /// <summary>All that an item adds to its attributes at a level.</summary>
    public static float GetValue(int topIndex, int tableID, int level) =>
        (float)SumOfLevels(topIndex, tableID, level, row => row.Growth);

    public static string GetDesc(int topIndex, int tableID, int level)
    {
        if (SkillConfig.GetSkillData(Cache(topIndex).GetSkillID(tableID)) is { } skill)
        {
            return skill.GetDescription(level);
        }

        var value = GetValue(topIndex, tableID, level);
        var text = TableDatas.GetRow(ProficiencyConfig.Configs[topIndex].TableName, tableID).Text("DescKey");
        return Localization.Format(text, tableID == CountedItem ? value : (int)Math.Round(value * 100));
    }

    /// <summary>1 when an item can be raised, 0 when one is finished and none can, -1 when nothing below can be open either.</summary>
    public static int GetRowStatus(int topIndex, IReadOnlyList<int> rowList)
    {
        var status = RowIsBarred;
        for (var index = 0; index < rowList.Count; index++)
        {
            if (CanLvUp(topIndex, rowList[index]))
            {
                return RowCanLvUp;
            }

            if (Store(topIndex).IsMaxLevel(rowList[index]) && !IsItemLock(topIndex, rowList[index]))
            {
                status = RowIsFinished;
            }
        }

        return status;
    }

    public static bool HasItemCanLvUp(int topIndex)
    {
        var status = RowIsFinished;
        for (var row = 1; row <= Cache(topIndex).GetRowCount() && status == RowIsFinished; row++)
        {
            status = GetRowStatus(topIndex, Cache(topIndex).GetIDsByRow(row));
        }

        return status == RowCanLvUp;
    }

    /// <summary>Takes every level of a page back, and answers what they have cost.</summary>
    public static int ResetLevel(int topIndex)
    {
        var refund = Cache(topIndex).GetProficiencyData()
            .Sum(id => (int)SumOfLevels(topIndex, id, Store(topIndex).GetLevel(id), row => row.Cost));
        Store(topIndex).ResetData();
        return refund;
    }

    private static double SumOfLevels(int topIndex, int tableID, int level, Func<ProficiencyTableData, double> amountOf)
    {
        var (cache, sum) = (Cache(topIndex), 0d);
        for (var step = 1; step <= level; step++)
        {
            sum += amountOf(cache.GetTableData(cache.GetSubIDByLevel(tableID, step)));
        }

        return sum;
    }

    private static ProficiencyCacheData Cache(int topIndex) => GameServer.GetInstance().TableCache.PfCacheDatas[topIndex];

    private static IProficiencyProxy Store(int topIndex) => ProficiencyConfig.GetDataProxy(topIndex);
}
