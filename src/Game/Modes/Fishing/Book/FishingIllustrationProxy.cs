/*
 * Stores for each caught item whether it has been looked at: no entry means never caught, false
 * new, true seen. Both changes post a message, by which open views can redraw.
 */
namespace Game.Modes.Fishing;

/// <summary>The book of all that the player has caught.</summary>
public sealed class FishingIllustrationProxy : ArchiveStore<FishingIllustrationProxy, RTSFishingIllustration>
{
    public bool HasRedPoint => Data.Data.ContainsValue(false);

    public bool HasItem(int itemID) => Data.Data.ContainsKey(itemID);

    /// <summary>
    /// Also false for an item never caught, so a check for new items must ask HasItem too.
    /// </summary>
    public bool HasTouched(int itemID) => Data.Data.GetValueOrDefault(itemID);

    public List<string> CreateStringsOfAllUnlockItems() => [.. Data.Data.Keys().Select(id => $"{id}")];

    public bool AddItem(int itemID)
    {
        if (HasItem(itemID))
        {
            return false;
        }

        // Written before the recalculation and the message, so that both find the item in the
        // book.
        Data.Data[itemID] = false;
        FishbowlSystem.Current.ReCalcAttr();
        MSG_FISHING_ILLUSTRATION_ADD_ITEM.Post(itemID);
        return true;
    }

    public void AddTouched(int itemID)
    {
        if (HasItem(itemID))
        {
            Data.Data[itemID] = true;
            MSG_FISHING_ILLUSTRATION_TOUCH_ITEM.Post(itemID);
        }
    }
}
