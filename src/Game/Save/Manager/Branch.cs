using SaveBundle = Game.Save.RTSManager.SaveBundle;

namespace Game.Save;

/// <summary>
/// Loading the server's copy starts a new lineage, which the server knows nothing of until an upload succeeds. Until then the device
/// remembers which copy it branched from, so that the next login does not take the same copy again and lose the play in between.
/// </summary>
internal static class Branch
{
    /// <summary>Gives the server's copy a lineage of its own.</summary>
    public static void Start(string userID, SaveBundle remote)
    {
        var lineage = RTSHelper.GenerateUUID();
        Preferences.SetString(Key(userID), Describe(lineage, remote));
        remote.UUID = lineage;
    }

    public static bool Connects(string userID, SaveBundle local, SaveBundle remote) =>
        Preferences.GetString(Key(userID)) == Describe(local.UUID, remote);

    /// <summary>The server has the lineage now.</summary>
    public static void End(string userID)
    {
        Preferences.DeleteKey(Key(userID));
        Preferences.Save();
    }

    private static string Key(string userID) => $"{userID}_save_branch";

    private static string Describe(string? lineage, SaveBundle origin) =>
        FormattableString.Invariant($"{lineage} {origin.UUID} {origin.TimeStamp:R}");
}
