namespace Game.Assets;

/// <summary>The detailed log of the asset code, off unless a developer switches it on.</summary>
public static class AssetLogger
{
    private const string Prefix = "asset log : ";

    static AssetLogger() => Stage.Resetting += () => showLog = false;

    public static bool showLog { get; set; }

    public static void Log(string message)
    {
        if (showLog)
        {
            Engine.Log.Info(Prefix + message);
        }
    }

    public static void LogFormat(string format, params object?[] arguments) => Log(string.Format(format, arguments));

    public static void LogErrorFormat(string format, params object?[] arguments)
    {
        if (showLog)
        {
            Engine.Log.Error(Prefix + string.Format(format, arguments));
        }
    }
}
