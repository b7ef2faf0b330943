namespace Game.Events.Sheep;

/// <summary>
/// A heap. Each card is written "x y floor kind" and defines one block; they are listed in an order in which the heap can be cleared.
/// </summary>
[Table("sheep_level")]
public sealed record SheepLevelConfig(int ID, string[] Cards)
{
    public IReadOnlyList<Block> Blocks => field ??= [.. Cards.Select(Block.Parse)];

    public readonly record struct Block(int X, int Y, int Floor, int Kind)
    {
        /// <summary>Odd floors lie between the cells of the even ones.</summary>
        public Vector2 Centre => new Vector2(X, Y) - new Vector2(Floor % 2 * 0.5f);

        public static Block Parse(string text) => Array.ConvertAll(text.Split(' '), int.Parse) is [var x, var y, var floor, var kind]
            ? new Block(x, y, floor, kind)
            : throw new FormatException($"\"{text}\" is not a card of a heap.");

        public bool Covers(Block other) => Floor > other.Floor && Vector2.Abs(Centre - other.Centre) is { X: < 1, Y: < 1 };
    }
}
