/*
 * Holds what the alchemy saves between sessions: the day's grants, the shop's seed and sales, the
 * running make and the VIP's end. AlchemySystem reads and writes it as Data.
 */
namespace Game.Growth;

public sealed partial class RTSAlchemyData : ArchivesModelBase
{
    public partial bool SystemOpen { get; set; }
    public partial bool RefreshTime { get; set; }
    public partial bool ReagentProductions { get; set; }
    public partial bool SlimeRapidGrowth { get; set; }
    public partial bool HasReceived { get; set; }
    public partial int RefreshSeed { get; set; }

    /// <summary>When the next day begins.</summary>
    public partial long RefreshTimestamp { get; set; }

    /// <summary>
    /// One entry per shop slot, where above 0 means sold. Restock replaces it with ShopSlots zeros.
    /// </summary>
    public partial KwdList<int> BuyCount { get; set; }
    public partial int MakeId { get; set; }

    /// <summary>When the running make ends.</summary>
    public partial long MakeTimestamp { get; set; }

    public partial KwdDictionary<int, int> MakeCount { get; set; }
    public partial int RefreshCount { get; set; }
    public partial int RefreshAdCount { get; set; }
    public partial long VipEndTime { get; set; }
    public partial bool HasReceivedVip { get; set; }
}
