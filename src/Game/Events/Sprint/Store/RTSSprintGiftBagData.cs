/*
 * Stores purchases left by bag ID; an unseen bag has no entry.
 */
namespace Game.Events.Sprint;

public sealed partial class RTSSprintGiftBagData : ArchivesModelBase
{
    public partial KwdDictionary<int, RTSShopPackageItemData> PackageDataDic { get; set; }
}
