using System.Reflection;
using static GameConstants;

/// <summary>Each mode is a recording stand-in here; the tests hold the settlements to what they ask of it and to their way back.</summary>
public sealed class ModeSettlementTests : LevelTest
{
    private const int ModeLevel = 900001;

    private readonly List<string> _calls = [];
    private readonly Queue<Action> _openWindows = [];
    private readonly Dictionary<string, Func<object>> _answers = [];
    private bool _serverAnswers;

    public ModeSettlementTests()
    {
        foreach (Type port in typeof(LevelModes).Assembly.GetTypes().Where(type => type.IsInterface && type.Name.EndsWith("Mode")))
        {
            Register(port);
        }

        _answers["GetMaxLevelNumber"] = () => 10;
        _answers["GetLevelNumberOfLevelID"] = () => 3;
        _answers["TryGetDailyReward"] = () => new[] { 902 };
    }

    [Theory]
    [InlineData(LEVEL_TYPE_DIAMOND, true, "SettlementResult True, ShowChooser 2 3")]
    [InlineData(LEVEL_TYPE_FORK, false, "SettlementResult False, ShowChooser 4 3")]
    [InlineData(LEVEL_TYPE_ROKECT, true, "SettlementResult True, ShowChooser 5 1")]
    [InlineData(LEVEL_TYPE_ROKECT, false, "SettlementResult False")]
    [InlineData(LEVEL_TYPE_GM_SKILL, true, "")]
    [InlineData(LEVEL_TYPE_ASSAULTSLIME, true, "AddCompletedProgress, ShowTagChooser")]
    [InlineData(LEVEL_TYPE_ASSAULTSLIME, false, "SettlementResult False, ShowChooser 7 0")]
    [InlineData(LEVEL_TYPE_DESTROYBUILDING, false, "RefreshHighestDamage, ShowResult, RequestRankData")]
    [InlineData(LEVEL_TYPE_BlocWar, true, "ShowResult, ReqBlocInfo")]
    [InlineData(77, true, "")]
    public void ASideLevelIsBookedOnceAndLeadsBackToTheMainLineEvenWithoutAServer(int levelType, bool isWon, string calls)
    {
        Play(levelType, isWon);

        Game.Until(CloseWindowsUntilBack, "the main line");

        Assert.Equal(calls, string.Join(", ", _calls));
        Assert.Equal((First, LEVEL_MODEL_SEQUENCE), (Helper.CurrentEpisodeIDOfMainType, Helper.CurrentEpisodeMode));
    }

    [Theory]
    [InlineData(LEVEL_TYPE_BlocWar, "ShowResult, ReqBlocInfo")]
    public void WithAServerAScoredFightLeadsBackToItsModeAndLeavesNoMask(int levelType, string calls)
    {
        _serverAnswers = true;
        Play(levelType, isWon: false);

        Game.Until(CloseWindowsUntilBack, "the main line");
        Game.Play(0.5);

        Assert.Equal(calls, string.Join(", ", _calls));
        Assert.False(UIManager.GetInstance().PanelIsOpen(nameof(UITopMaskView)));
        Assert.DoesNotContain(Localization.Format("level_no_connection"), UIManager.GetInstance().GetPanelView<UITipsView>().Shown);
    }

    [Theory]
    [InlineData(LEVEL_TYPE_DESTROYBUILDING, true, true)]
    [InlineData(LEVEL_TYPE_BlocWar, true, false)]
    [InlineData(LEVEL_TYPE_BlocWar, false, true)]
    [InlineData(LEVEL_TYPE_ASSAULTSLIME, true, true)]
    [InlineData(LEVEL_TYPE_ROKECT, true, true)]
    [InlineData(LEVEL_TYPE_GM_SKILL, true, false)]
    [InlineData(LEVEL_TYPE_ENDLESS_DUNGEON, false, false)]
    public void SomeFightsFreezeBehindTheirResult(int levelType, bool isWon, bool freezes)
    {
        Play(levelType, isWon);

        Assert.Equal(freezes, Hero.graphic.Figure!.Speed == 0);
    }

    [Fact]
    public void TheLastFightOfAnAssaultBooksTheRunInsteadOfOfferingATag()
    {
        _answers["get_IsProgressAllCompleted"] = () => true;
        _answers["get_CurrentLevel"] = () => 6;
        Play(LEVEL_TYPE_ASSAULTSLIME, isWon: true);

        Game.Until(() => Helper.CurrentEpisodeID == First, "the main line");

        Assert.Equal(["AddCompletedProgress", "SettlementResult True", "ShowChooser 7 6"], _calls);
    }

