namespace Game.Battle;

/// <summary>Sums with the boxes of units, along the street.</summary>
public static class BorderHelper
{
    /// <summary>Where a unit has to stand for its box to reach <paramref name="aimX"/>.</summary>
    public static float GetPivotXForMoveToX(float aimX, BaseSprite unit)
    {
        var reach = (unit.Border.Size.X / 2) - unit.Border.Offset.X;
        return aimX > unit.go.Position.X ? aimX - reach : aimX + reach;
    }

    /// <summary>The free street between two boxes; 0 or less when they touch.</summary>
    public static float GapX(Rect a, Rect b) => Math.Max(a.X - b.MaxX, b.X - a.MaxX);

    public static float GetClosestX(BaseSprite a, BaseSprite b) => b.Border.ClosestPoint(a.Border.Bounds.Min).X;

    public static bool HasPointAtLeftToPos(BaseSprite unit, float x) => unit.Border.Bounds.X < x;

    public static bool HasPointAtRightToPos(BaseSprite unit, float x) => x < unit.Border.Bounds.MaxX;

    public static float GetPivotXByAlignRight(float rightBorder, BaseSprite unit) => rightBorder - HalfSpan(unit);

    public static float GetPivotXByAlignLeft(float leftBorder, BaseSprite unit) => leftBorder + HalfSpan(unit);

    private static float HalfSpan(BaseSprite unit) => (unit.Border.Bounds.Width + unit.Border.Offset.X) / 2;
}
