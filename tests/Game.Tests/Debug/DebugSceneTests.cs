/*
 * Drives the debug scene by key presses and by direct calls on its Aid object, then reads the
 * result from the views and proxies. The view must be opened and played for a moment before Aid is
 * used.
 */
using Game.Debug;
using Game.Modes.Fishing;

namespace Game.Tests.Debug;

public sealed class DebugSceneTests : PlayTest
{
    private UIDebugSceneView Scene => Views.GetPanelView<UIDebugSceneView>();

    [Fact]
    public void AStoryWaitsOnceForTheMainScreenAndMarksItsLevel()
    {
        Views.Open<UIDebugSceneView>();
        Game.Play(1);
        (Scene.Aid.input, Scene.Aid.input_str) = (2, "10105");
        // The key is pressed twice, yet the queue may hold a single story afterwards.
        for (var i = 0; i < 2; i++)
        {
            Input.Post(new InputEvent(InputKind.Key, Key: Key.J));
            Game.Play(0.2);
        }

        Views.IsExistInQueue_of_WaitUntilReturnToMainViewScene(nameof(UIWorldPlotView), out var waiting);
        var story = Assert.IsType<UIWorldPlotModel>(Assert.Single(waiting));
        story.callback!();
        // A repeated callback must not enter the level a second time.
        story.callback!();
        Assert.Equal(2, story.storyGroupID);
        Assert.Single(WorldMapProxy.GetInstance().PLayedStoryLevelIDs, "10105");
    }

    [Fact]
    public void TheOperationsWorkOnTheScene()
    {
        Views.Open<UIDebugSceneView>();
        Game.Play(1);
        var aid = Scene.Aid;

        aid.LLL();
        Assert.Equal($"{Scene.Ui.Sample.SiblingIndex}", aid.result);
        aid.AAA();
        Assert.Equal(TimeHelper.FormatTime2String(TimeHelper.GetTimeStamp()), aid.result);
        aid.FFF();
        Assert.Equal("ABC", Scene.Ui.Sample.Text);
        aid.III();
        Assert.Equal(16, FishRestaurantProxy.GetInstance().Data.FishStore.Count());
        aid.DDD();
        // The wheel turns over time, so its angle is compared only after seven seconds, to one
        // decimal.
        Game.Play(7);
        Assert.Equal(aid.angle, Scene.Ui.Wheel.LocalRotation, 1);
        Assert.Equal(GameConstants.DEBUG_MODEL, Scene.Root!.Get<DebugUIRaycastTarget>()!.Switch);
    }
}
