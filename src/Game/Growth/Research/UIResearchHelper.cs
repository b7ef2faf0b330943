using static GameConstants;

/// <summary>The questions about research that its screen and the castle share.</summary>
public static class UIResearchHelper
{
    private static ResearchProxy Store => ResearchProxy.GetInstance();

    /// <summary>Whether the time of the running research is up; it is completed only on the research screen.</summary>
    public static bool IsTimeUp => Store.IsResearching() && GetLeftTime() < 1;

    public static bool IsItemLock(int tableID) =>
        Array.Exists(StudyCacheData.Current.GetParentOfID(tableID), static id => !Store.IsMaxLevel(id));

    public static ResearchTableData? GetNextLevel(int tableID) => StudyCacheData.Current.GetLevel(tableID, Store.GetLevel(tableID) + 1);

    public static bool IsAffordable(int tableID) =>
        GetNextLevel(tableID) is { } next && !IsItemLock(tableID) && CoinProxy.GetInstance().GetNumber(CURRENCY_TYPE_ORE) >= next.StudyCost;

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

    /// <summary>What all levels up to this one add together.</summary>
    public static float GetValue(int tableID, int level) =>
        StudyCacheData.Current.GetLevels(tableID).Take(level).Aggregate(0f, (sum, row) => sum + row.Value);

    /// <summary>The study's effect in words, with the sum up to a level or that level's own share.</summary>
    public static string GetDesc(int tableID, int level, bool onlyCurLevel)
    {
        var study = Rows<StudyRow>.Get(tableID);
        var value = onlyCurLevel ? StudyCacheData.Current.GetLevel(tableID, level)?.Value ?? 0 : GetValue(tableID, level);
        return $"{Localization.Format(study.DescKey)} +{study.Format(value)}";
    }
}
