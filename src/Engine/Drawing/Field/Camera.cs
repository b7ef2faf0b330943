namespace Engine.Drawing;

/// <summary>An orthographic view of the field from its node's place and turn; screen points are design pixels, as on the canvas.</summary>
public sealed class Camera : Component
{
    private static readonly Rect WholeScreen = new(0, 0, 1, 1);

    /// <summary>The running camera that draws first.</summary>
    public static Camera? Main => Running.Count > 0 ? Running[0] : null;

    /// <summary>Half the height of what is seen, in world units.</summary>
    public float Size { get; set; } = Screen.DesignHeight / 2 / Visual.PixelsPerUnit;

    /// <summary>The share of the screen drawn into, from its bottom left; what reaches beyond the screen is cut off first.</summary>
    public Rect Viewport { get; set; } = WholeScreen;

    /// <summary>The <see cref="Layers"/> that are seen.</summary>
    public int CullingMask { get; set; } = Layers.All;

    /// <summary>Fills the viewport before anything is drawn; without it earlier cameras show through.</summary>
    public Color? Background { get; set; }

    /// <summary>Cameras with a higher depth draw later.</summary>
    public int Depth
    {
        get;
        set
        {
            field = value;
            if (Running.Remove(this))
            {
                OnEnable();
            }
        }
    }

    /// <summary>The viewport in design pixels.</summary>
    public Rect ScreenArea
    {
        get
        {
            var share = Viewport.Intersect(WholeScreen);
            return new Rect(new Vector2(share.X, 1 - share.MaxY) * Screen.Size, share.Size * Screen.Size);
        }
    }

    public float Aspect => ScreenArea.Width / ScreenArea.Height;

    public float PixelsPerUnit => ScreenArea.Height / (2 * Size);

    public Matrix3x2 WorldToScreenMatrix
    {
        get
        {
            var world = Node.WorldMatrix;
            return Matrix3x2.CreateTranslation(-world.Translation)
                * Matrix3x2.CreateRotation(-MathF.Atan2(world.M12, world.M11))
                * Matrix3x2.CreateScale(PixelsPerUnit, -PixelsPerUnit)
                * Matrix3x2.CreateTranslation(ScreenArea.Center);
        }
    }

    internal static List<Camera> Running { get; } = [];

    public Vector2 WorldToScreen(Vector2 world) => Vector2.Transform(world, WorldToScreenMatrix);

    public Vector2 ScreenToWorld(Vector2 screen) =>
        Matrix3x2.Invert(WorldToScreenMatrix, out var inverse) ? Vector2.Transform(screen, inverse) : Node.Position;

    /// <summary>Viewport points run from (0, 0) at the bottom left of the view to (1, 1) at its top right.</summary>
    public Vector2 ViewportToWorld(Vector2 point) => ScreenToWorld(ScreenArea.Min + FlipY(point) * ScreenArea.Size);

    public Vector2 WorldToViewport(Vector2 world) => FlipY((WorldToScreen(world) - ScreenArea.Min) / ScreenArea.Size);

    protected override void OnEnable() => Running.Insert(Running.FindLastIndex(other => other.Depth <= Depth) + 1, this);

    protected override void OnDisable() => Running.Remove(this);

    private static Vector2 FlipY(Vector2 share) => new(share.X, 1 - share.Y);
}
