/// <summary>What the player sees when the archive cannot go on. So far there are no views, so it is logged.</summary>
internal static class ArchiveScreens
{
    public static void BackToLogin() => Log.Info("Back to the login.");

    public static void ShowKickOut(Action onConfirmed) => Stage.Post(onConfirmed);

    public static void ShowForceUpgrade(string version) => UpgradeForceStrategy.ShowForceUpgrade(version);
}
