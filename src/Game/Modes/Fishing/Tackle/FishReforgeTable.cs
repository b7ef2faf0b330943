namespace Game.Modes.Fishing;

/// <summary>A bonus that a reforge can roll.</summary>
[Table("fish_forge")]
public sealed record FishReforgeTable(int ID, FishingAttribute ForgeAttributeID, float ForgeAttributeMin, float ForgeAttributeMax);
