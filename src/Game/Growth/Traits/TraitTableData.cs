/*
 * Holds one row of the characteristic table and derives the texts that the trait views show.
 */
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
    private static readonly string[] GradeLetters = ["F", "E", "D", "C", "B", "A", "S", "SS"];

    /// <summary>
    /// Grade_type counts from 1: 1 gives F and 8 gives SS, and other numbers throw.
    /// </summary>
    public string GradeLetter => GradeLetters[Grade_type - 1];

    public string Text => Localization.Format(CharacteristicName, UITraitHelper.GetDescOfTrait(ID));
}
