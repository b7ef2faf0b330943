using VURUD.Plugin;

namespace Game.Save;

/// <summary>The archive SDK's log, written only while <see cref="AppConfig.IsDebug"/> is on: its lines hold archived values.</summary>
public static class KwdArchiveLogger
{
    public static SDKLog Logger { get; } = SDKLog.GetInstance("KwdArchive");

    public static void Log(string message) => Logger.I(message);

    /// <summary>For a line that costs something to put together.</summary>
    public static void Log(Func<string> message)
    {
        if (Logger.LogEnable)
        {
            Logger.I(message());
        }
    }

    public static void LogError(string message) => Logger.E(message);
}
