namespace Game.Growth;

/// <summary>A constellation.</summary>
[Table("collection_group")]
public sealed record CollectionGroupTableData(
    int id, string Bg, string Icon, int Order, string ConstellationKey,
    [Field("MagicElfUnlockStart")] int MagicElfUnlockStar,
    [Field("MagicElf")] int mysticId)
{
    public CollectionMagicelfTableData? Spirit => Rows<CollectionMagicelfTableData>.Find(mysticId);

    public CollectionTableData[] Heroes => [.. Rows<CollectionTableData>.All.Where(hero => hero.GroupID == id)];

    /// <summary>The bonuses with so many stars lit; the screens show the first two.</summary>
    public (AttributeParametersMark Mark, float Value)[] BonusesAt(int stars) =>
        Rows<CollectionLvTableData>.All.FirstOrDefault(row => row.GroupID == id && row.lv == stars)?.markAndValues ?? [];
}
