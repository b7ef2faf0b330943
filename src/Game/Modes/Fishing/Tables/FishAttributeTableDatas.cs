namespace Game.Modes.Fishing;

/// <summary>The looks of the fishing attributes. One without a row has no name and is shown as a plain number.</summary>
public static class FishAttributeTableDatas
{
    private const int Percent = 1;
    private const int Float = 2;
    private const int Int = 3;

    public static FishAttributeTableData? GetTableData(FishingAttribute id) => Rows<FishAttributeTableData>.Find((int)id);

    public static string GetNameKey(FishingAttribute id) => GetTableData(id)?.NameKey ?? "";

    public static float GetIntialValue(FishingAttribute id) => GetTableData(id)?.InitialValue ?? 0;

    public static string FormatValue(FishingAttribute id, float value) => GetTableData(id)?.ValueType switch
    {
        Percent => UIHelper.FormatPercent(value, "N1"),
        Float => $"{value:N1}",
        Int => $"{value:N0}",
        _ => $"{value:N3}",
    };
}
