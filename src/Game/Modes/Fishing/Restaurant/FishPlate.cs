namespace Game.Modes.Fishing;

/// <summary>A plate of the order and what lies on it. The fish stays in the larder until it is eaten.</summary>
public sealed class FishPlate(FishingGroup group)
{
    public FishingGroup Group => group;

    public RTSFishData? Fish { get; set; }
}
