namespace Game.Battle;

/// <summary>Finds the colliders that a skill can reach.</summary>
public static class SkillScopeFactory
{
    /// <summary>Fills <paramref name="found"/>, when given, and tells whether there is any. An unknown scope holds nothing.</summary>
    public static bool DoSelect(ScopeType scopeType, Vector2 point, Vector2 size, int layers, List<BoxCollider>? found) => scopeType switch
    {
        ScopeType.BOX => Overlap.Box(Rect.FromCenter(point, size), layers, found),
        ScopeType.SCREEN => Overlap.Box(Battlefield.View, layers, found),
        ScopeType.POINT => Overlap.Point(point, layers, found),
        ScopeType.CIRCLE => Overlap.Circle(point, Math.Max(size.X, size.Y), layers, found),
        _ => Overlap.Point(point, layerMask: 0, found),
    };
}
