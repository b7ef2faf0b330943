using nkast.Aether.Physics2D.Dynamics;
using nkast.Aether.Physics2D.Dynamics.Contacts;

namespace Engine.Physics;

/// <summary>A small world of rigid boxes that moves their nodes. It costs nothing while all of them are at rest.</summary>
/// <remarks>Places are the nodes' local ones, so whatever moves their parents moves the whole world without disturbing it.</remarks>
public sealed class PhysicsWorld(Vector2 gravity) : Component
{
    private const float LongestStep = 1f / 50;
    private const int MostStepsInFrame = 5;

    private readonly World _world = new(gravity.ToPhysics());
    private readonly List<RigidBody> _bodies = [];
    private readonly List<FixedJoint> _joints = [];
    private readonly List<(RigidBody A, RigidBody B, float Speed)> _collisions = [];

    public bool IsAtRest => !_bodies.Exists(static body => body.IsMoving);

    /// <summary>A box centred on its node, on the node's layer; without mass it never moves.</summary>
    public RigidBody AddBox(Node node, Vector2 size, float mass = 0)
    {
        var body = new RigidBody(_world, node, size, mass);
        _bodies.Add(body);
        return body;
    }

    /// <summary>Holds two bodies as they stand, springy in the angle, until the torque between them is too much.</summary>
    public FixedJoint Join(RigidBody a, RigidBody b, float damping, float frequency, float breakTorque)
    {
        var joint = new FixedJoint(_world, a, b, damping, frequency, breakTorque);
        _joints.Add(joint);
        return joint;
    }

    protected override void OnCreate() => _world.ContactManager.BeginContact = NoteCollision;

    protected internal override void OnUpdate()
    {
        if (Time.Delta <= 0 || IsAtRest)
        {
            return;
        }

        // Steps that divide the frame evenly move without judder at any frame rate.
        var steps = Math.Min(MostStepsInFrame, (int)MathF.Ceiling(Time.Delta / LongestStep));
        var seconds = Math.Min(LongestStep, Time.Delta / steps);
        for (var i = 0; i < steps; i++)
        {
            _world.Step(seconds);
            foreach (var joint in _joints)
            {
                joint.BreakIfOverloaded(seconds);
            }

            foreach (var body in _bodies)
            {
                body.Hold();
            }
        }

        foreach (var body in _bodies)
        {
            body.MoveNode();
        }

        ReportCollisions();
    }

    private bool NoteCollision(Contact contact)
    {
        var (a, b) = ((RigidBody)contact.FixtureA.Body.Tag, (RigidBody)contact.FixtureB.Body.Tag);
        _collisions.Add((a, b, Vector2.Distance(a.Velocity, b.Velocity)));
        return true;
    }

    // Only now, because bodies cannot be changed in the middle of a step.
    private void ReportCollisions()
    {
        foreach (var (a, b, speed) in _collisions)
        {
            a.Collided.Raise(new Collision(b, speed));
            b.Collided.Raise(new Collision(a, speed));
        }

        _collisions.Clear();
    }
}
