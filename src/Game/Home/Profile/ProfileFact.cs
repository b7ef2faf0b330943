using Game.Events.Fair;
using Game.Modes.Mining;

namespace Game.Home;

/// <summary>One statistic of the profile; the text that explains it is its key plus "_tip".</summary>
public sealed record ProfileFact(string NameKey, string Icon, Func<string> Read)
{
    private const int RocketInstanceLevelID = 50001;

    public static IReadOnlyList<ProfileFact> All { get; } =
    [
        new("设置统计文字101", "icon-map", FurthestLevel),
        new("设置统计文字102", "icon-cur-heroegg", Heroes),
        new("设置统计文字103", "icon-ft-relics", Remains),
        new("设置统计文字104", "icon-ft-mine", () => $"<color=#F7F418>{Math.Max(0, MiningProxy.GetInstance().Depth)}</color>m"),
        new("设置统计文字105", "icon-key-rocket", () => $"<color=#81D781>{RocketRecord()}</color>"),
        new("设置统计文字106", "icon-ft-party", Themes),
    ];

    private static string FurthestLevel() => LevelCatalogue.Find(LevelHelper.GetInstance().MaxEpisodeIDOfMainType)?.NumberedName ?? "";

    private static string Heroes()
    {
        var (owned, total) = SystemsManager.GetInstance().roleSystem.GetObtainRoleProgress();
        return $"{owned}/{total}";
    }

    private static string Remains()
    {
        var remains = SystemsManager.GetInstance().Remain;
        return $"{remains.GetUnlockedRemainsCount()}/{remains.GetTotalRemainsCount()}";
    }

    private static string RocketRecord() => LevelRecordProxy.GetInstance().GetLevelRecord(RocketInstanceLevelID) is { } best
        ? OperationData.ReadRTSOperationData(best.Record).ToString()
        : "0";

    private static string Themes()
    {
        var themes = Rows<ActivityThemeTableData_Open>.All;
        return $"{themes.Count(theme => ThemeSouvenirs.HasVisited(theme.type))}/{themes.Count}";
    }
}
