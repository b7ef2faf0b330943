namespace Game.Core;

/// <summary>The crash reporter: error lines go to analytics and, with their stack traces, to a file the player can send in.</summary>
public sealed class CrashlyticsInit : CSingleton<CrashlyticsInit>
{
    private const string FileName = "errors.log";
    private const int MaxLinesPerRun = 200;

    private string _userId = "";
    private int _linesWritten;

    public static string FilePath => Path.Combine(Device.Current.DataFolder, FileName);

    public static void SetUser(string? userID)
    {
        if (!string.IsNullOrEmpty(userID))
        {
            Instance._userId = userID;
        }
    }

    /// <summary>Adds a line to the file, which holds the last run that had any.</summary>
    public static void Log(string msg) => Instance.Write(msg);

    [GameStep(GamePhase.Created, 0)]
    private static void HookLog() => Engine.Log.Written += OnLogged;

    private static void OnLogged(LogEntry entry)
    {
        // Lines come from any thread, and analytics is for the main thread only.
        if (entry.Level >= LogLevel.Error)
        {
            // Only here is it still known where a line without an exception comes from.
            var located = entry.StackTrace.Length > 0 ? entry : entry with { StackTrace = Environment.StackTrace };
            Stage.Post(() => Report(located));
        }
    }

    private static void Report(LogEntry entry)
    {
        var debug = GameConstants.DEBUG_MODEL.ToString();
        BIEventHelper.SendPureEvent("log_error", ("debug", debug), ("stackTrace", entry.StackTrace), ("type", entry.Level.ToString()));
        Log($"log_error : debug-{debug},\n{entry.Level},\n{entry.Text},\n{entry.StackTrace}.");
    }

    private void Write(string line)
    {
        if (++_linesWritten > MaxLinesPerRun)
        {
            return;
        }

        try
        {
            Directory.CreateDirectory(Device.Current.DataFolder);
            using var file = new StreamWriter(FilePath, append: _linesWritten > 1);
            file.WriteLine($"{DeviceClock.UtcNow:u} {_userId} {line}");
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            Engine.Log.WarningOnce($"Cannot write {FilePath}: {error.Message}");
        }
    }
}
