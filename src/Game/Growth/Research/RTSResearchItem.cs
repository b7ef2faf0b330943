/*
 * Saved progress of one study; ResearchProxy reads a missing entry as level 0.
 */
namespace Game.Growth;

public sealed partial class RTSResearchItem : ArchivesModelBase
{
    public partial int Lv { get; set; }
    public partial bool IsOwned { get; set; }
}
