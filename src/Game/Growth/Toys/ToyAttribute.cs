namespace Game.Growth;

/// <summary>A quirk that a new toy can draw; no toy has two of one type.</summary>
[Table("toy_randomattribute")]
public sealed record ToyAttribute(
    int ID,
    [Field("RandomAttribute_Type")] int Type,
    [Field("RandomAttribute_Region01")] string Region1,
    [Field("RandomAttribute_Region02")] string Region2,
    [Field("RandomAttribute_Region03")] string Region3,
    [Field("RandomAttribute_Value")] float Value,
    [Field("RandomAttribute_Increase")] float Increase,
    [Field("weight")] int Weight)
{
    public AttributeParametersMark[] Marks { get; } =
        [.. new[] { Region1, Region2, Region3 }.Where(cell => cell != "").Select(AttributeParametersMark.First)];

    public float ValueAt(int level) => ToySystem.CalculateAttributeOld(level, Value, Increase);
}
