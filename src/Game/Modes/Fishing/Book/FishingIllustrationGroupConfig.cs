namespace Game.Modes.Fishing;

/// <summary>A chapter of the book.</summary>
public sealed record FishingIllustrationGroupConfig(
    int ID, string NameKey, string Icon, SortedList<int, FishingIllustrationConfig> Illustrations)
{
    /// <summary>What stands on two pages counts twice.</summary>
    public IEnumerable<int> ItemIDs => Illustrations.Values.SelectMany(page => page.ItemIDs);

    /// <summary>Whether something was caught that the player has not looked at yet.</summary>
    public bool HasRedPoint => ItemIDs.Any(id => Book.HasItem(id) && !Book.HasTouched(id));

    private static FishingIllustrationProxy Book => FishingIllustrationProxy.GetInstance();
}
