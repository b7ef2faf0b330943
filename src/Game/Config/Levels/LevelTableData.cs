namespace Game.Config;

/// <summary>One level of the catalogue. Levels are ordered by their headline number, and only within one level type.</summary>
public class LevelTableData
{
    /// <summary>The id that stands for no level, at both ends of a chain.</summary>
    public const int None = -1;

    public int levelID;
    public int levelType;
    public int previousLevelID;
    public int nextLevelID;
    public int levelHeadlineID;
    public int timeLimit;
    public int timeLimitOutcome;
    public string levelName = "";
    public string levelResName = "";
    public string levelTemplateName = "";
    public string levelNumberShowing = "";
    public int dropID;

    public string Name => Localization.Format(levelName);

    /// <summary>"Vanilla Fair 4-31".</summary>
    public string NumberedName => $"{Name} {levelNumberShowing}";

    public static bool operator >(LevelTableData? ld, LevelTableData? rd) =>
        ld != null && rd != null && AreEqualType(ld, rd) && ld.levelHeadlineID > rd.levelHeadlineID;

    public static bool operator <(LevelTableData? ld, LevelTableData? rd) => rd > ld;

    public static bool operator >=(LevelTableData? ld, LevelTableData? rd) => AreEqual(ld, rd) || ld > rd;

    public static bool operator <=(LevelTableData? ld, LevelTableData? rd) => rd >= ld;

    public static bool AreEqualType(LevelTableData ld, LevelTableData rd) => ld.levelType == rd.levelType;

    public static bool AreEqual(LevelTableData? ld, LevelTableData? rd) =>
        ld != null && rd != null && ld.levelHeadlineID == rd.levelHeadlineID;
}
