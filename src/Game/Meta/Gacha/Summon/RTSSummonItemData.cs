/*
 * Holds one prop type's level and its summons towards the next.
 */
namespace Game.Meta;

public sealed partial class RTSSummonItemData : ArchivesModelBase
{
    public partial int SummonType { get; set; }
    public partial int SummonLevel { get; set; }
    public partial int SummonTimes { get; set; }
}
