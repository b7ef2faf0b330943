namespace Game.Modes.Mining;

using Cell = (int X, int Y);

/// <summary>
/// The layers of the mine. The top row is -1 and rows count down from there. The rules change it and announce what happened;
/// <see cref="MiningBoard"/> shows it.
/// </summary>
public sealed class MiningTilemaps
{
    public const int Width = 7;

    public MiningTilemaps() => Layers = [ornament, treasure, soil, ore, dark, tunnel, light];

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

    public TilemapWrapper dark { get; } = new("dark", MiningTile.Named("ti_sc_dark"));

    public IReadOnlyList<TilemapWrapper> Layers { get; }

    public RTSMiningRegion Saved { get; } = MiningRegionProxy.GetInstance().Data;

    /// <summary>The row just above the window that taps reach.</summary>
    public int WindowTop => Saved.NewHeight;

    public int WindowBottom => WindowTop - MiningRoot.FixedHeight;

    public static IEnumerable<Cell> Row(int y) => Enumerable.Range(0, Width).Select(x => (x, y));

    /// <summary>The cells of the rows beneath one row, down to and including another.</summary>
    public static IEnumerable<Cell> Between(int above, int lowest) =>
        Enumerable.Range(1, above - lowest).SelectMany(down => Row(above - down));

    public static Cell[] Around(Cell cell) =>
        [(cell.X - 1, cell.Y), (cell.X, cell.Y - 1), cell, (cell.X, cell.Y + 1), (cell.X + 1, cell.Y)];

    public TilemapWrapper Layer(string name) => Layers.First(layer => layer.Name == name);

    public bool Contains(Cell cell) => cell.X is >= 0 and < Width && cell.Y < 0 && cell.Y >= Saved.BoundHeight;

    public bool IsInWindow(Cell cell) => Contains(cell) && cell.Y < WindowTop && cell.Y >= WindowBottom;

    /// <summary>Whatever lies outside the map is open too, which lets auto mining start a row at its edge.</summary>
    public bool IsOpen(Cell cell) => dark.IsEmpty(cell) && soil.IsEmpty(cell);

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

    public void MoveWindow(int rows)
    {
        Saved.NewHeight -= rows;
        Scrolled.Raise();
    }
}
