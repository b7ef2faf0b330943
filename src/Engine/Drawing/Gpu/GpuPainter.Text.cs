/*
 * Turns a laid-out text into textured quads, glyph by glyph. DrawText decides whether the text may
 * be drawn at its exact size, fits the layout to the area and bundles the result in a Sheet, which
 * the outline and filling passes share. Both passes end in DrawGlyph, which chooses a raster size,
 * asks the atlas for the glyph and hands it to Blit. The scale kept in text.Drawn links one
 * picture to the next, so it depends on _picture advancing between pictures.
 */
using System.Runtime.InteropServices;

namespace Engine.Drawing;

internal sealed partial class GpuPainter
{
    /// <summary>
    /// Pens snap to thirds of a pixel across, so a glyph at one exact size needs at most three
    /// rasters.
    /// </summary>
    private const float PenStepsPerPixel = 3;
    private const float LargestGlyph = 512;
    private const float GleamSharpness = 6;

    // Letters without an outline would vanish on pale ground if they turned wholly white.
    private const float PlainGleam = 0.4f;

    public override void DrawText(TextBlock text, Rect area)
    {
        var matrix = Transform * _toWindow;
        var style = text.Style;
        // The margin of two font sizes keeps letters that reach out of their area from being
        // dropped at the edge of the clip. Leaving here also leaves text.Drawn as it was.
        if (text.Text.Length == 0 || !IsSeen(area.Inflate(style.Size * 2), matrix, Color.White))
        {
            return;
        }

        var scales = AxisScales(matrix);
        var scale = Math.Max(scales.X, scales.Y);

        // A text at rest gets glyphs of its exact size on whole pixels; one that grows or turns is drawn from a few stock sizes.
        var before = text.Drawn.Picture == _picture ? text.Drawn.ScaleBefore : text.Drawn.Scale;
        // A second drawing within the same picture still compares with the scale of the picture
        // before, because ScaleBefore is carried along. Zero means that there is no earlier scale,
        // which counts as being at rest.
        var atRest = before == 0 || Math.Abs(before - scale) < 1e-4f;
        // DrawGlyph swaps the matrix for a bare shift when this holds, so a turned, mirrored or
        // unevenly scaled text must not pass.
        var exact = atRest && IsUpright(matrix) && matrix.M11 > 0 && Math.Abs(matrix.M11 - matrix.M22) < 1e-4f;
        text.Drawn = (_picture, scale, before);

        var (layout, fit) = text.Fit(area.Size);
        var sheet = new Sheet(text, layout, fit, area, matrix, scale, exact);
        var glyphs = CollectionsMarshal.AsSpan(layout.Glyphs);
        // All outlines come before the first filling, or the outline of one letter would cover its
        // neighbour.
        if (style.Outline > 0)
        {
            foreach (ref readonly var glyph in glyphs)
            {
                DrawOutline(glyph, sheet);
            }
        }

        foreach (ref readonly var glyph in glyphs)
        {
            DrawFilling(glyph, sheet);
        }
    }

    private static Color Lit(Color color, float gleam) => gleam > 0 ? Color.Lerp(color, Color.White.WithAlpha(color.A), gleam) : color;

    private void DrawOutline(in PlacedGlyph glyph, in Sheet sheet)
    {
        if (sheet.Shows(glyph) && glyph.Look.Sprite is null)
        {
            var style = sheet.Text.Style;
            DrawGlyph(glyph, sheet, new Ink(style.OutlineColor, style.OutlineColor, style.Outline));
        }
    }

