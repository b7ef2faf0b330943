using VURUD.Plugin.CommSettings;

namespace VURUD.Plugin;

/// <summary>This game's answers to the plugin SDK.</summary>
public sealed class PluginRuntimeExt : IPluginRuntimeExt
{
    public override Type GetCommonSettingType() => typeof(CommonSetting);

    public override AppPlatform GetCurPlatform() => AppPlatform.Android;
}
