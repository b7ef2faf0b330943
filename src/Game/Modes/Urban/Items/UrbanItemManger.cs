namespace Game.Modes.Urban;

/// <summary>The items on the open map, by id and by cell.</summary>
public sealed class UrbanItemManger
{
    private readonly Dictionary<int, UrbanItem> _items = [];
    private readonly Dictionary<HexCell, UrbanItem> _byCell = [];

    public UrbanItem? GetItem(int id) => _items.GetValueOrDefault(id);

    public UrbanItem? At(HexCell cell) => _byCell.GetValueOrDefault(cell);

    /// <summary>A copy, so that items may die while it is walked.</summary>
    public List<UrbanItem> GetItems() => [.. _items.Values];

    public void Add(UrbanItem item)
    {
        _items.Add(item.ID, item);
        _byCell[item.Pos] = item;
    }

    public void RemoveItem(int id)
    {
        if (_items.Remove(id, out var item))
        {
            _byCell.Remove(item.Pos);
        }
    }
}
