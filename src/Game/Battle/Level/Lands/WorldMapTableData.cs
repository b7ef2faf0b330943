namespace Game.Battle;

/// <summary>One land: a range of main-line levels with its title, pictures, clear reward and the level that leads on from it.</summary>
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
    string[] Houses,
    string Boss);
