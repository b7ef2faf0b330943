namespace VURUD.Plugin;

/// <summary>The plugin SDK's name, version and content folder.</summary>
public static class HXPluginConst
{
    public const string Version = "2.1.0";
    public const string AssetPath = "HXPluginAssets";
}
