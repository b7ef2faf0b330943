/*
 * Checks jumps from one feature to another: which are refused with a tip, and what happens when a
 * jump meets a second one or a change of mode. Each test boots its own game with all systems
 * opened and the fight paused, calls InterfaceJumpFunction and plays on before looking at states,
 * panels and toasts. That play is needed because a jump's effect may come after the call has
 * returned.
 */
using Game.Events.Fair;
using Game.Modes.Arena;
using static Game.Config.GameConstants;

namespace Game.Tests;

public sealed class FeatureJumpTests : IDisposable
{
    /// <summary>
    /// Field initialisers run before the constructor body, so the game is up when the constructor
    /// opens the systems.
    /// </summary>
    private readonly TestGame _game = TestGame.Boot();

    public FeatureJumpTests()
    {
        SystemManagement.GetInstance().OpenSystemByGM();
        TestGame.PauseFight();
    }

    public void Dispose() => _game.Dispose();

    /// <summary>
    /// The wrong hero, id + 1, gives one tip and leaves the game in the level state. The right one
    /// changes the state, and the count of tips stays at 1.
    /// </summary>
    [Fact]
    public void OnlyTheHeroOfTheRunningThemeLeadsIntoIt()
    {
        var tips = new List<string>();
        MSG_UI_TIPSBAR_SHOW.Listen(SingletonManager.GameScope, tips.Add);
        ThemeSamples.BeginRun();
        var hero = ActivityThemeProxy.CurrentStorageHelper.SpecialRoleID;

        UIManagerExtension.InterfaceJumpFunction(FeatureJumps.ThemeHero, hero + 1);
        _game.Play(0.5);
        Assert.Equal((1, GAME_STATE_LEVEL), (tips.Count, GameControl.GetCurrentStateId()));

        UIManagerExtension.InterfaceJumpFunction(FeatureJumps.ThemeHero, hero);
        _game.UntilState(GAME_STATE_ACTIVITY_THEME);
        Assert.Single(tips);
    }

    [Fact]
    public void TheWayToTheArenaSaysWhenItPauses()
    {
        // The arena may be open at the start, so time is skipped by the seconds it reports until
        // it says closed; the value is read afresh on each pass.
        while (!ArenaProxy.PvpArenaIsClose().IsClosed)
        {
            _game.Skip(TimeSpan.FromSeconds(ArenaProxy.PvpArenaIsClose().Seconds));
        }

        // Drops earlier toasts, so both checks below concern this jump alone.
        _game.Toasts.Clear();
        UIManagerExtension.InterfaceJumpFunction(SystemIds.Arena);
        _game.Play(0.5);

        Assert.Contains(Localization.Format("tips文字key26"), _game.Toasts);
        Assert.DoesNotContain(Localization.Format("活动结束提示文本"), _game.Toasts);
    }

    /// <summary>
    /// The jump and the change of mode are asked for with no play in between. The jump must not
    /// clear away the screen that the new mode opens.
    /// </summary>
    [Fact]
    public void AModeEnteredRightAfterAJumpKeepsItsScreen()
    {
        UIManagerExtension.InterfaceJumpFunction(SystemIds.Rings);
        MSG_GAMESTATE_TRANS_2_MINING.Post();
        _game.UntilState(GAME_STATE_MINING);
        _game.Play(0.5);

        Assert.True(UIManager.GetInstance().PanelIsOpen("UIMiningView"));
    }

    /// <summary>
    /// Both calls return true, so the result says that a jump was accepted, not that it will run.
    /// The first leaves no trace, while the settings are closed and the rings open.
    /// </summary>
    [Fact]
    public void OfTwoJumpsInOneFrameOnlyTheSecondRuns()
    {
        UIManager.GetInstance().Open<UISettingView>();
        _game.Play(0.5);

        Assert.True(UIManagerExtension.InterfaceJumpFunction(SystemIds.Arena));
        Assert.True(UIManagerExtension.InterfaceJumpFunction(SystemIds.Rings));
        _game.Play(0.5);

        Assert.Equal((false, false, true), (
            UIManager.GetInstance().PanelIsOpen<UISettingView>(), UIManager.GetInstance().PanelIsOpen("UIArenaRankView"),
            UIManager.GetInstance().PanelIsOpen<UIRingView>()));
    }
}
