/*
 * Plays a theme of two chained levels to see how wins, defeats and a new challenge move it along.
 * The constructor registers Chain as the theme, adds both levels and enters the first, so each
 * test starts inside the theme. The level system writes its position and mode into Chain, and the
 * tests compare those with Helper, which also shows that the main line stays where it was.
 */
using static GameConstants;

/// <summary>A theme's chain of two levels, played through the level system.</summary>
public sealed class ThemeLevelTests : LevelTest
{
    private const int Opening = 900101;
    private const int Closing = 900102;

    private readonly Chain _theme = new();

    public ThemeLevelTests()
    {
        // The theme has to be registered before the level is entered, because the level system
        // takes the hero and the stored position from it.
        LevelModes.Register<IThemeLevels>(_theme);
        AddLevels(Level(Opening, next: Closing), Level(Closing, next: LevelTableData.None));
        MSG_LEVEL_GOTO_EPISODE_SINGLE.Post(Opening);
        Game.Host.Step(2);
    }

    /// <summary>
    /// Holds the running level beside the one stored in the theme, so a comparison fails if the two
    /// drift apart.
    /// </summary>
    private (int Level, int Stored, int Mode) Standing => (Helper.CurrentEpisodeID, _theme.CurrentEpisodeID, _theme.CurrentEpisodeMode);

    [Fact]
    public void WinsLeadAlongTheChainAndItsLastLevelLoopsWithoutABossButton()
    {
        UntilNextLevel(winning: true);
        Assert.Equal((Closing, Closing, LEVEL_MODEL_SEQUENCE), Standing);
        Assert.Equal(_theme.RoleID, Hero.TableId);

        UntilNextLevel(winning: true);

        // The closing level has no successor, so its win is still reported as a pass, the second,
        // but the same level starts over in loop mode.
        Assert.Equal((Closing, Closing, LEVEL_MODEL_LOOP), Standing);
        Assert.Equal((2, First), (_theme.Passes, Helper.MaxEpisodeIDOfMainType));
        Assert.Equal((true, false), (Game.IsShown("UILevelMsgView/Loop"), Game.IsShown("UILevelMsgView/Boss")));
    }

    [Fact]
    public void TheVersusBannerShowsTheThemesHero()
    {
        WinUntil(() => UIManager.GetInstance().PanelIsOpen(nameof(UIVSView)), "the banner");
        var shown = UIManager.GetInstance().GetPanelView<UIVSView>().Ui.Role.Figure;
        // Makes sure that the player's own role is another one; otherwise the banner could show
        // the wrong hero unnoticed.
        Assert.NotEqual(RoleProxy.GetInstance().CurrentRoleID, _theme.RoleID);
        Assert.Equal(Hero.graphic.Figure!.Model!.Name, shown);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void ADefeatLoopsTheSameLevelAndBringsAdviceUnlessTheThemeShowsAScreen(bool showsScreen)
    {
        _theme.IsShowingOwnScreen = showsScreen;
        FightIn(0);

        UntilNextLevel(FellHero);

        Assert.Equal((Opening, Opening, LEVEL_MODEL_LOOP), Standing);
        // The defeat turns the theme's own mode to loop, while the mode of the main line stays in
        // sequence.
        Assert.Equal((!showsScreen, LEVEL_MODEL_SEQUENCE), (Game.IsShown("UIChallengeFailedView"), Helper.CurrentEpisodeMode));

        MSG_LEVEL_LAUNCH_CHALLENGE.Post();
        Game.Play(0.5);
        Assert.Equal(LEVEL_MODEL_SEQUENCE, _theme.CurrentEpisodeMode);
    }

    private static LevelTableData Level(int id, int next) => new()
    {
        levelID = id,
        nextLevelID = next,
        levelType = LEVEL_TYPE_ACTIVITY_THEME,
        levelName = "land_name_1",
        levelResName = "first-steps-1",
        timeLimit = -1,
    };

    private sealed class Chain : IThemeLevels
    {
        public int CurrentEpisodeID { get; set; } = Opening;

        public int CurrentEpisodeMode { get; set; }

        public int RoleID => 107;

        public long LastLeaveTime { get; set; }

        public bool IsShowingOwnScreen { get; set; }

        public int Passes { get; private set; }

        public void ReportPassedLevel() => Passes++;
    }
}
