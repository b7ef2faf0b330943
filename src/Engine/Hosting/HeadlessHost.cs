using System.Collections.Concurrent;

namespace Engine;

/// <summary>Runs the stage without a window, on a clock of its own and as fast as the processor allows.</summary>
public sealed partial class HeadlessHost : IDisposable
{
    private static readonly DateTimeOffset DefaultStart = new(2026, 3, 4, 10, 0, 0, TimeSpan.Zero);
    private static readonly TimeSpan BackgroundLimit = TimeSpan.FromSeconds(30);

    private readonly ConcurrentQueue<LogEntry> _log = new();
    private readonly bool _ownsFolder;

    /// <summary>Starts on an empty stage; without a data folder it makes a temporary one and removes it afterwards.</summary>
    public HeadlessHost(string? dataFolder = null, ManualClock? clock = null, int seed = 1)
    {
        Stage.Reset();
        _ownsFolder = dataFolder is null;
        DataFolder = dataFolder ?? Directory.CreateTempSubdirectory("headless-").FullName;
        Device.Current = new Device(DataFolder);
        Time.Clock = Clock = clock ?? new ManualClock(DefaultStart);
        Rng.Seed(seed);
        Screen.Resize((int)Screen.DesignWidth / 2, (int)Screen.DesignHeight / 2);
        Log.Written += Record;
    }

    public string DataFolder { get; }

    public ManualClock Clock { get; }

    public double FrameSeconds { get; set; } = 1.0 / 30;

    /// <summary>Whether each frame waits for <see cref="Background"/> work, which makes runs repeatable.</summary>
    public bool WaitsForBackground { get; set; } = true;

    /// <summary>The warnings, errors and exceptions logged so far.</summary>
    public IReadOnlyCollection<LogEntry> Logged => _log;

    public IEnumerable<LogEntry> Exceptions => _log.Where(entry => entry.Level == LogLevel.Exception);

    public void ClearLog() => _log.Clear();

    public void Step(int frames = 1)
    {
        for (var frame = 0; frame < frames; frame++)
        {
            RunFrame(FrameSeconds);
        }
    }

    /// <summary>Plays for so many seconds, frame by frame.</summary>
    public void Advance(double seconds) => Step((int)Math.Ceiling(seconds / FrameSeconds - 1e-6));

    /// <summary>Lets time pass in a single frame, as when the computer slept.</summary>
    public void Skip(TimeSpan time) => RunFrame(time.TotalSeconds);

    /// <summary>Plays until the condition holds; false if it does not within the limit.</summary>
    public bool RunUntil(Func<bool> condition, double limitSeconds = 60)
    {
        var end = Time.RealTime + limitSeconds;
        while (!condition())
        {
            if (Time.RealTime >= end)
            {
                return false;
            }

            Step();
        }

        return true;
    }

    /// <summary>Tears the stage down without warning it; call <see cref="Stage.Quit"/> first for an orderly end.</summary>
    public void Dispose()
    {
        Background.WaitIdle(BackgroundLimit);
        Stage.Reset();
        Background.WaitIdle(BackgroundLimit);
        if (_ownsFolder && Directory.Exists(DataFolder))
        {
            Directory.Delete(DataFolder, recursive: true);
        }
    }

    private void RunFrame(double seconds)
    {
        Clock.Advance(TimeSpan.FromSeconds(seconds));
        Stage.Step(seconds);
        if (WaitsForBackground && !Background.WaitIdle(BackgroundLimit))
        {
            Log.Error($"Background work has not ended after {BackgroundLimit.TotalSeconds} s.");
        }
    }

    private void Record(LogEntry entry)
    {
        if (entry.Level >= LogLevel.Warning)
        {
            _log.Enqueue(entry);
        }
    }
}
