namespace Game.Modes.Urban;

/// <summary>A cell of a map of pointy-top hexagons; odd rows are shifted half a cell to the right.</summary>
public readonly record struct HexCell(int X, int Y);
