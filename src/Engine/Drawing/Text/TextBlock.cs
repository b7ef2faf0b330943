using System.Text;

namespace Engine.Drawing;

/// <summary>A text with its style, laid out when first measured or drawn after a change.</summary>
public sealed class TextBlock
{
    private const float Slack = 0.5f;
    private const float ShrinkStep = 0.05f;

    /// <summary>A text that still overflows when broken into lines shrinks on to this share of its smallest scale.</summary>
    private const float LastResort = 0.6f;

    /// <summary>A centred text is balanced when its last line is shorter than this share of the longest.</summary>
    private const float ShortLine = 0.5f;

    /// <summary>Another text gives a last line of at most two full-width characters company; so many font sizes hold no third.</summary>
    private const float LoneEnd = 2.2f;

    private readonly TextLayout _unbroken = new();
    private TextLayout? _broken;
    private (Vector2 Limit, float Scale)? _brokenFor;
    private string? _language;

    public string Text
    {
        get;
        set
        {
            if (field != value)
            {
                _language = null;
            }

            field = value ?? "";
        }
    } = "";

    public TextStyle Style
    {
        get;
        set
        {
            if (Geometry(field) != Geometry(value))
            {
                _language = null;
            }

            field = value;
        }
    } = new();

    /// <summary>How many characters are shown, tags not counted, for typing a text out.</summary>
    public int VisibleCharacters { get; set; } = int.MaxValue;

    /// <summary>Where along the text a gleam stands, in shares of its width; below 0 and above 1 it is out of sight.</summary>
    public float Gleam { get; set; } = -1;

    /// <summary>How many characters there are, tags not counted.</summary>
    public int Characters => Unbroken().Characters;

    /// <summary>The pixel scales in the last two pictures, by which a painter tells a text at rest from one that grows.</summary>
    internal (long Picture, float Scale, float ScaleBefore) Drawn { get; set; }

    /// <summary>The room the text takes when it may use at most the given size; either limit may be infinite.</summary>
    public Vector2 Measure(Vector2 limit)
    {
        var (layout, scale) = Fit(limit);
        return layout.Size * scale;
    }

    /// <summary>The number of the link under a point when the text is drawn in an area, counting from 0, or -1.</summary>
    public int LinkAt(Rect area, Vector2 point)
    {
        var (layout, scale) = Fit(area.Size);
        foreach (var glyph in layout.Glyphs)
        {
            var size = glyph.Look.Size * scale;
            var box = new Rect(PenOf(glyph, layout, scale, area) - new Vector2(0, size), new Vector2(glyph.Width * scale, size * 1.3f));
            if (glyph.Look.Link >= 0 && box.Contains(point))
            {
                return glyph.Look.Link;
            }
        }

        return -1;
    }

    internal Vector2 PenOf(in PlacedGlyph glyph, TextLayout layout, float scale, Rect area)
    {
        var spare = area.Size - new Vector2(layout.LineWidths[glyph.Line], layout.Size.Y) * scale;
        return area.Min + spare * new Vector2((int)Style.Align, (int)Style.VerticalAlign) / 2 + glyph.Pen * scale;
    }

    internal (TextLayout Layout, float Scale) Fit(Vector2 limit)
    {
        var unbroken = Unbroken();
        var widthScale = unbroken.Size.X <= limit.X + Slack ? 1 : Math.Max(limit.X, 1) / unbroken.Size.X;
        if (widthScale < (Style.Wrap ? 1 : Style.MinScale))
        {
            return Break(limit, widthScale);
        }

        var heightScale = unbroken.LineWidths.Count > 1 ? Math.Max(Style.MinScale, (limit.Y + Slack) / unbroken.Size.Y) : 1;
        return (unbroken, Math.Min(widthScale, heightScale));
    }

    private static (string, float, float, bool, float, bool, string, bool) Geometry(in TextStyle style) =>
        (style.Font, style.Size, style.LineHeight, style.Wrap, style.MinScale, style.Rich, style.Icon, IsCentred(style));

