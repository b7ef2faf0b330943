namespace Game.Config;

/// <summary>Ids and endpoints of the archive service and of the version check, as the settings file gives them.</summary>
public static class SDKConfig
{
    public static string AppID => AppSettings.Get("archive.appId");
    public static string ArchiveSocketUrl => AppSettings.Get("archive.socketUrl");
    public static string ArchiveQueryUrl => AppSettings.Get("archive.queryUrl");
    public static string ArchiveToken => AppSettings.Get("archive.token");
    public static string UPGRADE_URL => ServerAddresses.Instance.Content;
}
