namespace Game.Config;

/// <summary>Ids and endpoints of the archive service and of the version check, as the settings file gives them.</summary>
public static class SDKConfig
{
    public static string AppID => AppSettings.Get("archive.appId");
    public static string ArchiveSocketUrl => ServerAddresses.Instance.ArchiveSocket;
    public static string ArchiveToken => AppSettings.Get("archive.token");

    /// <summary>The archive service's RSA key: as that server prints it when it starts, or of the server inside this process.</summary>
    public static string ArchivePublicKey =>
        AppSettings.Find("archive.publicKey") is { Length: > 0 } key ? key : ServerAddresses.Instance.LocalArchiveKey();

    /// <summary>A part of the password of the archive's log on the device.</summary>
    public static string ArchivePasswordBase => AppSettings.Get("archive.passwordBase");

    public static string UPGRADE_URL => ServerAddresses.Instance.Content;
}
