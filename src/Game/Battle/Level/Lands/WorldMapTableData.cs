namespace Game.Battle;

/// <summary>
/// One land: a range of main-line levels with its title, clear reward and the level that leads on from it. The backgrounds are the streets
/// behind the arrival, in the profile, on the map and behind the clear screen, as rows of "land_look".
/// </summary>
[Table("worldmap")]
public sealed record WorldMapTableData(
    [Field("ID")] int mainLandID,
    [Field("LevelIDMin")] int minLevelID,
    [Field("LevelIDMax")] int maxLevelID,
    [Field("ShowTitle")] string mapTitleKey,
    [Field("Transitions")] int transitions,
    [Field("TransitionsDesc")] string transitionsDesc,
    [Field("DropID")] int dropID_award,
    [Field("BadgeName")] string medalName,
    [Field("ChapterBadge")] string chapterBadge,
    [Field("ShowBG")] int backgroundImage,
    [Field("LeadBG")] int backgroundImage_lead,
    [Field("MapBG")] int backgroundImage_map,
    [Field("ClearBG")] int backgroundImage_settlement,
    string[] Houses,
    string Boss);
