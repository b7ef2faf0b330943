/*
 * Saves the altar records, which StrongholdProxy matches to the table.
 */
namespace Game.Modes.Stronghold;

public sealed partial class RTSStronghold : ArchivesModelBase
{
    public partial KwdList<RTSStrongholdEntity> Entities { get; set; }
}
