using Desktop;

namespace Bot;

/// <summary>One player's days, on one save: two visits a day, each from the title screen on.</summary>
public sealed class Life(int seed)
{
    private const int VisitsPerDay = 2;
    private static readonly TimeSpan FirstVisit = TimeSpan.FromMinutes(60);
    private static readonly TimeSpan LaterVisit = TimeSpan.FromMinutes(20);

    private readonly Diary _diary = new();
    private readonly Habits _habits = new(seed);

    /// <summary>Raised when the game has been started for a visit.</summary>
    public event Action? Began;

    /// <summary>Raised at the end of a visit, while the game still runs.</summary>
    public event Action? Ending;

    public bool Play(int days)
    {
        var folder = Directory.CreateTempSubdirectory("bot-").FullName;
        var clock = new ManualClock(new DateTimeOffset(2026, 3, 4, 8, 0, 0, TimeSpan.Zero));
        var born = clock.UtcNow;
        for (var visit = 0; visit < days * VisitsPerDay && !_diary.HasComplaints; visit++)
        {
            var start = clock.UtcNow;
            Visit(folder, clock, visit, visit == 0 ? FirstVisit : LaterVisit);
            _diary.EndVisit(clock.UtcNow - born);
            clock.Advance(TimeSpan.FromHours(24.0 / VisitsPerDay) - (clock.UtcNow - start));
        }

        Directory.Delete(folder, recursive: true);
        return _diary.Close();
    }

    private void Visit(string folder, ManualClock clock, int visit, TimeSpan length)
    {
        using var host = new HeadlessHost(folder, clock, seed + visit);
        using var server = LocalServer.Start();
        _diary.Begin(host);
        GameRoot.Launch();
        Began?.Invoke();
        new Hands(host, _habits, _diary).Play(length);
        Ending?.Invoke();
        Stage.Quit();
        _diary.Check(host);
    }
}
