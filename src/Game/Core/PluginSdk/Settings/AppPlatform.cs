namespace VURUD.Plugin.CommSettings;

/// <summary>The platforms that an application is registered for.</summary>
public enum AppPlatform
{
    unknownPlatform = 0,
    Android = 1,
    iOS = 2,
    WebGL = 3,
    MacOSX = 4,
}
