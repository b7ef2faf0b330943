namespace Game.Home;

/// <summary>What the player has done in each land, and which stories they have seen. Ids are kept as decimal text.</summary>
public sealed partial class RTSWorldMapData : ArchivesModelBase
{
    public partial KwdDictionary<string, RTSWorldMapItemData> WorldMapItemsDic { get; set; }

    public partial KwdList<string> PlayedStoryLevelIDs { get; set; }

    /// <summary>Part of the stored form, and always empty.</summary>
    public partial KwdList<string> CollectedAwardChapterIDs { get; set; }
}
