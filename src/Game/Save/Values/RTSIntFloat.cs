/*
 * Saves one integer and one float together as a model.
 */
namespace Game.Save;

public sealed partial class RTSIntFloat : ArchivesModelBase
{
    public partial int IntValue { get; set; }
    public partial float FloatValue { get; set; }
}
