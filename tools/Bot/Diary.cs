namespace Bot;

/// <summary>Writes down what the player has seen and been given, and what must never happen.</summary>
public sealed class Diary
{
    private static readonly TimeSpan LongestTask = TimeSpan.FromDays(1);

    private readonly HashSet<string> _screens = [];
    private readonly HashSet<int> _states = [];
    private readonly Dictionary<string, int> _gains = [];
    private readonly List<string> _complaints = [];
    private readonly Queue<string> _lastTaps = new();
    private (int ID, DateTimeOffset Since) _task;
    private int _level;
    private int _taps;

    /// <summary>How often something was bought, used or won.</summary>
    public int Deals { get; private set; }

    public bool HasComplaints => _complaints.Count > 0;

    public void Begin(HeadlessHost host) => new Analytics(Track).Install();

    public void Note(Target target)
    {
        _taps++;
        _lastTaps.Enqueue($"{target}");
        if (_lastTaps.Count > 12)
        {
            _lastTaps.Dequeue();
        }
    }

    public void Look(HeadlessHost host)
    {
        Check(host);
        var state = GameControl.GetCurrentStateId();
        _states.Add(state);
        if (state == GameConstants.GAME_STATE_LEVEL)
        {
            _level = LevelHelper.GetInstance().CurrentEpisodeIDOfMainType;
            FollowTask(host.Clock.UtcNow);
        }

        foreach (var view in UIManager.GetInstance().ActiveViews)
        {
            _screens.Add(view.UIName);
        }
    }

    public void Check(HeadlessHost host)
    {
        foreach (var entry in host.Logged.Where(entry => entry.Level >= LogLevel.Error).Distinct())
        {
            Complain($"{entry}");
        }

        host.ClearLog();
    }

    public void Complain(string what)
    {
        _complaints.Add(what);
        Console.WriteLine($"!! {what}\n   after {string.Join(" > ", _lastTaps)}");
    }

    public void EndVisit(TimeSpan age)
    {
        var states = string.Join(" ", _states.Order());
        Console.WriteLine($"day {age.TotalDays:0.0}: level {_level}, task {_task.ID}, {_taps} taps, " +
            $"{_screens.Count} screens, states {states}");
    }

    public bool Close()
    {
        var gains = _gains.OrderByDescending(gain => gain.Value).Select(gain => $"{gain.Key} {gain.Value}");
        Console.WriteLine($"gains: {string.Join(", ", gains)}");
        Console.WriteLine($"seen: {string.Join(", ", _screens.Order())}");
        return !HasComplaints;
    }

    private void FollowTask(DateTimeOffset now)
    {
        var task = TaskSystem.GetInstance().CurrentID_mainTask;
        if (task != _task.ID)
        {
            _task = (task, now);
        }
        else if (now - _task.Since > LongestTask)
        {
            Complain($"main task {task} has stood still for a day: {TaskSystem.GetInstance().GetCurrentTaskDesc()}");
        }
    }

    private void Track(string name, IReadOnlyDictionary<string, object?> fields)
    {
        if (name == "Currency" && fields.GetValueOrDefault("currency_source") is { } source)
        {
            Deals++;
            var key = $"{source}";
            _gains[key] = _gains.GetValueOrDefault(key) + 1;
        }
    }

    private sealed class Analytics(Action<string, IReadOnlyDictionary<string, object?>> track) : ProductAnalytics
    {
        public void Install() => OutsideServices.Instance.ProductAnalytics = this;

        public override void SetSuperProperties(IReadOnlyDictionary<string, object?> properties)
        {
        }

        public override void Track(string name, IReadOnlyDictionary<string, object?> parameters) => track(name, parameters);
    }
}
