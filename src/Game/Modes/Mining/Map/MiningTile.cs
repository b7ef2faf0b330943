namespace Game.Modes.Mining;

/// <summary>
/// What can lie in a cell of one layer. A zone's picture places it wherever it has one of the tile's marks. A treasure of several
/// cells has a master, which holds its width, picture and drops; its other tiles say how far to the right of that they lie.
/// </summary>
[Table("mining_tile")]
public sealed record MiningTile(
    int ID, string Name, string Layer, string Marks, string Sprite, int Hp, int[] Drops, int Width, int Offset, string Effect)
{
    public static MiningTile? Named(string? name) => Rows<MiningTile>.All.FirstOrDefault(tile => tile.Name == name);
}
