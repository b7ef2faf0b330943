namespace Game.Modes.Towers;

/// <summary>Asks the tower's screen to show the climb from the layer that was just cleared.</summary>
public sealed class UITowerMainModel(int previousLayerNum) : UIModel
{
    public const int NoClimb = 0;

    public int previousLayerNum { get; } = previousLayerNum;
}
