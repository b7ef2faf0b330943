/*
 * Follows the start of the game through its states, from the first step over resource copy, table
 * loading, login and archive to the running game, and also covers logout, restart and failures on
 * the way. Tests of the early states use TestGame.Launch and drive the chain themselves with
 * LogIn, UntilState or QuickStart, while those that need a finished start use TestGame.Boot.
 * Progress is judged by state ids, messages, analytics events and the log.
 */
using static Game.Config.GameConstants;

namespace Game.Tests;

public sealed class BootTests
{
    [Fact]
    public void AFirstStartWalksTheWholeChainWithoutAWarning()
    {
        using var game = TestGame.Launch();
        Assert.Equal(-1, game.StateId);
        game.Host.Step();
        // Recording starts after the first step, so a state entered during that step is missing
        // from the list.
        var entered = RecordStates();
        var heard = new List<string>();
        MSG_GAME_INITIALIZED.Listen(SingletonManager.GameScope, () => heard.Add("tables"));
        MSG_GAME_ARCHIVE_LOADED.Listen(SingletonManager.GameScope, () => heard.Add("archive"));
        MSG_LOGIN_GAME.Listen(SingletonManager.GameScope, () => heard.Add("login"));
        MSG_MAIN_GAME_STATUS_CHANGED.Listen(SingletonManager.GameScope, running => heard.Add($"running {running}"));

        game.LogIn();

        Assert.Equal([2, 3, 5, 4, 6, 9, 7, 19], entered);
        Assert.Equal(["tables", "archive", "login", "running True"], heard);
        var stages = game.Events.Where(sent => sent.Name == "Loading").Select(sent => (int)sent.Parameters["loading_type"]!);
        // These are the loading types in the order they were sent, which is not ascending.
        Assert.Equal([3, 4, 1, 2, 5], stages);
        Assert.Equal("", string.Join('\n', game.Host.Logged));
        game.Play(0.5);
        Assert.False(game.IsShown("UILoadingView") || game.IsShown("UILoadArchiveView") || game.IsShown("UILoginView"));
    }

    [Fact]
    public void ASecondStartCopiesNothingAndFindsTheSameTown()
    {
        using var game = TestGame.Boot();
        var firstPlay = TimeProxy.GetInstance().FirstPlayTimeStamp;
        Assert.Contains(game.Events, sent => sent.Name == "CheckCopyResource_copy");

        // The copy event was present before and must be absent afterwards, so this check relies on
        // the restart beginning with an empty event list.
        game.Restart(away: TimeSpan.FromDays(3));
        game.Play(1);

        Assert.DoesNotContain(game.Events, sent => sent.Name == "CheckCopyResource_copy");
        // Three days went by, but the game was played on only two, and the first play time is
        // kept.
        Assert.Equal((firstPlay, 2), (TimeProxy.GetInstance().FirstPlayTimeStamp, TimeProxy.GetInstance().GetPlayedDays()));
    }

    [Fact]
    public void ALogoutReachesTheLoginInOneStepAndStaysThereUntilTheNextLogin()
    {
        using var game = TestGame.Boot();
        // Sleep mode is switched on before the logout to show that the logout ends it.
        MSG_SYSTEM_SLEEP.Post(true);

        MSG_GAMESTATE_TRANS_2_LOGOUT.Post();
        // One step has to pass through the logout state and already arrive at the login.
        game.Host.Step();
        Assert.Equal((GAME_STATE_LOGOUT, GAME_STATE_LOGIN), (GameControl.GetPreviousStateId(), game.StateId));
        game.Play(5);
        Assert.Equal((GAME_STATE_LOGIN, false), (game.StateId, GameServer.GetInstance().inSleepMode));

        game.LogIn();
        Assert.Equal(0, TimeProxy.GetInstance().GetDaysFromFirstPlay());
    }

    [Fact]
    public void TheLoginIsNotLeftWithoutAUser()
    {
        using var game = TestGame.Launch();
        game.UntilState(GAME_STATE_LOGIN);
        game.Expect("无法获取UserID", "UserID Is NULL or Empty");
        MSG_UI_LOGIN_ALLOW_TO_ENTER_GAME.Post();
        game.Play(2);
        Assert.Equal(GAME_STATE_LOGIN, game.StateId);
    }

