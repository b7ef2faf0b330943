namespace Game.Union;

public sealed partial class RTSUnionShopData : ArchivesModelBase
{
    /// <summary>The ware on each shelf, by the shelf's number.</summary>
    public partial KwdDictionary<int, int> RandomWareIds { get; set; }

    /// <summary>The wares bought on shelves that sell theirs one after another.</summary>
    public partial KwdList<int> WareIds { get; set; }

    public partial RTSPVPShopData ShopData { get; set; }
}
