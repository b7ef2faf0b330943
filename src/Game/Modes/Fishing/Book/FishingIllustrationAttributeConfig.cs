/*
 * Holds one bonus of a book page and formats bonus values with two decimals.
 */
namespace Game.Modes.Fishing;

/// <summary>A bonus of the book.</summary>
public sealed record FishingIllustrationAttributeConfig(string Attribute, float Value, bool IsPercent, string NameKey = "")
{
    /// <summary>
    /// Worked out once at construction; a copy made by "with" keeps it, even if Attribute is
    /// changed.
    /// </summary>
    public AttributeParametersMark Mark { get; } = AttributeParametersMark.First(Attribute);

    public static string GetValue(bool isPercent, float value) => isPercent ? UIHelper.FormatPercent(value, "F2") : $"{value:F2}";
}
