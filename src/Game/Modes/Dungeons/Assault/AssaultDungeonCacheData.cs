/*
 * Answers the assault's random draws from rows grouped in advance. CacheConfig reads the tag and
 * entry libraries into two lookups, which GetRandomLevel and GetRandomEntry draw from without
 * repeats. The value methods read the entry's own weights instead and do not need the lookups. A
 * failed value draw is logged and gives 0.
 */
namespace Game.Modes.Dungeons;

/// <summary>The weighted draws of an assault: the tags of a step, the entry of a tag, and its value.</summary>
public sealed class AssaultDungeonCacheData : ITableCache
{
    /// <summary>
    /// Starts as an empty lookup rather than null, so a draw made before CacheConfig meets an empty
    /// library.
    /// </summary>
    private ILookup<int, Candidate> _levels = Array.Empty<Candidate>().ToLookup(_ => 0);
    private ILookup<int, Candidate> _entries = Array.Empty<Candidate>().ToLookup(_ => 0);

    public void CacheConfig()
    {
        _levels = Load("legion_level_lib", "TagLvLibID", "TagLvID");
        _entries = Load("legion_entry_lib", "TagEntryLibID", "TagEntryID");
    }

    /// <summary>Up to so many different tags of a library.</summary>
    public List<int> GetRandomLevel(int libraryID, int count) => Draw(_levels[libraryID], count);

    public List<int> GetRandomEntry(int libraryID, int count) => Draw(_entries[libraryID], count);

    public float GetRandomCommonValue(int entryID)
    {
        var entry = Rows<AssaultEntry>.Get(entryID);
        return Draw(entry, entry.TagCommonWeights, entry.TagCommonNums);
    }

    public float GetRandomBossValue(int entryID)
    {
        var entry = Rows<AssaultEntry>.Get(entryID);
        return Draw(entry, entry.TagBossWeights, entry.TagBossNums);
    }

    /// <summary>The value grows with the level of the assault, in one of several grades.</summary>
    public float GetRandomRingValue(int entryID, int level)
    {
        var entry = Rows<AssaultEntry>.Get(entryID);
        var grade = WeightedDraw.Index(entry.StageWeights) + 1;
        // Grades count from 1 and drawn indexes from 0, so a grade of 0 means that the draw
        // returned -1.
        if (grade == 0)
        {
            Log.Error($"随机Ring值出错: {entryID}");
            return 0;
        }

        return (BaseConfig.Float(entry.RingExtraArg1, grade) * level) + BaseConfig.Float(entry.RingExtraArg2, grade);
    }

    /// <summary>
    /// Groups the rows by library. A lookup gives an empty sequence for an unknown library ID
    /// instead of throwing.
    /// </summary>
    private static ILookup<int, Candidate> Load(string table, string libraryColumn, string idColumn) => TableDatas.GetRows(table)
        .ToLookup(row => row.Int(libraryColumn), row => new Candidate(row.Int(idColumn), row.Int("Weight")));

    /// <summary>
    /// Draws by weight without repeats, on a copy, so that the cached library stays whole. Rows
    /// with the IDs 7, 7 and 8 and a count of 3 give two results, 7 and 8 in either order, if their
    /// weights are positive.
    /// </summary>
    private static List<int> Draw(IEnumerable<Candidate> library, int count)
    {
        List<Candidate> left = [.. library];
        List<int> drawn = [];
        // A negative index means that nothing is left to draw, and the list is then shorter than
        // asked.
        while (drawn.Count < count && WeightedDraw.Index(left, candidate => candidate.Weight) is >= 0 and var index)
        {
            drawn.Add(left[index].ID);
            left.RemoveAll(candidate => candidate.ID == drawn[^1]);
        }

        return drawn;
    }

    /// <summary>
    /// The drawn index of a weight picks the value at the same place, so values must be at least as
    /// long as weights.
    /// </summary>
    private static float Draw(AssaultEntry entry, int[] weights, float[] values)
    {
        if (WeightedDraw.Index(weights) is >= 0 and var index)
        {
            return values[index];
        }

        Log.Error($"Entry {entry.ID} of the assault has no values to draw from.");
        return 0;
    }

    private readonly record struct Candidate(int ID, int Weight);
}
