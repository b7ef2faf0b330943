namespace Game.UI;

/// <summary>Samples Bezier curves of any degree.</summary>
public static class BEZIERUtils
{
    public static Vector2 BezierPoints(float lerp, ReadOnlySpan<Vector2> keyPointsOnWay)
    {
        Span<Vector2> points = [.. keyPointsOnWay];
        for (var count = points.Length - 1; count > 0; count--)
        {
            for (var i = 0; i < count; i++)
            {
                points[i] = Vector2.Lerp(points[i], points[i + 1], lerp);
            }
        }

        return points.IsEmpty ? Vector2.Zero : points[0];
    }

    /// <summary>Both ends, and the points that divide the curve into so many steps.</summary>
    public static Vector2[] GetBezierPoints(int steps, Vector2[] keyPointsOnWay) =>
        [.. Enumerable.Range(0, steps + 1).Select(step => BezierPoints(step / (float)Math.Max(1, steps), keyPointsOnWay))];

    public static Vector2[] GetBezierPoints(Vector2 startPoint, Vector2 endPoint, int keyCount, int steps) =>
        GetBezierPoints(steps, GetRandomKeyPoints(startPoint, endPoint, keyCount));

    /// <summary>Key points that advance from the start to the end by random steps.</summary>
    public static Vector2[] GetRandomKeyPoints(Vector2 startPoint, Vector2 endPoint, int count)
    {
        var points = new Vector2[Math.Max(2, count)];
        (points[0], points[^1]) = (startPoint, endPoint);
        for (var i = 1; i < points.Length - 1; i++)
        {
            points[i] = new Vector2(Rng.Cosmetic.Range(points[i - 1].X, endPoint.X), Rng.Cosmetic.Range(points[i - 1].Y, endPoint.Y));
        }

        return points;
    }
}
