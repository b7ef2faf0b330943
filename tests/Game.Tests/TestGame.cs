using Game.Debug;

namespace Game.Tests;

/// <summary>
/// The game for one test, in a fresh data folder and on a clock of its own. Disposing it fails the test if an error was logged
/// that the test neither expects nor allows.
/// <c>using var game = TestGame.Light();</c> is for rules, <c>TestGame.Boot()</c> for whatever needs screens, frames or the server.
/// </summary>
public sealed class TestGame : IDisposable
{
    // Long enough for nearly every opening and closing motion.
    private const double SettleSeconds = 0.6;

    private readonly string _folder = Directory.CreateTempSubdirectory("tremor-test-").FullName;
    private readonly Action<TestGame> _start;
    private readonly List<LogEntry> _errors = [];
    private readonly List<string> _expected = [];
    private readonly List<string> _allowed = [];
    private readonly AnalyticsRecorder _analytics = new();
    private TestNetwork? _network;

    private TestGame(DateTimeOffset? now, Action<TestGame> start, Action<string>? fillFolder = null)
    {
        fillFolder?.Invoke(_folder);
        _start = start;
        Host = new HeadlessHost(_folder, now is { } moment ? new ManualClock(moment) : null);
        Start();
    }

    /// <summary>Steps frames, finds and taps widgets and holds the log. A restart replaces it.</summary>
    public HeadlessHost Host { get; private set; }

    /// <summary>The real server, without a socket, on the game's clock.</summary>
    public TestNetwork Network => _network ??= new TestNetwork();

    public int StateId => GameControl.GetCurrentStateId();

    /// <summary>Whether the next login brings its pop-ups, as it does for a player.</summary>
    public bool IsGreeted { get; set; }

    /// <summary>The analytics events since the last start.</summary>
    public List<SentEvent> Events => _analytics.Events;

    /// <summary>What the player has been told in passing since the last start.</summary>
    public List<string> Toasts { get; } = [];

    /// <summary>
    /// Real tables and texts, a new player's archive, timers and day changes; no feature is started and no screen is open.
    /// </summary>
    public static TestGame Light(DateTimeOffset? now = null) => new(now, game =>
    {
        LoadTablesAndEmptyArchive();

        // Nobody is logged in.
        game.Allow("无法获取UserID");
    });

    /// <summary>
    /// The whole game, logged in as a guest and standing on the main level; <paramref name="fillFolder"/> may first put an earlier game's
    /// files into the data folder.
    /// </summary>
    public static TestGame Boot(DateTimeOffset? now = null, Action<string>? fillFolder = null) => new(
        now,
        game =>
        {
            game.LaunchRoot();
            game.LogIn();
        },
        fillFolder);

    /// <summary>The whole game before its first frame, for tests of the way to the main level.</summary>
    public static TestGame Launch(DateTimeOffset? now = null) => new(now, game => game.LaunchRoot());

    /// <summary>Waits for the login screen, logs in as a guest and waits for the main level.</summary>
    public void LogIn()
    {
        var login = QuickStart.Begin();
        StoryTeller.GetInstance().IsMuted = !IsGreeted;
        Until(() => login.IsDone, "the main level");
    }

    /// <summary>
    /// Makes the player one who has passed every unlock, and owns, wears and has raised whatever can be collected. It takes a second
    /// or two, and shows what a new player's few things hide.
    /// </summary>
    public void OwnEverything()
    {
        FastForward.OwnEverything();
        Play(2);
    }

    /// <summary>Unlocks features and puts away the window that says so.</summary>
    public void Unlock(params string[] systemIds)
    {
        Array.ForEach(systemIds, SystemManagement.GetInstance().ActiveOpenSystem);
        Play(0.2);
        UIManager.GetInstance().ClearPopupCache();
        UIManager.GetInstance().Close<UISystemOpenView>();
        Play(1);
    }

    /// <summary>Holds the street's fight, so that only the test earns anything.</summary>
    public static void PauseFight() => MSG_EPISODE_PAUSE.Post(true);

    public static void ResumeFight() => MSG_EPISODE_PAUSE.Post(false);

    /// <summary>
    /// Quits in good order, lets time pass and starts again on the same folder and server; <paramref name="whileClosed"/> may meddle with
    /// the folder in between.
    /// </summary>
    public void Restart(TimeSpan away = default, Action<string>? whileClosed = null)
    {
        Stage.Quit();
        Stop();
        whileClosed?.Invoke(_folder);
        Host.Clock.Advance(away);
        Host = new HeadlessHost(_folder, Host.Clock);
        Start();
    }

