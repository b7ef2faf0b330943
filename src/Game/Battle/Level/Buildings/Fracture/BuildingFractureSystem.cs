namespace Game.Battle;

/// <summary>
/// The physics of one house. Blows weaken and push its pieces and knock some out, falling pieces smash others, and at the end
/// all fly apart. It only shows the fight and changes nothing in it. No body exists before the first blow.
/// </summary>
public sealed class BuildingFractureSystem
{
    private const float PopSecondsApart = 0.06f;
    private const float RoadDepth = 1.5f;

    private static readonly Vector2 GroundSize = new(200, 4);

    private readonly Fracture2DConfiguration _config = GameServer.GetInstance().Configuration;
    private readonly Node _house;
    private readonly List<BuildingElement> _elements;
    private readonly KungFuMaster _master;
    private readonly Rect _walls;
    private PhysicsWorld? _world;
    private float _force = 1;

    public BuildingFractureSystem(Node house, List<BuildingElement> elements)
    {
        (_house, _elements) = (house, elements);
        Rect[] walls = [.. elements.Where(piece => piece.Type is ElementType.Foundation or ElementType.Bearing).Select(piece => piece.Box)];
        _walls = walls.Aggregate((a, b) => Rect.FromCorners(Vector2.Min(a.Min, b.Min), Vector2.Max(a.Max, b.Max)));
        _master = new KungFuMaster(_config, [.. Rows<Technique>.All], share => Blow(_walls.Min + (share * _walls.Size), _force));
    }

    public bool enable { get; set; } = true;

    public IReadOnlyList<BuildingElement> Elements => _elements;

    public bool IsAtRest => _world?.IsAtRest ?? true;

    public bool IsEnabled() => enable && GameServer.GetInstance() is { inSleepMode: false, inHighPerformanceMode: false };

    /// <param name="weight">The share of the house's full health that the hit takes.</param>
    /// <param name="residue">The share that was left before it.</param>
    /// <param name="force">1 for a full blow.</param>
    public void Drunken(float weight, float residue, float force)
    {
        _force = force;
        if (IsEnabled())
        {
            _master.Drunken(weight, residue);
        }
    }

    public void Update()
    {
        if (IsEnabled())
        {
            _master.Update();
        }
    }

    /// <summary>Weakens the pieces around a point, given from the house's foot; the nearer, the more.</summary>
    public void Blow(Vector2 point, float force = 1)
    {
        EnsureBodies();
        EffectManager.GetInstance().AddToWorld("house-chips", _house.ToWorld(point));
        foreach (var piece in _elements)
        {
            var ratio = 1 - (Vector2.Distance(point, piece.Rig!.ClosestPoint(point)) / _config.Range);
            if (ratio > 0 && !piece.IsOut)
            {
                Assault(piece, ratio * force);
            }
        }
    }

    /// <summary>Pops what is left from the roof down; without physics it just goes up in dust.</summary>
    public void Collapse()
    {
        _master.Reset();
        if (!IsEnabled())
        {
            _elements.FindAll(piece => !piece.IsOut).ForEach(piece => piece.Burst());
            return;
        }

        var world = EnsureBodies();
        foreach (var (index, piece) in _elements.Index())
        {
            var delay = (_elements[^1].Row - piece.Row) * PopSecondsApart;
            Tween.Timer(delay, () => Pop(piece, ontoRoad: index % 2 == 0)).OwnedBy(world.Scope);
        }
    }

    public void Reset()
    {
        _master.Reset();
        _world?.Node.DestroyNow();
        _world = null;
        _elements.ForEach(static piece => piece.Reset());
    }

    private PhysicsWorld EnsureBodies()
    {
        if (_world != null)
        {
            return _world;
        }

        _world = new Node("physics", _house).Add(new PhysicsWorld(new Vector2(0, -_config.Gravity)));
        AddGround(_world, FractureLayers.Ground, 0);
        AddGround(_world, FractureLayers.Road, -RoadDepth);
        foreach (var piece in _elements)
        {
            var mass = piece.Type == ElementType.Foundation ? _config.FoundationMass : _config.BearingWallMass;
            piece.Initialize(_world, mass).Collided.Add(collision => SmashIfHard(piece, collision));
        }

        JoinNeighbours(_world);
        return _world;
    }

    private static void AddGround(PhysicsWorld world, int layer, float height)
    {
        var center = new Vector2(0, height - (GroundSize.Y / 2));
        world.AddBox(new Node("ground", world.Node) { Layer = layer, LocalPosition = center }, GroundSize);
    }

    // Every piece holds on to those it stands on and, above the ground floor, to the one on its left.
    private void JoinNeighbours(PhysicsWorld world)
    {
        var solid = _elements.FindAll(piece => piece.Type != ElementType.Trim);
        foreach (var (index, piece) in solid.Index().Where(it => it.Item.Row > 0))
        {
            foreach (var under in solid.Where(other => other.Row == piece.Row - 1 && StandsOn(piece, other)))
            {
                Join(under, piece, damping: 0.6f, frequency: 5);
            }

            if (solid[index - 1].Row == piece.Row)
            {
                Join(solid[index - 1], piece, damping: 1, frequency: 7);
            }
        }

        void Join(BuildingElement a, BuildingElement b, float damping, float frequency)
        {
            var joint = world.Join(a.Rig!, b.Rig!, damping, frequency, _config.BreakTorque);
            a.Attach(joint);
            b.Attach(joint);
        }

        static bool StandsOn(BuildingElement upper, BuildingElement lower) => upper.Box.X < lower.Box.MaxX && lower.Box.X < upper.Box.MaxX;
    }

    private void Assault(BuildingElement piece, float ratio)
    {
        piece.Weaken(piece.Weight - (_config.Damping * ratio));
        if (piece.Weight > 0)
        {
            piece.Rig!.AddImpulse(_config.Push * _config.Component * ratio);
            return;
        }

        piece.Throw(_house, _config.Push * _config.Ruin / piece.Rig!.Mass, Rng.Cosmetic.Range(-420, -160), ontoRoad: true);
    }

    // The ground has no mass of its own, so a piece that falls on it is smashed by its own.
    private void SmashIfHard(BuildingElement piece, Collision collision)
    {
        var mass = collision.Other.Mass > 0 ? collision.Other.Mass : piece.Rig?.Mass ?? 0;
        var energy = 0.5f * mass * collision.RelativeSpeed * collision.RelativeSpeed;
        if (!piece.IsOut && energy >= _config.DestructivePower)
        {
            piece.Weaken(0);
            piece.Burst();
        }
    }

    // Higher pieces fly higher, outer ones further out, and all drift away from the hero.
    private void Pop(BuildingElement piece, bool ontoRoad)
    {
        var chance = Rng.Cosmetic;
        var side = (piece.Box.Center.X * 2.6f) + chance.Range(-2.5f, 3.5f);
        var up = 9 + (piece.Box.Center.Y * 0.9f) + chance.Range(0, 4f);
        piece.Throw(_house, new Vector2(side, up), -Math.Sign(side) * chance.Range(120f, 340f), ontoRoad);
    }
}
