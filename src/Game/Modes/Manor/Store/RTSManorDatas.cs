namespace Game.Modes.Manor;

/// <summary>The periods by id, and the shop, which outlives them.</summary>
public sealed partial class RTSManorDatas : ArchivesModelBase
{
    public partial KwdDictionary<int, RTSManor> ManorDatas { get; set; }

    public partial RTSPVPShopData ShopData { get; set; }
}
