namespace Game.Core;

/// <summary>A factor that a node carries for whoever uses it, such as how far a background follows the camera.</summary>
public sealed class ToolScale : Component
{
    public float Scale { get; set; } = 0.1f;
}
