namespace Engine;

/// <summary>One line of the log.</summary>
public readonly record struct LogEntry(LogLevel Level, string Text, string StackTrace)
{
    public override string ToString() => StackTrace.Length == 0 ? $"[{Level}] {Text}" : $"[{Level}] {Text}\n{StackTrace}";
}
