namespace Engine;

/// <summary>What one frame of a window took: running the stage, painting, and handing the picture to the display.</summary>
public readonly record struct FrameCost(TimeSpan Step, TimeSpan Paint, TimeSpan Present)
{
    public TimeSpan Total => Step + Paint + Present;
}
