/*
 * Counts claims by reward ID and purchases by package ID; it checks no limits, which is left to
 * ActivityWeeklySystem.
 */
namespace Game.Events.Activities;

/// <summary>The claims and purchases of the weekly activity.</summary>
public sealed class ActivityWeeklyProxy : ArchiveStore<ActivityWeeklyProxy, RTSActivityWeeklyData>
{
    /// <summary>
    /// An ID without an entry reads as 0.
    /// </summary>
    public int GetRewardTimes(int id) => Data.RewardRecords.GetValueOrDefault(id);

    public int GetShopTimes(int id) => Data.ShopRecords.GetValueOrDefault(id);

    /// <summary>
    /// Adds one to the count; the parameter is the ID and not a new value.
    /// </summary>
    public void SetRewardTimes(int id) => Data.RewardRecords[id] = GetRewardTimes(id) + 1;

    public void SetShopTimes(int id) => Data.ShopRecords[id] = GetShopTimes(id) + 1;

    /// <summary>
    /// Removing the entry sets the count back to 0.
    /// </summary>
    public void ClearShop(int id) => Data.ShopRecords.TryRemove(id);

    public void ClearAll()
    {
        Data.RewardRecords.Clear();
        Data.ShopRecords.Clear();
    }
}
