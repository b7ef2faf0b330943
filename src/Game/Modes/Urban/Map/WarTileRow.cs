namespace Game.Modes.Urban;

/// <summary>What a symbol of a map stands for. Picture names may hold {look} and {landmark}, which the chapter fills in.</summary>
[Table("war_tile")]
public sealed record WarTileRow(int ID, string Symbol, int Walkable, string Ground, string Scenery);
