/*
 * Stores the open flags of altars 1 to 4 and the offering count; altar 0 needs no flag.
 */
namespace Game.Growth;

public sealed partial class RTSSacrificeData : ArchivesModelBase
{
    public partial bool Interactable1 { get; set; }
    public partial bool Interactable2 { get; set; }
    public partial bool Interactable3 { get; set; }
    public partial bool Interactable4 { get; set; }
    public partial int SummonCount { get; set; }
}
