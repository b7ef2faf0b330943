/*
 * Plays side levels of different types and checks their settlement, their result screen and the
 * way back to the main line. The constructor registers a Recorder for each mode interface, so a
 * settlement talks to proxies that note its commands in _calls and queue its callbacks in
 * _openWindows. Enter builds a level of the wanted type and goes there, and Play also waits for
 * the time limit to judge it. CloseWindowsUntilBack then releases the queued callbacks until the
 * first main level is running again.
 */
using System.Reflection;
using static GameConstants;

/// <summary>Each mode is a recording stand-in here; the tests hold the settlements to what they ask of it and to their way back.</summary>
public sealed class ModeSettlementTests : LevelTest
{
    private const int ModeLevel = 900001;

    private readonly List<string> _calls = [];
    private readonly Queue<Action> _openWindows = [];
    private readonly Dictionary<string, Func<object>> _answers = [];

    public ModeSettlementTests()
    {
        // The interfaces are found by the ending of their name, so a new one that ends in "Mode"
        // gets a recorder without a change here.
        foreach (Type port in typeof(LevelModes).Assembly.GetTypes().Where(type => type.IsInterface && type.Name.EndsWith("Mode")))
        {
            Register(port);
        }
    }

    [Theory]
    [InlineData(LEVEL_TYPE_GM_SKILL, true, "")]
    [InlineData(77, true, "")]
    public void ASideLevelIsBookedOnceAndLeadsBackToTheMainLineEvenWithoutAServer(int levelType, bool isWon, string calls)
    {
        Play(levelType, isWon);

        // The check runs repeatedly and closes one window at a time, so a window opened by the
        // closing of another is reached too.
        Game.Until(CloseWindowsUntilBack, "the main line");

        // An empty string means that no command reached a mode; calls whose names start with "get"
        // are not noted.
        Assert.Equal(calls, string.Join(", ", _calls));
        Assert.Equal((First, LEVEL_MODEL_SEQUENCE), (Helper.CurrentEpisodeIDOfMainType, Helper.CurrentEpisodeMode));
    }

    [Theory]
    [InlineData(LEVEL_TYPE_DESTROYBUILDING, true, true)]
    [InlineData(LEVEL_TYPE_BlocWar, true, false)]
    [InlineData(LEVEL_TYPE_BlocWar, false, true)]
    [InlineData(LEVEL_TYPE_GM_SKILL, true, false)]
    public void SomeFightsFreezeBehindTheirResult(int levelType, bool isWon, bool freezes)
    {
        Play(levelType, isWon);

        // The hero's figure stands for the whole scene: speed 0 means that the fight is frozen
        // behind its result.
        Assert.Equal(freezes, Hero.graphic.Figure!.Speed == 0);
    }

    [Fact]
    public void OnlyTheRolesBehindTheFirstLivingOneGetACopyAndTheyTakeOverInTurn()
    {
        var team = new RelayTeam([100, 101, 102, 103]);
        // After this call index 2 fights and index 3 is the one left waiting. That is why a single
        // copy, that of role 103, is expected, and why two falls lead from index 3 to -1.
        team.RoleDead(1);
        MultiRoleBattles.GetInstance().Field(SingletonManager.GameScope, team);

        Enter(LEVEL_TYPE_UnionBoss, "farewell-1-1", seconds: 30);
        Game.Play(1.4);

        CopyRoleSprite copy = Assert.Single(Units.GetAllSprites().OfType<CopyRoleSprite>());
        Assert.Equal((103 + CopyRoleSprite.IdOffset, false), (copy.TableId, copy.Border.IsRunning));
        // The start position goes by the index in the team, not by the number of copies, so the
        // only copy stands at place 3.
        Assert.Equal(Helper.AreaData!.roleStartPositions![3].X, copy.go.Position.X, 2);

        FellHero();
        Assert.Equal((3, false), (team.GetFirstLivingRoleIndex(), Hero.IsDying));
        Assert.Empty(Units.GetAllSprites().OfType<CopyRoleSprite>());
        FellHero();
        Assert.Equal(-1, team.GetFirstLivingRoleIndex());
    }

    [Fact]
    public void TheEndlessDungeonNamesEachWaveWhileItIsPreparedAndNotAfterItIsLeft()
    {
        Enter(LEVEL_TYPE_ENDLESS_DUNGEON, "biplanes-1", seconds: 90);
        FightIn(1);
        Game.Play(0.5);
        Assert.False(Game.IsShown("UILevelPreviewView"));

        // The area index starts at 0 and the screen counts from 1, so index 2 is shown as "3".
        WinUntil(() => Helper.AreaData!.index == 2, "the third wave");
        Game.Play(0.5);
        Assert.Equal("3", Game.TextOf("UILevelPreviewView/Wave"));

        MSG_LEVEL_TRY_EXIT.Post();
        Game.Play(0.5);
        Assert.False(Game.IsShown("UILevelPreviewView"));
    }

