namespace Game.Growth;

/// <summary>A level of a mastery item: its price, and what it adds to the attributes.</summary>
public sealed record ProficiencyTableData(int SubID, int Lv, int Cost, float Growth, List<TableAttributeValue> Attributes);
