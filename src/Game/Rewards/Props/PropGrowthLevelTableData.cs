using static Game.Config.GameConstants;

namespace Game.Rewards;

/// <summary>Table "item_level": the copies that a prop spends to rise by one level.</summary>
public sealed class PropGrowthLevelTableData
{
    public static readonly IReadOnlyDictionary<int, string> PriceColumns = new Dictionary<int, string>
    {
        [PROP_TYPE_EQUIPMENT] = "EquipmentPrice",
        [PROP_TYPE_SKILL] = "SkillPrice",
        [PROP_TYPE_PARTNER] = "PartnerPrice",
        [PROP_TYPE_SOCKET_GEM] = "GemstonePrice",
    };

    private readonly int[] _levels;
    private readonly Dictionary<int, int[]> _prices;

    public PropGrowthLevelTableData(IReadOnlyList<TableDatas.RowHandle> rows)
    {
        _levels = [.. rows.Select(row => row.IntID)];
        _prices = PriceColumns.ToDictionary(column => column.Key, column => rows.Select(row => row.Int(column.Value)).ToArray());
    }

    /// <summary>The last level with a price, which is the price of a merge; -1 when the type has none.</summary>
    public int MaxLevel(int propType) =>
        _prices.TryGetValue(propType, out var prices) && prices.AsSpan().LastIndexOfAnyExcept(0) is >= 0 and var last ? _levels[last] : -1;

    /// <summary>The price of the row with the greatest level not above the given one; -1 for a type without prices.</summary>
    public int Price(int propType, int level)
    {
        if (!_prices.TryGetValue(propType, out var prices) || prices.Length == 0)
        {
            return -1;
        }

        var index = Array.BinarySearch(_levels, level);
        return prices[index >= 0 ? index : Math.Max(0, ~index - 1)];
    }
}
