namespace Game.Modes.Fishing;

/// <summary>The bait in stock and the one on the hook.</summary>
public sealed class FishBaitProxy : ArchiveStore<FishBaitProxy, RTSFishBaitData>
{
    public FishBaitTableData Current => Rows<FishBaitTableData>.Find(Data.CurrentFishBaitID) ?? FishBaitTableData.Default;

    public int CurrentFishBaitID => Current.ID;

    [GameStep(GamePhase.StartUp, 23, 2)]
    public void Init() => DropSystem.GetInstance().Output
        .Register(DropContentItemType.FishingBait, grant => AddFishBaitCount(grant.Item.ID, grant.Item.Count));

    public long GetFishBaitCount(int id) => Data.FishBaitCountDic.GetValueOrDefault(id);

    public bool Has(FishBaitTableData bait) => bait.IsDefault || GetFishBaitCount(bait.ID) > 0;

    public bool HasOtherFishBait() => !Data.OpenFishBaitView && Current.IsDefault && Data.FishBaitCountDic.Values().Any(count => count > 0);

    public void AddFishBaitCount(int id, long count)
    {
        Data.OpenFishBaitView &= Data.FishBaitCountDic.ContainsKey(id);
        Data.FishBaitCountDic[id] = GetFishBaitCount(id) + count;
    }

    public void SwitchFishBait(FishBaitTableData bait)
    {
        if (Has(bait) && bait.ID != CurrentFishBaitID)
        {
            Data.CurrentFishBaitID = bait.ID;
            MSG_FISH_BAIT_SEITCH.Post(bait.ID);
        }
    }

    /// <summary>The default takes the place of a bait that runs out.</summary>
    public void ConsumeFishBait(int count)
    {
        var bait = Current;
        if (bait.IsDefault || GetFishBaitCount(bait.ID) < count)
        {
            return;
        }

        Data.FishBaitCountDic[bait.ID] -= count;
        MSG_FISH_BAIT_CONSUME.Post(bait.ID, count);
        if (!Has(bait))
        {
            SwitchFishBait(FishBaitTableData.Default);
        }
    }

    /// <summary>Takes a bait off the hook that does not belong to the current pond.</summary>
    public void ExchangeToDefault()
    {
        if (!Current.WorksIn(FishPondProxy.GetInstance().CurrentFishPondID))
        {
            SwitchFishBait(FishBaitTableData.Default);
        }
    }
}
