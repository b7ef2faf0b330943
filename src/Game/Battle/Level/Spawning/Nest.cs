namespace SpawnRuntime;

/// <summary>Where a unit is put and where it heads, fixed when the area is built.</summary>
public sealed record Nest(bool IsPlane, Vector2 BeginPoint, Vector2 EndPoint)
{
    /// <summary>Null for a point that is switched off.</summary>
    public static Nest? CreateNest(SpawnPointComp point) =>
        point.valid ? new Nest(point is PlaneSpawn, point.beginPoint.WorldPosition, point.endPoint.WorldPosition) : null;
}
