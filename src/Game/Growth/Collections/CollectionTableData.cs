namespace Game.Growth;

/// <summary>A hero's place in a constellation, and what owning it gives.</summary>
[Table("Collection")]
public sealed record CollectionTableData(
    int id, int Order, int GroupID,
    string AttributeParameters, float Have_Nitial, float Have_Increase,
    string AttributeParameters1, float Have_Nitial1, float Have_Increase1);
