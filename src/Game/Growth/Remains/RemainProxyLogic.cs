namespace Game.Growth;

/// <summary>Reads and writes the saved keys of relics and of the places that show them.</summary>
public sealed class RemainProxyLogic
{
    private readonly DictStorageHelper _keys = new(new RTSCommonDict());

    public void PassInStorageData(RTSRemain storageData) => _keys.SetStorage(storageData.Dict);

    public bool IsLocked(RemainKeys remain) => _keys.GetInt(remain.Locked, 1) == 1;

    public int GetLevel(RemainKeys remain) => _keys.GetInt(remain.Level, 1);

    public int GetBreakThrough(RemainKeys remain) => _keys.GetInt(remain.BreakThrough);

    public void Unlock(RemainKeys remain)
    {
        _keys.SetInt(remain.Locked, 0);
        SaveLevel(remain, 1);
    }

    public void SaveLevel(RemainKeys remain, int level) => _keys.SetInt(remain.Level, level);

    public void SaveBreakThrough(RemainKeys remain, int breakthroughLevel) => _keys.SetInt(remain.BreakThrough, breakthroughLevel);

    /// <summary>The relic at a place; 0 for none.</summary>
    public int GetEquipped(int place) => _keys.GetInt(PlaceKey(place));

    public void SaveEquipped(int place, int remainId) => _keys.SetInt(PlaceKey(place), remainId);

    private static string PlaceKey(int place) => $"equippedRemain_{place}";
}
