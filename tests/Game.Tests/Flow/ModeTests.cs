/*
 * Checks how the game moves between the street and its modes, and what each mode is handed on
 * entry. The constructor puts one RecordingScene into all modes, so the tests see the parameters
 * in the order scenes were opened and the scene itself catches overlaps. Enter posts the message
 * listed in WaysIn and plays until the state is reached. From there the tests post further
 * messages and compare the final state, the recorded parameters or the stored theme data.
 */
using Game.Events.Fair;
using Game.Modes.Manor;
using Game.Modes.StarryBase;
using static Game.Config.GameConstants;

namespace Game.Tests;

public sealed class ModeTests : IDisposable
{
    private const string EndNotice = "UICommonPopupTipsView";
    private const int ThemeId = 2;

    /// <summary>
    /// These three parameters are shared objects, so the value posted and the value expected from
    /// the scene are the same instance.
    /// </summary>
    private static readonly GameManorParameter ManorVisit = new(7);
    private static readonly GameStarryBaseParameter StarVisit = new(new RoomData { Result = eStarryBaseResultType.Success }, null);
    private static readonly GameStoryParameter Fight = new(SampleFight.Create(), null);

    /// <summary>
    /// Pairs the message that leads into a mode with the parameter its scene must then receive;
    /// null stands for messages that carry none.
    /// </summary>
    private static readonly Dictionary<int, (Action Post, object? Parameter)> WaysIn = new()
    {
        [GAME_STATE_HUNT] = (() => MSG_GAMESTATE_TRANS_2_HUNT.Post(1), 1),
        [GAME_STATE_MINING] = (MSG_GAMESTATE_TRANS_2_MINING.Post, null),
        [GAME_STATE_FISHING] = (MSG_GAMESTATE_GOTO_FISHING.Post, null),
        [GAME_STATE_STORY] = (() => MSG_GAMESTATE_GOTO_STORY.Post(Fight), Fight),
        [GAME_STATE_CITYWAR] = (MSG_GAMESTATE_GOTO_CITYWAR.Post, null),
        [GAME_STATE_MANOR] = (() => MSG_GAMESTATE_GOTO_MANOR.Post(ManorVisit), ManorVisit),
        [GAME_STATE_SHEEP] = (() => MSG_SHEEP_LEVEL_SELECT.Post(3), 3),
        [GAME_STATE_ACTIVITY_THEME] = (() => MSG_GAMESTATE_TRANS_2_ACTIVITY_THEME.Post(ThemeId), ThemeId),
        [GAME_STATE_STARRY_BASE] = (() => MSG_GAMESTATE_TRANS_2_STARRY_BASE.Post(StarVisit), StarVisit),
        [GAME_STATE_PURCHASE_EVENT_MONSTER_STOMP] = (() => MSG_GAMESTATE_TRANS_2_MONSTER_STOMP.Post(4), 4),
    };

    private readonly TestGame _game = TestGame.Boot();
    private readonly RecordingScene _scene = new();
    private readonly RTSActivityThemeItemData _theme;

    /// <summary>
    /// The theme run has to begin before the storage helper is fetched, and the scenes must be
    /// replaced before a test enters a mode.
    /// </summary>
    public ModeTests()
    {
        ThemeSamples.BeginRun();
        _theme = ActivityThemeProxy.CurrentStorageHelper;
        foreach (var mode in GameControl.GetInstance().Modes)
        {
            mode.Scene = _scene;
        }
    }

    public void Dispose() => _game.Dispose();

    /// <summary>
    /// Arrivals counts how often the street is reported on the way out: 1 for modes that pass
    /// through it before the logout, 0 for those that go straight to the login.
    /// </summary>
    [Theory]
    [InlineData(GAME_STATE_HUNT, 1)]
    [InlineData(GAME_STATE_MINING, 1)]
    [InlineData(GAME_STATE_FISHING, 1)]
    [InlineData(GAME_STATE_STORY, 1)]
    [InlineData(GAME_STATE_CITYWAR, 1)]
    [InlineData(GAME_STATE_MANOR, 1)]
    [InlineData(GAME_STATE_SHEEP, 1)]
    [InlineData(GAME_STATE_ACTIVITY_THEME, 0)]
    [InlineData(GAME_STATE_STARRY_BASE, 0)]
    [InlineData(GAME_STATE_PURCHASE_EVENT_MONSTER_STOMP, 0)]
    public void EachModeGetsItsParameterAndLeadsToTheLogoutAtOnceOrByWayOfTheStreet(int mode, int arrivals)
    {
        Enter(mode);
        Assert.Equal([WaysIn[mode].Parameter], _scene.Opened);

        var seen = 0;
        MSG_MAIN_GAME_STATUS_CHANGED.Listen(SingletonManager.UserScope, isOnStreet => seen += isOnStreet ? 1 : 0);
        // All three requests are posted without a frame between them; the logout must still be the
        // one that decides where the game ends up.
        MSG_GAMESTATE_GOTO_SLIME.Post(null);
        MSG_GAMESTATE_TRANS_2_LEVEL.Post();
        MSG_GAMESTATE_TRANS_2_LOGOUT.Post();
        _game.Play(1);

        Assert.Equal((GAME_STATE_LOGIN, false, arrivals), (_game.StateId, _scene.IsOpen, seen));
    }

