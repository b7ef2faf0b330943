namespace Game.Meta;

/// <summary>The state of one currency shop; its feature keeps it inside its own model. The lists go by shelf index.</summary>
public sealed partial class RTSPVPShopData : ArchivesModelBase
{
    private const int MostShelves = 9;

    public partial int RefreshCount { get; set; }
    public partial long RefreshTimestamp { get; set; }

    /// <summary>The purchases of each shelf's ware; on a sequence shelf also the place of its current ware.</summary>
    public partial KwdList<int> BuyWareCount { get; set; }

    public partial int Seed { get; set; }

    /// <summary>0 where nothing is drawn yet.</summary>
    public partial KwdList<int> RandomWareIds { get; set; }

    /// <summary>The day of the last renewal by the calendar; 0 for never.</summary>
    public partial long RefreshDay { get; set; }

    /// <summary>Makes a blank state that of a shop which opens now.</summary>
    public RTSPVPShopData Begin()
    {
        (RefreshTimestamp, Seed) = (TimeHelper.GetTimeStamp(), PVPShop.GetRandomSeed());
        for (var shelf = 0; shelf < MostShelves; shelf++)
        {
            BuyWareCount.Add(0);
            RandomWareIds.Add(0);
        }

        return this;
    }
}
