namespace Game.Modes.Fishing;

/// <summary>Which bait is on the hook, and what becomes of it.</summary>
public static class FishBaitSystem
{
    private static FishBaitProxy Stock => FishBaitProxy.GetInstance();

    [GameStep(GamePhase.StartUp, 23, 2)]
    public static void Init()
    {
        DropSystem.GetInstance().Output
            .Register(DropContentItemType.FishingBait, grant => Stock.AddFishBaitCount(grant.Item.ID, grant.Item.Count));
        if (Stock.Data.CurrentFishBaitID < 1)
        {
            Stock.CurrentFishBaitID = FishBaitTableData.Default.ID;
        }
    }

    /// <summary>Selects a bait, if there is any of it.</summary>
    public static void SwitchFishBait(FishBaitTableData bait)
    {
        if (Stock.Has(bait))
        {
            Stock.CurrentFishBaitID = bait.ID;
        }
    }

    /// <summary>Uses up the selected bait. The default is endless, and takes the place of one that runs out.</summary>
    public static bool ConsumeFishBait(int count)
    {
        var bait = Stock.Current;
        if (bait.IsDefault)
        {
            return true;
        }

        if (!Stock.MinusFishBaitCount(bait.ID, count))
        {
            return false;
        }

        MSG_FISH_BAIT_CONSUME.Post(bait.ID, count);
        if (!Stock.Has(bait))
        {
            SwitchFishBait(FishBaitTableData.Default);
        }

        return true;
    }
}
