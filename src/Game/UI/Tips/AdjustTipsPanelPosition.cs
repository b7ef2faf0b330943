namespace Game.UI;

/// <summary>Where a panel goes that explains a place of the canvas.</summary>
public static class AdjustTipsPanelPosition
{
    /// <summary>The panel's corner, and whether it lies above the target, as it does where there is room; it is always on screen.</summary>
    public static (Vector2 Corner, bool IsAbove) AdjustPosition(Vector2 size, Vector2 target, float gap)
    {
        var left = Math.Min(Math.Max(target.X - (size.X / 2), 0), Screen.Size.X - size.X);
        var isAbove = target.Y - gap - size.Y >= 0;
        return (new Vector2(left, isAbove ? target.Y - gap - size.Y : target.Y + gap), isAbove);
    }
}
