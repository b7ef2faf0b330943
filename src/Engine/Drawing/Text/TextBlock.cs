namespace Engine.Drawing;

/// <summary>A text with its style, laid out when first measured or drawn after a change.</summary>
public sealed class TextBlock
{
    public string Text { get; set; } = "";

    public TextStyle Style { get; set; } = new();

    /// <summary>How many characters are shown, tags not counted, for typing a text out.</summary>
    public int VisibleCharacters { get; set; } = int.MaxValue;

    /// <summary>The room the text takes when it may use at most the given size; either limit may be infinite.</summary>
    public Vector2 Measure(Vector2 limit) => new(Math.Min(limit.X, Text.Length * Style.Size / 2), Style.Size * Style.LineHeight);
}
