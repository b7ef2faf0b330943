/*
 * Measures a typeface at 1024 units and divides by that, so callers multiply by their own font
 * size. The constructor tabulates glyph ids and advances for ASCII, indexed by character code,
 * from which TextLayout places numbers without shaping.
 */
using SkiaSharp;

namespace Engine.Drawing;

/// <summary>The outlines and measures of one typeface, all for a size of 1.</summary>
internal sealed class FontFace
{
    private const float Reference = 1024;

    private readonly SKFont _font;

    public FontFace(SKTypeface typeface)
    {
        Typeface = typeface;
        _font = new SKFont(typeface, Reference) { Hinting = SKFontHinting.None, LinearMetrics = true, Subpixel = true };
        AsciiGlyphs = _font.GetGlyphs([.. Enumerable.Range(0, 128)]);
        AsciiAdvances = [.. _font.GetGlyphWidths(AsciiGlyphs).Select(width => width / Reference)];
        // The bounds of a flat-topped H at size 1 give the cap height.
        using var capital = Outline(AsciiGlyphs['H'], 1);
        CapHeight = capital.Bounds.Height;
    }

    public SKTypeface Typeface { get; }

    public ushort[] AsciiGlyphs { get; }

    public float[] AsciiAdvances { get; }

    public float CapHeight { get; }

    public bool Has(int character) => _font.ContainsGlyph(character);

    /// <summary>
    /// Makes a new path per call, which the caller disposes; a glyph without an outline gives an
    /// empty one.
    /// </summary>
    public SKPath Outline(ushort glyph, float size)
    {
        var path = _font.GetGlyphPath(glyph) ?? new SKPath();
        path.Transform(SKMatrix.CreateScale(size / Reference, size / Reference));
        return path;
    }
}
