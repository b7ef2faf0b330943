namespace Game.Modes.Fishing;

/// <summary>What was done to a piece of tackle, as analytics counts it.</summary>
public enum FishGearStep
{
    Opened = 1,
    Strengthened,
    Reforged,
    BrokenThrough,
}
