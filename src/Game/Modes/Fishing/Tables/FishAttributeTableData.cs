namespace Game.Modes.Fishing;

/// <summary>How a fishing attribute is named and shown, and where it starts.</summary>
[Table("fish_attribute")]
public sealed record FishAttributeTableData(
    int ID, string NameKey, string DescribeKey, string Icon, int ValueType, float InitialValue, int ShowCondition);
