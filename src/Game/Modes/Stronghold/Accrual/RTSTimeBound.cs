namespace Game.Modes.Stronghold;

/// <summary>A factor that counts for a while, both ends included. Times are local milliseconds.</summary>
public sealed partial class RTSTimeBound : ArchivesModelBase
{
    public partial long ValidFrom { get; set; }
    public partial long ValidTo { get; set; }
    public partial RTSNumber Value { get; set; }
    public partial string Name { get; set; } = "";
}
