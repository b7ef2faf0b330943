namespace Game.Events.PurchaseEvents;

/// <summary>The cents spent in one run of either purchase event, and the steps collected for them.</summary>
public sealed partial class RTSMonsterStompPayRewardData : ArchivesModelBase
{
    public partial float PayValue { get; set; }
    public partial KwdList<int> ReceiveIds { get; set; }
}
