namespace Engine;

/// <summary>The log of the process; any thread may write to it.</summary>
public static class Log
{
    private static readonly Lock Gate = new();
    private static readonly HashSet<string> Said = [];

    [ThreadStatic]
    private static bool _writing;

    /// <summary>Raised for every line, on the thread that wrote it; cleared when the stage is reset.</summary>
    public static event Action<LogEntry>? Written;

    /// <summary>The least serious level that is also printed, or null for silence.</summary>
    public static LogLevel? ConsoleLevel { get; set; } = LogLevel.Warning;

    public static void Info(string text) => Write(new LogEntry(LogLevel.Info, text, ""));

    public static void Warning(string text) => Write(new LogEntry(LogLevel.Warning, text, ""));

    public static void Error(string text) => Write(new LogEntry(LogLevel.Error, text, ""));

    public static void WarningOnce(string text)
    {
        if (IsNew(text))
        {
            Warning(text);
        }
    }

    public static void ErrorOnce(string text)
    {
        if (IsNew(text))
        {
            Error(text);
        }
    }

    /// <summary>Logs a failure with the name of what failed; the same failure again, as in every frame, is not repeated.</summary>
    public static void Exception(Exception exception, string? culprit = null)
    {
        var text = $"{(culprit is null ? "" : culprit + " failed: ")}{exception.GetType().Name}: {exception.Message}";
        var trace = exception.InnerException is null ? exception.StackTrace ?? "" : exception.ToString();
        if (IsNew(exception.GetType().Name + culprit + (exception.StackTrace ?? exception.Message)))
        {
            Write(new LogEntry(LogLevel.Exception, text, trace));
        }
    }

    internal static void Reset()
    {
        Written = null;
        lock (Gate)
        {
            Said.Clear();
        }
    }

    private static bool IsNew(string key)
    {
        lock (Gate)
        {
            return Said.Add(key);
        }
    }

    private static void Write(LogEntry entry)
    {
        if (entry.Level >= ConsoleLevel)
        {
            Print(entry);
        }

        // A listener that logs must not call itself.
        if (_writing)
        {
            return;
        }

        _writing = true;
        foreach (var listener in Delegate.EnumerateInvocationList(Written))
        {
            Tell(listener, entry);
        }

        _writing = false;
    }

    // What is printed may go to a terminal that has been closed, or into a file on a full disk.
    private static void Print(LogEntry entry)
    {
        try
        {
            Console.Error.WriteLine(entry);
        }
        catch (IOException)
        {
        }
    }

    // Failures are logged from catch blocks, so one in a listener would end the frame.
    private static void Tell(Action<LogEntry> listener, LogEntry entry)
    {
        try
        {
            listener(entry);
        }
        catch (Exception exception)
        {
            Exception(exception, "A listener of the log");
        }
    }
}
