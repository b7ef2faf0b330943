namespace Game.Rewards;

/// <summary>Reads and changes the levels and copies of one saved set of props.</summary>
public sealed class PropProxyLogic
{
    private RTSPropsData _data = new();

    public void PassInStorageData(RTSPropsData data) => _data = data;

    /// <summary>A prop never seen before gets its record here, at level 1 without copies.</summary>
    public (int Level, int Count) GetPropLevel_CountItem(int propID)
    {
        var record = Record(propID);
        return (record.PropLevel, record.PropCount);
    }

    public int GetPropLevel(int id) => Record(id).PropLevel;

    public void AddPropCount(int propID, long count)
    {
        GoodNews.GetInstance().GotProp.Raise(propID);
        var record = Record(propID);
        record.PropCount = int.CreateSaturating((long)record.PropCount + int.CreateSaturating(count));
    }

    public void AddPropLevel(int propID, int level) => Record(propID).PropLevel += level;

    /// <summary>Does nothing for a prop without a record.</summary>
    public void SetPropLevel(int propID, int level) => _data.DataDic.GetValueOrDefault(propID)?.PropLevel = level;

    /// <summary>Whether an unspent copy is held.</summary>
    public bool IsOwnSpecificProp(int propID) => _data.DataDic.GetValueOrDefault(propID) is { PropCount: > 0 };

    private RTSPropsItemData Record(int propID)
    {
        if (!_data.DataDic.TryGetValue(propID, out var record))
        {
            _data.DataDic.Add(propID, record = new RTSPropsItemData { PropID = propID, PropLevel = 1 });
        }

        return record;
    }
}
