namespace Game.Events.Fair;

/// <summary>The claims of both tracks by reward id, and whether the paid one is bought.</summary>
public sealed partial class RTSActivityThemePassData : ArchivesModelBase
{
    public partial KwdDictionary<int, bool> VipRewards { get; set; }
    public partial KwdDictionary<int, bool> FreeRewards { get; set; }
    public partial bool IsVip { get; set; }
}
