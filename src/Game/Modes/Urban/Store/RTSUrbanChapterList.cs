namespace Game.Modes.Urban;

public sealed partial class RTSUrbanChapterList : ArchivesModelBase
{
    public partial KwdDictionary<int, RTSUrbanChapter> Data { get; set; }
}
