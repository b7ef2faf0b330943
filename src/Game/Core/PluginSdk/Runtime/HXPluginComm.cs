namespace VURUD.Plugin;

/// <summary>The plugin SDK's own logger, which is off until somebody asks for its lines.</summary>
public static class HXPluginComm
{
    public static SDKLog Log { get; } = SDKLog.GetInstance(nameof(HXPluginComm), enable: false);

    /// <summary>Switches the logger on; it stays on, because several callers may want it.</summary>
    public static void SetLogEnable(bool enable) => Log.SetLogEnable(Log.LogEnable || enable);
}
