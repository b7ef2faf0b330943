/*
 * Describes a constellation by its table row and finds the spirit for mysticId on each access;
 * callers must check it for null before they use its skills.
 */
namespace Game.Growth;

/// <summary>A constellation.</summary>
[Table("collection_group")]
public sealed record CollectionGroupTableData(
    int id, string Bg, string Icon, int Order, string ConstellationKey,
    [Field("MagicElfUnlockStart")] int MagicElfUnlockStar,
    [Field("MagicElf")] int mysticId)
{
    public CollectionMagicelfTableData? Spirit => CollectionTableDatas.GetMysticConfigData(mysticId);
}
