namespace Game.Union;

/// <summary>The shape of the union's research tree.</summary>
public sealed class UnionTechCacheData : StudyCacheData
{
    /// <summary>The tech that the screen opens on while none is researched.</summary>
    public int UnionFirstTableID => Levels.Min(level => level.StudyID);

    protected override IReadOnlyList<StudyRow> Studies => Rows<UnionTechRow>.All;

    protected override IReadOnlyList<ResearchTableData> Levels => Rows<UnionTechTableData>.All;
}
