namespace VURUD.Plugin;

/// <summary>Holds the game's answers to the plugin SDK.</summary>
public static class PluginRuntimeExtMgr
{
    public static IPluginRuntimeExt RuntimeExt { get; } = new PluginRuntimeExt();
}
