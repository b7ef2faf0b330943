namespace Bot;

/// <summary>Writes down what the player has seen and been given, and what must never happen.</summary>
public sealed class Diary(Atlas atlas)
{
    // How long a main task may stand still, and a mode or event be open without paying anything.
    private static readonly TimeSpan Patience = TimeSpan.FromDays(1);

    // The pace of the game lets a street hold out for two whole visits.
    private static readonly TimeSpan PatienceWithStreet = TimeSpan.FromDays(1.5);

    private readonly HashSet<string> _screens = [];
    private readonly HashSet<int> _states = [];
    private readonly Dictionary<string, int> _gains = [];
    private readonly List<string> _complaints = [];
    private readonly Queue<string> _lastTaps = new();
    private (int ID, DateTimeOffset Since, float Progress) _task;
    private int _level;
    private int _taps;
    private string _means = "";

    /// <summary>How often something was bought, used or won.</summary>
    public int Deals { get; private set; }

    public bool HasComplaints => _complaints.Count > 0;

    public void Begin(HeadlessHost host)
    {
        new Analytics(Track).Install();
        MSG_COIN_CHANGED.Listen(SingletonManager.GameScope, (currency, _, operation, _, source) =>
        {
            // A pickaxe comes back by itself.
            if (operation == MonitorOperation.Plus && currency != GameConstants.CURRENCY_TYPE_PICKAXE)
            {
                atlas.Earn(source);
            }
        });
    }

    public void Note(Target target)
    {
        _taps++;
        _lastTaps.Enqueue($"{target}");
        if (_lastTaps.Count > 12)
        {
            _lastTaps.Dequeue();
        }
    }

    /// <summary>The way back to the street ends whatever the player was at.</summary>
    public void ReturnToStreet() => atlas.ReturnToStreet(_lastTaps);

    public void Look(HeadlessHost host)
    {
        Check(host);
        var state = GameControl.GetCurrentStateId();
        _states.Add(state);
        if (state == GameConstants.GAME_STATE_LEVEL)
        {
            _level = LevelHelper.GetInstance().CurrentEpisodeIDOfMainType;
            _means = $"power {UIHelper.FormatAmount(Player.GetInstance().GetCurrentFCV())}, "
                + $"gold {UIHelper.FormatBalance(GameConstants.CURRENCY_TYPE_GOLD)}, "
                + $"diamonds {UIHelper.FormatBalance(GameConstants.CURRENCY_TYPE_DIAMOND)}";
            FollowTask(host.Clock.UtcNow);
            atlas.Look(host.Clock.UtcNow);
        }

        foreach (var view in UIManager.GetInstance().ActiveViews)
        {
            _screens.Add(view.UIName);
            atlas.See(view.UIName);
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

    /// <summary>Notes a fault that the player stands before, with a picture of it.</summary>
    public void Complain(string what)
    {
        var picture = Path.Combine(Path.GetTempPath(), $"bot-{Environment.ProcessId}.png");
        Photo.Take().Save(picture);
        Regret($"{what}\n   after {string.Join(" > ", _lastTaps)}\n   see {picture}");
    }

    /// <summary>Notes a fault that shows only when the player looks back.</summary>
    public void Regret(string what)
    {
        _complaints.Add(what);
        Console.WriteLine($"!! {what}");
    }

    public void EndVisit(TimeSpan age)
    {
        var states = string.Join(" ", _states.Order());
        Console.WriteLine($"day {age.TotalDays:0.0}: level {_level}, task {_task.ID}, {_taps} taps, " +
            $"{_screens.Count} screens, states {states}, {_means}");
    }

    public bool Close(DateTimeOffset now)
    {
        foreach (var place in atlas.Places.Where(place => place.IsNeglected(now, Patience)))
        {
            Regret($"nothing came of {place}\n   after {place.LastTaps}");
        }

        var gains = _gains.OrderByDescending(gain => gain.Value).Select(gain => $"{gain.Key} {gain.Value}");
        Console.WriteLine($"gains: {string.Join(", ", gains)}");
        Console.WriteLine($"seen: {string.Join(", ", _screens.Order())}");
        Console.WriteLine($"places:\n  {string.Join("\n  ", atlas.Places.Where(place => place.IsOpen))}");
        return !HasComplaints;
    }

    // A task that asks for a street moves on with each street on the way there.
    private void FollowTask(DateTimeOffset now)
    {
        var task = TaskSystem.GetInstance().CurrentID_mainTask;
        var isStreet = TaskSystem.GetInstance().GetCurrentTaskTableData() is { taskType: TaskTypeEnum.PassSpecifiedLevel } row
            && LevelCatalogue.TypeOf(row.taskCondition_1) == GameConstants.LEVEL_TYPE_MAIN;
        var progress = isStreet ? _level : TaskSystem.GetInstance().GetTaskProgress(task, TaskModuleEnum.MainTask, out _);
        var isLast = TaskSystem.GetInstance().CurrentStatus_mainTask == TaskStatusEnum.Collected;
        if (isLast || task != _task.ID || progress > _task.Progress)
        {
            _task = (task, now, progress);
        }
        else if (now - _task.Since > (isStreet ? PatienceWithStreet : Patience))
        {
            Complain($"main task {task} has stood still for too long: {TaskSystem.GetInstance().GetCurrentTaskDesc()}");

            // The chores at hand are still finished, and would say it again at every tap.
            _task.Since = now;
        }
    }

    private void Track(string name, IReadOnlyDictionary<string, object?> fields)
    {
        if (name == "Currency" && fields.GetValueOrDefault("currency_source") is { } source)
        {
            Deals += source is CurrencyObtainPass.击杀怪物 ? 0 : 1;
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
