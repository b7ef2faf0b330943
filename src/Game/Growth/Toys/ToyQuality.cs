namespace Game.Growth;

[Table("toy_quality")]
public sealed record ToyQuality(int ID, int LevelUp_Value, int LevelUp_Increase, int LevelUp_Limit)
{
    public const int Highest = 7;

    private const int SharedAttributeCount = 3;
    private const int GrowthConfig = 412;

    /// <summary>The price of going from this level to the next.</summary>
    public int CalculateCost(int level) => LevelUp_Value + level * LevelUp_Increase;

    public int CalculateTotalCost(int level) => Enumerable.Range(1, Math.Max(0, level - 1)).Sum(CalculateCost);

    /// <summary>What a carried toy of this quality gives to the whole team.</summary>
    public IEnumerable<TableAttributeValue> SharedAttributes(int level)
    {
        var row = TableDatas.GetRow("toy_quality", ID);
        for (var number = 1; number <= SharedAttributeCount; number++)
        {
            var column = $"ShareAttribute0{number}_";
            var (first, increase) = (row.Float(column + "Value"), row.Float(column + "Increase"));
            var value = BaseConfig.Int(GrowthConfig) == 1 ? first * MathF.Pow(increase, level - 1) : first + level * increase;
            yield return new(AttributeParametersMark.First(row.Text(column + "Region")), value);
        }
    }
}
