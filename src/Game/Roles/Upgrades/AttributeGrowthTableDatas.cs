/*
 * Turns the rows of two growth tables into one AttributeGrowthTableData per attribute, kept sorted
 * by id. The main table is built with the instance, the activity's on its first lookup. The
 * isMainLevel flag chooses between them, and an attribute without rows gives null.
 */
using static Game.Config.GameConstants;

namespace Game.Roles;

/// <summary>The growth tables of the main game and of the themed activity.</summary>
public sealed class AttributeGrowthTableDatas : ITableCache
{
    public const string TABLE_NAME = "attribute";
    public const string TABLE_NAME_ACTIVITY_THEME = "activity_theme_char_attribute";

    /// <summary>The attributes that go on beyond the main table, with the "baseconfig" row that says how.</summary>
    public static readonly IReadOnlyDictionary<int, int> UnlimitedAttribute = new Dictionary<int, int>
    {
        [COMBAT_ATTRIBUTE_ATTACK_POWER] = 402,
        [COMBAT_ATTRIBUTE_HP_MAX] = 403,
        [COMBAT_ATTRIBUTE_HP_RECOVERY_SPEED] = 404,
        [COMBAT_ATTRIBUTE_CRITIAL_DAMAGE] = 405,
    };

    private readonly SortedList<int, AttributeGrowthTableData> _main = Load(TABLE_NAME, isMainLevel: true);
    private readonly Lazy<SortedList<int, AttributeGrowthTableData>> _theme =
        new(() => Load(TABLE_NAME_ACTIVITY_THEME, isMainLevel: false));

    public static AttributeGrowthTableDatas GetInstance() => TableCache.Get<AttributeGrowthTableDatas>();

    public AttributeGrowthTableData? GetTableData(int attributeID, bool isMainLevel) => Table(isMainLevel).GetValueOrDefault(attributeID);

    /// <summary>Ascending.</summary>
    public IReadOnlyList<int> GetAttributeIDs(bool isMainLevel) => [.. Table(isMainLevel).Keys];

    [DigestsTables]
    private static void Prepare() => GetInstance();

    private static SortedList<int, AttributeGrowthTableData> Load(string tableName, bool isMainLevel)
    {
        SortedList<int, AttributeGrowthTableData> table = [];
        var rows = TableDatas.GetRows(tableName).Select(row => (Mark: MarkOf(row), Level: row.Int("level"), Step: StepOf(row)));
        foreach (var levels in rows.GroupBy(row => row.Mark.affectedAttributeID))
        {
            // Only the listed attributes of the main table go on past their last row; for the
            // others that row is the maximum.
            UnlimitedGrowth? unlimited =
                isMainLevel && UnlimitedAttribute.TryGetValue(levels.Key, out var id) ? UnlimitedGrowth.Read(id) : null;
            // The constructor numbers the steps by position and never sees the level column, so
            // they must be sorted and run from 1 without gaps: rows for levels 1, 2 and 4 would
            // serve the third as level 3.
            var steps = levels.OrderBy(row => row.Level).Select(row => row.Step);
            // The mark of the group's first row stands for the whole attribute.
            table.Add(levels.Key, new AttributeGrowthTableData(levels.First().Mark, steps, unlimited));
        }

        return table;
    }

    private static AttributeParametersMark MarkOf(TableDatas.RowHandle row) => AttributeParametersMark.First(row["AttributeParameters"]);

    /// <summary>
    /// The price is stored as a number and a power of ten: 2.5 with a power of 3 is 2500.
    /// </summary>
    private static (float Growth, OperationData Price) StepOf(TableDatas.RowHandle row) =>
        (row.Float("AttributeGrowth"), OperationData.Create(row.Float("SpendDate01"), row.Int("SpendDate01_Power")));

    private SortedList<int, AttributeGrowthTableData> Table(bool isMainLevel) => isMainLevel ? _main : _theme.Value;
}
