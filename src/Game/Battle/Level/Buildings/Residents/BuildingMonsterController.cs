/*
 * Keeps one BuildingMonsterPair per normal building, under its sprite id, from the message that
 * the sprite enters play to the one that it is removed. Update passes the frame time to each pair,
 * and a broken room is forwarded to the pair found under the building's id; ids without a pair are
 * ignored.
 */
namespace Game.Battle;

/// <summary>Keeps townsfolk at the windows of every house that is being fought over.</summary>
public sealed class BuildingMonsterController : ILevelComponent
{
    private const int FewestResidents = 4;
    private const int MostResidents = 6;

    private readonly Dictionary<int, BuildingMonsterPair> _houses = [];
    private readonly Scope _scope = new();

    public BuildingMonsterController()
    {
        MSG_SPRITE_ENTER_PLAYING.Listen(_scope, OnSpriteEnterPlaying);
        MSG_SPRITE_REMOVED.Listen(_scope, OnSpriteRemoved);
        MSG_BUILDING_ROOM_BROKEN.Listen(_scope, (buildingID, roomID) => _houses.GetValueOrDefault(buildingID)?.OnRoomDestroyed(roomID));
    }

    public void Update()
    {
        foreach (var house in _houses.Values)
        {
            house.Update(Time.Delta);
        }
    }

    /// <summary>
    /// Only forgets the pairs, without sending their residents off as OnSpriteRemoved does; the
    /// listeners stay until Release disposes the scope.
    /// </summary>
    public void Reset() => _houses.Clear();

    public void Release()
    {
        _houses.Clear();
        _scope.Dispose();
    }

    [GameStep(GamePhase.Start, 30)]
    private static void Register() => BattleHooks.GetInstance().LevelComponents.Add(() => new BuildingMonsterController());

    private void OnSpriteEnterPlaying(int spriteID)
    {
        if (Battlefield.Sprites?.GetSprite(spriteID) is NormalBuildingSprite { building: Building house })
        {
            _houses[spriteID] = new BuildingMonsterPair(Rng.Cosmetic.Next(FewestResidents, MostResidents + 1), house);
        }
    }

    private void OnSpriteRemoved(int spriteID, int tableID)
    {
        if (_houses.Remove(spriteID, out var house))
        {
            house.Release();
        }
    }
}
