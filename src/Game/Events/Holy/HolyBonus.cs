namespace Game.Events.Holy;

/// <summary>One bonus of the sanctuary; the value is a fraction.</summary>
public readonly record struct HolyBonus(AttributeParametersMark Mark, float Value)
{
    /// <summary>Reads the columns "Attribute01_Region", "_Initial" and "_Increase" of that number, at an accumulated level.</summary>
    public static HolyBonus Growing(TableDatas.RowHandle row, int number, int accLevel)
    {
        var column = $"Attribute{number:00}_";
        var value = row.Float(column + "Initial") + (row.Float(column + "Increase") * (accLevel - 1));
        return new HolyBonus(AttributeParametersMark.First(row.Text(column + "Region")), value);
    }

    /// <summary>Adds up the bonuses of equal marks, in the order of their first appearance.</summary>
    public static HolyBonus[] MergeAttributes(IEnumerable<HolyBonus> bonuses) =>
        [.. bonuses.GroupBy(bonus => bonus.Mark, (mark, equal) => new HolyBonus(mark, equal.Sum(bonus => bonus.Value)))];
}
