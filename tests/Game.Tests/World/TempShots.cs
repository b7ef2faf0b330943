/// <summary>
/// Plays the world map by hand-set steps and saves numbered pictures of it to /tmp, without
/// asserting anything.
/// </summary>
public sealed class TempShots : LevelTest
{
    [Fact]
    public void Shots()
    {
        var n = 0;
        // Plays for t before the picture, so the waits below choose the moments shown; n restarts
        // at 0, so a new run reuses the same file names.
        void S(double t) { Game.Play(t); Photo.Take().Save($"/tmp/j_{n++}.png"); }
        Screen.Resize(540, 960);
        StandOn(10160); UIManagerExtension.CloseAllViewsWithoutDefaultMainViews();
        WorldMapProxy.GetInstance().HandleOldData();
        UIManager.GetInstance().Open<UIWorldMapView>(); S(1);
        UIManager.GetInstance().Close<UIWorldMapView>(); Game.Play(1);
        WorldMapProxy.GetInstance().RecordClear(2);
        StoryTeller.GetInstance().IsMuted = false; MSG_EPISODE_PAUSE.Post(true);
        UIManager.GetInstance().Open<UIWorldMapView>(new UIWorldMapModel(2, 3));
        S(0.8); S(0.8); S(0.9); S(1.5); S(0.55); S(0.6); S(4);
        Game.Tap("UIWorldPlotView/Continue"); Game.Tap("UIWorldPlotView/Continue"); S(3);
        Game.Tap("UIWorldPlotView/Continue"); S(3);
    }
}