    [Fact]
    public void OfTwoTransferRequestsInAFrameTheLaterWins()
    {
        MSG_GAMESTATE_TRANS_2_LOGOUT.Post();
        MSG_GAMESTATE_TRANS_2_HUNT.Post(1);
        _game.Host.Step();

        Assert.Equal(GAME_STATE_HUNT, _game.StateId);
        // The street's listener must be gone once the street has been left, or the same message
        // would be answered there again.
        Assert.False(GameNotifycation.GetInstance().HasEventListener(MSG_GAMESTATE_TRANS_2_HUNT));
    }

    [Theory]
    [InlineData(GAME_STATE_STARRY_BASE)]
    [InlineData(GAME_STATE_MANOR)]
    public void AReplayLeadsBackIntoTheModeItWasStartedFrom(int mode)
    {
        Enter(mode);
        Enter(GAME_STATE_STORY);
        // Posts the mode's own message while the fight is running. The scene must have been opened
        // three times, with the mode's parameter before and after the fight's.
        Enter(mode);
        _game.Play(1);

        Assert.Equal(mode, _game.StateId);
        Assert.Equal([WaysIn[mode].Parameter, Fight, WaysIn[mode].Parameter], _scene.Opened);
    }

    [Fact]
    public void AnUnaskedPopUpWaitsForTheWayBackToTheStreet()
    {
        var views = UIManager.GetInstance();
        Enter(GAME_STATE_FISHING);
        // Marked for the queue only, the panel must stay closed in the fishing mode and open by
        // itself once the street is back.
        views.Open<UICheckInView>(new UICheckInModel(1) { onlyInPopupQueue = true });
        _game.Play(1);
        Assert.False(views.PanelIsOpen<UICheckInView>());

        MSG_GAMESTATE_TRANS_2_LEVEL.Post();
        _game.Until(views.PanelIsOpen<UICheckInView>, "the pop-up that waited");
    }

    [Fact]
    public void AJumpInTheMiddleOfAReplayLeadsToTheStreet()
    {
        Enter(GAME_STATE_STORY);
        // Jumping away must also close the fight's scene, not just change the state.
        UIManagerExtension.InterfaceJumpFunction("0");
        _game.Play(1);

        Assert.Equal((GAME_STATE_LEVEL, false), (_game.StateId, _scene.IsOpen));
    }

    [Fact]
    public void ACityWarBattleIsPlayedOnTheMainLevelAndItsOutcomeComesBack()
    {
        Enter(GAME_STATE_CITYWAR);
        // 10105 becomes the current episode on the main level. 42 is not part of the judge message
        // posted later, so the game has to remember it during the battle for it to reappear as
        // articleID.
        MSG_GAMESTATE_GOTO_SLIME_WAR.Post(10105, 42, [100]);
        _game.UntilState(GAME_STATE_LEVEL);
        Assert.Equal(10105, LevelHelper.GetInstance().CurrentEpisodeID);

        MSG_GAMESTATE_GOTO_CITYWAR_JUDGE.Post(LEVEL_ARE_JUDGE_FAIL);
        _game.UntilState(GAME_STATE_CITYWAR);

        // The first entry had no parameter; the return carries the article and the outcome.
        Assert.True(_scene.Opened is [null, CitywarContexts { articleID: 42, judge: LEVEL_ARE_JUDGE_FAIL }]);
    }

    [Theory]
    [InlineData(GAME_STATE_ACTIVITY_THEME)]
    [InlineData(GAME_STATE_MANOR)]
    public void OnlyTheEndOfTheRunningEventSendsThePlayerHomeAndOnlyOnceTheyHaveReadIt(int mode)
    {
        Enter(mode);
        // None of these may end the visit: another theme (3, not 2) closes, the running theme
        // merely reports play, and a different manor activity closes.
        MSG_ACTIVITY_THEME_CHANGE_STATE.Post(ThemeId + 1, ActivityState.CLOSE);
        MSG_ACTIVITY_THEME_CHANGE_STATE.Post(ThemeId, ActivityState.PLAY);
        MSG_MANOR_ACTIVITY_CLOSE.Post(ManorVisit.activityID + 1);
        _game.Play(1);
        Assert.False(_game.IsShown(EndNotice));

        // Both endings are posted whichever mode is running, and each mode must react to its own.
        // For a theme, the CD state already counts as the end.
        MSG_ACTIVITY_THEME_CHANGE_STATE.Post(ThemeId, ActivityState.CD);
        MSG_MANOR_ACTIVITY_CLOSE.Post(ManorVisit.activityID);
        _game.Play(1);
        // The notice alone moves nobody; the state changes after its button is tapped.
        Assert.Equal(mode, _game.StateId);

        _game.Tap(EndNotice + "/Confirm");
        _game.UntilState(GAME_STATE_LEVEL);
    }

