namespace Game.Modes.Fishing;

/// <summary>The kinds of catch. The first four have a length and can be kept.</summary>
public enum FishingGroup
{
    SmallFish = 1,
    MidFish,
    BigFish,
    AquaticOrganisms,
    MiscellaneousItem,
    Garbage,
    SailingLog,
}
