namespace Game.UI;

/// <summary>A paper bubble that points at a place of the canvas: above it where there is room, else below, and always on screen.</summary>
public sealed class TipsBubble : Box
{
    private const float ScreenMargin = 16;
    private const float ArrowInset = 48;
    private const float ArrowReach = 9;

    private Image Arrow => field ??= TipsBubbleComponents.Bind(this).Arrow;

    /// <summary>
    /// Where a panel of some size goes, and whether that is above the target; it never rises past <paramref name="ceiling"/>.
    /// </summary>
    public static (Vector2 Corner, bool IsAbove) AdjustPosition(Vector2 size, Vector2 target, float gap, float ceiling = 0)
    {
        var left = Math.Min(Math.Max(target.X - size.X / 2, ScreenMargin), Screen.Size.X - ScreenMargin - size.X);
        var isAbove = target.Y - gap - size.Y >= ceiling;
        return (new Vector2(left, isAbove ? target.Y - gap - size.Y : target.Y + gap), isAbove);
    }

    /// <summary>Places the filled bubble, whose parent must cover the screen, and pops it out of its arrow.</summary>
    public void PointAt(Vector2 target, float gap = 64, float ceiling = 0)
    {
        var size = Size;
        var (corner, isAbove) = AdjustPosition(size, target, gap, ceiling);
        var arrowX = Math.Clamp(target.X - corner.X, ArrowInset, Math.Max(ArrowInset, size.X - ArrowInset));
        (Left, Top) = (corner.X, corner.Y);
        Pivot = new Vector2(arrowX / size.X, isAbove ? 1 : 0);
        Arrow.CenterX = arrowX;
        Arrow.CenterY = isAbove ? size.Y + ArrowReach : -ArrowReach;
        Arrow.LocalRotation = isAbove ? 0 : 180;
        this.PopIn(from: 0.7f);
    }
}
