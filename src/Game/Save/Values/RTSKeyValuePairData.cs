/*
 * Saves one text key and its text value together.
 */
namespace Game.Save;

public sealed partial class RTSKeyValuePairData : ArchivesModelBase
{
    public partial string Key { get; set; }
    public partial string Value { get; set; }
}
