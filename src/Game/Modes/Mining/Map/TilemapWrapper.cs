namespace Game.Modes.Mining;

using Cell = (int X, int Y);

/// <summary>One layer of the mine. Every change goes to the saved cells as well, where an empty name stands for "no tile".</summary>
public sealed class TilemapWrapper(string name, MiningTile? defaultTile = null)
{
    private readonly Dictionary<Cell, MiningTile?> _tiles = [];

    public string Name => name;

    public DictStorageHelper storage { get; } = MiningRegionProxy.GetInstance().StorageOf(name);

    public MiningTile? this[Cell cell] => _tiles.GetValueOrDefault(cell);

    public bool IsEmpty(Cell cell) => this[cell] == null;

    /// <summary>Loads cells from the save; those it says nothing about get the layer's default tile.</summary>
    public void Fill(IEnumerable<Cell> cells)
    {
        foreach (var cell in cells)
        {
            _tiles[cell] = storage.GetString(cell) is { } stored ? MiningTile.Named(stored) : defaultTile;
        }
    }

    /// <summary>Shows a tile that the save need not know of.</summary>
    public void SetTile(Cell cell, MiningTile? tile) => _tiles[cell] = tile;

    public void ClearAllTiles() => _tiles.Clear();

    public void UpdateTile(Cell cell, MiningTile? tile)
    {
        _tiles[cell] = tile;
        storage.SetString(cell, tile?.Name);
    }

    /// <summary>Copies a cell, with its wear.</summary>
    public void UpdateTile_Tile(Cell from, Cell to)
    {
        UpdateTile(to, this[from]);
        storage.DeleteIntKey(to);
        if (this[from] is { Hp: > 0 } soil && SoilHelper.GetHp(this, from) is var hp && hp < soil.Hp)
        {
            SetHp(to, hp);
        }
    }

    public void ClearTile(Cell cell)
    {
        _tiles.Remove(cell);
        storage.DeleteStrKey(cell);
        storage.DeleteIntKey(cell);
    }

    public void SetHp(Cell cell, int hp) => storage.SetInt(StorageKeyHelper.GetHpStorageKey(cell), hp);
}
