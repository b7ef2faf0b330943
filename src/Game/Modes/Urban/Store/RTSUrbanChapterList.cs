namespace Game.Modes.Urban;

public sealed partial class RTSUrbanChapterList : ArchivesModelBase
{
    public partial KwdDictionary<int, RTSUrbanChapter> Data { get; set; }

    /// <summary>Packages bought that the server has not counted yet, by receipt.</summary>
    public partial KwdDictionary<long, int> UnreportedPackages { get; set; }
}
