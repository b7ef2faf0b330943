namespace Economy;

/// <summary>The curves of the main line. Change them here, write the tables, then read the simulation.</summary>
public static class Balance
{
    public const int MainLevels = 200;
    public const int Difficulties = 400;
    public const int ThemeGrowthLevels = 350;

    // Two bosses, one after the other, share a time limit, and the second has to walk in.
    private const double Pair = 0.45;

    // In the last streets strength doubles in a day at most, so at full strength any boss could hold a player up for that long.
    private const double Late = 0.75;

    // The first walls, so that buying matters from then on; the second is for those whose summons were lucky.
    private static readonly Dictionary<int, double> BossFactors = new()
    {
        [19] = 3,
        [25] = 1.5,
        [160] = Pair,
        [150] = 0.85,
        [151] = 0.85,
        [175] = 0.85,
        [179] = 0.85,
        [190] = Pair,
        [191] = 0.85,
        [192] = Late,
        [193] = Late,
        [194] = Late,
        [195] = Late * Pair,
        [196] = Late,
        [197] = Late,
        [198] = Late,
        [199] = Late,
        [200] = Late * Pair,
    };

    public static readonly GrowthCurve[] Growth =
    [
        new(Attribute: 101, Levels: 2000, Growth: 1, GrowthRatio: 1.015, FirstPrice: 6, PriceRatio: 1.03, ConfigID: 402),
        new(Attribute: 102, Levels: 2000, Growth: 12, GrowthRatio: 1.015, FirstPrice: 6, PriceRatio: 1.03, ConfigID: 403),
        new(Attribute: 103, Levels: 2000, Growth: 0.45, GrowthRatio: 1.015, FirstPrice: 8, PriceRatio: 1.03, ConfigID: 404),
        new(Attribute: 104, Levels: 251, Growth: 0.002, GrowthRatio: 1, FirstPrice: 25, PriceRatio: 1.08),
        new(Attribute: 105, Levels: 500, Growth: 0.02, GrowthRatio: 1, FirstPrice: 40, PriceRatio: 1.05, ConfigID: 405),
        new(Attribute: 106, Levels: 101, Growth: 0.01, GrowthRatio: 1, FirstPrice: 150, PriceRatio: 1.14),
        new(Attribute: 110, Levels: 201, Growth: 0.004, GrowthRatio: 1, FirstPrice: 3e4, PriceRatio: 1.08),
        new(Attribute: 111, Levels: 201, Growth: 0.004, GrowthRatio: 1, FirstPrice: 5e6, PriceRatio: 1.08),
        new(Attribute: 119, Levels: 301, Growth: 0.01, GrowthRatio: 1, FirstPrice: 1e5, PriceRatio: 1.06),
        new(Attribute: 120, Levels: 301, Growth: 0.01, GrowthRatio: 1, FirstPrice: 1e5, PriceRatio: 1.06),
    ];

    /// <summary>The themed activity sells the first attributes only, and their ladders end.</summary>
    public static IEnumerable<GrowthCurve> ThemeGrowth => Growth.Take(5).Select(curve => curve with { Levels = ThemeGrowthLevels });

    /// <summary>
    /// Sets the pace. A level's gold and rewards multiply the player's damage by nearly as much, so a hundredth more or less here
    /// moves the first week by tens of levels.
    /// </summary>
    public static double MonsterHp(int level) =>
        Rise(level, (1, 1.17), (10, 1.225), (25, 1.17), (40, 1.232), (100, 1.235), (150, 1.221), (170, 1.2));

    /// <summary>
    /// The factor on top for bosses. Their time limit is the wall that a player should meet: losing to it keeps the street,
    /// while falling in the street sends the player back a level.
    /// </summary>
    public static double BossHp(int level) => Rise(level, (1, 1), (10, 1.12), (25, 1)) * BossFactors.GetValueOrDefault(level, 1);

    public static double MonsterAttack(int level) => Rise(level, (1, 1.16), (10, 1.15), (25, 1.13), (60, 1.12), (100, 1.112));

    public static double Gold(int level) => Rise(level, (1, 1.15), (25, 1.125), (60, 1.11));

    /// <summary>About a quarter of what playing earns.</summary>
    public static double IdleGoldPerMinute(int level) => 30 * Gold(level);

    // The product of one factor per level, taken from the last stretch that has begun.
    private static double Rise(int level, params (int From, double Ratio)[] stretches) =>
        Enumerable.Range(1, level - 1).Aggregate(1.0, (product, step) => product * stretches.Last(stretch => stretch.From <= step).Ratio);
}
