/*
 * Stores the bag's entries by item id for BackpackProxy.
 */
namespace Game.Rewards;

public sealed partial class RTSBackpackData : ArchivesModelBase
{
    public partial KwdDictionary<int, RTSBackpackItemData> DataDictionary { get; set; }
}
