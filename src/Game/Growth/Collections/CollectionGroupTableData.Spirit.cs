/*
 * Finds the spirit for mysticId anew on each access; the answer may be null.
 */
namespace Game.Roles;

public sealed partial record CollectionGroupTableData
{
    public CollectionMagicelfTableData? Spirit => CollectionTableDatas.GetMysticConfigData(mysticId);
}
