/*
 * Records one timed buff, which ends at BuffStartTime plus BuffVaildTime.
 */
namespace Game.Players;

public sealed partial class RTSGlobalBuffItem : ArchivesModelBase
{
    public partial int BuffType { get; set; }
    public partial long BuffStartTime { get; set; }
    public partial long BuffVaildTime { get; set; }
    public partial string Parameter1 { get; set; } = "";
    public partial string Parameter2 { get; set; } = "";
    /// <summary>
    /// Set by the expiry pass; the entry stays and may run again.
    /// </summary>
    public partial bool HasEnded { get; set; }
}
