/*
 * Loads two attribute growth tables and serves them by attribute ID. Load groups a table's rows by
 * the attribute they affect, orders each group by level and makes one AttributeGrowthTableData of
 * it. The isMainLevel flag picks the table in each query. Neither table is reloaded after its
 * first load.
 */
using static Game.Config.GameConstants;

namespace Game.Growth;

/// <summary>The growth tables of the main game and of the themed activity.</summary>
public sealed class AttributeGrowthTableDatas : SingletonObject<AttributeGrowthTableDatas>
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

    /// <summary>
    /// Read while the singleton is created, so TableDatas must be ready to serve rows by then.
    /// </summary>
    private readonly SortedList<int, AttributeGrowthTableData> _main = Load(TABLE_NAME, isMainLevel: true);
    /// <summary>
    /// Read at the first query with isMainLevel false, and kept from then on.
    /// </summary>
    private readonly Lazy<SortedList<int, AttributeGrowthTableData>> _theme =
        new(() => Load(TABLE_NAME_ACTIVITY_THEME, isMainLevel: false));

    /// <summary>
    /// Null when the table has no row for the attribute.
    /// </summary>
    public AttributeGrowthTableData? GetTableData(int attributeID, bool isMainLevel) => Table(isMainLevel).GetValueOrDefault(attributeID);

    /// <summary>Ascending.</summary>
    public IReadOnlyList<int> GetAttributeIDs(bool isMainLevel) => [.. Table(isMainLevel).Keys];

    private static SortedList<int, AttributeGrowthTableData> Load(string tableName, bool isMainLevel)
    {
        // The list sorts by key, which gives GetAttributeIDs its ascending order.
        SortedList<int, AttributeGrowthTableData> table = [];
        foreach (var rows in TableDatas.GetRows(tableName).GroupBy(row => MarkOf(row).affectedAttributeID))
        {
            // Rows may stand in any order in the table: levels 2, 3, 1 come out as 1, 2, 3. The
            // query is lazy and runs when AttributeGrowthTableData reads it.
            var levels = rows.OrderBy(row => row.Int("level")).Select(row => (row.Float("AttributeGrowth"), PriceOf(row)));
            // Null for the theme table, and for main attributes without an entry in
            // UnlimitedAttribute.
            UnlimitedGrowth? unlimited =
                isMainLevel && UnlimitedAttribute.TryGetValue(rows.Key, out var id) ? UnlimitedGrowth.Read(id) : null;
            // The rows of a group affect the same attribute, so the mark of the first one serves
            // for the group.
            table.Add(rows.Key, new AttributeGrowthTableData(MarkOf(rows.First()), levels, unlimited));
        }

        return table;
    }

    private static AttributeParametersMark MarkOf(TableDatas.RowHandle row) => AttributeParametersMark.First(row["AttributeParameters"]);

    private static OperationData PriceOf(TableDatas.RowHandle row) =>
        OperationData.Create(row.Float("SpendDate01"), row.Int("SpendDate01_Power"));

    private SortedList<int, AttributeGrowthTableData> Table(bool isMainLevel) => isMainLevel ? _main : _theme.Value;
}