    [Fact]
    public void OnlyTheRolesBehindTheFirstLivingOneGetACopyAndTheyTakeOverInTurn()
    {
        var team = new RelayTeam([100, 101, 102, 103]);
        team.RoleDead(1);
        MultiRoleBattles.GetInstance().Field(SingletonManager.GameScope, team);

        Enter(LEVEL_TYPE_UnionBoss, "farewell-1-1", seconds: 30);
        Game.Play(1.4);

        CopyRoleSprite copy = Assert.Single(Units.GetAllSprites().OfType<CopyRoleSprite>());
        Assert.Equal((103 + CopyRoleSprite.IdOffset, false), (copy.TableId, copy.Border.IsRunning));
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

        WinUntil(() => Helper.AreaData!.index == 2, "the third wave");
        Game.Play(0.5);
        Assert.Equal("3", Game.TextOf("UILevelPreviewView/Wave"));

        MSG_LEVEL_TRY_EXIT.Post();
        Game.Play(0.5);
        Assert.False(Game.IsShown("UILevelPreviewView"));
    }

    [Theory]
    [InlineData(4, 5)]
    [InlineData(10, 10)]
    public void ANewBestOffersTheLevelAboveIt(int best, int offered)
    {
        _answers["GetMaxCompletedLevel"] = () => _calls.Count > 0 ? best : 3;

        Play(LEVEL_TYPE_GOLDCOIN, isWon: true);

        Assert.Equal($"ShowChooser 3 {offered}", _calls[^1]);
    }

    [Theory]
    [InlineData(LEVEL_TYPE_ENDLESS_DUNGEON, true, "TryUpdateCompleted 0 1, TryGetDailyReward 0 1, ShowMain True")]
    [InlineData(LEVEL_TYPE_ENDLESS_DUNGEON, false, "TryUpdateCompleted 0 0, ShowMain False, TryGetDailyReward 0 0")]
    public void TheEndlessDungeonWaitsForItsScreen(int levelType, bool isWon, string calls)
    {
        Play(levelType, isWon);
        Game.Play(10);
        UIManagerExtension.CloseAllViewsWithoutDefaultMainViews();
        Game.Play(1);
        Assert.Equal((ModeLevel, calls), (Helper.CurrentEpisodeID, string.Join(", ", _calls)));

        UntilNextLevel(MSG_ENDLESS_DUNGEON_TRY_CLOSE_SETTLEMENT.Post);

        Assert.Equal(First, Helper.CurrentEpisodeID);
    }

    [Fact]
    public void ACityBattleHandsItsJudgementBackAndKeepsItsBuffsOnlyWhileItRuns()
    {
        var judges = Record<int>((scope, add) => MSG_GAMESTATE_GOTO_CITYWAR_JUDGE.Listen(scope, judge => add(judge)));
        Play(LEVEL_TYPE_CITYWAR, isWon: false);

        MSG_LEVEL_TRY_EXIT.Post();

        Assert.Equal([LEVEL_ARE_JUDGE_FAIL], judges);
        Assert.Equal(["ActivateBuffs", "RecordBattle 900001 False", "DeactivateBuffs"], _calls);
        Assert.Equal(First, Helper.CurrentEpisodeID);
    }

    [Fact]
    public void AGoldDungeonShowsWhatTheDamageSoFarIsWorth()
    {
        _answers["GetBaseReward"] = () => (OperationData)1000f;
        Enter(LEVEL_TYPE_GOLDCOIN, "first-steps-1", seconds: 90);
        FightIn(Helper.CurrentRealAreaCount);
        MonsterSprite boss = Units.GetMonsters().Single(unit => unit.IsBoss);
        MSG_EPISODE_PAUSE.Post(true);

        boss.Hp = boss.HpMax * (OperationData)0.5f;
        Game.Host.Step(2);

        Assert.Equal("500", Game.TextOf("UILevelMsgView/ScoreText"));
    }

    [Theory]
    [InlineData(LEVEL_TYPE_ROKECT, 3, "3")]
    [InlineData(LEVEL_TYPE_BlocWar, 3, "2")]
    [InlineData(LEVEL_TYPE_BlocWar, 0, "0")]
    public void ADamageFightCountsItsBoxes(int levelType, int boxes, string shown)
    {
        var stages = RocketInstanceAwardCalculate.GetInstance();

        Enter(levelType, "farewell-1-1", seconds: 30);
        stages.ResetTable(LEVEL_TYPE_ROKECT);
        stages.UpdateTotleDamage(boxes == 0 ? OperationData.Zero : stages.tableDatas.GetDataByIndex(boxes - 1).hp);
        Enumerable.Range(0, 300).ToList().ForEach(_ => stages.Update());
        Game.Play(0.5);

        Assert.Equal((shown, "0:29"), (Game.TextOf("UILevelMsgView/ScoreText"), Game.TextOf("UILevelMsgView/ClockText")));
    }

    private void Register(Type port)
    {
        var mode = (Recorder)DispatchProxy.Create(port, typeof(Recorder));
        mode.Test = this;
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
                Test._calls.Add(string.Join(' ', [method.Name, .. args!.OfType<ValueType>()]));
            }

            if (args!.LastOrDefault() is Delegate callback)
            {
                Test._openWindows.Enqueue(callback as Action ?? (() => ((Action<bool>)callback)(Test._serverAnswers)));
            }

            return Test._answers.TryGetValue(method.Name, out Func<object>? answer) ? answer()
                : method.ReturnType.IsValueType && method.ReturnType != typeof(void) ? Activator.CreateInstance(method.ReturnType) : null;
        }
    }
}
