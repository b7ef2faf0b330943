namespace Game.Battle;

/// <summary>Lookups and curves that skills and their proxies share.</summary>
public static class ProxyHelper
{
    /// <summary>The unit whose look, and with it whose collider, sits on that node.</summary>
    public static BaseSprite? UnitOf(Node? look) => look?.Parent is { } root ? Battlefield.Sprites?.GetSprite(root) : null;

    /// <summary>The place of a mount point of the unit with that look; zero when the unit is gone.</summary>
    public static Vector2 DummyPosition(Node look, string name) => UnitOf(look)?.dummyConfig.GetDummpPos(name) ?? Vector2.Zero;

    public static Vector2 Direction(float degrees)
    {
        var (sin, cos) = float.SinCos(float.DegreesToRadians(degrees));
        return new Vector2(cos, sin);
    }

    public static Vector2 BezierPoint(Vector2 start, Vector2 control, Vector2 end, float t) =>
        Vector2.Lerp(Vector2.Lerp(start, control, t), Vector2.Lerp(control, end, t), t);

    public static Vector2 BezierPoint_2(Vector2 start, Vector2 control1, Vector2 control2, Vector2 end, float t) =>
        Vector2.Lerp(BezierPoint(start, control1, control2, t), BezierPoint(control1, control2, end, t), t);
}
