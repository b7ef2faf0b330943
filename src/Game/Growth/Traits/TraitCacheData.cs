namespace Game.Growth;

/// <summary>The traits by type, as they are drawn and listed.</summary>
public sealed class TraitCacheData : ITableCache
{
    private readonly OrderedDictionary<int, List<TraitTableData>> _typeData = [];
    private readonly Dictionary<int, int[]> _orderedIDs = [];

    /// <summary>The types in the order in which the table first names them.</summary>
    public IReadOnlyList<int> GetOrderedTypeIDs() => _typeData.Keys;

    /// <summary>The traits of a type, the weakest first.</summary>
    public IReadOnlyList<int> GetOrderedIDs(int typeID) => _orderedIDs[typeID];

    /// <summary>Draws a type by the weight in its first row, then a grade of that type.</summary>
    public int GetRandomTrait() =>
        WeightedDraw.Pick(WeightedDraw.Pick(_typeData.Values, type => type[0].CellWeight), trait => trait.IntensityWeight).ID;

    public void CacheConfig()
    {
        foreach (var type in Rows<TraitTableData>.All.GroupBy(trait => trait.Type))
        {
            _typeData.Add(type.Key, [.. type]);
            _orderedIDs[type.Key] = [.. type.Select(trait => trait.ID).Order()];
        }
    }
}
