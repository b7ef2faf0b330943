/*
 * Keeps the player's stop conditions in the archive; changes flip the stored value rather than set
 * it, so calling one twice restores the former choice.
 */
namespace Game.Modes.Fishing;

/// <summary>What auto fishing stops for.</summary>
public sealed class FishingAutoPlayProxy : ArchiveStore<FishingAutoPlayProxy, RTSFishingAutoPlay>
{
    public bool HasItemID(int id) => Data.SelectedItemIDs.ContainsKey(id);

    public void ChangeItemID(int id)
    {
        // A successful removal is the untick; only an absent id is added.
        if (!Data.SelectedItemIDs.TryRemove(id))
        {
            Data.SelectedItemIDs.Add(id, 0);
        }
    }

    public void ChangeConcernIllustration() => Data.IsConcernIllustration = !Data.IsConcernIllustration;

    public void ChangeAutoSubmit() => Data.IsStopWhenCanSubmit = !Data.IsStopWhenCanSubmit;

    public void ChangeConcernRecord() => Data.IsConcernRecord = !Data.IsConcernRecord;
}
