namespace Engine.Drawing;

/// <summary>How a text looks; lengths are in design pixels, and the outline lies outside the letters and takes no room.</summary>
public readonly record struct TextStyle()
{
    /// <summary>The file name of a packed font without its ending, or empty for the default one.</summary>
    public string Font { get; init; } = "";

    public float Size { get; init; } = 32;

    public Color Color { get; init; } = Color.White;

    /// <summary>What <see cref="Color"/> turns into towards the foot of the letters; none for a single color.</summary>
    public Color? BottomColor { get; init; }

    public float Outline { get; init; }

    public Color OutlineColor { get; init; } = Color.Black;

    public Align Align { get; init; } = Align.Center;

    public Align VerticalAlign { get; init; } = Align.Center;

    public float LineHeight { get; init; } = 1.2f;

    /// <summary>Breaks lines at full size; without it a text that is too wide shrinks first, and only then breaks.</summary>
    public bool Wrap { get; init; }

    /// <summary>The smallest share of its size that a text shrinks to in order to fit.</summary>
    public float MinScale { get; init; } = 0.8f;

    /// <summary>Whether tags such as color and br are obeyed or shown as they stand.</summary>
    public bool Rich { get; init; } = true;

    /// <summary>The sprite that a sprite tag with a number instead of a name shows.</summary>
    public string Icon { get; init; } = "";
}
