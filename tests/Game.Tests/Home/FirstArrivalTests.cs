/*
 * Plays the first visit to the street on a launched game, then restarts that game to see what it
 * remembers. EnterWithStory begins a quick start with the story unmuted and returns a list of
 * opened UIWorld views. Its handler keeps adding to that list after the return, so a later assert
 * also sees views that opened in between.
 */
namespace Game.Tests;

public sealed class FirstArrivalTests
{
    [Fact]
    public void ANewPlayerDropsIntoTownAndHearsTheStoryOnce()
    {
        using var game = TestGame.Launch();
        var opened = EnterWithStory(game);
        game.Until(() => game.IsShown("Narration"), "the story");
        Assert.True(WorldMapProxy.GetInstance().GetWorldMapItemData(1).StartTimeStamp > 0);
        game.Play(0.5);
        game.Tap("UIWorldPlotView/Continue");
        Assert.True(game.IsShown("Narration"), "the first tap only finishes the line");
        game.Tap("UIWorldPlotView/Continue");
        Assert.Equal((true, false), (game.IsShown("LeftPlate"), game.IsShown("RightPlate")));

        game.Host.Press(Key.Escape);
        game.Until(() => LevelHelper.GetInstance().AreaData?.index == 1, "the second stretch of the street");
        // The comparison covers order and count, so a map or story that opened twice would fail
        // here.
        Assert.Equal([nameof(UIWorldMapView), nameof(UIWorldPlotView)], opened);

        game.Restart();
        // A second call hands back a new, empty list, which holds names from after the restart
        // only.
        opened = EnterWithStory(game);
        game.Play(5);
        Assert.Empty(opened);
    }

    [Fact]
    public void AStoryThatWasBrokenOffIsToldBeforeItsLandAndNotOverTheButtons()
    {
        using var game = TestGame.Launch();
        EnterWithStory(game);
        game.Until(() => game.IsShown("Narration"), "the story");
        Assert.False(game.IsShown("UIWorldPlotView/Land"), "the arrival's own picture stands behind it");

        // Restarting while the narration is still unread leaves the story open, so it has to come
        // again.
        game.Restart();
        EnterWithStory(game);
        game.Until(() => game.IsShown("Narration"), "the story again");
        Assert.True(game.IsShown("UIWorldPlotView/Land"));
    }

    private static List<string> EnterWithStory(TestGame game)
    {
        var opened = new List<string>();
        UIManager.GetInstance().OnViewOpen.Add(name =>
        {
            if (name.StartsWith("UIWorld", StringComparison.Ordinal))
            {
                opened.Add(name);
            }
        });
        QuickStart.Begin();
        // Unmuting comes before the wait, so the mute cannot hold the story back once the level
        // state is reached.
        StoryTeller.GetInstance().IsMuted = false;
        game.UntilState(GameConstants.GAME_STATE_LEVEL);
        return opened;
    }
}
