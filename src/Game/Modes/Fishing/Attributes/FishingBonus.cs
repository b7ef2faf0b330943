namespace Game.Modes.Fishing;

/// <summary>
/// What one source adds to one fishing attribute. As a structure it would have every list and query of it compiled while the first fishing
/// screen opens.
/// </summary>
public sealed record FishingBonus(FishingAttribute Key, float Value)
{
    public string Name => Localization.Format(FishAttributeTableDatas.GetNameKey(Key));

    public string Icon => FishAttributeTableDatas.GetTableData(Key)?.Icon ?? "";

    public string Text => FishAttributeTableDatas.FormatValue(Key, Value);

    /// <summary>The up to two bonuses of a table row; a key of 0 or less stands for none.</summary>
    public static FishingBonus[] Pair(int firstKey, float first, int secondKey, float second) =>
        [.. new FishingBonus[] { new((FishingAttribute)firstKey, first), new((FishingAttribute)secondKey, second) }
            .Where(bonus => bonus.Key > 0)];
}
