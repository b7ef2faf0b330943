namespace Game.Modes.Towers;

/// <summary>Asks the tower's screen to show the climb from the layer that was just cleared.</summary>
public sealed class UITowerMainModel(bool showClimbingTowerAnimation, int previousLayerNum, int currentLayerNum) : UIModel
{
    public const int NoLayer = -1;

    public bool showClimbingTowerAnimation { get; } = showClimbingTowerAnimation;
    public int previousLayerNum { get; } = previousLayerNum;

    /// <summary><see cref="NoLayer"/> when the top has been cleared.</summary>
    public int currentLayerNum { get; } = currentLayerNum;
}
