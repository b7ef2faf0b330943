namespace Engine;

/// <summary>Fits the picture into the window: always the design width, as tall as the window allows, and centred.</summary>
public static class Screen
{
    public const float DesignWidth = 1080;
    public const float DesignHeight = 1920;
    public const float TallestHeight = 2400;

    static Screen() => Resize((int)DesignWidth / 2, (int)DesignHeight / 2);

    public static Vector2 WindowSize { get; private set; }

    /// <summary>The size of the picture in design pixels, the unit of the canvas and of all input.</summary>
    public static Vector2 Size { get; private set; }

    /// <summary>Window pixels for each design pixel.</summary>
    public static float Scale { get; private set; }

    /// <summary>Where the picture lies in the window, in window pixels.</summary>
    public static Rect Frame { get; private set; }

    /// <summary>The part of the picture that no notch covers, in design pixels.</summary>
    public static Rect SafeArea => new(Vector2.Zero, Size);

    /// <summary>Shows beside the picture in a window of other proportions, and wherever nothing is drawn.</summary>
    public static Color Backdrop { get; set; } = Color.Black;

    /// <summary>Whether the window fills its display; setting it makes the window follow.</summary>
    public static bool IsFullScreen { get; set; }

    /// <summary>How many frames one picture stays in the window; the stage is stepped in each of them.</summary>
    public static int FramesPerPicture { get; set; } = 1;

    /// <summary>Decorates a wide window: called for the strip on each side of the picture, given in design pixels.</summary>
    public static Action<Painter, Rect>? PaintSide { get; set; }

    public static void Resize(int width, int height)
    {
        WindowSize = Vector2.Max(Vector2.One, new Vector2(width, height));
        Scale = Math.Min(WindowSize.X / DesignWidth, WindowSize.Y / DesignHeight);
        Size = new Vector2(DesignWidth, Math.Clamp(MathF.Round(WindowSize.Y / Scale), DesignHeight, TallestHeight));
        Frame = new Rect(Vector2.Round((WindowSize - Size * Scale) / 2), Size * Scale);
    }

    public static Vector2 FromWindow(Vector2 windowPoint) => (windowPoint - Frame.Min) / Scale;
}
