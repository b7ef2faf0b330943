/*
 * Holds one common item's count, with its table type.
 */
namespace Game.Rewards;

public sealed partial class RTSBackpackItemData : ArchivesModelBase
{
    public partial int Id { get; set; }
    public partial int Type { get; set; }
    public partial int Number { get; set; }
}
