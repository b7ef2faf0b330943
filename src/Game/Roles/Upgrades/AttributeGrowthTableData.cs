namespace Game.Roles;

/// <summary>The values and prices of one attribute's levels. Costs come from running totals, beyond the table in closed form.</summary>
public sealed class AttributeGrowthTableData
{
    public const int LEVEL_MEX_UNLIMITED = 9999999;

    /// <summary>The scale of a purchase of as many levels as the funds reach.</summary>
    public const int ScaleMax = 0;

    private const float WholePriceSlack = 1e-4f;

    private static readonly OperationData WholePriceLimit = OperationData.Create(1, 3);

    private readonly LevelItem[] _levels;

    /// <param name="mark">Where the attribute's value goes.</param>
    /// <param name="levels">Growth and price of the levels from 1 on.</param>
    /// <param name="unlimited">None when the last level is the maximum.</param>
    public AttributeGrowthTableData(
        AttributeParametersMark mark, IEnumerable<(float Growth, OperationData Price)> levels, UnlimitedGrowth? unlimited = null)
    {
        Mark = mark;
        Unlimited = unlimited;
        List<LevelItem> items = [];
        var priceSum = OperationData.Zero;
        foreach (var (growth, price) in levels)
        {
            items.Add(new LevelItem(growth, price, priceSum));
            priceSum += price;
        }

        _levels = [.. items];
    }

    public AttributeParametersMark Mark { get; }

    public UnlimitedGrowth? Unlimited { get; }

    public int attributeID => Mark.affectedAttributeID;

    /// <summary>The last level of the table.</summary>
    public int maxLv => _levels.Length;

    public int LevelMax => Unlimited is null ? maxLv : LEVEL_MEX_UNLIMITED;

    /// <summary>Prices below 1000 are whole; rounding noise just above a whole number does not cost one more.</summary>
    public static OperationData CeilPrice(OperationData price)
    {
        if (price >= WholePriceLimit)
        {
            return price;
        }

        var value = price.ToFloat();
        var nearest = MathF.Round(value);
        return MathF.Abs(value - nearest) <= value * WholePriceSlack ? nearest : MathF.Ceiling(value);
    }

    /// <summary>A level is worth its own growth for every level above the first.</summary>
    public OperationData GetAttributeValue(int lv)
    {
        lv = Math.Clamp(lv, 1, LevelMax);
        return GetAttributeGrowthValue(lv) * OperationData.Create(lv - 1, 0);
    }

    public OperationData GetAttributeGrowthValue(int lv) => lv <= maxLv ? Item(lv).AttributeCurrent : Unlimited?.GrowthPerLevel ?? 0f;

    /// <summary>The price of leaving a level.</summary>
    public OperationData GetPriceValue(int lv) =>
        CeilPrice(lv <= maxLv ? Item(lv).PriceCurrent : Unlimited?.Price(lv - maxLv) ?? OperationData.Zero);

    /// <summary>The cost of reaching a level from level 1. The step off the end of the table is free.</summary>
    public OperationData GetSpented(int lv) => Item(lv).PriceSum + GetUnlimitedIntervalCost(maxLv + 1, lv);

    /// <summary>The level a purchase leads to and what it costs.</summary>
    /// <param name="lv">The level the purchase starts from.</param>
    /// <param name="scale">Levels per step, or <see cref="ScaleMax"/>.</param>
    /// <param name="repeat">The most steps to take, as far as the funds reach; 1 for a tap.</param>
    /// <param name="gold">The funds.</param>
    public (int Target, OperationData Price) GetPriceWithScale(int lv, int scale, int repeat, OperationData gold)
    {
        if (lv >= LevelMax)
        {
            return (LevelMax, OperationData.Zero);
        }

        var levels = scale;
        if (scale <= ScaleMax || repeat > 1)
        {
            var affordable = CalculateMaxLevel(GetSpented(lv) + gold, lv) - lv;
            levels = scale <= ScaleMax ? affordable : Math.Max(1, Math.Min(affordable, scale * repeat) / scale) * scale;
        }

        var target = Math.Clamp(lv + levels, lv + 1, LevelMax);
        return (target, lv > maxLv ? GetUnlimitedIntervalCost(lv, target) : CeilPrice(GetSpented(target) - GetSpented(lv)));
    }

    private LevelItem Item(int lv) => _levels[Math.Clamp(lv, 1, maxLv) - 1];

    private OperationData GetUnlimitedIntervalCost(int first, int last) =>
        last > first && Unlimited is { } unlimited ? unlimited.Cost(first - maxLv, last - first) : OperationData.Zero;

    // The highest level whose total cost is strictly below the funds.
    private int CalculateMaxLevel(OperationData funds, int level)
    {
        var low = Math.Min(level - 1, maxLv);
        var high = maxLv;
        while (low < high)
        {
            var middle = (low + high) / 2;
            (low, high) = _levels[middle].PriceSum < funds ? (middle + 1, high) : (low, middle);
        }

        if (low < maxLv || Unlimited is not { } unlimited)
        {
            return low;
        }

        return maxLv + (int)Math.Clamp(unlimited.LevelsFor(funds - Item(maxLv).PriceSum), 0, LevelMax - maxLv);
    }

    private readonly record struct LevelItem(OperationData AttributeCurrent, OperationData PriceCurrent, OperationData PriceSum);
}
