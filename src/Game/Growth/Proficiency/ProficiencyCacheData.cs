/*
 * Reads the two tables of one page at construction and answers lookups from memory. The item table
 * gives each item's line, parents and skill, and the sub table gives one row for each item level.
 * Callers go from an item ID to a sub ID through GetSubIDByLevel, and from there to the level's
 * data through GetTableData. An unknown ID throws, except in GetSkillID, which gives 0.
 */
namespace Game.Growth;

/// <summary>The items of one page of the mastery tree, with their levels and what each requires.</summary>
public sealed class ProficiencyCacheData
{
    private const int SkillType = 2;

    private static readonly string[] AttributeColumns = ["AttributeParameters", "AttributeParameters2", "AttributeParameters3"];

    /// <summary>
    /// Item IDs by line number; the key is the table's Line value, not a position from 0.
    /// </summary>
    private readonly SortedDictionary<int, List<int>> _rows = [];
    /// <summary>
    /// Holds only items with at least one sub row, so the last element can be read without a check.
    /// </summary>
    private readonly OrderedDictionary<int, List<int>> _levels = [];
    private readonly Dictionary<int, int[]> _parents = [];
    private readonly Dictionary<int, int> _skills = [];
    private readonly Dictionary<int, ProficiencyTableData> _tableDatas = [];

    public ProficiencyCacheData(UIProficiencyViewConfigItem page)
    {
        foreach (var row in TableDatas.GetRows(page.TableName).OrderBy(row => row.IntID))
        {
            if (!_rows.TryGetValue(row.Int("Line"), out var line))
            {
                _rows[row.Int("Line")] = line = [];
            }

            line.Add(row.IntID);
            // IDs of 0 or less are dropped, so an item without parents gets an empty array.
            _parents[row.IntID] = Array.FindAll(row.Ints("PreposeProficientIDList"), id => id > 0);
            _skills[row.IntID] = row.Int("ProficientType") == SkillType ? row.Int("SkillID") : 0;
        }

        // Sorting by ID puts the levels of an item in sequence, provided that IDs rise with the
        // level. GetSubIDByLevel and GetMaxLevelNumber depend on this order.
        foreach (var row in TableDatas.GetRows(page.SubTableName).OrderBy(row => row.IntID))
        {
            var id = row.Int("ProficientID");
            _levels.TryAdd(id, []);
            _levels[id].Add(row.IntID);
            _tableDatas[row.IntID] = ReadLevel(row, TableDatas.GetRow(page.TableName, id));
        }
    }

    /// <summary>Every item.</summary>
    public IReadOnlyList<int> GetProficiencyData() => _levels.Keys;

    public int GetRowCount() => _rows.Count;

    public IReadOnlyList<int> GetIDsByRow(int row) => _rows[row];

    public IReadOnlyList<int> GetParentOfID(int id) => _parents[id];

    public IReadOnlyList<int> GetSubIDs(int id) => _levels[id];

    /// <summary>Levels count from 1. An item without a top level repeats its first.</summary>
    public int GetSubIDByLevel(int id, int level)
    {
        if (level <= 0)
        {
            DebugLog.Error("不能获取等级小于等于0的SubID");
            return 0;
        }

        var levels = GetSubIDs(id);
        // With three rows, level 2 gives the second row, while level 4 is past the end and gives
        // the first.
        return level <= levels.Count ? levels[level - 1] : levels[0];
    }

    public ProficiencyTableData GetTableData(int subID) => _tableDatas[subID];

    /// <summary>Negative when there is none.</summary>
    public int GetMaxLevelNumber(int id) => GetTableData(_levels[id][^1]).Lv;

    /// <summary>0 for an item that raises attributes.</summary>
    public int GetSkillID(int id) => _skills.GetValueOrDefault(id);

    private static ProficiencyTableData ReadLevel(TableDatas.RowHandle level, TableDatas.RowHandle item)
    {
        var growth = level.Float("AttributeGrowth");
        // The attribute columns belong to the item, the growth to the level, so each valid mark
        // gets the same growth. A skill item gets no attribute values.
        var marks = AttributeColumns.Select(column => AttributeParametersMark.First(item.Text(column))).Where(mark => mark.IsValid);
        return new ProficiencyTableData(
            level.IntID,
            level.Int("ProficientLevel"),
            level.Int("ProficientCost"),
            growth,
            item.Int("ProficientType") == SkillType ? [] : [.. marks.Select(mark => new TableAttributeValue(mark, growth))]);
    }
}
