namespace Game.Modes.Dungeons;

/// <summary>A ware of the endless dungeon's shop; each shelf offers one of its wares at a time.</summary>
/// <param name="QuotaNum">Negative for no limit.</param>
[Table("zombie_dungeon_shop")]
public sealed record EndlessDungeonShopTableData(
    int ID, int ShelfID, int Weights, int QuotaNum, int ItemType, int ItemID, int ItemNum, int Price, int AdID, int Sort)
{
    public DropResultItem Item => new((DropContentItemType)ItemType, ItemID, (long)ItemNum);

    public bool HasVideoLeft => AdID > 0 && !AdProxy.GetInstance().ReachUpperLimit_TodayPlayTimes(AdID);
}
