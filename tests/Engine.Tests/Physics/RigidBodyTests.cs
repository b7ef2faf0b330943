/*
 * Lets bodies fall, rest, hang and break loose in a physics world with a gravity of 10, then
 * compares their places with values worked out by hand. Box makes plain bodies in the shared
 * world, and a mass of 0 makes one that stays put, as ground or as a fixed end.
 */
namespace Engine.Tests.Physics;

public sealed class RigidBodyTests : IDisposable
{
    private readonly HeadlessHost _host = new();
    /// <summary>
    /// Field initialisers run from top to bottom, so the host exists before this node is made.
    /// </summary>
    private readonly PhysicsWorld _world = new Node().Add(new PhysicsWorld(new Vector2(0, -10)));

    public void Dispose() => _host.Dispose();

    [Fact]
    public void ABoxFallsReportsItsLandingAndComesToRestUnlessItsMaskLetsItThrough()
    {
        var ground = Box(0, -0.5f, mass: 0, width: 20);
        var box = Box(0, 5.5f, mass: 3);
        var ghost = Box(4, 5.5f, mass: 3);
        // Its mask holds only its own layer 1, so it passes through the ground.
        ghost.SetLayer(1, touchesMask: 1 << 1);
        List<Collision> landings = [];
        box.Collided.Add(landings.Add);

        _host.Advance(3);
        Assert.Equal(ground, landings[0].Other);
        // The box is 1 high and starts at 5.5, so it falls 5 units to the top of the ground at 0
        // and lands at the root of 2 * 10 * 5, which is 10.
        Assert.Equal(10, landings[0].RelativeSpeed, 0.5f);
        Assert.Equal(0.5f, box.Node.Position.Y, 0.05f);
        Assert.True(ghost.Node.Position.Y < -10);

        // The ghost would go on falling, and the world could not come to rest.
        ghost.Simulated = false;
        Assert.True(_world.IsAtRest);
    }

    // A kilogram held 0.7 units from the seam pulls with a torque of 7.
    [Theory]
    [InlineData(2, true)]
    [InlineData(20, false)]
    public void AJointCarriesAnOverhangUpToItsBreakTorque(float breakTorque, bool breaks)
    {
        // The fixed box ends at x = 0.5, 0.7 units from this centre. The torque of 7 is above the
        // limit of 2 and below that of 20.
        var overhang = Box(1.2f, 0, mass: 1);
        var joint = _world.Join(Box(0, 0, mass: 0), overhang, damping: 1, frequency: 7, breakTorque);
        _host.Advance(2);
        Assert.Equal((breaks, breaks), (joint.IsBroken, overhang.Node.Position.Y < -1));
    }

    // Standing on an edge, a box of 1 by 1 is 1.41 high, and a ball still 1.
    [Theory]
    [InlineData(BodyConstraints.FreezeRotation, true, false, 0.71f)]
    [InlineData(BodyConstraints.FreezeRotation, true, true, 0.5f)]
    [InlineData(BodyConstraints.FreezeY, true, false, 3)]
    [InlineData(BodyConstraints.None, false, false, 3)]
    public void ASolidBodyJoinsTheWorldAndKeepsToItsConstraints(BodyConstraints constraints, bool gravity, bool round, float height)
    {
        Box(0, -0.5f, mass: 0, width: 20);
        // Turned by 45 degrees, the box lands on an edge and rests with its centre at half of
        // 1.41, which is 0.71. If it may not fall, it stays at 3.
        var node = new Node("", _world.Node) { LocalPosition = new Vector2(0, 3), LocalRotation = 45 };
        var body = node.Add(new SolidBody { Constraints = constraints, UsesGravity = gravity });
        if (round)
        {
            node.Add<CapsuleCollider>();
        }

        _host.Advance(3);
        Assert.Equal(height, node.LocalPosition.Y, 0.05f);
    }

    private RigidBody Box(float x, float y, float mass, float width = 1) =>
        _world.AddBox(new Node { LocalPosition = new Vector2(x, y) }, new Vector2(width, 1), mass);
}
