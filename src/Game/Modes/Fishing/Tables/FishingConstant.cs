namespace Game.Modes.Fishing;

public static class FishingConstant
{
    public const int FISHING_FISH_TAG_NONE = 0;
    public const int FISHING_FISH_TAG_KING = 1;

    /// <summary>Tables and records count lengths in hundredths of a centimetre.</summary>
    public const float UnitsPerCentimetre = 100;

    public static IReadOnlyList<FishingGroup> FishingBagGroups { get; } =
        [FishingGroup.SmallFish, FishingGroup.MidFish, FishingGroup.BigFish, FishingGroup.AquaticOrganisms];
}
