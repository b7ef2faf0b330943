using static Game.Config.GameConstants;

namespace Game.Growth;

/// <summary>The questions about research that its screen and the castle share.</summary>
public static class UIResearchHelper
{
    private static ResearchProxy Store => ResearchProxy.GetInstance();

    /// <summary>Whether the time of the running research is up; it is completed only on the research screen.</summary>
    public static bool IsTimeUp => Store.IsResearching() && GetLeftTime() < 1;

    public static bool IsItemLock(int tableID) => ResearchBook.Instance.IsItemLock(tableID);

    public static ResearchTableData? GetNextLevel(int tableID) => ResearchBook.Instance.GetNextLevel(tableID);

    public static bool IsAffordable(int tableID) => ResearchBook.Instance.IsAffordable(tableID);

    public static int GetDuration(ResearchTableData level)
    {
        var speed = LevelBonuses.Of(NON_COMBAT_ATTRIBUTE_MINE_RESEARCH_SPEED).ToDouble();
        return (int)(level.StudyCD * TimeHelper.SecondsPerMinute / (speed > 0 ? speed : 1));
    }

    /// <summary>Seconds; 0 or less once the time is up, and -1 when nothing runs.</summary>
    public static long GetLeftTime() => Store.IsResearching() && GetNextLevel(Store.GetResearchingID()) is { } next
        ? Store.GetResearchingTimeStamp() + GetDuration(next) - TimeHelper.GetTimeStamp()
        : -1;

    /// <summary>The diamonds that finish the running research: every started minute counts, and at least one.</summary>
    public static long GetCost() => GetNextLevel(Store.GetResearchingID()) is { } next
        ? Math.Max(1, (GetLeftTime() + TimeHelper.SecondsPerMinute - 1) / TimeHelper.SecondsPerMinute) * next.Diamond
        : int.MaxValue;

    public static float GetValue(int tableID, int level) => ResearchBook.Instance.GetValue(tableID, level);

    public static string GetDesc(int tableID, int level, bool onlyCurLevel) => ResearchBook.Instance.GetDesc(tableID, level, onlyCurLevel);
}