    /// <summary>Plays frame by frame.</summary>
    public void Play(double seconds) => Host.Advance(seconds);

    /// <summary>Lets clocks and timers jump ahead in one frame; the battle does not play the time out.</summary>
    public void Skip(TimeSpan time)
    {
        Host.Skip(time);
        Host.Step();
    }

    /// <summary>Plays until the condition holds, and fails with the log if it does not in time.</summary>
    public void Until(Func<bool> condition, string what = "the condition", double limitSeconds = 60)
    {
        if (!Host.RunUntil(condition, limitSeconds))
        {
            Assert.Fail($"Waited {limitSeconds} s in vain for {what}, in state {StateId}.\n{string.Join('\n', Host.Logged.Distinct())}");
        }
    }

    public void UntilState(int stateId) => Until(() => StateId == stateId, $"state {stateId}");

    public bool IsShown(string widget) => Host.FindWidget(widget) != null;

    public string TextOf(string widget) => Host.TextOf(widget);

    /// <summary>Taps a widget by its name, or by "view/name", as a player would.</summary>
    public void Tap(string widget) => Host.Tap(widget);

    /// <summary>Taps one widget after the other, and lets the screen settle after each.</summary>
    public void TapInTurn(params IEnumerable<string> widgets)
    {
        foreach (var widget in widgets)
        {
            Tap(widget);
            Play(SettleSeconds);
        }
    }

    /// <summary>Taps an offer, agrees to its video if it asks, and watches it to the end.</summary>
    public void WatchVideo(string offer)
    {
        Until(() => AdSystem.GetInstance().SDKProxy.IsLoaded(), "a video");
        Tap(offer);
        Play(0.3);
        var views = UIManager.GetInstance();
        if (!views.PanelIsOpen<UIToyTheatreView>())
        {
            Tap($"{(views.PanelIsOpen<UIVideoSummonPopupView>() ? nameof(UIVideoSummonPopupView) : nameof(UIVideoPopupView))}/Video");
        }

        Until(() => !views.PanelIsOpen<UIToyTheatreView>(), "the end of the video");
        Play(0.6);
    }

    /// <summary>Names a part of each error that the test has to provoke.</summary>
    public void Expect(params string[] errors) => _expected.AddRange(errors);

    /// <summary>Names a part of each error that may be logged. Those about requests whose answer the test replaces may be anyway.</summary>
    public void Allow(params string[] errors) => _allowed.AddRange(errors);

    public void Dispose()
    {
        Stop();
        DeleteFolder();
        var surprises = _errors.Where(error => !_expected.Concat(_allowed).Any(error.Text.Contains)).Distinct().ToList();
        Assert.True(surprises.Count == 0, $"The game logged errors:\n{string.Join('\n', surprises)}");
        Assert.All(_expected, part => Assert.Contains(_errors, error => error.Text.Contains(part)));
    }

    // A worker may still be writing its last file.
    private void DeleteFolder()
    {
        for (var attempts = 20; Directory.Exists(_folder); attempts--)
        {
            try
            {
                Directory.Delete(_folder, recursive: true);
            }
            catch (IOException) when (attempts > 0)
            {
                Thread.Sleep(50);
            }
        }
    }

    private static void LoadTablesAndEmptyArchive()
    {
        ResourceManager.GetInstance();
        PackedTables.Load();
        GameSteps.GetInstance().Run(GamePhase.Ceremony);
        RTSManager.GetInstance().StartEmpty();
        Scheduler.Scheduler.GetInstance().AddListeners();
        AdSystem.GetInstance().Init();
        Stage.Root.Add<Clocks>();
    }

    private void LaunchRoot()
    {
        _network = new TestNetwork();
        GameRoot.Launch();
    }

    private void Start()
    {
        Events.Clear();
        Toasts.Clear();
        MSG_UI_TIPSBAR_SHOW.Listen(SingletonManager.GameScope, Toasts.Add);
        _analytics.Install();
        _start(this);
    }

    private void Stop()
    {
        _errors.AddRange(Host.Logged.Where(entry => entry.Level >= LogLevel.Error));
        Host.Dispose();
        _allowed.AddRange(_network?.Replaced ?? []);
        _network?.Dispose();
        _network = null;
    }

    private sealed class Clocks : Component
    {
        protected override void OnUpdate()
        {
            TimeProxy.GetInstance().Update();
            Scheduler.Scheduler.GetInstance().Update();
        }
    }
}
