namespace Game.Growth;

/// <summary>A hero's place in a constellation, and what owning it gives.</summary>
[Table("Collection")]
public sealed record CollectionTableData(
    int id, int GroupID,
    string AttributeParameters, float Have_Nitial, float Have_Increase,
    string AttributeParameters1, float Have_Nitial1, float Have_Increase1)
{
    public (AttributeParametersMark Mark, float Value)[] HavingBonuses(int level) =>
    [
        (AttributeParametersMark.First(AttributeParameters), Have_Nitial + Have_Increase * (level - 1)),
        (AttributeParametersMark.First(AttributeParameters1), Have_Nitial1 + Have_Increase1 * (level - 1)),
    ];
}
