using System.Diagnostics.CodeAnalysis;
using VURUD.Plugin.CommSettings;

namespace Game.Save;

/// <summary>Whose archive the archive SDK keeps, and with which service.</summary>
public static class AppConfig
{
    static AppConfig() => Stage.Resetting += static () =>
    {
        (IsDebug, UserId, DeviceId, Url) = (false, null, null, null);
        UniSdkToken = AppId = PublicKey = null;
    };

    /// <summary>Whether the SDK logs what it does, archived values included.</summary>
    public static bool IsDebug
    {
        get;
        set
        {
            field = value;
            KwdArchiveLogger.Logger.SetLogEnable(value);
        }
    }

    /// <summary>Null while nobody is logged in.</summary>
    public static string? UserId { get; set; }

    public static string? DeviceId { get; set; }

    /// <summary>The websocket address of the service, without a query.</summary>
    public static string? Url { get; set; }

    /// <summary>Enters every signature and is never sent.</summary>
    [AllowNull]
    public static string UniSdkToken { get => field ??= CommSetting?.UniSdkToken ?? ""; set; }

    [AllowNull]
    public static string AppId { get => field ??= CommSetting?.GetAppID(AppPlatform.Android) ?? ""; set; }

    /// <summary>The service's RSA key: Base64 of the DER SubjectPublicKeyInfo.</summary>
    [AllowNull]
    public static string PublicKey { get => field ??= SDKConfig.ArchivePublicKey; set; }

    private static CommSetting? CommSetting => SettingLoader.CommSetting;
}
