namespace Game.Growth;

/// <summary>The day counters of a buff that pays a daily gift.</summary>
public sealed partial class RTSVipReceive : ArchivesModelBase, IGiftDays
{
    public partial long ValidDay { get; set; }
    public partial long ReceiveDay { get; set; }
}
