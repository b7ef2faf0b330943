namespace Game.Modes.Dungeons;

/// <summary>The endless dungeon's progress, and which of its first-clear and daily drops have been handed out.</summary>
public sealed class EndlessDungeonProxy : ArchiveStore<EndlessDungeonProxy, RTSEndlessDungeon>
{
    public const int MaxRoleCount = 4;

    private const int None = -1;

    public int CurrentLayer => Math.Clamp(Data.LevelID + 1, 1, EndlessLayer.MaxID);

    public bool IsAllDone => Data.LevelID >= EndlessLayer.MaxID;

    public bool IsUntriedToday => TimeProxy.GetInstance().IsDue(Data.DayStamp);

    public bool HasRedpoint => SystemManagement.IsSystemOpen(SystemIds.EndlessDungeon)
        && ((IsUntriedToday && !IsAllDone) || CanReceive() || EndlessPassSystem.GetInstance().HasRedpoint
            || EndlessDungeonShopSystem.Redpoint());

    // Both count the milestones of all layers in one row.
    private int ReachedCount => CountOf(Data.LevelID, EndlessLayer.GetWaveIndex(Data.Wave));

    private int ReceivedCount => CountOf(Data.ReceivedLevelID, Data.ReceivedWaveIndex);

    public int GetCompletedLayer() => Data.LevelID;

    public List<int> GetRoleIds() => [.. Data.DefaultRoles];

    public void SetTeam(List<int> roleIDs)
    {
        Data.DefaultRoles.Clear();
        roleIDs.ForEach(Data.DefaultRoles.Add);
    }

    public void TryUpdateCompleted(int layerID, int wave)
    {
        if (wave > 0 && layerID > Data.LevelID && wave > Data.Wave)
        {
            (Data.LevelID, Data.Wave) = wave < EndlessLayer.Waves ? (Data.LevelID, wave) : (layerID, None);
        }
    }

    /// <summary>The drops of the waves beyond today's best, which then count as paid.</summary>
    public List<int> TryGetDailyReward(int layerID, int wave)
    {
        if (IsUntriedToday)
        {
            (Data.DayStamp, Data.DailyLevel, Data.DailyWave) = (TimeHelper.Today, None, None);
        }

        if (wave <= 0 || Data.DailyLevel >= layerID || Data.DailyWave >= wave)
        {
            return [];
        }

        var drops = EndlessLayer.Get(layerID).DailyDropIDs[Math.Max(0, Data.DailyWave)..wave];
        (Data.DailyLevel, Data.DailyWave) = wave < EndlessLayer.Waves ? (Data.DailyLevel, wave) : (layerID, None);
        return [.. drops];
    }

    public bool IsReached(int layerID, int milestone) => CountOf(layerID - 1, milestone) <= ReachedCount;

    public bool IsReceived(int layerID, int milestone) => CountOf(layerID - 1, milestone) <= ReceivedCount;

    public bool CanReceive() => ReceivedCount < ReachedCount;

    /// <summary>The first-clear drops that are reached and unclaimed, which then count as claimed.</summary>
    public List<int> TryGetFirstReward()
    {
        List<int> drops = [.. EndlessLayer.All.SelectMany(layer => layer.DropIDs).Take(ReachedCount).Skip(ReceivedCount)];
        (Data.ReceivedLevelID, Data.ReceivedWaveIndex) = (Data.LevelID, EndlessLayer.GetWaveIndex(Data.Wave));
        return drops;
    }

    [GameStep(GamePhase.Start, 22, 1)]
    internal void AddRedpoint() => MainTabRedpoints.GetInstance().Add(MainTab.BigMap, () => HasRedpoint);

    private static int CountOf(int wholeLayers, int milestone) =>
        (Math.Max(0, wholeLayers) * EndlessLayer.Milestones.Count) + milestone + 1;
}
