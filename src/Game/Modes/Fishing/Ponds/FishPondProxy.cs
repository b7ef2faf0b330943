namespace Game.Modes.Fishing;

/// <summary>What is kept for each pond: whether it is open, its casts, its records and its permit.</summary>
public sealed class FishPondProxy : ArchiveStore<FishPondProxy, RTSFishPondData>
{
    public FishingLevelConfig Current => All.GetValueOrDefault(Data.FishPondIDAtLastExit) ?? All.Values[0];

    public FishingLevelConfig UnlockedMaxFishPond => All.Values.LastOrDefault(pond => IsUnlocked(pond.ID)) ?? Current;

    public int CurrentFishPondID => Current.ID;

    /// <summary>The ponds that have opened in this sitting and were not looked at yet.</summary>
    public HashSet<int> Unseen { get; } = [];

    private static SortedList<int, FishingLevelConfig> All => DataCenter.FishingLevelsConfigData.Data;

    public bool IsUnlocked(int pondID) => Data.UnlockedFishPondIDs.Contains(pondID);

    public bool HasVip(int pondID) => Data.UnlockedVipFishPondIDs.Contains(pondID);

    public int GetFishingTimes() => Data.FishPondFishingTimes.GetValueOrDefault(CurrentFishPondID);

    public int GetAllFishingTimes() => Data.FishPondFishingTimes.Values().Sum();

    public CaughtFish? GetRecord(int pondID, int itemID) => Data.ItemsRecord.GetValueOrDefault(pondID)?.GetRecord(itemID);

    /// <summary>The factor by which the bought permits lower the chances of an escape in a pond.</summary>
    public float GetFishPondVip_SuccessAddition(int pondID) =>
        1 - Data.UnlockedVipFishPondIDs.Sum(bought => FishBaseConfig.Float(FishParameter.PondVip, bought == pondID ? 1 : 2));

    public void UnlockFishPond(FishingLevelConfig pond)
    {
        Data.UnlockedFishPondIDs.Add(pond.ID);
        if (pond.PreviousLevelID > 0)
        {
            Unseen.Add(pond.ID);
        }

        MSG_FISHPOND_UNLOCK.Post(pond.ID);
    }

    /// <summary>The offer of the permit is repeated until the player has been there to see it.</summary>
    public void AddFishingTimes()
    {
        Data.FishPondFishingTimes[CurrentFishPondID] = GetFishingTimes() + 1;
        var isDue = Current.PreviousLevelID < 1 && GetFishingTimes() >= FishBaseConfig.Int(FishParameter.PondVipOfferCasts);
        if (isDue && !Data.IsFishPondVipUnlocked)
        {
            MSG_FISHPOND_UNLOCK_VIP.Post();
        }
    }

    public void TryNewRecord(int itemID, int length, int tag)
    {
        if (!Data.ItemsRecord.ContainsKey(CurrentFishPondID))
        {
            Data.ItemsRecord[CurrentFishPondID] = new RTSFishingItemRecord();
        }

        Data.ItemsRecord[CurrentFishPondID].TryNewRecord(itemID, length, tag);
    }

    public override void ChangeUser() => Unseen.Clear();

    [GameStep(GamePhase.PlayerReport, 3)]
    private void ReportPond() => BISystem.Report("fish_pond_id", $"{Data.UnlockedFishPondIDs.Append(-1).Max()}");
}
