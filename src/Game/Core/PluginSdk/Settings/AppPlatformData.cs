namespace VURUD.Plugin.CommSettings;

/// <summary>The application's registration for one platform.</summary>
public sealed class AppPlatformData
{
    private const int OtherPlatform = 25;

    [Label("Platform", "The project made for the application in the back office")]
    public AppPlatform Platform { get; set; }

    [Label("App ID", "As the back office gives it")]
    public string? AppID { get; set; }

    public string? UpdateTime { get; set; }

    /// <summary>The number by which build tools call the platform.</summary>
    public int RuntimePlatform => Platform switch
    {
        AppPlatform.Android => 11,
        AppPlatform.iOS => 8,
        AppPlatform.WebGL => 17,
        AppPlatform.MacOSX => 1,
        _ => OtherPlatform,
    };
}
