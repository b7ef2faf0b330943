/*
 * Makes the white sprites that the painter tints and stretches into rectangles. Solid and Round
 * exist once, while Ring makes a sprite for each rounded pair of radius and width and keeps it as
 * long as this object lives.
 */
using SkiaSharp;

namespace Engine.Drawing;

/// <summary>White nine-slices from which plain, rounded and hollow rectangles are drawn.</summary>
internal sealed class Shapes
{
    private const float RoundRadius = 32;

    private readonly Dictionary<(float, float), Sprite> _rings = [];

    public Sprite Solid { get; } = new("solid", new Vector2(4)) { Render = canvas => canvas.Clear(SKColors.White) };

    public Sprite Round { get; } = Make(RoundRadius, 0);

    public static float CornerScale(float radius) => radius / RoundRadius;

    public Sprite Ring(float radius, float width)
    {
        // Rounding keeps the number of rings small: radius 7.6 and width 1.3 share the ring for 8
        // and 1.5.
        var key = (MathF.Round(radius), Math.Max(0.5f, MathF.Round(width * 2) / 2));
        if (!_rings.TryGetValue(key, out var ring))
        {
            _rings[key] = ring = Make(key.Item1, key.Item2);
        }

        return ring;
    }

    private static Sprite Make(float radius, float lineWidth)
    {
        // The border must enclose both the curve and the line, leaving only straight edges in the
        // 8 units that get stretched.
        var corner = Math.Max(radius, lineWidth + 2);
        var side = 2 * corner + 8;
        return new Sprite("shape", new Vector2(side), new Insets(corner))
        {
            Render = canvas =>
            {
                using var paint = new SKPaint { Color = SKColors.White, IsAntialias = true };
                canvas.DrawRoundRect(0, 0, side, side, radius, radius, paint);
                if (lineWidth <= 0)
                {
                    return;
                }

                var inner = Math.Max(0, radius - lineWidth);
                // DstOut erases what is drawn next, and the smaller inner radius keeps the line
                // equally thick around the corners.
                paint.BlendMode = SKBlendMode.DstOut;
                canvas.DrawRoundRect(lineWidth, lineWidth, side - 2 * lineWidth, side - 2 * lineWidth, inner, inner, paint);
            },
        };
    }
}
