/*
 * Holds the live altars and moves them on in time, once at construction for the time away and then
 * every 500 milliseconds. CheckUnlock opens altars whose system is open, and the finders and the
 * red point read the same list.
 */
namespace Game.Modes.Stronghold;

/// <summary>The live altars. They yield wherever the player is, and catch up at login.</summary>
public sealed class StrongholdRuntime
{
    private const long TickMilliseconds = 500;

    private readonly List<StrongholdEntity> _entities;

    public StrongholdRuntime(RTSStronghold rts)
    {
        _entities = [.. rts.Entities.Select(record => new StrongholdEntity(record))];
        UpdateTime();
        SingletonManager.UserScope.Every(TickMilliseconds, UpdateTime);
    }

    public StrongholdEntity GetEntity(int id) => _entities.Find(altar => altar.id == id)!;

    /// <summary>
    /// Needs at least one altar in the list.
    /// </summary>
    public StrongholdEntity GetFirstEntity() => _entities[0];

    public List<StrongholdEntity> GetAllEntities() => _entities;

    /// <summary>The altar that a hero serves.</summary>
    public StrongholdEntity? GetTroopEntity(int roleId) => _entities.Find(altar => altar.troopId == roleId);

    /// <summary>
    /// Ask with a real role: 0 would match an altar that has no hero.
    /// </summary>
    public bool IsTroop(int roleId) => GetTroopEntity(roleId) != null;

    public StrongholdEntity? GetAFull() => _entities.Find(static altar => altar.unlocked && altar.IsFull());

    public void CheckUnlock()
    {
        foreach (var altar in _entities.Where(altar => !altar.unlocked && SystemManagement.IsSystemOpen(altar.Row.SystemopenID)))
        {
            altar.unlocked = true;
        }
    }

    /// <summary>
    /// GetAFull also finds an unlocked altar without a hero, as its capacity is 0, so the point
    /// shows for that one too.
    /// </summary>
    public bool ShowRedPoint() =>
        SystemManagement.IsSystemOpen(SystemIds.Stronghold) && (GetAFull() != null || !GetFirstEntity().HaveTroop());

    private void UpdateTime()
    {
        var now = TimeHelper.GetTimeStamp(true);
        foreach (var altar in _entities)
        {
            altar.SetCurrentTime(now);
        }
    }
}
