namespace Game.Meta;

/// <summary>The odds of one prop type at one summon level.</summary>
[Table(SummonSystemTableDatas.TableName)]
public sealed record SummonTableData(
    int id,
    [Field("ItemType")] int propType,
    int level,
    string Weight,
    [Field("Quality")] int MinQualityForShake)
{
    /// <summary>In ascending quality. A piece that is no number is left out but keeps its place.</summary>
    public (int Quality, int Weight)[] quality_probability { get; } =
    [
        .. Weight.Split(',', StringSplitOptions.RemoveEmptyEntries).Index()
            .Where(piece => int.TryParse(piece.Item, out _)).Select(piece => (piece.Index + 1, int.Parse(piece.Item))),
    ];

    public int totalProbability => quality_probability.Sum(odds => odds.Weight);

    /// <summary>The last quality before the first that cannot be drawn.</summary>
    public int BestQuality => quality_probability.TakeWhile(odds => odds.Weight != 0).Select(odds => odds.Quality).LastOrDefault(1);

    /// <summary>The summons that lead to the next level.</summary>
    public int CountOfUpgrade => Rows<SummonLevelTableData>.Get(level).CountOf(propType);
}
