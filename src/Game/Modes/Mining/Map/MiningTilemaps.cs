namespace Game.Modes.Mining;

using Cell = (int X, int Y);

/// <summary>
/// The layers of the mine. The top row is -1 and rows count down from there. The rules change it and announce what happened;
/// <see cref="MiningBoard"/> shows it.
/// </summary>
public sealed class MiningTilemaps
{
    public const int Width = 7;

    /// <summary>The layers that the save keeps. The border is drawn by the screen.</summary>
    public static readonly string[] TILEMAP_NAMES =
        ["border", "tunnel", "ornament", "light", "treasure", "soil", "ore", "hint", "dark"];

    public MiningTilemaps()
    {
        Layers = [ornament, treasure, soil, ore, dark, tunnel, light];
        bound = new CellRect(0, 0, Width, Store.Data.BoundHeight);
        clickBound = new CellRect(0, 0, Width, -MiningRoot.FixedHeight);
    }

    public Signal<(Cell Cell, string Effect)> Flared { get; } = new();

    public Signal<Cell> Damaged { get; } = new();

    public Signal<(Cell Cell, DropResult Granted)> Paid { get; } = new();

    public Signal Scrolled { get; } = new();

    public TilemapWrapper tunnel { get; } = new("tunnel", MiningTile.Named("ti_sc_tunnel"));

    public TilemapWrapper ornament { get; } = new("ornament");

    public TilemapWrapper light { get; } = new("light");

    public TilemapWrapper treasure { get; } = new("treasure");

    public TilemapWrapper soil { get; } = new("soil");

    public TilemapWrapper ore { get; } = new("ore");

    /// <summary>What the tool in hand would reach; never saved.</summary>
    public TilemapWrapper hint { get; } = new("hint");

    public TilemapWrapper dark { get; } = new("dark", MiningTile.Named("ti_sc_dark"));

    /// <summary>The layers that travel with the map.</summary>
    public IReadOnlyList<TilemapWrapper> Layers { get; }

    /// <summary>The whole map.</summary>
    public CellRect bound { get; private set; }

    /// <summary>The window that taps reach.</summary>
    public CellRect clickBound { get; private set; }

    private static MiningRegionProxy Store => MiningRegionProxy.GetInstance();

    public static IEnumerable<Cell> Row(int y) => Enumerable.Range(0, Width).Select(x => (x, y));

    /// <summary>The cells of the rows beneath one row, down to and including another.</summary>
    public static IEnumerable<Cell> Between(int above, int lowest) => new CellRect(0, above, Width, lowest - above).Cells;

    public static Cell[] Around(Cell cell) =>
        [(cell.X - 1, cell.Y), (cell.X, cell.Y - 1), cell, (cell.X, cell.Y + 1), (cell.X + 1, cell.Y)];

    public TilemapWrapper Layer(string name) => Layers.First(layer => layer.Name == name);

    /// <summary>Whatever lies outside the map is open too, which lets auto mining start a row at its edge.</summary>
    public bool IsOpen(Cell cell) => dark.IsEmpty(cell) && soil.IsEmpty(cell);

    public void UpdateBound(CellRect value)
    {
        bound = value;
        Store.ChangeBoundHeight(value.Height);
    }

    /// <summary>Moves the window; the next visit starts with the map shifted up to it.</summary>
    public void UpdateClickBound(CellRect value)
    {
        clickBound = value;
        Store.ChangeNewHeight(value.Y);
        Scrolled.Raise();
    }

    public void Flare(Cell cell, string effect) => Flared.Raise((cell, effect));

    public void SetHp(Cell cell, int hp)
    {
        soil.SetHp(cell, hp);
        Damaged.Raise(cell);
    }

    public void Pay(Cell cell, MiningTile tile)
    {
        foreach (var dropId in tile.Drops)
        {
            var granted = DropSystem.GetInstance().Drop(dropId, CurrencyObtainPass.挖矿);
            Paid.Raise((cell, granted));
        }

        Flare(cell, tile.Effect);
    }
}
