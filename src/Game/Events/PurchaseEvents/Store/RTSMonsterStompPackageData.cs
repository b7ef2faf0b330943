namespace Game.Events.PurchaseEvents;

/// <summary>The chain offers taken in one run of either purchase event.</summary>
public sealed partial class RTSMonsterStompPackageData : ArchivesModelBase
{
    public partial KwdList<int> PackageIDs { get; set; }
}
