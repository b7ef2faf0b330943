namespace Engine;

/// <summary>How a window presents itself: its icon is a sprite's name, and a size overrides the remembered one.</summary>
public sealed record WindowOptions(string Title, string DataFolder, string Icon = "", (int Width, int Height)? Size = null)
{
    /// <summary>Called after each frame has been handed to the display.</summary>
    public Action<FrameCost>? FrameShown { get; init; }
}
