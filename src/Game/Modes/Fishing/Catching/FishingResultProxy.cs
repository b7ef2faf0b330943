/*
 * Holds the one current draw for the fishing code. CatchItem stores it, CatchNothing marks it as
 * escaped, ClearHook takes it off and Reset forgets it. IsAutoPlay and the escape phase are kept
 * outside the saved data.
 */
namespace Game.Modes.Fishing;

/// <summary>The outcome of the current cast. It is saved, so closing the game neither loses a catch nor undoes an escape.</summary>
public sealed class FishingResultProxy : ArchiveStore<FishingResultProxy, RTSFishingResult>
{
    /// <summary>
    /// Null means no escape; the hook flag alone can't tell in which struggle the fish is lost.
    /// </summary>
    private FishingPhase? _escapePhase;

    public bool IsAutoPlay { get; set; }

    public bool IsItemOnHook => Data.IsItemOnHook;

    /// <summary>What was drawn, also if it escapes.</summary>
    public CaughtFish Fish => new(Data.ItemID, Data.Length / FishingConstant.UnitsPerCentimetre, Data.FishTag);

    public FishingItemTableData Item => Fish.Item;

    public bool IsKing => Fish.IsKing;

    public bool HasEscapedIn(FishingPhase phase) => !IsItemOnHook && _escapePhase == phase;

    public void CatchItem(int id, int length, int tag)
    {
        (Data.IsItemOnHook, Data.ItemID, Data.Length, Data.FishTag) = (true, id, length, tag);
        (Data.IsNewRecord, Data.IsNewIllustration, _escapePhase) = (false, false, null);
    }

    /// <summary>
    /// The item stays, because the struggle before the escape still needs its times.
    /// </summary>
    public void CatchNothing(FishingPhase phase) => (Data.IsItemOnHook, _escapePhase) = (false, phase);

    public void CacheNewRecord() => Data.IsNewRecord = true;

    public void CacheNewIllustration() => Data.IsNewIllustration = true;

    /// <summary>
    /// The item stays readable, as StowOrSell uses it after this call.
    /// </summary>
    public void ClearHook() => Data.IsItemOnHook = false;

    public void Reset()
    {
        if (Data.ItemID >= 0)
        {
            (Data.IsItemOnHook, Data.ItemID, Data.IsNewRecord, Data.IsNewIllustration) = (false, -1, false, false);
        }
    }

    public override void OnFinishedAfter()
    {
        // Drops a saved item that the table no longer has.
        if (Rows<FishingItemTableData>.Find(Data.ItemID) == null)
        {
            Reset();
        }
    }

    public override void ChangeUser() => (IsAutoPlay, _escapePhase) = (false, null);
}
