/*
 * Answers what SummonSystem asks about odds, offers and video limits. CacheConfig has to run
 * first: it groups the odds rows by prop type and reads one ad record for each machine. Offers are
 * read from BaseConfig at each call instead. FindProblems compares the odds with the props that
 * exist.
 */
namespace Game.Meta;

/// <summary>The odds by summon level, and the counts and prices of the summon buttons.</summary>
public sealed class SummonSystemTableDatas : ITableCache, ITableCheck
{
    public const string TableName = "shop_drawcard";
    public const string TableName2 = "shop_drawcard_level";

    private const int FirstAdConfig = 1005001;

    /// <summary>
    /// A lookup answers an unknown prop type with an empty group, so the queries below give null or
    /// -1 for it and do not throw.
    /// </summary>
    private ILookup<int, SummonTableData> _rows = null!;
    private SummonAdTableData[] _ads = [];

    /// <summary>The number in a name is only a label; the counts are in the table.</summary>
    public enum SummonType
    {
        SummonTimes_11 = 0,
        SummonTimes_35 = 1,
        SummonTimes_AD = 2,
        SummonTimes_1 = 3,
        SummonTimes_10 = 4,
    }

    public IEnumerable<int> PropTypes => _rows.Select(rows => rows.Key);

    /// <summary>
    /// A video falls to the default of zeros, which Pay takes as nothing to pay.
    /// </summary>
    public static (int Count, int Price, int Currency) GetSummonTimesAndPrice(SummonType summonType) => summonType switch
    {
        SummonType.SummonTimes_11 => Offer(1005011),
        SummonType.SummonTimes_35 => Offer(1005012),
        SummonType.SummonTimes_1 => Offer(1005013),
        SummonType.SummonTimes_10 => Offer(1005014),
        _ => default,
    };

    public void CacheConfig()
    {
        _rows = Rows<SummonTableData>.All.ToLookup(row => row.propType);
        // The configs are consecutive and follow the order of SummonKind.All: prop type 3 reads
        // 1005003.
        _ads = [.. Enumerable.Range(FirstAdConfig, SummonKind.All.Length).Select(ReadAd)];
    }

    /// <summary>
    /// An unknown prop type gets a record of zeros, whose daily limit of 0 leaves no videos.
    /// </summary>
    public SummonAdTableData GetAdTableData(int propType) => _ads.ElementAtOrDefault(propType - 1);

    public SummonTableData? GetTableData(int propType, int level) => _rows[propType].FirstOrDefault(row => row.level == level);

    /// <summary>
    /// -1 lies below the starting level of 1, so a type without rows has no upgrade to reach.
    /// </summary>
    public int GetMaxLevel(int propType) => _rows[propType].Select(row => row.level).DefaultIfEmpty(-1).Max();

    /// <summary>-1 when nothing can be drawn.</summary>
    public int GetRandomQuality(int propType, int level)
    {
        var odds = GetTableData(propType, level)?.quality_probability ?? [];
        return WeightedDraw.Index(odds, entry => entry.Weight) is >= 0 and var index ? odds[index].Quality : -1;
    }

    /// <summary>
    /// Qualities of weight 0 are left out, which keeps the first summon's starting set to what the
    /// level's odds allow.
    /// </summary>
    public IEnumerable<int> GetAllQualityByLevel(int propType, int level) =>
        (GetTableData(propType, level)?.quality_probability ?? []).Where(odds => odds.Weight != 0).Select(odds => odds.Quality);

    // A paid draw of a quality without props would give nothing.
    public IEnumerable<string> FindProblems() =>
        from row in Rows<SummonTableData>.All
        where GameConstants.SummonPropType_Common.Contains(row.propType)
        from odds in row.quality_probability
        where odds.Weight > 0 && PropTableDatas.GetInstance().GetAllPropByQuality(row.propType, odds.Quality).Count == 0
        select $"{TableName}, row {row.id}, column Weight: no prop has quality {odds.Quality}";

    /// <summary>
    /// The values of an offer are, in order, count, price and currency.
    /// </summary>
    private static (int, int, int) Offer(int config) => (BaseConfig.Int(config), BaseConfig.Int(config, 2), BaseConfig.Int(config, 3));

    /// <summary>
    /// The five values fill the record by position, so their order must match its parameters.
    /// </summary>
    private static SummonAdTableData ReadAd(int config) => new(
        BaseConfig.Int(config), BaseConfig.Int(config, 2), BaseConfig.Int(config, 3), BaseConfig.Int(config, 4), BaseConfig.Int(config, 5));
}
