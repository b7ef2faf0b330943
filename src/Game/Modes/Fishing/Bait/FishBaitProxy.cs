/*
 * Keeps the bait counts and the selected bait in the player's archive, and posts a message when
 * the selection changes. FishBaitSystem builds on it for grants, switching and use.
 */
namespace Game.Modes.Fishing;

/// <summary>The bait in stock and the one on the hook.</summary>
public sealed class FishBaitProxy : ArchiveStore<FishBaitProxy, RTSFishBaitData>
{
    /// <summary>
    /// An ID without a row falls back to the default bait.
    /// </summary>
    public FishBaitTableData Current => Rows<FishBaitTableData>.Find(Data.CurrentFishBaitID) ?? FishBaitTableData.Default;

    public int CurrentFishBaitID
    {
        get => Current.ID;
        set
        {
            // Compares with the stored ID, not with the resolved one, so putting the default in
            // place of an unknown ID is still saved and posted.
            if (value != Data.CurrentFishBaitID)
            {
                Data.CurrentFishBaitID = value;
                MSG_FISH_BAIT_SEITCH.Post(value);
            }
        }
    }

    public long GetFishBaitCount(int id) => Data.FishBaitCountDic.GetValueOrDefault(id);

    public bool Has(FishBaitTableData bait) => bait.IsDefault || GetFishBaitCount(bait.ID) > 0;

    public bool HasOtherFishBait() => !Data.OpenFishBaitView && Current.IsDefault && Data.FishBaitCountDic.Values().Any(count => count > 0);

    public void AddFishBaitCount(int id, long count)
    {
        // Must run before the count is written, since that creates the entry. A kind without an
        // entry turns the flag to false; one used up keeps its entry at 0 and is not new again.
        Data.OpenFishBaitView &= Data.FishBaitCountDic.ContainsKey(id);
        Data.FishBaitCountDic[id] = GetFishBaitCount(id) + count;
    }

    /// <summary>False, and nothing is taken, if there are not so many.</summary>
    public bool MinusFishBaitCount(int id, long count)
    {
        if (!Data.FishBaitCountDic.TryGetValue(id, out var held) || held < count)
        {
            return false;
        }

        Data.FishBaitCountDic[id] = held - count;
        return true;
    }
}
