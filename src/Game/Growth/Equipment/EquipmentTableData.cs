/*
 * Turns one table row into two bonuses when it is created; the mark properties are shortcuts to
 * the marks in those bonuses.
 */
namespace Game.Growth;

/// <summary>What wearing a weapon or shield gives: one row of "equipment".</summary>
public sealed class EquipmentTableData(TableDatas.RowHandle row)
{
    /// <summary>The prop id.</summary>
    public int id { get; } = row.IntID;

    /// <summary>Weapon or shield.</summary>
    public int type { get; } = row.Int("Type");

    public PropBonus FirstBonus { get; } = ReadBonus(row, "AttributeParameters", "Wear");

    public PropBonus SecondBonus { get; } = ReadBonus(row, "AttributeParameters2", "Wear2");

    public AttributeParametersMark attributeParamtersMark => FirstBonus.Mark;

    public AttributeParametersMark attributeParamtersMark_1 => SecondBonus.Mark;

    /// <summary>
    /// The prefix picks the three number columns, so "Wear2" reads "Wear2_Correct", "Wear2_Nitial"
    /// and "Wear2_Increase".
    /// </summary>
    private static PropBonus ReadBonus(TableDatas.RowHandle row, string markColumn, string prefix)
    {
        var ratio = row.Float(prefix + "_Correct");
        var mark = AttributeParametersMark.First(row[markColumn]);
        // A ratio of 1 or more is passed on as 0: 0.9 stays, 1.2 becomes 0.
        return new PropBonus(mark, row.Float(prefix + "_Nitial"), row.Float(prefix + "_Increase"), ratio < 1 ? ratio : 0);
    }
}
