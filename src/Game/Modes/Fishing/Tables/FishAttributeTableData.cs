namespace Game.Modes.Fishing;

/// <summary>How a fishing attribute is named and shown, and where it starts.</summary>
[Table("fish_attribute")]
public sealed record FishAttributeTableData(
    int ID, string NameKey, string DescribeKey, string Icon, int ValueType, float InitialValue, int ShowCondition)
{
    public static FishAttributeTableData Of(FishingAttribute key) => Rows<FishAttributeTableData>.Get((int)key);

    public string FormatValue(float value) => ValueType switch
    {
        1 => $"{value * 100:N1}%",
        2 => $"{value:N1}",
        3 => $"{value:N0}",
        _ => $"{value:N3}",
    };
}
