namespace Game.Growth;

public sealed partial class RTSRingSubAttributeData : ArchivesModelBase
{
    public partial string AttributeMark { get; set; } = "";
    public partial float AttributeValue { get; set; }

    /// <summary>One that is not shown counts all the same.</summary>
    public partial bool Display { get; set; }
}
