namespace Game.Modes.Fishing;

/// <summary>A chapter of the book.</summary>
public sealed record FishingIllustrationGroupConfig(
    int ID, string NameKey, string Icon, SortedList<int, FishingIllustrationConfig> Illustrations);
