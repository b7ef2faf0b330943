namespace Game.Modes.Fishing;

/// <summary>A page of the book, and the bonuses for having caught all that is on it; the hidden ones are not shown.</summary>
public sealed record FishingIllustrationConfig(
    int ID, string NameKey, int[] ItemIDs, FishingIllustrationAttributeConfig[] Attributes,
    FishingIllustrationAttributeConfig[] HideAttributes)
{
    public bool IsUnlock => ItemIDs.All(FishingIllustrationProxy.GetInstance().HasItem);
}
