using System.Globalization;

namespace VURUD.Plugin.CommSettings;

/// <summary>The plugin SDK's settings: the application's ids and what it needs to talk to the application service.</summary>
public class CommSetting : BaseSetting
{
    public const string AssetName = "VURUDCommonSettings";

    public static AppPlatform CurAppPlatform
    {
        get
        {
            if (GameContent.SourceRoot is not null)
            {
                return PluginRuntimeExtMgr.RuntimeExt.GetCurPlatform();
            }

            return OperatingSystem.IsMacOS() ? AppPlatform.MacOSX
                : OperatingSystem.IsIOS() ? AppPlatform.iOS
                : OperatingSystem.IsAndroid() ? AppPlatform.Android
                : OperatingSystem.IsBrowser() ? AppPlatform.WebGL
                : AppPlatform.unknownPlatform;
        }
    }

    public List<AppPlatformData> PlatformData { get; } = [];

    /// <summary>Enters every signature and is never sent; like all secrets it comes from the settings file.</summary>
    [Label("通用SDK Token")]
    public string UniSdkToken { get; set; } = SDKConfig.ArchiveToken;

    [Label("Game ID")]
    public string? GameID { get; set; }

    [Label("游戏发行地", "1:海外 2:国内")]
    public string? GameIssuePlace { get; set; }

    /// <summary>Stays empty: the key belongs to the service alone.</summary>
    [Label("SDK内部网络请求解密私钥")]
    public string? HttpPrivateKey { get; set; }

    /// <summary>The service's RSA key as PEM text.</summary>
    [Label("SDK内部网络请求加密公钥")]
    public string? HttpPublicKey { get; set; }

    [Label("神策分析地址（正式）")]
    public string? SensorsUrl { get; set; }

    [Label("神策分析地址（测试）")]
    public string? SensorsUrlTest { get; set; }

    public string CurPlatformAppId => GetAppID(CurAppPlatform) ?? "";

    public string? GetAppID(AppPlatform platform) => Find(platform)?.AppID;

    public string? GetUpdateTime(AppPlatform platform) => Find(platform)?.UpdateTime;

    /// <summary>Notes the present time for the platform that build tools call by that number.</summary>
    public void SetUpdateTime(int runtimePlatform)
    {
        if (PlatformData.Find(data => data.RuntimePlatform == runtimePlatform) is { } found)
        {
            found.UpdateTime = DeviceClock.Now.ToString("s", CultureInfo.InvariantCulture);
        }
    }

    private AppPlatformData? Find(AppPlatform platform) => PlatformData.Find(data => data.Platform == platform);
}
