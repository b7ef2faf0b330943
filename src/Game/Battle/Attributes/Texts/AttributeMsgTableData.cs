namespace Game.Battle;

/// <summary>Names, icons and number formats of the attributes, from table "attribute_key".</summary>
public static class AttributeMsgTableData
{
    public const string TableName = "attribute_key";

    public static string? GetNameKey(int attributeID) => Cell(attributeID, "NameKey");

    /// <summary>The attribute's name in the current language.</summary>
    public static string GetName(int attributeID) => GetNameKey(attributeID) is { } key ? Localization.Format(key) : "";

    public static string? GetIconName(int attributeID) => Cell(attributeID, "Icon");

    /// <summary>The attribute whose growth level unlocks this attribute's growth row; 0 for none.</summary>
    public static int GetUnlockRelatedAttributeID(int attributeID) => int.TryParse(Cell(attributeID, "Unlock"), out var id) ? id : 0;

    /// <summary>The level needed there; negative for its maximum.</summary>
    public static int GetUnlockRelatedAttributeLv(int attributeID) => int.TryParse(Cell(attributeID, "UnlockPara"), out var lv) ? lv : 0;

    public static IReadOnlyList<int> GetAllAttributeIDs() => [.. TableDatas.GetRows(TableName).Select(row => row.IntID)];

    /// <summary>The attribute ids by display group, groups in the order first met.</summary>
    public static ILookup<string, int> GetAllAttributeGroup() => GetAllAttributeIDs().ToLookup(id => Cell(id, "Type") ?? "");

    public static bool IsFormatWithPercentage(int attributeID) => Cell(attributeID, "ValueType") == "1";

    public static string FormatAttributeValue(int attributeID, float value) =>
        IsFormatWithPercentage(attributeID) ? UIHelper.FormatPercent(value, "N3") : $"{value:N3}";

    public static string FormatAttributeValue_2(int attributeID, float value) =>
        IsFormatWithPercentage(attributeID) ? UIHelper.FormatPercent(value, "N2") : $"{value:N2}";

    public static string FormatAttributeValue_PercentSymbol(float value) => UIHelper.FormatPercent(value, "N1");

    /// <summary>A fraction as a percentage with unit letters.</summary>
    public static string FormatPercent(OperationData value) => (value * OperationData.Create(1, 2)).ToString() + "%";

    public static string? ConditionOfShow(int attributeID) => Cell(attributeID, "ShowCondition");

    /// <summary>The text of a value in the player's attribute list; none when the list leaves the attribute out.</summary>
    public static string? FormatForList(int attributeID, OperationData value)
    {
        var isShown = ConditionOfShow(attributeID) switch
        {
            "-1" => false,
            "1" or "3" => value.GreaterThanZero,
            "2" => value > OperationData.One,
            _ => !value.IsZero,
        };
        return isShown ? FormatValue(attributeID, value) : null;
    }

    /// <summary>The text of a value wherever attributes are listed; some bonuses are told as the whole factor.</summary>
    public static string FormatValue(int attributeID, OperationData value)
    {
        var shown = ConditionOfShow(attributeID) == "1" ? value + OperationData.One : value;
        return IsFormatWithPercentage(attributeID) ? FormatPercent(shown) : shown.ToString();
    }

    private static string? Cell(int attributeID, string column) => TableDatas.GetData(TableName, attributeID, column);
}