    [Fact]
    public void AFailedArchiveLoadReturnsToTheLoginAndTheNextOneStartsTheFeaturesOnce()
    {
        using var game = TestGame.Launch();
        game.Network.Overrides["getrecord"] = TestNetwork.Refusal;
        var firstTry = QuickStart.Begin();
        // Storage as the previous state means that the refused load has been left again. The
        // automatic start is then stopped before the state is checked.
        game.Until(() => GameControl.GetPreviousStateId() == GAME_STATE_STORAGE);
        firstTry.Stop();
        Assert.Equal(GAME_STATE_LOGIN, game.StateId);

        game.Network.Overrides.Clear();
        game.LogIn();
        // The login chain ran twice, but the event may be sent only once, by the attempt that
        // succeeded.
        Assert.Single(game.Events, sent => sent.Name == "Login");
    }

    [Fact]
    public void ADamagedTableIsNamedAndRepairedOnRequest()
    {
        using var game = TestGame.Launch();
        game.UntilState(GAME_STATE_LOGIN);
        // The copy in the persistent folder is damaged after the first start has put it there, so
        // the restart reads the broken table.
        File.WriteAllText(Settings.GetPersistentAssetPath("config_common/CSVAssets/baseconfig.csv"), "cut short");
        game.Restart();

        game.Until(() => game.IsShown("UILoadingView/Retry"));
        Assert.Equal("baseconfig.csv could not be read.", game.TextOf("UILoadingView/Description"));
        game.Host.ClearLog();
        game.Tap("UILoadingView/Retry");
        game.UntilState(GAME_STATE_LOGIN);
    }

    [Fact]
    public async Task AnIncompleteFirstCopyIsReportedAndNeverLeavesItsFolder()
    {
        using var host = new HeadlessHost();
        Settings.PATH_STREAMING = Directory.CreateDirectory(Path.Combine(host.DataFolder, "built-in")).FullName;
        File.WriteAllText(Settings.GetBuildInAssetPath("good"), "");
        File.WriteAllText(Settings.GetBuildInAssetPath("../outside"), "");
        // The good entry stands last on purpose of the check: a missing file and a path outside
        // the folder must make the result false without stopping the rest from being copied.
        File.WriteAllText(
            Settings.GetBuildInAssetPath(Settings.SummaryFile),
            """[{"directory":"missing"},{"directory":"../outside"},{"directory":"good"}]""");

        Assert.False(await new BuiltInFiles().Copy());
        Assert.True(File.Exists(Settings.GetPersistentAssetPath("good")));
        Assert.False(File.Exists(Settings.GetPersistentAssetPath("../outside")));
    }

    /// <summary>
    /// In 63 seconds the half-minute rhythm gives two requests. Replies that are not a number raise
    /// that to seven.
    /// </summary>
    [Theory]
    [InlineData(null, 2)]
    [InlineData("not a number", 7)]
    public void TheClockIsSetEveryHalfMinuteAndSoonerAfterABadReply(string? reply, int requests)
    {
        using var game = TestGame.Boot();
        // The reply is replaced only after the boot, so the start itself still receives a proper
        // time.
        if (reply != null)
        {
            game.Network.Overrides["getservertime"] = TestNetwork.Reply(reply);
        }

        game.Play(63);
        Assert.Equal(requests, game.Network.Requests.Count(name => name == "getservertime"));
    }

    [Fact]
    public void OnlyErrorsReachTheCrashReporter()
    {
        using var game = TestGame.Launch();
        game.Host.Step();
        Log.Warning("only a warning");
        game.Expect("a real problem");
        Log.Error("a real problem");
        game.Host.Step();

        var reported = Assert.Single(game.Events, sent => sent.Name == "log_error").Parameters;
        Assert.Equal("Error", reported["type"]);
        // The trace must name this test, so it has to come from where the error was logged and not
        // from the later step that runs the game.
        Assert.Contains(nameof(OnlyErrorsReachTheCrashReporter), $"{reported["stackTrace"]}");
        Assert.Contains("a real problem", File.ReadAllText(CrashlyticsInit.FilePath));
    }

    /// <summary>
    /// Returns a list that goes on filling as states are entered. Ids without a state are skipped
    /// by OfType, and the assignment replaces an entry handler that was set before.
    /// </summary>
    private static List<int> RecordStates()
    {
        var entered = new List<int>();
        var machine = GameControl.GetInstance().GameStateMachine;
        foreach (var state in Enumerable.Range(1, GAME_STATE_LEVEL).Select(machine.GetState).OfType<GameState>())
        {
            state.OnEntry = (_, _) => entered.Add(state.StateID);
        }

        return entered;
    }
}
