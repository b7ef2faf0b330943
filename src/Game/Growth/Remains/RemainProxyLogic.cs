namespace Game.Growth;

/// <summary>Reads and writes the saved keys of relics and of the places that show them.</summary>
public sealed class RemainProxyLogic
{
    private readonly DictStorageHelper _keys = new(new RTSCommonDict());

    // Bonuses and red points read them all the time.
    private readonly Dictionary<int, RemainKeys> _keysOfRemains = [];

    public void PassInStorageData(RTSRemain storageData) => _keys.SetStorage(storageData.Dict);

    public bool IsLocked(int id) => _keys.GetInt(KeysOf(id).Locked, 1) == 1;

    public int GetLevel(int id) => _keys.GetInt(KeysOf(id).Level, 1);

    public int GetBreakThrough(int id) => _keys.GetInt(KeysOf(id).BreakThrough);

    public void Unlock(int id)
    {
        _keys.SetInt(KeysOf(id).Locked, 0);
        SaveLevel(id, 1);
    }

    public void SaveLevel(int id, int level) => _keys.SetInt(KeysOf(id).Level, level);

    public void SaveBreakThrough(int id, int breakthroughLevel) => _keys.SetInt(KeysOf(id).BreakThrough, breakthroughLevel);

    /// <summary>The relic at a place; 0 for none.</summary>
    public int GetEquipped(int place) => _keys.GetInt(PlaceKey(place));

    public void SaveEquipped(int place, int remainId) => _keys.SetInt(PlaceKey(place), remainId);

    private static string PlaceKey(int place) => $"equippedRemain_{place}";

    private RemainKeys KeysOf(int id)
    {
        if (!_keysOfRemains.TryGetValue(id, out var keys))
        {
            _keysOfRemains[id] = keys = new($"Remain_{id}_locked", $"Remain_{id}_level", $"Remain_{id}_breakthrough");
        }

        return keys;
    }

    private sealed record RemainKeys(string Locked, string Level, string BreakThrough);
}
