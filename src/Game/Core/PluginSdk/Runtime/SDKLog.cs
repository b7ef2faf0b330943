using System.Collections.Concurrent;
using System.Globalization;

namespace VURUD.Plugin;

/// <summary>Writes log lines that begin with a tag, and only while it is enabled. Each tag has one logger, for any thread.</summary>
public sealed class SDKLog
{
    public const string DefaultLog = "Kelvo";

    private static readonly ConcurrentDictionary<string, SDKLog> Loggers = [];

    private readonly string _prefix;

    private SDKLog(string tag) => _prefix = tag.Length == 0 || tag.StartsWith('[') ? tag : $"[QuendrilSDK {tag}] ";

    public bool LogEnable { get; private set; }

    /// <summary>The logger of a tag; <paramref name="enable"/> only counts when this is the first request for it.</summary>
    public static SDKLog GetInstance(string? tag = null, bool enable = false) =>
        Loggers.GetOrAdd(tag ?? DefaultLog, static (name, enabled) => new SDKLog(name) { LogEnable = enabled }, enable);

    public void SetLogEnable(bool enable) => LogEnable = enable;

    public void I(string message) => Write(Log.Info, message);

    public void W(string message) => Write(Log.Warning, message);

    public void E(string message) => Write(Log.Error, message);

    /// <summary>Writes the parts as one line; nothing when there are none.</summary>
    public void I(IReadOnlyCollection<string?>? messages) => Write(Log.Info, messages);

    public void W(IReadOnlyCollection<string?>? messages) => Write(Log.Warning, messages);

    public void E(IReadOnlyCollection<string?>? messages) => Write(Log.Error, messages);

    public void IF(string format, params object?[] args) => Write(Log.Info, format, args);

    public void EF(string format, params object?[] args) => Write(Log.Error, format, args);

    public void Exp(Exception error)
    {
        if (LogEnable)
        {
            Log.Error(_prefix + error.Message);
            Log.Exception(error);
        }
    }

    public string BuildMsg(IReadOnlyCollection<string?>? messages) =>
        _prefix + (messages is { Count: > 0 } ? string.Concat(messages) : "no log message");

    private void Write(Action<string> level, string message)
    {
        if (LogEnable)
        {
            level(_prefix + message);
        }
    }

    private void Write(Action<string> level, IReadOnlyCollection<string?>? messages)
    {
        if (LogEnable && messages is { Count: > 0 })
        {
            level(BuildMsg(messages));
        }
    }

    private void Write(Action<string> level, string format, object?[] args)
    {
        if (LogEnable)
        {
            level(_prefix + string.Format(CultureInfo.InvariantCulture, format, args));
        }
    }
}