    /// <summary>
    /// An unfinished 120110 is played again, a finished one leads to 120111, and a finished 120140
    /// has no successor, so it repeats in loop mode.
    /// </summary>
    [Theory]
    [InlineData(120110, false, 120110, LEVEL_MODEL_SEQUENCE)]
    [InlineData(120110, true, 120111, LEVEL_MODEL_SEQUENCE)]
    [InlineData(120140, true, 120140, LEVEL_MODEL_LOOP)]
    public void AThemeGoesOnAfterALevelThatWasWonAndLoopsItsLast(int level, bool isPassed, int expectedLevel, int expectedMode)
    {
        _theme.CurrentEpisodeID = level;
        if (isPassed)
        {
            // Records the level as won before the theme is entered, since the level to play is
            // settled on entry.
            LevelReminder.GetInstance().AddExperience(level);
        }

        Enter(GAME_STATE_ACTIVITY_THEME);

        Assert.Equal((expectedLevel, expectedMode), (LevelHelper.GetInstance().CurrentEpisodeID, _theme.CurrentEpisodeMode));
    }

    [Fact]
    public void LeavingAThemeNotesTheTimeAndBringsTheMainProgressBack()
    {
        Enter(GAME_STATE_ACTIVITY_THEME);
        MSG_GAMESTATE_TRANS_2_LEVEL.Post();
        _game.UntilState(GAME_STATE_LEVEL);

        Assert.Equal((TimeHelper.GetTimeStamp(), GAME_STATE_LEVEL), (_theme.LastLeaveTime, PropertyManager.GetInstance().GameStateID));
    }

    /// <summary>
    /// 30 seconds hold no whole minute and pay nothing; 179 seconds give 2 minutes; 7200 are cut to
    /// the cap of 3600, which is 60 minutes. An empty cap or a theme never left yields no award.
    /// </summary>
    [Theory]
    [InlineData(30, "3600", null)]
    [InlineData(179, "3600", 2)]
    [InlineData(7200, "3600", 60)]
    [InlineData(7200, "", null)]
    [InlineData(null, "3600", null)]
    public void TimeAwayFromAThemePaysByTheWholeMinuteUpToItsCap(int? secondsAway, string cap, int? minutes)
    {
        TableDatas.LoadCsv(BaseConfig.TableName, $"ID,Parameter1\n10,{cap}");
        // The subtraction binds tighter than ??, so a null secondsAway makes the whole leave time
        // 0.
        _theme.LastLeaveTime = TimeHelper.GetTimeStamp() - secondsAway ?? 0;
        _theme.CurrentEpisodeID = 120101;
        var perMinute = OnHookSystemData.GetTableData(OnHookSystemData.DefaultDropID)!.dropGoldCountPerMin;

        var award = UIActivityThemeOnHookAwardModel.For(_theme);

        // With null minutes both expected values are null, which matches a missing award;
        // otherwise coins are minutes times the table's rate per minute.
        Assert.Equal((minutes?.ToString(), minutes * perMinute.ToFloat()), (award?.time, award?.awardCoinValue.ToFloat()));
    }

    [Fact]
    public void AnotherSheepLevelStartsInPlace()
    {
        Enter(GAME_STATE_SHEEP);
        // Choosing level 4 keeps the state, yet the scene must be closed and opened anew, because
        // Open refuses to run on an open scene.
        MSG_SHEEP_LEVEL_SELECT.Post(4);
        _game.Play(1);

        Assert.Equal(GAME_STATE_SHEEP, _game.StateId);
        Assert.Equal([3, 4], _scene.Opened);
    }

    private void Enter(int mode)
    {
        // The mode must be reachable from the current state, or the wait that follows fails.
        WaysIn[mode].Post();
        _game.UntilState(mode);
    }

    /// <summary>
    /// Loads nothing and keeps the parameters it was given. Its assertions enforce the order Open,
    /// Update, Close for all modes together, since they share one instance: a mode that opens
    /// before the last one has closed, or is updated after closing, fails the test.
    /// </summary>
    private sealed class RecordingScene : IModeScene
    {
        public List<object?> Opened { get; } = [];

        public bool IsOpen { get; private set; }

        public void Open(object? parameter)
        {
            Assert.False(IsOpen);
            IsOpen = true;
            Opened.Add(parameter);
            // Takes the cut-scene panel down on opening, so that it does not stay over the mode.
            UIManager.GetInstance().Close<UICutSceneView>();
        }

        public void Update() => Assert.True(IsOpen);

        public void Close() => IsOpen = false;
    }
}
