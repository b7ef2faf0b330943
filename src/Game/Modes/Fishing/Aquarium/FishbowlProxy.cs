namespace Game.Modes.Fishing;

/// <summary>The aquarium's fish and its level.</summary>
public sealed class FishbowlProxy : ArchiveStore<FishbowlProxy, RTSFishbowlData>
{
    public FishbowlLevel Level => Rows<FishbowlLevel>.Find(Data.Level) ?? Rows<FishbowlLevel>.All[^1];

    public IEnumerable<RTSFishData> Fishes => RTSFishData.Known(Data.FishbowlData.Values());

    /// <summary>How long the present upgrade goes on. One that a wrong clock has begun is over.</summary>
    public long SecondsLeft => !Data.Upgrading || WrongClock.HasMade(Data.EndTimestamp - Level.LevelUpTime)
        ? 0 : Math.Max(0, Data.EndTimestamp - TimeHelper.GetTimeStamp());

    public List<RTSFishData> GetFishByType(FishingGroup group) => [.. Fishes.Where(fish => fish.Read().Item.Group == group)];

    /// <summary>The places for a kind of fish; the free ones are null.</summary>
    public List<RTSFishData?> Places(FishingGroup group)
    {
        var fishes = GetFishByType(group);
        return [.. Enumerable.Range(0, Level.StorageCapicity(group)).Select(fishes.ElementAtOrDefault)];
    }

    public override void OnFinishedAfter() => RTSFishData.RepairLengths(Data.FishbowlData.Values());

    public void AddFish(CaughtFish fish)
    {
        var id = Data.InstanceId++;
        Data.FishbowlData[id] = RTSFishData.Of(fish, id);
    }

    public void DeleteFish(int instanceID) => Data.FishbowlData.TryRemove(instanceID);

    public long GetSkipCost() => FishBaseConfig.SkipCost(FishParameter.AquariumSkip, SecondsLeft);

    /// <summary>Pays for the end of the upgrade, which the next tick then brings.</summary>
    public bool SkipTime()
    {
        if (SecondsLeft == 0 || !CoinProxy.GetInstance()
            .TrySpend(GameConstants.CURRENCY_TYPE_BLUE_DIAMOND, GetSkipCost(), CurrencyObtainPass.钓鱼_水簇箱跳过时间))
        {
            return false;
        }

        Data.EndTimestamp = 0;
        return true;
    }
}
