/*
 * Checks that the floor of the street keeps its place on the screen, and the camera its scale,
 * when the window changes height, in each of three game states. Enter brings the game into the
 * state, then the test resizes the window and reads the camera.
 */
using Game.Events.Fair;
using static Game.Config.GameConstants;

namespace Game.Tests;

public sealed class WindowHeightTests : IDisposable
{
    private readonly TestGame _game = TestGame.Boot();

    /// <summary>
    /// The window is put back first, because a check that fails at height 1200 would otherwise
    /// leave that size behind.
    /// </summary>
    public void Dispose()
    {
        Screen.Resize(540, 960);
        _game.Dispose();
    }

    [Theory]
    [InlineData(GAME_STATE_LEVEL)]
    [InlineData(GAME_STATE_ACTIVITY_THEME)]
    [InlineData(GAME_STATE_STORY)]
    public void AStreetStaysAboveTheDockWhateverBecomesOfTheWindow(int mode)
    {
        Enter(mode);
        // Taller first and then shorter, so both growing and shrinking are covered within one
        // game.
        foreach (var height in (int[])[1200, 960])
        {
            Screen.Resize(540, height);
            _game.Host.Step(2);
            var camera = GameCamera.GetInstance().Camera;
            var lane = camera.WorldToScreen(StreetLayout.FromCanvas(0, StreetLayout.FloorLine)).Y;
            var floor = StreetLayout.FloorLine + StreetLayout.ExtraSky;
            Assert.Equal((floor, StreetLayout.PixelsPerUnit), (MathF.Round(lane), camera.PixelsPerUnit));
        }
    }

    private void Enter(int mode)
    {
        if (mode == GAME_STATE_ACTIVITY_THEME)
        {
            SystemManagement.GetInstance().ActiveOpenSystem(SystemIds.ThemedActivity);
            ActivityThemeSystem.Enter(ActivityThemeSystem.Current);
        }
        else if (mode == GAME_STATE_STORY)
        {
            MSG_GAMESTATE_GOTO_STORY.Post(new GameStoryParameter(SampleFight.Create(), null));
        }

        _game.UntilState(mode);
        _game.Host.Step(2);
    }
}
