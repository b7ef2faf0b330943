namespace Game.Union;

/// <summary>The shape of the union's research tree.</summary>
public sealed class UnionTechCacheData : StudyCacheData
{
    protected override IReadOnlyList<StudyRow> Studies => Rows<UnionTechRow>.All;

    protected override IReadOnlyList<ResearchTableData> Levels => Rows<UnionTechTableData>.All;
}
