/*
 * Saves a big number and an integer as separate fields.
 */
namespace Game.Save;

public sealed partial class RTSNumber : ArchivesModelBase
{
    public partial RTSOperationData OdValue { get; set; }
    public partial int IntValue { get; set; }
}
