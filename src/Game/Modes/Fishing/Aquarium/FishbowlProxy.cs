namespace Game.Modes.Fishing;

/// <summary>The aquarium's fish, and its growth: paid steps, then a timed upgrade.</summary>
public sealed class FishbowlProxy : ArchiveStore<FishbowlProxy, RTSFishbowlData>
{
    public FishbowlLevel Level => Rows<FishbowlLevel>.Find(Data.Level) ?? Rows<FishbowlLevel>.All[^1];

    public IEnumerable<RTSFishData> Fishes => RTSFishData.Known(Data.FishbowlData.Values());

    public long SecondsLeft => Data.Upgrading ? Math.Max(0, Data.EndTimestamp - TimeHelper.GetTimeStamp()) : 0;

    public bool NeedsSteps => Level.Next != null && !Data.Upgrading && Data.Progress < Level.Strengthen;

    public bool CanUpgrade => Level.Next != null && !Data.Upgrading && Data.Progress >= Level.Strengthen;

    public bool CanBuyProgress => NeedsSteps && Wallet.CanAfford(Level.StrengthenNumtype, Level.StrengthenNum);

    private static CoinProxy Wallet => CoinProxy.GetInstance();

    public List<RTSFishData> GetFishByType(FishingGroup group) => [.. Fishes.Where(fish => fish.Read().Item.Group == group)];

    /// <summary>The places for a kind of fish; the free ones are null.</summary>
    public List<RTSFishData?> Places(FishingGroup group)
    {
        var fishes = GetFishByType(group);
        return [.. Enumerable.Range(0, Level.StorageCapicity(group)).Select(fishes.ElementAtOrDefault)];
    }

    public override void OnFinishedAfter() => RTSFishData.RepairLengths(Data.FishbowlData.Values());

    public bool BuyProgress()
    {
        if (!NeedsSteps || !Wallet.TrySpend(Level.StrengthenNumtype, Level.StrengthenNum, CurrencyObtainPass.水族箱))
        {
            return false;
        }

        Data.Progress++;
        BIEventHelper.SendAquarium("AquariumUpgrade", ("aquarium_upgrade_type", "1"));
        return true;
    }

    public void Upgrade()
    {
        if (CanUpgrade)
        {
            (Data.Upgrading, Data.AdTimes, Data.EndTimestamp) = (true, 0, TimeHelper.GetTimeStamp() + Level.LevelUpTime);
            BIEventHelper.SendAquarium("AquariumUpgrade", ("aquarium_upgrade_type", "2"));
        }
    }

    public void ReduceByAd()
    {
        Data.AdTimes++;
        Data.EndTimestamp -= FishBaseConfig.Int(FishParameter.AquariumAdSeconds);
    }

    public void ReduceByTicket()
    {
        if (SecondsLeft > 0 && Wallet.TrySpend(GameConstants.CURRENCY_TYPE_FISH_ACCELERATOR_CARD, 1, CurrencyObtainPass.水族箱))
        {
            Data.EndTimestamp -= FishBaseConfig.Int(FishParameter.AquariumCardSeconds);
        }
    }

    public long GetSkipCost() => FishBaseConfig.SkipCost(FishParameter.AquariumSkip, SecondsLeft);

    public void SkipTime()
    {
        if (SecondsLeft > 0 && Wallet.TrySpend(GameConstants.CURRENCY_TYPE_BLUE_DIAMOND, GetSkipCost(), CurrencyObtainPass.钓鱼_水簇箱跳过时间))
        {
            Data.EndTimestamp = 0;
        }
    }

    [GameStep(GamePhase.Logic, 29, 3)]
    public void UpdateTime()
    {
        if (Data.Upgrading && SecondsLeft == 0)
        {
            (Data.Upgrading, Data.Progress, Data.EndTimestamp, Data.Level) = (false, 0, 0, (Level.Next ?? Level).ID);
            MSG_FISHBOWL_UPGRADE_DONE.Post();
        }
    }
}