    private static bool IsCentred(in TextStyle style) => style.Align == Align.Center;

    private TextLayout Unbroken()
    {
        if (_language == Fonts.Language)
        {
            return _unbroken;
        }

        _unbroken.Build(Text, Style, float.PositiveInfinity);
        (_language, _brokenFor) = (Fonts.Language, null);
        return _unbroken;
    }

    private (TextLayout, float) Break(Vector2 limit, float oneLineScale)
    {
        var isOneWord = Ascii.IsValid(Text) && !Text.Contains(' ');
        if (isOneWord && !Style.Wrap && Style.MinScale < 1)
        {
            return (_unbroken, oneLineScale);
        }

        _broken ??= new TextLayout();
        var scale = _brokenFor is { } known && StillHolds(known.Limit, _broken.Size * known.Scale, limit)
            ? known.Scale
            : BreakAnew(_broken, limit, oneLineScale);
        return scale <= oneLineScale ? (_unbroken, oneLineScale) : (_broken, scale);
    }

    // A layout measures with ample room and then draws in exactly the measured size; that must not break the lines again.
    private static bool StillHolds(Vector2 oldLimit, Vector2 size, Vector2 limit) =>
        limit == oldLimit || (limit.X >= size.X - Slack && limit.Y >= size.Y - Slack && limit.X <= oldLimit.X && limit.Y <= oldLimit.Y);

    private float BreakAnew(TextLayout layout, Vector2 limit, float oneLineScale)
    {
        var smallest = Style.MinScale < 1 ? Style.MinScale * LastResort : 1;
        var scale = Style.Wrap ? 1 : Style.MinScale;
        while (true)
        {
            layout.Build(Text, Style, Math.Max(limit.X, Style.Size) / scale);
            if (layout.Size.Y * scale <= limit.Y + Slack || scale - ShrinkStep < smallest || scale <= oneLineScale)
            {
                break;
            }

            scale -= ShrinkStep;
        }

        Balance(layout, Math.Max(limit.X, Style.Size) / scale);
        _brokenFor = (limit, scale);
        return scale;
    }

    private void Balance(TextLayout layout, float width)
    {
        if (layout.LineWidths.Count < 2 || Text.Contains('\n'))
        {
            return;
        }

        if (!(IsCentred(Style) ? TrySpread(layout) : TryFillLastLine(layout)))
        {
            layout.Build(Text, Style, width);
        }
    }

    /// <summary>Spreads a centred text evenly over its lines, so that none ends in a lone word.</summary>
    private bool TrySpread(TextLayout layout)
    {
        var (lines, widest) = (layout.LineWidths.Count, layout.Size.X);
        if (layout.LineWidths[^1] > widest * ShortLine)
        {
            return true;
        }

        for (var narrower = layout.LineWidths.Sum() / lines; narrower < widest; narrower += Style.Size)
        {
            layout.Build(Text, Style, narrower);
            if (layout.LineWidths.Count == lines && !layout.SplitsWord)
            {
                return true;
            }
        }

        return false;
    }

    /// <summary>Takes as little as possible from the other lines. A text that is being typed stays as it is.</summary>
    private bool TryFillLastLine(TextLayout layout)
    {
        var (lines, widest, enough) = (layout.LineWidths.Count, layout.Size.X, Style.Size * LoneEnd);
        if (layout.LineWidths[^1] > enough || !Style.Rich)
        {
            return true;
        }

        for (var narrower = widest - Style.Size; narrower > widest * ShortLine; narrower -= Style.Size)
        {
            layout.Build(Text, Style, narrower);
            if (layout.LineWidths.Count > lines)
            {
                return false;
            }

            if (layout.LineWidths[^1] > enough && !layout.SplitsWord)
            {
                return true;
            }
        }

        return false;
    }
}
