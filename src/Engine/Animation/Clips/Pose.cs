/*
 * Gathers what tracks do to one bone or node, starting from Rest. Apply adds shifts and turns but
 * multiplies factors, so several tracks can share a channel; About makes the result a matrix.
 */
namespace Engine.Animation;

/// <summary>How far a bone or node is from its rest: a shift (y down), a clockwise turn in degrees, and factors.</summary>
public record struct Pose(Vector2 Shift, float Turn, Vector2 Scale, float Alpha = 1, float Squint = 1)
{
    /// <summary>
    /// A default Pose has zero scale and alpha, so new arrays must be filled with this before
    /// Apply.
    /// </summary>
    public static readonly Pose Rest = new(Vector2.Zero, 0, Vector2.One);

    /// <summary>
    /// The remainder turns the short way round: from 350 to 10 it is 20, so halfway is 360.
    /// </summary>
    public static Pose Lerp(in Pose from, in Pose to, float t) => new(
        Vector2.Lerp(from.Shift, to.Shift, t),
        from.Turn + float.Ieee754Remainder(to.Turn - from.Turn, 360) * t,
        Vector2.Lerp(from.Scale, to.Scale, t),
        float.Lerp(from.Alpha, to.Alpha, t),
        float.Lerp(from.Squint, to.Squint, t));

    public void Apply(Channel channel, float value)
    {
        switch (channel)
        {
            case Channel.Turn: Turn += value; break;
            case Channel.X: Shift += new Vector2(value, 0); break;
            case Channel.Y: Shift += new Vector2(0, value); break;
            case Channel.Sx: Scale *= new Vector2(value, 1); break;
            case Channel.Sy: Scale *= new Vector2(1, value); break;
            case Channel.Scale: Scale *= value; break;
            case Channel.Squint: Squint *= value; break;
            case Channel.Alpha or Channel.Active: Alpha *= value; break;
        }
    }

    public readonly Matrix3x2 About(Vector2 pivot)
    {
        (var sin, var cos) = Turn == 0 ? (0, 1) : float.SinCos(float.DegreesToRadians(Turn));
        var matrix = new Matrix3x2(cos * Scale.X, sin * Scale.X, -sin * Scale.Y, cos * Scale.Y, 0, 0);
        // Makes the pivot land on pivot + Shift, whatever the turn and scale.
        matrix.Translation = pivot + Shift - Vector2.TransformNormal(pivot, matrix);
        return matrix;
    }
}
