namespace Game.Modes.Mining;

/// <summary>
/// What can lie in a cell of one layer. A zone's picture places it wherever it has one of the tile's marks. A treasure of several
/// cells has a master in its lower left corner, which holds its size (columns and rows), picture and drops; its other tiles say how far
/// to the right of and above the master they lie.
/// </summary>
[Table("mining_tile")]
public sealed record MiningTile(
    int ID,
    string Name,
    string Layer,
    string Marks,
    string Sprite,
    int Hp,
    int[] Drops,
    int[] Size,
    int[] Offset,
    string AppearEffect,
    string Effect)
{
    public static MiningTile? Named(string? name) => Rows<MiningTile>.All.FirstOrDefault(tile => tile.Name == name);
}
