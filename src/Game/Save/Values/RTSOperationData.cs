namespace Game.Save;

/// <summary>The saved form of a big number: mantissa and power of ten.</summary>
public sealed partial class RTSOperationData : ArchivesModelBase
{
    public partial float Number { get; set; }
    public partial int Power { get; set; }
}
