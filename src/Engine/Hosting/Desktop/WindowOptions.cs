namespace Engine;

/// <summary>How a window presents itself: its icon is a sprite's name, and a size overrides the remembered one.</summary>
public sealed record WindowOptions(string Title, string DataFolder, string Icon = "", (int Width, int Height)? Size = null)
{
    /// <summary>Fills the first frame, which does not wait for the game to start.</summary>
    public Color Backdrop { get; init; } = Color.Black;

    /// <summary>Called once that frame has been handed to the display.</summary>
    public Action? Opened { get; init; }

    /// <summary>Called once the first picture of the game has been handed to the display.</summary>
    public Action? Started { get; init; }

    /// <summary>Called after each frame of the game has been handed to the display.</summary>
    public Action<FrameCost>? FrameShown { get; init; }
}
