using System.Diagnostics;

namespace Game.Debug;

/// <summary>A named stopwatch for measuring a piece of code; pauses do not count.</summary>
public sealed class ConsumeTimeStatistics(string name)
{
    private readonly Stopwatch _watch = new();

    public void Start() => _watch.Start();

    public void Pause() => _watch.Stop();

    /// <summary>Logs and answers the time measured, and begins again from zero.</summary>
    public string Stop()
    {
        var elapsed = $"{_watch.Elapsed}";
        DebugLog.Error($"{name}: {elapsed}");
        _watch.Reset();
        return elapsed;
    }
}
