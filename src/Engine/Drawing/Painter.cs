namespace Engine.Drawing;

/// <summary>Draws in design pixels with y pointing down, through the current transform and opacity.</summary>
public abstract class Painter
{
    /// <summary>From the coordinates of the calls to design pixels.</summary>
    public Matrix3x2 Transform { get; set; } = Matrix3x2.Identity;

    public float Alpha { get; set; } = 1;

    /// <summary>Draws without colour, as for things that are locked.</summary>
    public bool Grey { get; set; }

    /// <summary>How far shapes are filled with white, from 0 to 1; whoever sets it sets it back.</summary>
    public float Flash { get; set => field = Comfort.ReducedMotion ? 0 : value; }

    /// <summary>Adds light instead of covering; whoever sets it sets it back.</summary>
    public bool Additive { get; set; }

    /// <summary>Stretches a sprite over an area.</summary>
    public abstract void Draw(Sprite sprite, Rect area, Color tint);

    /// <summary>Draws the part of a sprite given in shares of its size, where it would lie if the whole covered the area.</summary>
    public abstract void DrawPart(Sprite sprite, Rect area, Rect part, Color tint);

    /// <summary>Stretches only the middle of a sprite; the corners shrink further if the area is too small for them.</summary>
    public abstract void DrawSliced(Sprite sprite, Rect area, float cornerScale, Color tint);

    /// <summary>Draws a wedge of a sprite that opens from the top; a negative share opens anticlockwise.</summary>
    public abstract void DrawRadial(Sprite sprite, Rect area, float share, Color tint);

    /// <summary>Fills a rectangle with rounded corners, blending from one colour at the top to another at the bottom.</summary>
    public abstract void Fill(Rect area, float radius, Color top, Color bottom);

    /// <summary>Draws a line along the inside of a rounded rectangle's edge.</summary>
    public abstract void Stroke(Rect area, float radius, float width, Color color);

    /// <summary>Draws a text aligned within an area as its style says.</summary>
    public abstract void DrawText(TextBlock text, Rect area);

    /// <summary>Cuts what follows to an area, until <see cref="PopClip"/>; a radius rounds the corners.</summary>
    public abstract void PushClip(Rect area, float radius = 0);

    /// <summary>Cuts what follows to the shape of a sprite, or to everything outside it, until <see cref="PopClip"/>.</summary>
    public abstract void PushMask(Sprite shape, Rect area, bool inverted);

    public abstract void PopClip();
}
