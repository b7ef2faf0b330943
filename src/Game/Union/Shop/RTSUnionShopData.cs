namespace Game.Union;

public sealed partial class RTSUnionShopData : ArchivesModelBase
{
    public partial RTSPVPShopData ShopData { get; set; }
}
