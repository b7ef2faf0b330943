/*
 * Update counts down to the next Rotate, which clears out departed residents, makes space and
 * moves newcomers in. The dictionary of residents by room id is the shared state: it decides which
 * windows are free and whom a broken room throws out. A resident who jumps stays listed until the
 * next Rotate or Release, so code that reads the dictionary has to check IsAtHome as well.
 */
namespace Game.Battle;

/// <summary>The townsfolk of one house: a few new faces every few seconds, and a jump for whoever's room breaks.</summary>
/// <param name="total">How many can be at the windows at once.</param>
public sealed class BuildingMonsterPair(int total, Building house)
{
    private const int ResidentsConfigID = 15;
    private const int FewestNewcomers = 2;
    private const int MostNewcomers = 3;
    private const float ShortestStay = 4;
    private const float LongestStay = 6;

    private const float SizeAtWindow = 0.72f;

    /// <summary>From a resident's hidden feet up to the window sill, in world units.</summary>
    private const float WaistHeight = 0.32f;
    private const float JumpHeight = 0.9f;

    private readonly Dictionary<int, BaseSprite> _rooms = [];
    /// <summary>
    /// Starts at zero, so the first Update with a positive step brings residents at once.
    /// </summary>
    private float _time;

    /// <summary>The residents by the ids of their rooms.</summary>
    public IReadOnlyDictionary<int, BaseSprite> rooms => _rooms;

    public void Update(float deltaTime)
    {
        _time -= deltaTime;
        if (_time <= 0)
        {
            Rotate(Rng.Cosmetic.Next(FewestNewcomers, MostNewcomers + 1));
            _time = Rng.Cosmetic.Range(ShortestStay, LongestStay);
        }
    }

    /// <summary>Brings newcomers to free windows, after sending away as many as the house has no room for.</summary>
    public void Rotate(int count)
    {
        // Drops residents who died or were released by other means, so that they neither block a
        // window nor count towards the total below.
        foreach (var roomID in _rooms.Where(pair => !IsAtHome(pair.Value)).Select(pair => pair.Key).ToList())
        {
            _rooms.Remove(roomID);
        }

        // With 4 at home, 3 coming and a total of 5, 4 + 3 - 5 = 2 leave; a negative number takes
        // nobody. Shuffled returns a copy, so removing inside the loop is fine.
        foreach (var (roomID, resident) in Shuffled(_rooms).Take(_rooms.Count + count - total))
        {
            resident.Dying();
            _rooms.Remove(roomID);
        }

        // The free rooms are gathered after the departures, so a window just vacated can be drawn
        // again. A house that is down takes in nobody.
        foreach (var room in Shuffled(house.GetUndamagedRooms().Where(IsFree)).Take(house.IsDown ? 0 : count))
        {
            MoveIn(room);
        }
    }

    public void OnRoomDestroyed(int roomId)
    {
        // A room can be reported broken several times, for fire, bang and knock-out; once the
        // resident is dying, later reports stop here.
        if (!_rooms.TryGetValue(roomId, out var resident) || !IsAtHome(resident))
        {
            return;
        }

        var window = resident.go.Position;
        // Ends the growing tween from MoveIn, which could otherwise overwrite the full scale set
        // below.
        resident.go.KillTweens();
        resident.go.SetParent(null);
        resident.go.SetScale(1);
        resident.go.Position = window + new Vector2(0, JumpHeight);
        resident.graphic.SetSortingLayer(GraphicManager.ShadowLayer);
        ShowLegs(resident, true);
        resident.DyingData.CreateJumpingOffBuilding(house.BottomCenterPositon.Y);
        resident.Dying();
    }

    public void Release()
    {
        foreach (var resident in _rooms.Values)
        {
            resident.Dying();
        }

        _rooms.Clear();
    }

    private static bool IsAtHome(BaseSprite resident) => resident is { IsDying: false, IsReleased: false };

    private static T[] Shuffled<T>(IEnumerable<T> items)
    {
        T[] shuffled = [.. items];
        Rng.Cosmetic.Shuffle(shuffled);
        return shuffled;
    }

    private static void ShowLegs(BaseSprite resident, bool shown)
    {
        resident.graphic.Figure?.SetVisible("leg-front", shown);
        resident.graphic.Figure?.SetVisible("leg-back", shown);
    }

    private bool IsFree(Room room) => room.graphic.Glass != null && !_rooms.ContainsKey(room.id);

    private void MoveIn(Room room)
    {
        // Gives up when the list of ids is empty or no sprite comes, before the room is touched,
        // so its glass stays and the window remains free.
        if (Shuffled(BaseConfig.Ints(ResidentsConfigID)) is not [int tableID, ..]
            || Battlefield.Sprites?.GenerateSprite(tableID) is not { } resident)
        {
            return;
        }

        var glass = room.graphic.Glass!;
        glass.RemoveGlass();
        resident.SetColliderActive(false);
        resident.graphic.RemoveShadow();
        ShowLegs(resident, false);

        resident.graphic.SetSortingLayer(SortingLayers.Default);
        resident.go.SetParent(room.graphic.Node);
        // Relative to the room, hence after SetParent. The feet go below the sill: with the pane's
        // lower edge at 0.1 they stand at -0.22.
        resident.go.LocalPosition = new Vector2(glass.Pane.Center.X, glass.Pane.Y - WaistHeight);
        resident.go.SetScale(0.2f);
        resident.go.TweenScale(SizeAtWindow, 0.25f).WithEase(Ease.OutBack);
        _rooms[room.id] = resident;
    }
}
