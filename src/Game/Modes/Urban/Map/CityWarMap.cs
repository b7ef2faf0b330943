namespace Game.Modes.Urban;

/// <summary>Where cells lie on the board, in design pixels with y down. The town is seen at a slant, so rows are close.</summary>
public static class CityWarMap
{
    public const float CellWidth = 192;
    public const float RowHeight = 144;

    // Stretches the slanted rows back to regular hexagons, in which the nearest centre is the cell that holds a point.
    private static readonly Vector2 Upright = new(1, CellWidth * MathF.Sqrt(3) / 2 / RowHeight);

    public static Vector2 GetCellCenterWorld(HexCell cell) => new((cell.X + (cell.Y & 1) / 2f) * CellWidth, cell.Y * RowHeight);

    public static HexCell WorldToCell(Vector2 point)
    {
        var near = new HexCell((int)MathF.Round(point.X / CellWidth), (int)MathF.Round(point.Y / RowHeight));
        return HexGridUtility.GetNeighbors(near).Prepend(near)
            .MinBy(cell => ((GetCellCenterWorld(cell) - point) * Upright).LengthSquared());
    }
}
