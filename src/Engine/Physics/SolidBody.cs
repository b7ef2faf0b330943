/*
 * Wraps a RigidBody that exists only from OnStart on. Constraints and gravity set earlier are
 * stored, and ApplySettings passes them on once the body is there; Size and Mass are read only at
 * that moment. Without a PhysicsWorld above the node, _body stays null and the other methods do
 * nothing.
 */
namespace Engine.Physics;

/// <summary>Makes its node a body of the nearest <see cref="PhysicsWorld"/> above it, from the first frame on.</summary>
public sealed class SolidBody : Component
{
    private RigidBody? _body;

    public Vector2 Size { get; set; } = Vector2.One;

    public float Mass { get; set; } = 1;

    public BodyConstraints Constraints
    {
        get;
        set
        {
            field = value;
            ApplySettings();
        }
    }

    public bool UsesGravity
    {
        get;
        set
        {
            field = value;
            ApplySettings();
        }
    } = true;

    internal void RoundOff() => _body?.RoundOff();

    protected override void OnStart()
    {
        _body = Node.GetAbove<PhysicsWorld>()?.AddBox(Node, Size, Mass);
        ApplySettings();
        // A CapsuleCollider that started first found no body to round off, so it is made up for
        // here.
        if (Node.Get<CapsuleCollider>() is not null)
        {
            RoundOff();
        }
    }

    protected override void OnEnable() => Simulate(true);

    protected override void OnDisable() => Simulate(false);

    private void Simulate(bool simulated)
    {
        if (_body is not null)
        {
            _body.Simulated = simulated;
        }
    }

    private void ApplySettings()
    {
        if (_body is not null)
        {
            (_body.Constraints, _body.UsesGravity) = (Constraints, UsesGravity);
        }
    }
}
