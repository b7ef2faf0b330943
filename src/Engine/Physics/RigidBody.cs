using nkast.Aether.Physics2D.Dynamics;

namespace Engine.Physics;

/// <summary>A solid box in a <see cref="PhysicsWorld"/>.</summary>
public sealed class RigidBody
{
    private const float Friction = 0.7f;

    private readonly Fixture _box;
    private readonly Rect _shape;

    internal RigidBody(World world, Node node, Vector2 size, float mass)
    {
        (Node, _shape) = (node, Rect.FromCenter(Vector2.Zero, size));
        Body = world.CreateBody(
            node.LocalPosition.ToPhysics(), float.DegreesToRadians(node.LocalRotation), mass > 0 ? BodyType.Dynamic : BodyType.Static);
        Body.Tag = this;
        _box = Body.CreateRectangle(size.X, size.Y, mass / (size.X * size.Y), default);
        _box.Friction = Friction;
        SetLayer(node.Layer, Layers.All);
    }

    public Node Node { get; }

    public float Mass => Body.Mass;

    public Signal<Collision> Collided { get; } = new();

    public Vector2 Velocity
    {
        get => Body.LinearVelocity.ToEngine();
        set => Body.LinearVelocity = value.ToPhysics();
    }

    /// <summary>Degrees a second, anticlockwise.</summary>
    public float Spin
    {
        get => float.RadiansToDegrees(Body.AngularVelocity);
        set => Body.AngularVelocity = float.DegreesToRadians(value);
    }

    /// <summary>The share of its speed that it keeps in a bounce.</summary>
    public float Bounciness
    {
        get => _box.Restitution;
        set => _box.Restitution = value;
    }

    /// <summary>While false it neither moves nor touches anything.</summary>
    public bool Simulated
    {
        get => Body.Enabled;
        set => Body.Enabled = value;
    }

    /// <summary>A sleeping body lies still and costs nothing until it is touched, pushed or woken.</summary>
    public bool IsAwake
    {
        get => Body.Awake;
        set => Body.Awake = value;
    }

    internal Body Body { get; }

    internal bool IsMoving => Body is { Enabled: true, Awake: true, BodyType: BodyType.Dynamic };

    /// <summary>Two bodies touch only if each one's layer is in the other's mask.</summary>
    public void SetLayer(int layer, int touchesMask)
    {
        Node.Layer = layer;
        _box.CollisionCategories = (Category)(1 << layer);
        _box.CollidesWith = (Category)touchesMask;
    }

    public void AddImpulse(Vector2 impulse) => Body.ApplyLinearImpulse(impulse.ToPhysics());

    /// <summary>Pushes with a force for the length of one fixed step.</summary>
    public void AddForce(Vector2 force) => AddImpulse(force * Time.FixedDelta);

    /// <summary>Puts the body where its node has been moved to.</summary>
    public void FollowNode()
    {
        Body.SetTransform(Node.LocalPosition.ToPhysics(), float.DegreesToRadians(Node.LocalRotation));
        Body.Awake = true;
    }

    public Vector2 ClosestPoint(Vector2 point) =>
        Body.GetWorldPoint(_shape.ClosestPoint(Body.GetLocalPoint(point.ToPhysics()).ToEngine()).ToPhysics()).ToEngine();

    internal void MoveNode()
    {
        if (IsMoving)
        {
            (Node.LocalPosition, Node.LocalRotation) = (Body.Position.ToEngine(), float.RadiansToDegrees(Body.Rotation));
        }
    }
}
