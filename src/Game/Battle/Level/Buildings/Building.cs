/*
 * Ties a house's rooms, sway, fracture physics and rubble together. A hit comes in through
 * Drunken, which rocks the house, shows its seams and passes the blow on to the fracture system.
 * Collapse starts a timed fall that bursts the pieces and then raises the rubble, and Reset puts
 * the house up again. The fall kept in _fall, running or finished, marks the house as down, and
 * while it is set further hits are ignored.
 */
namespace Game.Battle;

/// <summary>A house of the street. Its unit fights for it; the house shows the damage and falls apart.</summary>
public sealed class Building : IBuilding
{
    public const string LayerName = "MiddleSpoilLayer1";

    private const float CrackedBelow = 0.6f;
    private const float CrookedBelow = 0.3f;

    /// <summary>A hit that takes this share of the house's strength rocks it with full force.</summary>
    private const float FullBlow = 0.2f;
    private const float LightestForce = 0.1f;
    private const float CriticalForce = 1.4f;

    /// <summary>The house shudders this long under its last blow before it bursts.</summary>
    private const float ShudderSeconds = 0.2f;
    private const float RubbleDelay = 0.25f;

    /// <summary>Where only the damage counts, a house with less than this share standing makes room for the next.</summary>
    private const float SpentBelow = 0.3f;
    private const float NextHouseDelay = 1.2f;

    private readonly Vector2 _size;
    private readonly Room[] _rooms;
    private readonly BuildingSway _sway;
    private readonly Figure _rubble;
    private Tween? _fall;
    /// <summary>
    /// The lowest share of strength reached since the last reset, so that each threshold is crossed
    /// only once.
    /// </summary>
    private float _strengthLeft = 1;

    public Building(BuildingData data, Node field, LandLook land)
    {
        bd = data;
        var model = Figures.Find(data.house) ?? throw new InvalidDataException($"There is no house \"{data.house}\".");
        _size = model.Size / Visual.PixelsPerUnit;
        go = new Node(data.house, field) { Position = data.Node.WorldPosition };
        go.Add(new SortingGroup { SortingLayer = LayerName, SortsByFoot = true });

        var house = new HouseBuilder(model, land.HouseTint, go);
        _rooms = [.. house.Rooms];
        // Starts disabled, since an unstruck house has nothing to animate; Strike enables it.
        _sway = go.Add(new BuildingSway(house.Floors, house.Pictures) { Enabled = false });
        _rubble = new Node("rubble", go) { Active = false }.Add(new Figure("house-rubble") { Color = land.HouseTint });
        feature = new BuildingFractureSystem(go, house.Elements);
    }

    public BuildingData bd { get; }

    public int tableId => bd.tableId;

    public Node go { get; }

    public BuildingFractureSystem feature { get; }

    /// <summary>By their ids: from the ground up, and from left to right.</summary>
    public IReadOnlyList<Room> allRooms => _rooms;

    public Vector2 BottomCenterPositon => go.Position;

    public Vector2 centerPositon => bound.Center;

    /// <summary>The box around the standing house, in world units.</summary>
    public Rect bound => new(go.Position - new Vector2(_size.X / 2, 0), _size);

    public bool IsDown => _fall != null;

    public Room? GetRoom(int x, int y) => Array.Find(_rooms, room => room.Column == x && room.Row == y);

    public IEnumerable<Room> GetUndamagedRooms() => _rooms.Where(room => !room.isBroken);

    public void SetRoomBrokenCallback(Action<int>? callback) => Array.ForEach(_rooms, room => room.graphic.onRoomBroken = callback);

    public void SetFractureEnabled(bool enabled) => feature.enable = enabled;

    public void Update() => feature.Update();

    /// <summary>
    /// Weight is the share of full strength that the hit takes, and residue the share left before
    /// it.
    /// </summary>
    public void Drunken(float weight, float residue, bool isCritical)
    {
        if (IsDown)
        {
            return;
        }

        var left = residue - weight;
        // A hit of 0.1 at 0.65 leaves 0.55 and crosses 0.6, so the crack is heard; the next one,
        // down to 0.45, crosses nothing and sounds like a plain hit.
        var givesWay = (left < CrackedBelow && _strengthLeft >= CrackedBelow) || (left < CrookedBelow && _strengthLeft >= CrookedBelow);
        _strengthLeft = Math.Min(_strengthLeft, left);
        Battlefield.PlaySound(givesWay ? "house-crack" : "house-hit", go.Position);
        // A hit of 0.1 gives force 0.5, or 0.7 if critical; the critical factor comes after the
        // clamp, so the force can reach 1.4.
        var force = Math.Clamp(weight / FullBlow, LightestForce, 1) * (isCritical ? CriticalForce : 1);
        _sway.Strike(force, crooked: left < CrookedBelow ? 1 : left < CrackedBelow ? 0.3f : 0);
        ShowSeams(cracked: left < CrackedBelow);
        feature.Drunken(weight, residue, force);
        // With 40 pieces, 10 left standing are less than 0.3 of them and bring the house down.
        if (BattleHooks.CountsDamage && feature.Elements.Count(piece => !piece.IsOut) < SpentBelow * feature.Elements.Count)
        {
            Collapse();
            Tween.Timer(NextHouseDelay, Reset).WithTarget(go);
        }
    }

    /// <summary>Pops the blocks apart and leaves a heap.</summary>
    public void Collapse()
    {
        if (!IsDown)
        {
            ShowSeams(cracked: true);
            // The burst comes 0.2 seconds after this call and the rubble 0.25 seconds after the
            // burst.
            _fall = new Sequence().Wait(ShudderSeconds).Call(Burst).Wait(RubbleDelay).Call(RaiseRubble).WithTarget(go);
        }
    }

    public void Reset()
    {
        // Has to be asked before _fall is cleared below: only a fallen house springs up from the
        // ground, while one still standing is just restored.
        if (IsDown)
        {
            go.LocalScale = new Vector2(1, 0.01f);
            go.TweenScale(1, 0.4f).WithEase(Ease.OutBack);
        }

        // Stops a fall still under way, which would otherwise burst the restored house.
        _fall?.Kill();
        (_fall, _strengthLeft) = (null, 1);
        _rubble.Node.Active = false;
        Array.ForEach(_rooms, static room => room.graphic.ResetRoom());
        _sway.Reset();
        feature.Reset();
    }

    private void ShowSeams(bool cracked)
    {
        foreach (var room in _rooms)
        {
            room.graphic.Picture.IsApart = true;
            // Cracks once shown stay through later calls that ask for none.
            room.graphic.Picture.IsCracked |= cracked;
        }
    }

    private void Burst()
    {
        feature.Collapse();
        EffectManager.GetInstance().AddToWorld("house-fall", BottomCenterPositon);
        Battlefield.Shake(0.3f, 14);
    }

    private void RaiseRubble()
    {
        _rubble.Node.Active = true;
        _rubble.Play("rise");
    }
}
