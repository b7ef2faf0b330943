/*
 * Saves one trait slot: its trait, combo mark and lock.
 */
namespace Game.Growth;

public sealed partial class RTSTraitItem : ArchivesModelBase
{
    public partial int TraitID { get; set; }

    public partial int ComboID { get; set; }

    public partial bool IsLock { get; set; }
}
