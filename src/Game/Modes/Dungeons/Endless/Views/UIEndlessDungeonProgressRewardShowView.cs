/*
 * Refresh reads the proxy afresh and fills the bound parts, so it can be called again after each
 * change.
 */
namespace Game.Modes.Dungeons;

/// <summary>How deep the player has come, and the rewards of the first layer that still has some to claim.</summary>
public sealed class UIEndlessDungeonProgressRewardShowView : Widget
{
    private static EndlessDungeonProxy Store => EndlessDungeonProxy.GetInstance();

    private UIEndlessDungeonProgressRewardShowComponents Parts => field ??= UIEndlessDungeonProgressRewardShowComponents.Bind(this);

    public void Refresh()
    {
        var (layer, wave) = (Store.GetCompletedLayer(), Store.GetCompletedWave());
        Parts.Level.Format(
            "地牢进度文字数字",
            EndlessDungeonHelper.TranslateCompletedLayerToShow(layer, wave),
            EndlessDungeonHelper.TranslateCompletedWaveToShow(layer, wave));
        var (received, last) = (Store.GetReceivedLayer(), EndlessDungeonProxy.Layers.GetMaxLayerID());
        // With nothing received this is layer 1; with the last layer received, the clamp keeps
        // that layer instead of asking for one beyond it.
        Parts.Milestones.Show(EndlessDungeonProxy.Layers.GetItem(Math.Clamp(received + 1, 1, last)));
        // Each received wave index fills half the bar, so index 1 gives 0.5. After the last layer
        // it is simply full.
        Parts.Progress.Value = received >= last ? 1 : Store.GetReceivedWaveIndex() * 0.5f;
    }
}
