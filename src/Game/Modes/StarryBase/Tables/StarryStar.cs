namespace Game.Modes.StarryBase;

/// <summary>A star of the map; its place is in design pixels from the middle.</summary>
[Table("starry_star")]
public sealed record StarryStar(int ID, int Type, int X, int Y)
{
    /// <summary>Every star, the highest id first.</summary>
    public static IReadOnlyList<StarryStar> Sky => [.. Rows<StarryStar>.All.OrderByDescending(star => star.ID)];

    public StarryBaseTableData Kind => Rows<StarryBaseTableData>.Get(Type);
}
