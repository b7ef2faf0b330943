namespace Game.Net;

/// <summary>The client version that last wrote the save.</summary>
public sealed partial class RTSVersion : ArchivesModelBase
{
    public partial string Version { get; set; }
}
