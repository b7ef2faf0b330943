/*
 * Checks the overlap queries for boxes, circles and points against colliders whose place, layer
 * and state the tests control. Switching a collider counts at once, while a move is looked for
 * after the host has stepped.
 */
namespace Engine.Tests.Physics;

public sealed class OverlapTests : IDisposable
{
    private static readonly int Friends = Layers.Mask("Friends");
    private readonly HeadlessHost _host = new();
    /// <summary>
    /// Used again for each query of a test, so a query has to replace what the list held before.
    /// </summary>
    private readonly List<BoxCollider> _found = [];

    public void Dispose() => _host.Dispose();

    [Fact]
    public void BoundsFollowAMirroredAndScaledParent()
    {
        var parent = new Node { Position = new Vector2(10, 0), LocalScale = new Vector2(-2, 2) };
        var box = new Node("", parent).Add(new BoxCollider { Size = new Vector2(2, 4), Offset = new Vector2(1, 2) });

        // The offset of (1, 2) is scaled to (-2, 4), which puts the centre at (8, 4). The size
        // doubles to 4 by 8 and stays positive despite the mirroring, so the box begins at (6, 0).
        Assert.Equal(new Rect(6, 0, 4, 8), box.Bounds);
    }

    [Fact]
    public void CircleMissesTheCornerThatABoxOfItsSizeTouches()
    {
        Place(0, 0, 2);

        Assert.True(Overlap.Box(Rect.FromCenter(new Vector2(2, 2), new Vector2(2)), Friends));
        // The corner at (1, 1) is 1.41 away from the centre, more than the radius of 1.
        Assert.False(Overlap.Circle(new Vector2(2, 2), 1, Friends));
        // Here the circle just touches the side at x = 1, and touching counts.
        Assert.True(Overlap.Circle(new Vector2(2, 0), 1, Friends));
        Assert.True(Overlap.Point(new Vector2(1, 1), Friends));
        Assert.False(Overlap.Point(new Vector2(1, 1), Layers.Mask("Foes")));
    }

    [Fact]
    public void SwitchingShowsAtOnceAndMovingInTheNextFrame()
    {
        var box = Place(0, 0, 1);
        Assert.True(Overlap.Point(Vector2.Zero, Friends));

        box.Enabled = false;
        Assert.False(Overlap.Point(Vector2.Zero, Friends));
        box.Enabled = true;
        Overlap.Point(Vector2.Zero, Friends, _found);
        Assert.Equal([box], _found);

        box.Node.Position = new Vector2(5, 0);
        _host.Step();
        Assert.False(Overlap.Point(Vector2.Zero, Friends));
        Assert.True(Overlap.Point(new Vector2(5, 0), Friends));
    }

    [Fact]
    public void MovingCrowdIsFoundFromLeftToRightAsByLookingAtEveryone()
    {
        // Widths from 0.5 to 12 mix small and large boxes, so one that begins far to the left may
        // still reach the area.
        var crowd = Enumerable.Range(0, 200).Select(_ => Place(Rng.Range(0f, 100), Rng.Range(0f, 10), Rng.Range(0.5f, 12))).ToList();
        for (var frame = 0; frame < 30; frame++)
        {
            crowd.ForEach(box => box.Node.Position += new Vector2(Rng.Range(-3f, 3), 0));
            // A destroyed box stays in the crowd; IsRunning leaves it out of the expected result.
            crowd[frame].Node.Destroy();
            _host.Step();
            var area = new Rect(Rng.Range(0f, 100), Rng.Range(0f, 10), 6, 2);

            Overlap.Box(area, Friends, _found);

            // Compares with a plain search through everyone, including the order by left edge.
            Assert.Equal(crowd.Where(box => box.IsRunning && box.Bounds.Overlaps(area)).OrderBy(box => box.Bounds.X), _found);
        }
    }

    private static BoxCollider Place(float x, float y, float size) =>
        new Node { Position = new Vector2(x, y), Layer = Layers.Index("Friends") }.Add(new BoxCollider { Size = new Vector2(size) });
}
