namespace Game.Growth;

/// <summary>An entry of the book: up to five props, and the bonus for each level that all of them have reached.</summary>
[Table("encyclopaedia")]
public sealed record IllustrationTableData(
    int Id, int Type, string Key, int ItemID1, int ItemID2, int ItemID3, int ItemID4, int ItemID5,
    string AttributeParameters, float Value, int ValueType, string HideParameters, float HideValue)
{
    private const int PlainNumber = 1;

    public AttributeParametersMark Mark { get; } = AttributeParametersMark.First(AttributeParameters);

    /// <summary>A second bonus that the screen does not show.</summary>
    public AttributeParametersMark MarkHide { get; } = AttributeParametersMark.First(HideParameters);

    public string BonusText(int levels) => ValueType == PlainNumber ? $"+{Value * levels:F0}" : $"+{Value * levels * 100:0}%";
}
