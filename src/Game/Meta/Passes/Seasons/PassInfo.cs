namespace Game.Meta;

/// <summary>A season. Its start and close are days in its table's cycle, which starts over after the last close.</summary>
public abstract record PassInfo(int Id, int Start, int Close, string NameKey, string PassPointId, int LvExp, int ExtraChest, int Host)
{
    private const int ExtraChestType = 3;
    private const int FreeType = 2;

    /// <summary>The paid tracks by their type in "battlepassaward".</summary>
    protected abstract int[] PaidTypes { get; }

    public IReadOnlyList<PassStep> Steps => field ??= ReadSteps();

    public PassPrize Extra => Awards.Last(award => award.Type == ExtraChestType).Prize;

    private IEnumerable<PassAwardRow> Awards => Rows<PassAwardRow>.All.Where(award => award.PassPointId == PassPointId);

    // The ladder ends with its shortest track.
    private List<PassStep> ReadSteps()
    {
        var tracks = PaidTypes.Prepend(FreeType)
            .Select(type => Awards.Where(award => award.Type == type).OrderBy(award => award.Level).ToList()).ToList();
        return [.. Enumerable.Range(1, tracks.Min(track => track.Count))
            .Select(level => new PassStep(level, level * LvExp, level, [.. tracks.Select(track => track[level - 1].Prize)]))];
    }
}
