namespace Engine.Physics;

/// <summary>An upright box on a node, which <see cref="Overlap"/> queries find by the node's layer while it runs.</summary>
public sealed class BoxCollider : Component
{
    /// <summary>In the node's own units.</summary>
    public Vector2 Size { get; set; } = Vector2.One;

    /// <summary>The centre of the box in the node's own units.</summary>
    public Vector2 Offset { get; set; }

    /// <summary>The box in the world, as the node stands now.</summary>
    public Rect Bounds => Rect.FromCenter(Offset, Vector2.Abs(Size)).Transform(Node.WorldMatrix);

    internal bool IsListed { get; set; }

    public Vector2 ClosestPoint(Vector2 point) => Bounds.ClosestPoint(point);

    protected override void OnEnable() => Overlap.Add(this);
}
