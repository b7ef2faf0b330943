using System.Reflection;
using Newtonsoft.Json;

namespace VURUD.Plugin.CommSettings;

/// <summary>Loads settings assets from the packed content.</summary>
public static class SettingLoader
{
    private const BindingFlags StaticFields = BindingFlags.Static | BindingFlags.Public | BindingFlags.FlattenHierarchy;

    private static CommSetting? _commSetting;

    static SettingLoader() => Stage.Resetting += static () => _commSetting = null;

    /// <summary>The settings shared by all of the SDK, or null when the build has none.</summary>
    public static CommSetting? CommSetting => _commSetting ??= PluginRuntimeExtMgr.RuntimeExt.GetCommonSettingType() is { } type
        ? (CommSetting?)Read(type, CommSettings.CommSetting.AssetName)
        : null;

    /// <summary>The asset that the type's "AssetName" names, or else the type itself; null after a log line when it is missing.</summary>
    public static T? Load<T>() where T : BaseSetting
    {
        var name = typeof(T).GetField("AssetName", StaticFields)?.GetValue(null) as string ?? typeof(T).Name;
        var asset = (T?)Read(typeof(T), name);
        if (asset is null)
        {
            HXPluginComm.Log.E($"The resource {name} was not found.");
        }

        return asset;
    }

    private static object? Read(Type type, string name) =>
        ResourceManager.GetInstance().LoadAssetsByResouces<string>($"{HXPluginConst.AssetPath}/{name}.json") is { } json
            ? JsonConvert.DeserializeObject(json, type)
            : null;
}
