/*
 * Plays fights at the end of a fair's theme and checks where the run stands afterwards. The
 * constructor opens the system, places the run on the last level but one and enters it; the tests
 * then win or lose through the helpers of LevelTest. Each compares the level helper with the saved
 * run, and checks that the main game's own progress is left alone.
 */
using Game.Events.Fair;
using static Game.Config.GameConstants;

namespace Game.Tests;

/// <summary>The last two levels of a theme, played through the level system.</summary>
public sealed class ThemeLevelTests : LevelTest
{
    private const int Opening = 120139;
    private const int Closing = 120140;

    private readonly RTSActivityThemeItemData _theme;

    /// <summary>
    /// The saved level has to be set before Enter, because the theme starts from it. Waiting for
    /// the state and two more steps lets the scene settle before a test acts.
    /// </summary>
    public ThemeLevelTests()
    {
        SystemManagement.GetInstance().ActiveOpenSystem(SystemIds.ThemedActivity);
        _theme = ActivityThemeProxy.CurrentStorageHelper;
        (_theme.CurrentEpisodeID, _theme.FirstEnterActivityThemeScene) = (Opening, false);
        ActivityThemeSystem.Enter(ActivityThemeSystem.Current);
        Game.UntilState(GAME_STATE_ACTIVITY_THEME);
        Game.Host.Step(2);
    }

    /// <summary>
    /// Pairs the level in play with the saved one, so a step that moves only one of them shows up.
    /// </summary>
    private (int Level, int Stored, int Mode) Standing => (Helper.CurrentEpisodeID, _theme.CurrentEpisodeID, _theme.CurrentEpisodeMode);

    [Fact]
    public void WinsLeadAlongTheChainAndItsLastLevelLoopsWithoutABossButton()
    {
        UntilNextLevel(winning: true);
        Assert.Equal((Closing, Closing, LEVEL_MODEL_SEQUENCE), Standing);
        Assert.Equal(_theme.BasicRoleID, Hero.TableId);

        // There is no level after the closing one, so this win keeps the id and only turns the
        // mode from sequence to loop.
        UntilNextLevel(winning: true);

        Assert.Equal((Closing, Closing, LEVEL_MODEL_LOOP), Standing);
        // Each of the two wins logs one event, and the main game's highest level has not moved.
        Assert.Equal((2, First), (Game.Events.Count(sent => sent.Name == "Event"), Helper.MaxEpisodeIDOfMainType));
        Assert.Equal((true, false), (Game.IsShown("UILevelMsgView/Loop"), Game.IsShown("UILevelMsgView/Boss")));
    }

    [Fact]
    public void TheVersusBannerShowsTheThemesHero()
    {
        WinUntil(() => UIManager.GetInstance().PanelIsOpen(nameof(UIVSView)), "the banner");
        var shown = UIManager.GetInstance().GetPanelView<UIVSView>().Ui.Role.Figure;
        // Both heroes must differ first, or the banner could show the main game's hero and still
        // pass.
        Assert.NotEqual(RoleProxy.GetInstance().CurrentRoleID, _theme.BasicRoleID);
        Assert.Equal(Hero.graphic.Figure!.Model!.Name, shown);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void ADefeatLoopsTheSameLevelAndBringsAdviceUnlessTheThemeShowsAScreen(bool showsScreen)
    {
        UIActivityThemeMainView.Switch(showsScreen ? ThemeTab.Learn : ThemeTab.None);
        FightIn(0);

        UntilNextLevel(FellHero);

        Assert.Equal((Opening, Opening, LEVEL_MODEL_LOOP), Standing);
        // The theme's own mode is now loop while the helper's remains sequence. The advice is held
        // back when a tab covers the fight.
        Assert.Equal((!showsScreen, LEVEL_MODEL_SEQUENCE), (Game.IsShown("UIChallengeFailedView"), Helper.CurrentEpisodeMode));

        Assert.Contains(
            new UIChallengeFailedModel(LEVEL_TYPE_ACTIVITY_THEME).FindAdvice(), it => it.Jump == Game_Interface_Activity_Theme_Learn);

        // Taking up the challenge again leads the theme from looping back to sequence.
        MSG_LEVEL_LAUNCH_CHALLENGE.Post();
        Game.Play(0.5);
        Assert.Equal(LEVEL_MODEL_SEQUENCE, _theme.CurrentEpisodeMode);
    }
}
