namespace Game.Save;

public static class StorageKeyHelper
{
    /// <summary>Where a layer of the mine keeps what is left of the tile in a cell.</summary>
    public static string GetHpStorageKey((int X, int Y) cell) => FormattableString.Invariant($"hp_({cell.X}, {cell.Y})");
}
