using VURUD.Plugin.CommSettings;

namespace VURUD.Plugin;

/// <summary>What the plugin SDK asks of the game that carries it.</summary>
public class IPluginRuntimeExt
{
    /// <summary>The type of the settings asset.</summary>
    public virtual Type? GetCommonSettingType() => null;

    /// <summary>The platform to assume while the game runs from a checkout.</summary>
    public virtual AppPlatform GetCurPlatform() => AppPlatform.unknownPlatform;

    public virtual bool IsBuildWithDebug() => false;
}
