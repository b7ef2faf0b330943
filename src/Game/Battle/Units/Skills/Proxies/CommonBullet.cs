/*
 * Steers a bullet along a path fixed at launch, so a target that moves away can be missed. Each
 * update moves it, picks at most one victim from what it touches, advances its life and only then
 * strikes. A continuous bullet flies on after a strike and remembers whom it struck; others end
 * there.
 */
namespace Game.Battle;

/// <summary>Flies from the muzzle, or falls from the sky, to where its target stood when it was fired.</summary>
public sealed class CommonBullet : Bullet
{
    private const float FallDistance = 13;
    private const float ArcShare = 0.5f;

    // The tangent of 30 degrees: steeper flights are straight.
    private const float SteepestArc = 0.57735f;

    private readonly List<Node> _alreadyHit = [];
    private Node? _receiver;

    public override bool Update(float delta)
    {
        var victim = MoveAndTouch(delta) ? ChooseVictim() : null;
        lifeEnd = victim != null && !Data.continuous;
        // Settled before the strike, because a strike can lead to a reset that returns this bullet
        // to the pool.
        var finished = base.Update(delta);
        if (victim != null)
        {
            Strike(victim);
        }

        return finished;
    }

    public override void Destroy()
    {
        _alreadyHit.Clear();
        _receiver = null;
        base.Destroy();
    }

    protected override void Launch(Node? receiver)
    {
        _receiver = receiver;
        var direction = ProxyHelper.Direction(Data.fireAngle);
        var end = receiver != null
            ? ProxyHelper.DummyPosition(receiver, DummyConfig.Center)
            : Position + (direction * Data.lifeTime * Data.moveSpeed);
        if (receiver != null && Data.startPosType == StartPosType.TARGET)
        {
            // Must precede FlyTo, which takes the present position as its start; an angle of 90
            // starts the bullet 13 units straight above the target.
            Position = end + (direction * FallDistance);
        }

        var way = end - Position;
        // A way of (10, 5) arcs, as 5 is at most 5.77; (10, 6) is flown straight.
        var arcs = Data.bulletType == BulletType.MIXED && Math.Abs(way.Y) <= Math.Abs(way.X) * SteepestArc;
        FlyTo(end, arcs ? way.Length() * ArcShare : 0);
    }

    private Node? ChooseVictim()
    {
        foreach (var collider in Found)
        {
            var node = collider.Node;
            if ((!Data.onlyTarget || node == _receiver) && !_alreadyHit.Contains(node))
            {
                if (Data.continuous)
                {
                    _alreadyHit.Add(node);
                }

                return node;
            }
        }

        return null;
    }
}
