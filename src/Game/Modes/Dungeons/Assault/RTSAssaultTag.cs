/*
 * Stores one offered fight: ID finds its AssaultTag row, Entry is its prize.
 */
namespace Game.Modes.Dungeons;

public sealed partial class RTSAssaultTag : ArchivesModelBase
{
    public partial int ID { get; set; }
    public partial RTSEntry Entry { get; set; }
}
