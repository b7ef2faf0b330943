namespace Game.Home;

/// <summary>When a feature is worth showing, and the buttons that lead into one.</summary>
public static class FeatureCatalogue
{
    private const int LevelsInSight = 2;

    /// <summary>Whether a feature means anything to the player yet: it is open, or only a few levels away.</summary>
    public static bool IsInSight(string systemId) => SystemManagement.IsSystemOpen(systemId) || OpensSoon(systemId);

    /// <summary>Makes a button the way into a feature; where no jump leads there, the button is not shown.</summary>
    public static void JumpsTo(this Button button, string systemId, object? args = null)
    {
        button.Active = FeatureJumps.Exists(systemId);
        button.Clicked.Set(() => UIManagerExtension.InterfaceJumpFunction(systemId, args));
    }

    private static bool OpensSoon(string systemId) =>
        TableDatas.TryGetRow(SystemCsv.TableName, systemId, out var row)
        && row.Int("ConditionOpen0") == (int)SystemConditionType.LEVEL_COMPLETE
        && row.Int("OpenPara0") <= LevelHelper.GetInstance().MaxEpisodeIDOfMainType + LevelsInSight;
}
