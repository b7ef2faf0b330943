namespace Game.Modes.StarryBase;

/// <summary>A star of the map; its place is in design pixels from the middle.</summary>
[Table("starry_star")]
public sealed record StarryStar(int ID, int Type, int X, int Y)
{
    public StarryBaseTableData Kind => Rows<StarryBaseTableData>.Get(Type);
}
