/*
 * Loads the prop tables once per instance and answers lookups by id, type and quality from
 * dictionaries built in the constructor. ReadProp turns each row into a PropTableData, joining its
 * quality and its max level, which comes from the level prices or, for skills, from SkillConfig.
 * Lists by type or quality come back empty when nothing matches, and an unknown prop id is logged
 * and gives null. The random draws pick from these same lists.
 */
using System.Runtime.InteropServices;

namespace Game.Rewards;

/// <summary>The catalogue of props (equipment, skills, partners, socket gems) with their qualities, prices and random draws.</summary>
public sealed partial class PropTableDatas : ITableCache
{
    public const string TableName = "item";
    public const string TableName2 = "item_level";
    public const string TableName3 = "quality";

    /// <summary>
    /// Field initialisers run before the constructor body, so the prices are ready when ReadProp
    /// asks GetMaxLevel for them.
    /// </summary>
    private readonly PropGrowthLevelTableData _levels = new([.. TableDatas.GetRows(TableName2)]);
    private readonly Dictionary<int, PropQualityTableData> _qualities;
    private readonly Dictionary<int, int[]> _idsByType;
    private readonly Dictionary<(int Type, int Quality), int[]> _idsByQuality;

    public PropTableDatas()
    {
        _qualities = TableDatas.GetRows(TableName3).Select(row => new PropQualityTableData(row)).ToDictionary(quality => quality.id);
        // Gives 0 when the quality table is empty.
        MaxQuality = _qualities.Keys.DefaultIfEmpty().Max();
        // The qualities have to be read first: rows of an unknown quality are dropped here, and
        // ReadProp indexes _qualities without a check. ToList makes ReadProp run once per row, not
        // once for each dictionary below.
        var props = TableDatas.GetRows(TableName).Where(row => _qualities.ContainsKey(row.Int("Quality"))).Select(ReadProp).ToList();
        tableDatas = props.ToDictionary(prop => prop.id);
        _idsByType = props.GroupBy(prop => prop.type, prop => prop.id).ToDictionary(ids => ids.Key, ids => ids.ToArray());
        _idsByQuality =
            props.GroupBy(prop => (prop.type, prop.quality), prop => prop.id).ToDictionary(ids => ids.Key, ids => ids.ToArray());
    }

    /// <summary>By prop id, ascending.</summary>
    public IReadOnlyDictionary<int, PropTableData> tableDatas { get; }

    public int MaxQuality { get; }

    public static PropTableDatas GetInstance() => TableCache.Get<PropTableDatas>();

    public PropTableData? GetPropTableData(int propID)
    {
        if (!tableDatas.TryGetValue(propID, out var prop))
        {
            Log.Error($"Can Not Find Id {propID} In item Table");
        }

        return prop;
    }

    public PropQualityTableData? GetQualityTableData(int quality) => _qualities.GetValueOrDefault(quality);

    public int GetMaxLevel(int propType) => _levels.MaxLevel(propType);

    public IReadOnlyList<int> GetPropIDsByPropType(int propType) => _idsByType.GetValueOrDefault(propType) ?? [];

    public IReadOnlyList<int> GetAllPropByQuality(int propType, int quality) => _idsByQuality.GetValueOrDefault((propType, quality)) ?? [];

    public int GetNeededCount_By_IntensifyProp(int propType, int currentLevel) => _levels.Price(propType, currentLevel);

    public float GetHavingBonus(int propID, int level) => GetPropTableData(propID)?.HavingBonus(0, level) ?? 0;

    public float GetHavingBonus_1(int propID, int level) => GetPropTableData(propID)?.HavingBonus(1, level) ?? 0;

    public float GetHavingBonus_2(int propID, int level) => GetPropTableData(propID)?.HavingBonus(2, level) ?? 0;

    /// <summary>-1 when there is no prop of that type and quality.</summary>
    public int GetRandomProp(int propType, int quality) => GetAllPropByQuality(propType, quality) is [_, ..] ids ? Rng.Pick(ids) : -1;

    /// <summary>Times drawn by prop id. Without weights every quality is equally likely.</summary>
    public Dictionary<int, int> GetRandomPropIDs(
        IReadOnlyList<int> propTypes, IReadOnlyList<int> propQualitys, IReadOnlyList<int>? propQualityWeight, int count)
    {
        Dictionary<int, int> drawn = [];
        for (var i = 0; i < count && propTypes.Count > 0 && propQualitys.Count > 0; i++)
        {
            var type = Rng.Pick(propTypes);
            var quality = propQualityWeight is [_, ..] ? PickWeighted(propQualitys, propQualityWeight) : Rng.Pick(propQualitys);
            // A missing entry starts at 0 and is raised to 1. A draw that finds no prop is counted
            // under -1.
            CollectionsMarshal.GetValueRefOrAddDefault(drawn, GetRandomProp(type, quality), out _)++;
        }

        return drawn;
    }

    /// <summary>
    /// An index below 0 or past the values falls back to the first value: with two values and three
    /// weights, index 2 gives values[0].
    /// </summary>
    private static int PickWeighted(IReadOnlyList<int> values, IReadOnlyList<int> weights) =>
        WeightedDraw.Index(weights) is >= 0 and var index && index < values.Count ? values[index] : values[0];

    private PropTableData ReadProp(TableDatas.RowHandle row)
    {
        var type = row.Int("Type");
        // A skill without a usable level of its own, missing or below 1, falls back to the price
        // table like the other types. If that gives no positive level either, the load fails.
        var maxLevel = type == GameConstants.PROP_TYPE_SKILL && SkillConfig.GetSkillData(row.IntID) is { maxLevel: >= 1 } skill
            ? skill.maxLevel
            : GetMaxLevel(type);
        return maxLevel > 0
            ? new PropTableData(row, _qualities[row.Int("Quality")], maxLevel)
            : throw new InvalidDataException($"Table {TableName}, row {row.ID}: type {type} has no prices in {TableName2}.");
    }
}
