namespace Engine.Drawing;

/// <summary>A component that draws: in tree order on the canvas, and sorted by a camera on the field.</summary>
public abstract class Visual : Component
{
    /// <summary>Draws in art pixels around the node's origin; the painter's transform and opacity are set already.</summary>
    public abstract void Draw(Painter painter);
}
