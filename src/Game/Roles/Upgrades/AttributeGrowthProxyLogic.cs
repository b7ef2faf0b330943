namespace Game.Roles;

/// <summary>Reads and changes one saved set of growth levels.</summary>
public sealed class AttributeGrowthProxyLogic
{
    private const int ErrorLevelsConfig = 474;

    private RTSAttributeGrowthData _data = new();
    private bool _useErrorLevel;

    public static bool IsErrorAtttributeID(int attributeID) => AttributeGrowthTableDatas.UnlimitedAttribute.ContainsKey(attributeID);

    public void PassInStorageData(RTSAttributeGrowthData model, bool isMainLevel)
    {
        _data = model;
        _useErrorLevel = isMainLevel && BaseConfig.Int(ErrorLevelsConfig) == 1;
    }

    public int GetLevel(int attributeID) => GetOrAdd(_data.Attribute_Id2Lv, attributeID, 1);

    /// <summary>The levels that do not count for the price. The first query after the switch went on fixes them for good.</summary>
    public int GetErrorLevel(int attributeID) => _useErrorLevel && IsErrorAtttributeID(attributeID)
        ? GetOrAdd(_data.Attribute_Id2Lv_error, attributeID, GetLevel(attributeID) - 1)
        : 0;

    public void AddAttributeLVOriginalData(int attributeID, int addedLvNum) =>
        _data.Attribute_Id2Lv[attributeID] = GetLevel(attributeID) + addedLvNum;

    private static int GetOrAdd(KwdDictionary<int, int> levels, int attributeID, int initial)
    {
        if (!levels.ContainsKey(attributeID))
        {
            levels.Add(attributeID, initial);
        }

        return levels[attributeID];
    }
}
