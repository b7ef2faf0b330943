namespace Game.Growth;

/// <summary>The traits by type, as they are drawn and listed.</summary>
public sealed class TraitCacheData : ITableCache
{
    private readonly OrderedDictionary<int, List<TraitTableData>> _types = [];

    /// <summary>The types in the order in which the table first names them.</summary>
    public IReadOnlyList<int> GetOrderedTypeIDs() => _types.Keys;

    /// <summary>The traits of a type, the weakest first.</summary>
    public IReadOnlyList<TraitTableData> GetOrdered(int typeID) => _types[typeID];

    /// <summary>Draws a type by the weight in its first row, then a grade of that type.</summary>
    public int GetRandomTrait() =>
        WeightedDraw.Pick(WeightedDraw.Pick(_types.Values, type => type[0].CellWeight), trait => trait.IntensityWeight).ID;

    public void CacheConfig()
    {
        foreach (var type in Rows<TraitTableData>.All.GroupBy(trait => trait.Type))
        {
            _types.Add(type.Key, [.. type.OrderBy(trait => trait.ID)]);
        }
    }
}
