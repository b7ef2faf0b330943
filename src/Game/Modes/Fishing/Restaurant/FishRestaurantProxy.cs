namespace Game.Modes.Fishing;

/// <summary>The restaurant's larder and its pending order.</summary>
public sealed class FishRestaurantProxy : ArchiveStore<FishRestaurantProxy, RTSFishRestaurantData>
{
    private const string RefreshKey = "qv_key_fish_restaurant_refresh_order_times";

    /// <summary>The orders bought on this device since the last meal; only analytics reads it.</summary>
    public static int RefreshOrderTimes
    {
        get => StorageHelper.LoadInt(RefreshKey);
        set => StorageHelper.SaveInt(RefreshKey, value);
    }

    public IEnumerable<RTSFishData> Fishes => RTSFishData.Known(Data.FishStore.Values());

    public IEnumerable<RTSFishData> GetFishDataList(FishingGroup group) => Fishes.Where(fish => fish.Read().Item.Group == group);

    /// <summary>How many plates in a row have not asked for a kind of fish.</summary>
    public int GetNonTriggeredTimes(FishingGroup group) => Data.NumOfNonTriggeredDic.GetValueOrDefault((int)group);

    public void AddNonTriggeredTimes(FishingGroup group) => Data.NumOfNonTriggeredDic[(int)group] = GetNonTriggeredTimes(group) + 1;

    public void ClearNonTriggeredTimes(FishingGroup group) => Data.NumOfNonTriggeredDic.TryRemove((int)group);

    public override void OnFinishedAfter() => RTSFishData.RepairLengths(Data.FishStore.Values());

    public void Push2Store(CaughtFish fish) => Push2Store(fish, instanceID: 0);

    /// <summary>Keeps the fish under its id, or under the next that is free.</summary>
    public void Push2Store(CaughtFish fish, int instanceID)
    {
        var id = instanceID;
        while (Data.FishStore.ContainsKey(id))
        {
            id++;
        }

        Data.FishStore.Add(id, RTSFishData.Of(fish, id));
    }

    /// <summary>False if this very fish is no longer there, even if another has taken its id.</summary>
    public bool RemoveFishFromRestaurantStore(RTSFishData fish) =>
        ReferenceEquals(Data.FishStore.GetValueOrDefault(fish.InstanceId), fish) && Data.FishStore.TryRemove(fish.InstanceId);
}
