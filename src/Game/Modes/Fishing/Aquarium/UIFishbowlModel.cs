namespace Game.Modes.Fishing;

/// <param name="fish">A fish of the larder that waits for a place.</param>
public sealed class UIFishbowlModel(RTSFishData? fish) : UIModel
{
    public RTSFishData? Fish => fish;
}
