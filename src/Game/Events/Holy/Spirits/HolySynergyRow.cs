/*
 * Holds one row's plain columns and reads its bonus columns by name at each access.
 */
namespace Game.Events.Holy;

/// <summary>One star of the synergy of two spirits.</summary>
[Table(Table)]
public sealed record HolySynergyRow(
    int ID,
    int EncyclopediaID,
    int Star,
    [Field("Key1")] string titleKey,
    [Field("Key2")] string descKey,
    [Field("MagicElfID1")] int mysticId1,
    [Field("MagicElfID2")] int mysticId2)
{
    private const string Table = "holyrealm_encyclopaedia";
    private const int BonusColumns = 4;

    /// <summary>
    /// Columns without a valid mark are left out, so the array can be shorter than four and a
    /// position in it need not match the column number.
    /// </summary>
    public HolyBonus[] properties =>
        [.. Enumerable.Range(1, BonusColumns).Select(n => Read($"AttributeParameters{n}", $"Value{n}")).Where(bonus => bonus.Mark.IsValid)];

    /// <summary>
    /// Returned even when its mark is not valid, unlike the bonuses above.
    /// </summary>
    public HolyBonus implictProperty => Read("HideParameters", "HideValue");

    private HolyBonus Read(string markColumn, string valueColumn)
    {
        var row = TableDatas.GetRow(Table, ID);
        return new HolyBonus(AttributeParametersMark.First(row.Text(markColumn)), row.Float(valueColumn));
    }
}
