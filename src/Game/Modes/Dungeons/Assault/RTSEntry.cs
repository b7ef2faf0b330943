/*
 * Stores a prize; the AssaultEntry row under ID decides which value counts.
 */
namespace Game.Modes.Dungeons;

public sealed partial class RTSEntry : ArchivesModelBase
{
    public partial int ID { get; set; }
    public partial float BuffValue { get; set; }
    public partial float RingValue { get; set; }
}
