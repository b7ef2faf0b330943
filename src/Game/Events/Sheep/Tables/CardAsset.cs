namespace Game.Events.Sheep;

/// <summary>A card of a heap: its cell, its floor from the bottom, and its kind.</summary>
public sealed record CardAsset(int x, int y, int z, int id)
{
    /// <summary>Odd floors lie between the cells of the even ones.</summary>
    public Vector2 Centre => new Vector2(x, y) - new Vector2(z % 2 * 0.5f);

    public bool Covers(CardAsset other) => z > other.z && Vector2.Abs(Centre - other.Centre) is { X: < 1, Y: < 1 };
}
