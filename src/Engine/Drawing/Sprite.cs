namespace Engine.Drawing;

/// <summary>A named picture with its size in art pixels and the border that a nine-slice keeps unstretched.</summary>
public sealed class Sprite(string name, Vector2 size, Insets border = default)
{
    public string Name { get; } = name;

    public Vector2 Size { get; } = size;

    public Insets Border { get; } = border;

    public bool IsSliced => Border != default;
}