    private void DrawFilling(in PlacedGlyph glyph, in Sheet sheet)
    {
        if (!sheet.Shows(glyph))
        {
            return;
        }

        var style = sheet.Text.Style;
        var color = glyph.Look.Color is { } own ? own.WithAlpha(own.A * style.Color.A) : style.Color;
        if (glyph.Look.Sprite is { } sprite)
        {
            DrawInline(sprite, glyph, sheet, color.A);
            return;
        }

        var bottom = glyph.Look.Color is null && style.BottomColor is { } foot ? foot.WithAlpha(foot.A * style.Color.A) : color;
        // The gleam peaks where the pen's share of the layout width equals Text.Gleam and ends a
        // sixth of the width away. With Gleam at 0.5, a pen at 0.6 gets 1 - 0.1 * 6 = 0.4, or 0.16
        // without an outline.
        var gleam = Math.Max(0, 1 - (Math.Abs((glyph.Pen.X / sheet.Layout.Size.X) - sheet.Text.Gleam) * GleamSharpness));
        gleam *= style.Outline > 0 ? 1 : PlainGleam;
        DrawGlyph(glyph, sheet, new Ink(Lit(color, gleam), Lit(bottom, gleam)));
    }

    private void DrawInline(Sprite sprite, in PlacedGlyph glyph, in Sheet sheet, float alpha)
    {
        var fontSize = sheet.SizeOf(glyph);
        // The middle lies half the glyph's width to the right of the pen and half a capital's
        // height above the baseline.
        var center = sheet.PenOf(glyph) + (new Vector2(glyph.Width * sheet.Fit, -glyph.Face.CapHeight * fontSize) / 2);
        var size = sprite.Size * fontSize * TextLayout.SpriteSize / Math.Max(sprite.Size.X, sprite.Size.Y);
        Draw(sprite, Rect.FromCenter(center, size), Color.White.WithAlpha(alpha));
    }

    private void DrawGlyph(in PlacedGlyph glyph, in Sheet sheet, in Ink ink)
    {
        var (pen, size, matrix) = (sheet.PenOf(glyph), sheet.SizeOf(glyph), sheet.Matrix);
        var pixels = size * sheet.Scale;
        var shift = 0f;
        if (pixels < 1)
        {
            return;
        }

        if (sheet.IsExact && pixels <= LargestGlyph)
        {
            // The whole pixel goes into the matrix and the rest into the raster. A pen at 10.4
            // gives step 31, left 10 and shift 1/3.
            pen = Vector2.Transform(pen, matrix);
            var step = MathF.Round(pen.X * PenStepsPerPixel);
            var left = MathF.Floor(step / PenStepsPerPixel);
            shift = (step - left * PenStepsPerPixel) / PenStepsPerPixel;
            pixels = MathF.Round(pixels * 4) / 4;
            matrix = Matrix3x2.CreateTranslation(left, MathF.Round(pen.Y));
        }
        else
        {
            // Sizes go up to the next half power of two, so 20 pixels use a raster of about 22.6,
            // shrunk by the matrix. A growing text thus reuses a few rasters, enlarged only beyond
            // LargestGlyph.
            pixels = Math.Min(LargestGlyph, MathF.Pow(2, MathF.Ceiling(MathF.Log2(pixels) * 2) / 2));
            matrix = Matrix3x2.CreateScale(size / pixels) * Matrix3x2.CreateTranslation(pen) * matrix;
        }

        // The outline is converted to raster pixels and rounded to quarters, so that tiny
        // differences in scale share one entry.
        var key = new GlyphKey(glyph.Face, glyph.Id, pixels, MathF.Round(ink.Outline * pixels / size * 4) / 4, shift);
        if (_atlas.Get(key) is { } raster)
        {
            Blit(raster, raster.Area, raster.Area, matrix, Pack(ink.Top), Pack(ink.Bottom));
        }
    }

    /// <summary>The colours of a glyph from top to bottom, and the width of its outline; 0 fills it.</summary>
    private readonly record struct Ink(Color Top, Color Bottom, float Outline = 0);

    /// <summary>Where and how large the glyphs of one text are.</summary>
    private readonly record struct Sheet(
        TextBlock Text, TextLayout Layout, float Fit, Rect Area, Matrix3x2 Matrix, float Scale, bool IsExact)
    {
        public bool Shows(in PlacedGlyph glyph) => glyph.Character < Text.VisibleCharacters;

        public float SizeOf(in PlacedGlyph glyph) => glyph.Look.Size * Fit;

        public Vector2 PenOf(in PlacedGlyph glyph) => Text.PenOf(glyph, Layout, Fit, Area);
    }
}
