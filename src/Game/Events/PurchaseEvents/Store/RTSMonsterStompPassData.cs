namespace Game.Events.PurchaseEvents;

/// <summary>The pass of one run of an event; it lives in the event's own record and is replaced with it.</summary>
public sealed partial class RTSMonsterStompPassData : ArchivesModelBase
{
    public partial KwdDictionary<int, bool> FreeRewards { get; set; }

    public partial KwdDictionary<int, bool> Vip1Rewards { get; set; }

    public partial KwdDictionary<int, bool> Vip2Rewards { get; set; }

    public partial bool IsVip1 { get; set; }

    public partial bool IsVip2 { get; set; }
}
