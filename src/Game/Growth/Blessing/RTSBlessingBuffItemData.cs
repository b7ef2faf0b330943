/*
 * Saves the progress of one blessing; a new one starts at level 1, the first level that the table
 * check accepts.
 */
namespace Game.Growth;

public sealed partial class RTSBlessingBuffItemData : ArchivesModelBase
{
    public partial int BuffLv { get; set; } = 1;
    public partial long BuffInForceTime { get; set; }
    public partial int BuffExp { get; set; }
    public partial int BuffID { get; set; }
}
