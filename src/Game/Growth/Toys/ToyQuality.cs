namespace Game.Growth;

[Table("toy_quality")]
public sealed record ToyQuality(int ID, int LevelUp_Value, int LevelUp_Increase, int LevelUp_Limit)
{
    public const int Highest = 7;

    private const int SharedAttributeCount = 3;

    /// <summary>The price of going from this level to the next.</summary>
    public int CostOf(int level) => ToySystem.CalculateCost(level, LevelUp_Value, LevelUp_Increase);

    /// <summary>What a carried toy of this quality gives to the whole team.</summary>
    public IEnumerable<TableAttributeValue> SharedAttributes(int level)
    {
        var row = TableDatas.GetRow("toy_quality", ID);
        for (var number = 1; number <= SharedAttributeCount; number++)
        {
            var column = $"ShareAttribute0{number}_";
            var value = ToySystem.CalculateAttribute(level, row.Float(column + "Value"), row.Float(column + "Increase"));
            yield return new(AttributeParametersMark.First(row.Text(column + "Region")), value);
        }
    }
}
