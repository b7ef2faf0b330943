/*
 * Saves the bounds in the order that TimeBoundAggregator mirrors, since it removes from both lists
 * by index.
 */
namespace Game.Modes.Stronghold;

public sealed partial class RTSBoundAggregator : ArchivesModelBase
{
    public partial KwdList<RTSTimeBound> TimeBounds { get; set; }
}
