using System.Runtime.InteropServices;

namespace Engine.Drawing;

internal sealed partial class GpuPainter
{
    private const float PenStepsPerPixel = 3;
    private const float LargestGlyph = 512;
    private const float GleamSharpness = 6;

    public override void DrawText(TextBlock text, Rect area)
    {
        var matrix = Transform * _toWindow;
        var style = text.Style;
        if (text.Text.Length == 0 || !IsSeen(area.Inflate(style.Size * 2), matrix, Color.White))
        {
            return;
        }

        var (layout, fit) = text.Fit(area.Size);
        var scales = AxisScales(matrix);
        var scale = Math.Max(scales.X, scales.Y);

        // A text at rest gets glyphs of its exact size on whole pixels; one that grows or turns is drawn from a few stock sizes.
        var before = text.Drawn.Picture == _picture ? text.Drawn.ScaleBefore : text.Drawn.Scale;
        var atRest = before == 0 || Math.Abs(before - scale) < 1e-4f;
        var exact = atRest && IsUpright(matrix) && matrix.M11 > 0 && Math.Abs(matrix.M11 - matrix.M22) < 1e-4f;
        text.Drawn = (_picture, scale, before);

        for (var pass = style.Outline > 0 ? 0 : 1; pass < 2; pass++)
        {
            foreach (ref readonly var glyph in CollectionsMarshal.AsSpan(layout.Glyphs))
            {
                if (glyph.Character >= text.VisibleCharacters)
                {
                    continue;
                }

                var pen = text.PenOf(glyph, layout, fit, area);
                var size = glyph.Look.Size * fit;
                var color = glyph.Look.Color is { } own ? own.WithAlpha(own.A * style.Color.A) : style.Color;
                if (glyph.Look.Sprite is null && pass == 0)
                {
                    DrawGlyph(glyph, pen, size, style.Outline, style.OutlineColor, style.OutlineColor, matrix, scale, exact);
                }
                else if (glyph.Look.Sprite is null)
                {
                    var bottom = glyph.Look.Color is null && style.BottomColor is { } foot ? foot.WithAlpha(foot.A * style.Color.A) : color;
                    var gleam = Math.Max(0, 1 - (Math.Abs((glyph.Pen.X / layout.Size.X) - text.Gleam) * GleamSharpness));
                    DrawGlyph(glyph, pen, size, 0, Lit(color, gleam), Lit(bottom, gleam), matrix, scale, exact);
                }
                else if (pass == 1)
                {
                    DrawInline(glyph.Look.Sprite, pen + new Vector2(glyph.Width * fit, -glyph.Face.CapHeight * size) / 2, size, color.A);
                }
            }
        }
    }

    private static Color Lit(Color color, float gleam) => gleam > 0 ? Color.Lerp(color, Color.White.WithAlpha(color.A), gleam) : color;

    private void DrawInline(Sprite sprite, Vector2 center, float fontSize, float alpha)
    {
        var size = sprite.Size * fontSize * TextLayout.SpriteSize / Math.Max(sprite.Size.X, sprite.Size.Y);
        Draw(sprite, Rect.FromCenter(center, size), Color.White.WithAlpha(alpha));
    }

    private void DrawGlyph(
        in PlacedGlyph glyph, Vector2 pen, float size, float outline, Color top, Color bottom, Matrix3x2 matrix, float scale, bool exact)
    {
        var pixels = size * scale;
        var shift = 0f;
        if (pixels < 1)
        {
            return;
        }

        if (exact && pixels <= LargestGlyph)
        {
            pen = Vector2.Transform(pen, matrix);
            var step = MathF.Round(pen.X * PenStepsPerPixel);
            var left = MathF.Floor(step / PenStepsPerPixel);
            shift = (step - left * PenStepsPerPixel) / PenStepsPerPixel;
            pixels = MathF.Round(pixels * 4) / 4;
            matrix = Matrix3x2.CreateTranslation(left, MathF.Round(pen.Y));
        }
        else
        {
            pixels = Math.Min(LargestGlyph, MathF.Pow(2, MathF.Ceiling(MathF.Log2(pixels) * 2) / 2));
            matrix = Matrix3x2.CreateScale(size / pixels) * Matrix3x2.CreateTranslation(pen) * matrix;
        }
        var key = new GlyphKey(glyph.Face, glyph.Id, pixels, MathF.Round(outline * pixels / size * 4) / 4, shift);
        if (_atlas.Get(key) is { } raster)
        {
            Blit(raster, raster.Area, raster.Area, matrix, Pack(top), Pack(bottom));
        }
    }
}
