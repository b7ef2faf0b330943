namespace Game.Modes.Dungeons;

/// <summary>Names progress by the layer last fought in: after layer 4 and seven waves more, layer 5 and wave 7.</summary>
public static class EndlessDungeonHelper
{
    public static int TranslateCompletedLayerToShow(int layer, int wave) =>
        layer < 1 ? 1 : layer == EndlessDungeonProxy.Layers.GetMaxLayerID() || wave <= 0 ? layer : layer + 1;

    public static int TranslateCompletedWaveToShow(int layer, int wave) => layer < 1
        ? Math.Max(0, wave)
        : layer == EndlessDungeonProxy.Layers.GetMaxLayerID() || wave <= 0 ? EndlessDungeonProxy.Waves : wave;
}
