using nkast.Aether.Physics2D.Dynamics;
using PolygonTools = nkast.Aether.Physics2D.Common.PolygonTools;

namespace Engine.Physics;

/// <summary>A solid box or capsule in a <see cref="PhysicsWorld"/>.</summary>
public sealed class RigidBody
{
    private const float Friction = 0.7f;
    private const int EdgesOfRoundEnd = 3;

    private readonly Rect _shape;
    private Fixture _fixture;
    private Vector2 _anchor;

    internal RigidBody(World world, Node node, Vector2 size, float mass)
    {
        (Node, _shape) = (node, Rect.FromCenter(Vector2.Zero, size));
        Body = world.CreateBody(
            node.LocalPosition.ToPhysics(), float.DegreesToRadians(node.LocalRotation), mass > 0 ? BodyType.Dynamic : BodyType.Static);
        Body.Tag = this;

        // Whatever falls here falls on thick ground. Looking ahead for the moment of each touch would make garbage in every step.
        Body.IgnoreCCD = true;
        _fixture = Body.CreateRectangle(size.X, size.Y, mass / (size.X * size.Y), default);
        _fixture.Friction = Friction;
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
        get => _fixture.Restitution;
        set => _fixture.Restitution = value;
    }

    /// <summary>While false it neither moves nor touches anything.</summary>
    public bool Simulated
    {
        get => Body.Enabled;
        set => Body.Enabled = value;
    }

    /// <summary>A frozen axis holds the body where it is when the constraint is set.</summary>
    public BodyConstraints Constraints
    {
        get;
        set
        {
            field = value;
            _anchor = Body.Position.ToEngine();
            Body.FixedRotation = value.HasFlag(BodyConstraints.FreezeRotation);
            Body.Awake = true;
        }
    }

    public bool UsesGravity
    {
        get => !Body.IgnoreGravity;
        set => (Body.IgnoreGravity, Body.Awake) = (!value, true);
    }

    internal Body Body { get; }

    internal bool IsMoving => Body is { Enabled: true, Awake: true, BodyType: BodyType.Dynamic };

    /// <summary>Two bodies touch only if each one's layer is in the other's mask.</summary>
    public void SetLayer(int layer, int touchesMask)
    {
        Node.Layer = layer;
        _fixture.CollisionCategories = (Category)(1 << layer);
        _fixture.CollidesWith = (Category)touchesMask;
    }

    public void AddImpulse(Vector2 impulse) => Body.ApplyLinearImpulse(impulse.ToPhysics());

    /// <summary>Puts the body where its node has been moved to.</summary>
    public void FollowNode()
    {
        Body.SetTransform(Node.LocalPosition.ToPhysics(), float.DegreesToRadians(Node.LocalRotation));
        Body.Awake = true;
        _anchor = Node.LocalPosition;
    }

    /// <summary>Turns the box into a capsule of the same size and mass, standing or lying as the box does.</summary>
    public void RoundOff()
    {
        var (mass, layers, touches, bounciness) = (Body.Mass, _fixture.CollisionCategories, _fixture.CollidesWith, Bounciness);
        Body.Remove(_fixture);
        _fixture = MakeCapsule();
        (_fixture.CollisionCategories, _fixture.CollidesWith) = (layers, touches);
        (Bounciness, _fixture.Friction, Body.Mass) = (bounciness, Friction, mass);
    }

    public Vector2 ClosestPoint(Vector2 point) =>
        Body.GetWorldPoint(_shape.ClosestPoint(Body.GetLocalPoint(point.ToPhysics()).ToEngine()).ToPhysics()).ToEngine();

    /// <summary>Puts the body back on its frozen axes after a step of the world.</summary>
    internal void Hold()
    {
        const BodyConstraints place = BodyConstraints.FreezeX | BodyConstraints.FreezeY;
        if ((Constraints & place) == 0)
        {
            return;
        }

        var (holdsX, holdsY) = (Constraints.HasFlag(BodyConstraints.FreezeX), Constraints.HasFlag(BodyConstraints.FreezeY));
        var (position, velocity) = (Body.Position.ToEngine(), Velocity);
        Velocity = new Vector2(holdsX ? 0 : velocity.X, holdsY ? 0 : velocity.Y);
        Body.Position = new Vector2(holdsX ? _anchor.X : position.X, holdsY ? _anchor.Y : position.Y).ToPhysics();
    }

    internal void MoveNode()
    {
        if (IsMoving)
        {
            (Node.LocalPosition, Node.LocalRotation) = (Body.Position.ToEngine(), float.RadiansToDegrees(Body.Rotation));
        }
    }

    private Fixture MakeCapsule()
    {
        var (length, width) = (Math.Max(_shape.Width, _shape.Height), Math.Min(_shape.Width, _shape.Height));
        if (length == width)
        {
            return Body.CreateCircle(width / 2, 1);
        }

        var outline = PolygonTools.CreateCapsule(length, width / 2, EdgesOfRoundEnd);
        outline.Rotate(_shape.Width > _shape.Height ? MathF.PI / 2 : 0);
        return Body.CreatePolygon(outline, 1);
    }
}
