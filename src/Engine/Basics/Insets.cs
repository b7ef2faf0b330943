namespace Engine;

/// <summary>Distances from the four edges of a rectangle, clockwise from the top.</summary>
public readonly record struct Insets(float Top, float Right, float Bottom, float Left)
{
    public Insets(float all) : this(all, all, all, all)
    {
    }

    public float Horizontal => Left + Right;

    public float Vertical => Top + Bottom;

    public Vector2 Size => new(Horizontal, Vertical);
}
