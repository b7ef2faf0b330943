namespace Game.Modes.Urban;

/// <summary>One row of cells of a map, as symbols of "war_tile" and "war_item" with blanks between.</summary>
[Table("war_map")]
public sealed record WarMapRow(int ID, string Map, string Cells);
