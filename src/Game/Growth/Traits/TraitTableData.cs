using static System.FormattableString;

namespace Game.Growth;

/// <summary>A trait: one type of bonus at one grade.</summary>
[Table("characteristic")]
public sealed record TraitTableData(
    int ID,
    int Type,
    int CellWeight,
    int IntensityWeight,
    string Grade,
    int Grade_type,
    string CharacteristicName,
    string CellName,
    int ValueType,
    float AttributeValue1)
{
    private const int WholePercent = 2;

    private static readonly string[] GradeLetters = ["F", "E", "D", "C", "B", "A", "S", "SS"];

    public static List<List<TraitTableData>> ByType => [.. Rows<TraitTableData>.All.GroupBy(row => row.Type, (_, rows) => rows.ToList())];

    public string GradeLetter => GradeLetters[Grade_type - 1];

    public string Text => Localization.Format(
        CharacteristicName,
        ValueType == WholePercent ? Invariant($"{Math.Round(AttributeValue1 * 100)}") : Invariant($"{AttributeValue1:F2}"));

    public string Chance => Invariant($"{IntensityWeight / 10000f:F4}%");

    /// <summary>Draws a type by the weight in its first row, then a grade of that type.</summary>
    public static TraitTableData GetRandomTrait() =>
        WeightedDraw.Pick(WeightedDraw.Pick(ByType, type => type[0].CellWeight), trait => trait.IntensityWeight);
}
