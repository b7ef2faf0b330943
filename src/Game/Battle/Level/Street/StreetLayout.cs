namespace Game.Battle;

/// <summary>Where things are on the street. Sizes are designed in canvas pixels and converted to world units here.</summary>
public static class StreetLayout
{
    public const float PixelsPerUnit = Visual.PixelsPerUnit;

    /// <summary>The world height of the hero's lane.</summary>
    public const float FloorY = -0.9f;

    public const float CanvasWidth = 1080;
    public const float CanvasHeight = 1920;

    /// <summary>The canvas line of the hero's feet.</summary>
    public const float FloorLine = 1086;

    /// <summary>The canvas line at which the dock covers the street.</summary>
    public const float DockLine = 1268;

    public const float HalfWidth = CanvasWidth / 2 / PixelsPerUnit;

    /// <summary>The street keeps to the dock, so a taller window shows this many more pixels of sky above line 0.</summary>
    public static float ExtraSky => Screen.Size.Y - CanvasHeight;

    public static float HalfHeight => Screen.Size.Y / 2 / PixelsPerUnit;

    public static float CameraY => FromCanvas(0, CanvasHeight).Y + HalfHeight;

    /// <summary>The world point that a camera at x = 0 shows at a canvas point.</summary>
    public static Vector2 FromCanvas(float x, float y) =>
        new((x / PixelsPerUnit) - HalfWidth, FloorY + ((FloorLine - y) / PixelsPerUnit));
}
