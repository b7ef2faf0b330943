namespace Game.Modes.Fishing;

/// <summary>The sources that add to the angler's attributes.</summary>
public enum FishingAttributeSystem
{
    Bait = 1,
    Tackle,
    Init,
    Food,
    Party,
}
