using Desktop;
using Game.Debug;

namespace Bot;

/// <summary>One player's days, on one save: two visits a day, each from the title screen on.</summary>
public sealed class Life
{
    private const int VisitsPerDay = 2;
    private const int LongestWait = 20;

    // As smooth as a player needs it who looks twice a second.
    private const double FrameSeconds = 1.0 / 15;

    // The way from the title through the intro to the first street.
    private static readonly TimeSpan Arrival = TimeSpan.FromMinutes(2);

    private static readonly TimeSpan FirstVisit = TimeSpan.FromMinutes(60);
    private static readonly TimeSpan LaterVisit = TimeSpan.FromMinutes(20);

    // With nothing left to do but to wait for what the calendar brings.
    private static readonly TimeSpan LongAbsence = TimeSpan.FromDays(2);

    private readonly int _seed;
    private readonly Atlas _atlas = new();
    private readonly Diary _diary;
    private readonly Eyes _eyes;
    private readonly Habits _habits;
    private int _visitsWithAll;
    private bool _isContent;

    /// <summary>Raised when the game has been started for a visit.</summary>
    public event Action? Began;

    /// <summary>Raised at the end of a visit, while the game still runs.</summary>
    public event Action? Ending;

    public Life(int seed)
    {
        var mood = new Random(seed);
        (_seed, _diary, _eyes, _habits) = (seed, new Diary(_atlas), new Eyes(_atlas, mood), new Habits(mood));
    }

    /// <param name="street">Where to start, for a look at later places; the player is as strong as that street asks.</param>
    /// <param name="days">0 for as long as it takes until the last feature has opened and been tried.</param>
    public bool Play(int days, int street = 0)
    {
        var folder = Directory.CreateTempSubdirectory("bot-").FullName;
        var clock = new ManualClock(new DateTimeOffset(2026, 3, 4, 8, 0, 0, TimeSpan.Zero));
        var born = clock.UtcNow;
        for (var visit = 0; !IsOver(days, visit, clock.UtcNow - born) && !_diary.HasComplaints; visit++)
        {
            var start = clock.UtcNow;
            Visit(folder, clock, visit, visit == 0 ? FirstVisit : LaterVisit, visit == 0 ? street : 0);
            _diary.EndVisit(clock.UtcNow - born);
            clock.Advance((_isContent ? LongAbsence : TimeSpan.FromDays(1.0 / VisitsPerDay)) - (clock.UtcNow - start));
        }

        Directory.Delete(folder, recursive: true);
        return _diary.Close(clock.UtcNow);
    }

    private bool IsOver(int days, int visit, TimeSpan age)
    {
        if (days == 0 && visit == LongestWait * VisitsPerDay)
        {
            _diary.Regret($"after {LongestWait} days not every feature has opened");
        }

        return days == 0 ? _visitsWithAll > VisitsPerDay : age >= TimeSpan.FromDays(days);
    }

    private void Visit(string folder, ManualClock clock, int visit, TimeSpan length, int street)
    {
        using var host = new HeadlessHost(folder, clock, _seed + visit) { FrameSeconds = FrameSeconds };
        using var server = LocalServer.Start(_seed + visit);
        _diary.Begin(host);
        GameRoot.Launch();
        Began?.Invoke();
        var hands = new Hands(host, new Fingers(host, _diary), _eyes, _habits, new Tour(_atlas), _atlas, _diary);
        if (street > 0)
        {
            hands.Play(Arrival);
            FastForward.PlayedTo(street);
        }

        hands.Play(length);
        Ending?.Invoke();
        _visitsWithAll += Atlas.IsAllOpen ? 1 : 0;
        _isContent = Atlas.IsAllOpen && TaskSystem.GetInstance().CurrentStatus_mainTask == TaskStatusEnum.Collected
            && !_atlas.Places.Any(place => place.IsWanted);
        Stage.Quit();
        _diary.Check(host);
    }
}
