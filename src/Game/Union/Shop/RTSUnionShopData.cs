public sealed partial class RTSUnionShopData : ArchivesModelBase
{
    public partial RTSPVPShopData ShopData { get; set; }
}
