/// <summary>Which features this version of the game has. What it lacks is never advertised, so no button leads nowhere.</summary>
public static class FeatureCatalogue
{
    private const string ViewColumn = "View";

    /// <summary>
    /// A feature is built once it marks a jump of its own, or the view named in its row of "system_open" exists; one that names none is.
    /// </summary>
    public static bool IsBuilt(string systemId) =>
        FeatureJumps.HasOwnJump(systemId) || ViewOf(systemId) is not [_, ..] view || UIManager.GetInstance().Views.Exists(view);

    /// <summary>Whether the player can use a feature now: it is built and unlocked.</summary>
    public static bool IsAvailable(string systemId) => IsBuilt(systemId) && SystemManagement.IsSystemOpen(systemId);

    /// <summary>Makes a button the way into a feature; without that feature the button is not shown.</summary>
    public static void JumpsTo(this Button button, string systemId, object? args = null)
    {
        button.Active = FeatureJumps.Exists(systemId);
        button.Clicked.Set(() => UIManagerExtension.InterfaceJumpFunction(systemId, args));
    }

    private static string ViewOf(string systemId) =>
        TableDatas.TryGetRow(SystemCsv.TableName, systemId, out var row) && row.Contains(ViewColumn) ? row.Text(ViewColumn) : "";
}
