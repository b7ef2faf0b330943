namespace Game.Modes.Dungeons;

/// <summary>The endless dungeon's progress, its team, and which of its first-clear and daily drops have been handed out.</summary>
public sealed class EndlessDungeonProxy : ArchiveStore<EndlessDungeonProxy, RTSEndlessDungeon>
{
    public const int MaxRoleCount = 4;
    public const int Waves = 12;

    private const int None = -1;

    /// <summary>The waves that pay a first-clear drop.</summary>
    public static IReadOnlyList<int> Milestones { get; } = [6, 9, Waves];

    public static EndlessDungeonCacheData Layers => TableCache.Get<EndlessDungeonCacheData>();

    /// <summary>The team as the picker edits it.</summary>
    public List<int> UIRoleIDs { get; private set; } = [];

    public int CurrentLayer => Math.Clamp(Data.LevelID + 1, 1, Layers.GetMaxLayerID());

    public bool IsAllDone => Data.LevelID >= Layers.GetMaxLayerID();

    public bool IsUntriedToday => TimeProxy.GetInstance().IsDue(GetLastChallengeDay());

    // Both count the milestones of all layers in one row.
    private int ReachedCount => CountOf(Data.LevelID, GetWaveIndex(Data.Wave));
    private int ReceivedCount => CountOf(Data.ReceivedLevelID, Data.ReceivedWaveIndex);

    /// <summary>The last milestone that so many waves reach; -1 for none.</summary>
    public static int GetWaveIndex(int waves) => Milestones.Count(milestone => milestone <= waves) - 1;

    /// <summary>The shop only gives away videos.</summary>
    public RedpointNode.ePointType? GetPoint() => SystemManagement.IsSystemOpen(SystemIds.EndlessDungeon)
        ? RedpointNode.PointFor(
            (IsUntriedToday && !IsAllDone) || CanReceive() || EndlessPassSystem.GetInstance().HasRedpoint,
            EndlessDungeonShopSystem.Redpoint())
        : null;

    public int GetCompletedLayer() => Data.LevelID;

    public int GetCompletedWave() => Data.Wave;

    public int GetReceivedLayer() => Data.ReceivedLevelID;

    public int GetReceivedWaveIndex() => Data.ReceivedWaveIndex;

    public long GetLastChallengeDay() => Data.DayStamp;

    public List<int> GetRoleIds() => [.. Data.DefaultRoles];

    public void LoadFromRts() => UIRoleIDs = GetRoleIds();

    public void SaveToRts()
    {
        Data.DefaultRoles.Clear();
        UIRoleIDs.ForEach(Data.DefaultRoles.Add);
    }

    public void TryUpdateCompleted(int layerID, int wave)
    {
        if (wave > 0 && layerID > Data.LevelID && wave > Data.Wave)
        {
            (Data.LevelID, Data.Wave) = wave < Waves ? (Data.LevelID, wave) : (layerID, None);
        }
    }

    public void GMUpdateCompleted(int layerID) => TryUpdateCompleted(layerID, Waves);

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

        var drops = Layers.GetItem(layerID).DailyDropIDs[Math.Max(0, Data.DailyWave)..wave];
        (Data.DailyLevel, Data.DailyWave) = wave < Waves ? (Data.DailyLevel, wave) : (layerID, None);
        return [.. drops];
    }

    public bool IsReached(int layerID, int milestone) => CountOf(layerID - 1, milestone) <= ReachedCount;

    public bool IsReceived(int layerID, int milestone) => CountOf(layerID - 1, milestone) <= ReceivedCount;

    public bool CanReceive() => ReceivedCount < ReachedCount;

    /// <summary>The first-clear drops that are reached and unclaimed, which then count as claimed.</summary>
    public List<int> TryGetFirstReward()
    {
        List<int> drops = [.. Layers.Items.SelectMany(layer => layer.DropIDs).Take(ReachedCount).Skip(ReceivedCount)];
        (Data.ReceivedLevelID, Data.ReceivedWaveIndex) = (Data.LevelID, GetWaveIndex(Data.Wave));
        return drops;
    }

    [GameStep(GamePhase.Start, 22, 1)]
    internal void AddRedpoint() => MainTabRedpoints.GetInstance().Add(MainTab.BigMap, GetPoint);

    private static int CountOf(int wholeLayers, int milestone) =>
        (Math.Max(0, wholeLayers) * Milestones.Count) + milestone + 1;
}