    [Theory]
    [InlineData(LEVEL_TYPE_ROKECT, 3, "3")]
    [InlineData(LEVEL_TYPE_BlocWar, 3, "2")]
    [InlineData(LEVEL_TYPE_BlocWar, 0, "0")]
    public void ADamageFightCountsItsBoxes(int levelType, int boxes, string shown)
    {
        var stages = RocketInstanceAwardCalculate.GetInstance();

        Enter(levelType, "farewell-1-1", seconds: 30);
        Game.Play(0.25);
        stages.ResetTable(LEVEL_TYPE_ROKECT);
        // The damage equals the threshold of the last wanted box, so reaching it exactly is
        // enough. The rocket fight shows all 3, while BlocWar shows one less, 3 - 1 = 2, and stays
        // at 0 without damage. Zero boxes are handled apart because index -1 has no row.
        stages.UpdateTotleDamage(boxes == 0 ? OperationData.Zero : stages.tableDatas.GetDataByIndex(boxes - 1).hp);
        // The updates are called directly, so the counter can catch up with the damage while the
        // clock stands still. Only 0.25 + 0.25 seconds are played, and 30 - 0.5 reads "0:29".
        Enumerable.Range(0, 300).ToList().ForEach(_ => stages.Update());
        Game.Play(0.25);

        Assert.Equal((shown, "0:29"), (Game.TextOf("UILevelMsgView/ScoreText"), Game.TextOf("UILevelMsgView/ClockText")));
    }

    private void Register(Type port)
    {
        var mode = (Recorder)DispatchProxy.Create(port, typeof(Recorder));
        mode.Test = this;
        // The interface is known only at run time, so the generic Register has to be closed over
        // it by reflection.
        typeof(LevelModes).GetMethod(nameof(LevelModes.Register))!.MakeGenericMethod(port).Invoke(null, [mode]);
    }

    private bool CloseWindowsUntilBack()
    {
        if (_openWindows.TryDequeue(out Action? close))
        {
            close();
        }

        return Helper.CurrentEpisodeID == First;
    }

    private static void Enter(int levelType, string field, int seconds, bool timeOutWins = false)
    {
        AddLevels(new LevelTableData
        {
            levelID = ModeLevel,
            levelType = levelType,
            levelResName = field,
            timeLimit = seconds,
            timeLimitOutcome = timeOutWins ? 1 : 0,
        });
        MSG_LEVEL_GOTO_EPISODE_SINGLE.Post(ModeLevel);
    }

    private void Play(int levelType, bool isWon)
    {
        // Listening starts before the level is entered, so no verdict can be missed. The result
        // comes from the outcome set for the time limit, without a fight, and the comparison with
        // a list of one also rules out a second verdict.
        var judged = Record<int>((scope, add) => MSG_EPISODE_JUDGE.Listen(scope, (_, judge) => add(judge)));
        Enter(levelType, "farewell-1-1", seconds: 2, timeOutWins: isWon);
        Game.Until(() => judged.Count > 0, "the time limit", limitSeconds: 2.2);
        Assert.Equal([isWon ? LEVEL_ARE_JUDGE_SUCCESS : LEVEL_ARE_JUDGE_FAIL], judged);
    }

    /// <summary>Notes every command with its plain arguments; windows close a frame later, and the server answers if told to.</summary>
    public class Recorder : DispatchProxy
    {
        internal ModeSettlementTests Test { get; set; } = null!;

        protected override object? Invoke(MethodInfo? method, object?[]? args)
        {
            if (!method!.Name.StartsWith("get", StringComparison.OrdinalIgnoreCase))
            {
                // Only value types are noted, so strings, objects and callbacks drop out: a call
                // with 5, a text and a callback becomes the method name followed by "5".
                Test._calls.Add(string.Join(' ', [method.Name, .. args!.OfType<ValueType>()]));
            }

            if (args!.LastOrDefault() is Delegate callback)
            {
                // A plain Action is queued as it is. Anything else is taken for an Action<bool>
                // and told false, the answer of a failed request; another delegate type would
                // throw when it is called.
                Test._openWindows.Enqueue(callback as Action ?? (() => ((Action<bool>)callback)(false)));
            }

            // A prepared answer wins over the default. Void has to be excluded because it counts
            // as a value type but cannot be instantiated.
            return Test._answers.TryGetValue(method.Name, out Func<object>? answer) ? answer()
                : method.ReturnType.IsValueType && method.ReturnType != typeof(void) ? Activator.CreateInstance(method.ReturnType) : null;
        }
    }
}
