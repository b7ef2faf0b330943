namespace Game.Growth;

/// <summary>One star of a skin. The price of star 0 unlocks the skin.</summary>
[Table("wing_star")]
public sealed record WingStarTableData(
    int id, int wingId, int star, int CostType, int CostNum, string LvAttributeKey, float LvAttributeInit)
{
    public GearMaterial upStarCost => new(CostType, CostNum);

    public AttributeParametersMark Mark => AttributeParametersMark.First(LvAttributeKey);
}
