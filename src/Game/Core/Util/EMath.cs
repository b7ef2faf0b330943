namespace Game.Core;

/// <summary>Curve helpers.</summary>
public static class EMath
{
    /// <summary>The point at <paramref name="t"/> of an arc that peaks <paramref name="height"/> above the straight line.</summary>
    public static Vector2 Parabola(Vector2 start, Vector2 end, float height, float t) =>
        Vector2.Lerp(start, end, Math.Clamp(t, 0, 1)) + new Vector2(0, Lift(height, t));

    public static Vector3 Parabola(Vector3 start, Vector3 end, float height, float t) =>
        Vector3.Lerp(start, end, Math.Clamp(t, 0, 1)) + new Vector3(0, Lift(height, t), 0);

    private static float Lift(float height, float t) => 4 * height * t * (1 - t);
}
