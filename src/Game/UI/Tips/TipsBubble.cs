namespace Game.UI;

/// <summary>A paper bubble that points at a place of the canvas: above it where there is room, else below, and always on screen.</summary>
public sealed class TipsBubble : Box
{
    private const float ArrowInset = 48;
    private const float ArrowReach = 9;

    private Image Arrow => field ??= TipsBubbleComponents.Bind(this).Arrow;

    /// <summary>Places the filled bubble, whose parent must cover the screen, and pops it out of its arrow.</summary>
    public void PointAt(Vector2 target, float gap = 40)
    {
        var size = Size;
        var (corner, isAbove) = AdjustTipsPanelPosition.AdjustPosition(size, target, gap);
        var arrowX = Math.Clamp(target.X - corner.X, ArrowInset, Math.Max(ArrowInset, size.X - ArrowInset));
        (Left, Top) = (corner.X, corner.Y);
        Pivot = new Vector2(arrowX / size.X, isAbove ? 1 : 0);
        Arrow.CenterX = arrowX;
        Arrow.CenterY = isAbove ? size.Y + ArrowReach : -ArrowReach;
        Arrow.LocalRotation = isAbove ? 0 : 180;
        this.PopIn(from: 0.7f);
    }
}
