/// <summary>Which features this version of the game has. What it lacks is never advertised, so no button leads nowhere.</summary>
public static class FeatureCatalogue
{
    private const string ViewColumn = "View";
    private const int LevelsInSight = 2;

    /// <summary>
    /// A feature is built once it marks a jump of its own, or the view named in its row of "system_open" exists; one that names none is.
    /// </summary>
    public static bool IsBuilt(string systemId) =>
        FeatureJumps.HasOwnJump(systemId) || ViewOf(systemId) is not [_, ..] view || UIManager.GetInstance().Views.Exists(view);

    /// <summary>Whether the player can use a feature now: it is built and unlocked.</summary>
    public static bool IsAvailable(string systemId) => IsBuilt(systemId) && SystemManagement.IsSystemOpen(systemId);

    /// <summary>Whether a feature means anything to the player yet: it is available, or only a few levels away.</summary>
    public static bool IsInSight(string systemId) => IsBuilt(systemId) && (SystemManagement.IsSystemOpen(systemId) || OpensSoon(systemId));

    /// <summary>Makes a button the way into a feature; without that feature the button is not shown.</summary>
    public static void JumpsTo(this Button button, string systemId, object? args = null)
    {
        button.Active = FeatureJumps.Exists(systemId);
        button.Clicked.Set(() => UIManagerExtension.InterfaceJumpFunction(systemId, args));
    }

    private static bool OpensSoon(string systemId) =>
        TableDatas.TryGetRow(SystemCsv.TableName, systemId, out var row)
        && row.Int("ConditionOpen0") == (int)SystemConditionType.LEVEL_COMPLETE
        && row.Int("OpenPara0") <= LevelHelper.GetInstance().MaxEpisodeIDOfMainType + LevelsInSight;

    private static string ViewOf(string systemId) =>
        TableDatas.TryGetRow(SystemCsv.TableName, systemId, out var row) && row.Contains(ViewColumn) ? row.Text(ViewColumn) : "";
}
