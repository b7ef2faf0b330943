/*
 * Welds two bodies at the point of the first that is closest to the second's position.
 * PhysicsWorld calls BreakIfOverloaded after each step, and breaking takes the weld out of the
 * world. The joint object stays in the world's list, so IsBroken keeps the weld from being removed
 * twice.
 */
using nkast.Aether.Physics2D.Dynamics;
using nkast.Aether.Physics2D.Dynamics.Joints;

namespace Engine.Physics;

/// <summary>A breakable joint between two bodies of a <see cref="PhysicsWorld"/>.</summary>
public sealed class FixedJoint
{
    private readonly World _world;
    private readonly WeldJoint _weld;
    private readonly float _breakTorque;

    internal FixedJoint(World world, RigidBody a, RigidBody b, float damping, float frequency, float breakTorque)
    {
        (_world, _breakTorque) = (world, breakTorque);
        var seam = a.ClosestPoint(b.Body.Position.ToEngine()).ToPhysics();
        _weld = new WeldJoint(a.Body, b.Body, seam, seam, useWorldCoordinates: true)
        {
            DampingRatio = damping,
            FrequencyHz = frequency,
            CollideConnected = true,
        };
        world.Add(_weld);
    }

    public bool IsBroken { get; private set; }

    public void Break()
    {
        if (!IsBroken)
        {
            _world.Remove(_weld);
        }

        IsBroken = true;
    }

    internal void BreakIfOverloaded(float stepSeconds)
    {
        // The solver takes the inverse step: 0.02 seconds gives 50. Either direction of torque
        // counts.
        if (!IsBroken && Math.Abs(_weld.GetReactionTorque(1 / stepSeconds)) > _breakTorque)
        {
            Break();
        }
    }
}
