/*
 * Indexes the study tables by id, line, level and link so that the tree can be queried without
 * searching rows. CacheConfig builds all the dictionaries and must run before any query; the
 * getters then only look up, and most answer an unknown id with an empty array, null, 0 or -1.
 * FindProblems rebuilds the cache and reports table rows that break the rules the lookups and the
 * drawing rely on.
 */
namespace Game.Growth;

/// <summary>The shape of the research tree: the studies of each line, their levels, and what leads to what.</summary>
public class StudyCacheData : ITableCache, ITableCheck
{
    /// <summary>
    /// Marks an empty entry in PreposeStudyIDList and is dropped when links are built.
    /// </summary>
    private const int NoStudy = -1;

    private Dictionary<int, StudyRow> _studies = [];
    private Dictionary<int, int[]> _lines = [];
    private Dictionary<int, ResearchTableData[]> _levels = [];
    private Dictionary<int, int[]> _parents = [];
    private Dictionary<int, int[]> _sons = [];

    public static StudyCacheData Current => GameServer.GetInstance().TableCache.StCacheData;

    /// <summary>Every study, line by line.</summary>
    public int[] StudyIDs { get; private set; } = [];

    /// <summary>
    /// Virtual, like Levels, so that a derived tree can run the same indexing over other rows.
    /// </summary>
    protected virtual IReadOnlyList<StudyRow> Studies => Rows<StudyRow>.All;

    protected virtual IReadOnlyList<ResearchTableData> Levels => Rows<ResearchTableData>.All;

    public void CacheConfig()
    {
        var studies = Studies;
        _studies = studies.ToDictionary(study => study.ID);
        // One pair for each parent of each study: study 5 with parents 2 and 3 gives (2, 5) and
        // (3, 5), which become _parents[5] = [2, 3] and add 5 to both _sons[2] and _sons[3].
        var links = studies.SelectMany(study =>
            study.PreposeStudyIDList.Where(id => id != NoStudy).Select(id => (Parent: id, Son: study.ID)));
        StudyIDs = [.. studies.OrderBy(study => study.Line).ThenBy(study => study.ID).Select(study => study.ID)];
        // Calls GetStudy, so _studies has to be filled before this.
        _lines = Group(StudyIDs, id => GetStudy(id).Line, id => id);
        // Sorting by SubID fixes each level's place in its array; GetLevel relies on level 1 being
        // at index 0.
        _levels = Group(Levels.OrderBy(level => level.SubID), level => level.StudyID, level => level);
        _parents = Group(links, link => link.Son, link => link.Parent);
        _sons = Group(links, link => link.Parent, link => link.Son);
    }

    /// <summary>
    /// Throws for an unknown id, unlike the other lookups.
    /// </summary>
    public StudyRow GetStudy(int id) => _studies[id];

    public ResearchTableData[] GetLevels(int id) => _levels.GetValueOrDefault(id) ?? [];

    /// <summary>Levels count from 1; null outside them.</summary>
    public ResearchTableData? GetLevel(int id, int level) => GetLevels(id).ElementAtOrDefault(level - 1);

    /// <summary>
    /// Takes the StudyLevel of the last row, and 0 when the study has no levels.
    /// </summary>
    public int GetMaxLevel(int id) => GetLevels(id) is [.., var last] ? last.StudyLevel : 0;

    public int GetSubIDByLevel(int id, int level) => GetLevel(id, level)?.SubID ?? -1;

    public int[] GetIDsByRow(int row) => _lines.GetValueOrDefault(row) ?? [];

    public int GetRowCount() => _lines.Count;

    public int[] GetSonOfID(int id) => _sons.GetValueOrDefault(id) ?? [];

    public int[] GetParentOfID(int id) => _parents.GetValueOrDefault(id) ?? [];

    public IEnumerable<string> FindProblems()
    {
        CacheConfig();
        foreach (var study in Studies)
        {
            var levels = GetLevels(study.ID).Select(level => level.StudyLevel).ToList();
            // Levels 1, 2, 3 pass; 1, 2, 4 or a study with no rows is reported, since GetLevel
            // finds a level by its position.
            if (levels.Count == 0 || !levels.SequenceEqual(Enumerable.Range(1, levels.Count)))
            {
                yield return $"study_subset: the StudyLevel of study {study.ID} must count up from 1 with the ids";
            }

            if (!AttributeParametersMark.First(study.AttributeParameters).IsValid)
            {
                yield return $"study {study.ID}: AttributeParameters names no attribute";
            }

            // An unknown parent gives a null line, which differs from any number, so it is
            // reported too.
            if (GetParentOfID(study.ID).Any(parent => _studies.GetValueOrDefault(parent)?.Line != study.Line - 1))
            {
                yield return $"study {study.ID}: PreposeStudyIDList may only name studies of the line above";
            }
        }
    }

    private static Dictionary<int, TValue[]> Group<T, TValue>(IEnumerable<T> items, Func<T, int> key, Func<T, TValue> value) =>
        items.GroupBy(key, value).ToDictionary(group => group.Key, group => group.ToArray());
}
