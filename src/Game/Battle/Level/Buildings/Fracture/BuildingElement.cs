namespace Game.Battle;

/// <summary>One piece of a house: joined to its neighbours until it is thrown out, tumbles for a moment and bursts.</summary>
/// <param name="box">Its place in the whole house, from the house's foot.</param>
public sealed class BuildingElement(ElementType type, int row, Rect box) : Component
{
    /// <summary>Bodies are a little smaller than they look, so that neighbours do not start out pressed into each other.</summary>
    private const float Skin = 0.012f;
    private const float Bounciness = 0.35f;
    private const float ShortestTumble = 1;
    private const float LongestTumble = 1.4f;
    private const float ThudSpeed = 9;

    private readonly List<FixedJoint> _joints = [];
    private Node _floor = null!;
    private Tween? _burst;

    public ElementType Type => type;

    public int Row => row;

    public Rect Box => box;

    /// <summary>The strength that is left: 1 when whole.</summary>
    public float Weight { get; private set; } = 1;

    /// <summary>Whether it is no longer part of the house.</summary>
    public bool IsOut { get; private set; }

    public bool IsFlying => Node.Active && _burst is { IsPlaying: true };

    /// <summary>None until the house is first struck.</summary>
    public RigidBody? Rig { get; private set; }

    private IDamageReceiver? Receiver => Node.Get<IDamageReceiver>();

    public RigidBody Initialize(PhysicsWorld world, float mass)
    {
        Rig = world.AddBox(Node, box.Inflate(-Skin).Size, mass);
        Rig.SetLayer(FractureLayers.Element, FractureLayers.OnPavement);
        Rig.Simulated = type != ElementType.Trim;
        Rig.Collided.Add(OnCollided);
        return Rig;
    }

    public void Attach(FixedJoint joint) => _joints.Add(joint);

    public void Weaken(float weight)
    {
        Weight = weight;
        Receiver?.OnDamaged(weight);
    }

    /// <summary>Sends it flying from where it is seen just now. With too many in the air it bursts at once.</summary>
    public void Throw(Node house, Vector2 velocity, float spin, bool ontoRoad)
    {
        if (IsOut || Rig == null)
        {
            return;
        }

        if (!FlyingBlocks.GetInstance().TryAdd(this))
        {
            Burst();
            return;
        }

        Leave();
        var turn = Node.LocalRotation + _floor.LocalRotation;
        var place = house.ToLocal(Node.Position);
        Node.SetParent(house);
        (Node.LocalPosition, Node.LocalRotation) = (place, turn);
        var (layer, touches) = ontoRoad
            ? (FractureLayers.Debris, FractureLayers.OnRoad)
            : (FractureLayers.Element, FractureLayers.OnPavement);
        Rig.SetLayer(layer, touches);
        Rig.Simulated = true;
        Rig.FollowNode();
        (Rig.Velocity, Rig.Spin, Rig.Bounciness) = (velocity, spin, Bounciness);
        _burst = Tween.Timer(Rng.Cosmetic.Range(ShortestTumble, LongestTumble), Burst).WithTarget(Node);
    }

    /// <summary>Ends in a puff of dust and crumbs, and costs nothing from then on.</summary>
    public void Burst()
    {
        Leave();
        EffectManager.GetInstance().AddToWorld("ef_boon_3d4df", Node.Position);
        Rig?.Simulated = false;
        Node.Active = false;
    }

    public void Reset()
    {
        _burst?.Kill();
        _joints.Clear();
        (Rig, Weight, IsOut) = (null, 1, false);
        Node.SetParent(_floor);
        Node.MoveToLast();
        (Node.LocalPosition, Node.LocalRotation, Node.Active) = (box.Center, 0, true);
    }

    protected override void OnCreate() => _floor = Node.Parent!;

    private void Leave()
    {
        if (!IsOut)
        {
            IsOut = true;
            _joints.ForEach(static joint => joint.Break());
            Receiver?.OnKnockedOut();
        }
    }

    private void OnCollided(Collision collision)
    {
        if (collision is { Other.Mass: 0, RelativeSpeed: >= ThudSpeed })
        {
            EffectManager.GetInstance().AddToWorld("house-thud", Node.Position - new Vector2(0, box.Height / 2));
            Battlefield.PlaySound("house-block", Node.Position);
        }
    }
}
