namespace Game.Modes.Dungeons;

/// <summary>A kind of level as the hub presents it. The id is the level type.</summary>
/// <param name="UIDecorate01">The loot on the poster over its levels.</param>
/// <param name="UIDecorate02">What is attacked on that poster.</param>
/// <param name="UIInside">Stands beside the record of a dungeon with a single level.</param>
[Table("level_type")]
public sealed record DungeonType(
    int ID, string Name, string Describe, bool Show, int TicketID, string Unlock, string TypeBG, string Icon, int Land, string Sky,
    DungeonChoice UIType, string UIDecorate01, string UIDecorate02, string UIInside)
{
    public static IEnumerable<DungeonType> Listed => Rows<DungeonType>.All.Where(type => type.Show);

    public bool IsOpen => SystemManagement.IsSystemOpen(Unlock);

    public int Keys => CoinProxy.GetInstance().GetKeyCount(TicketID);

    public bool HasKey => Keys > 0;

    public int AdID => CurrencyHelper.GetCurrencyAdID(TicketID);

    public bool CanEnter => HasKey || IsUnderWay;

    /// <summary>Whether a player without a key can have one for a film.</summary>
    public bool OffersKey => !CanEnter && !AdProxy.GetInstance().ReachUpperLimit_TodayPlayTimes(AdID);

    /// <summary>An assault that has been paid for and waits for its next step.</summary>
    public bool IsUnderWay => ID == GameConstants.LEVEL_TYPE_ASSAULTSLIME && AssaultDungeonProxy.GetInstance().HasStartedDungeon();

    /// <summary>Whether one of the hub's dungeons is being fought; until that is over none can be entered, swept or given up.</summary>
    public static bool IsAnyFought => Rows<DungeonType>.Find(Battlefield.Level?.LevelType ?? 0) is { Show: true };

    public bool HasRedpoint => Show && IsOpen && HasKey;

    public int MaxLevelNumber => UIType == DungeonChoice.Assault
        ? AssaultDungeonProxy.MaxLevel
        : TableCache.Get<DungeonSelectCacheData>().GetMaxLevelNumber(ID);

    /// <summary>The first level that has not been cleared, or the last of all.</summary>
    public int LevelToChallenge => Math.Clamp(DungeonProxy.GetInstance().GetMaxCompletedLevel(ID) + 1, 1, MaxLevelNumber);

    public bool UseKey() => CoinProxy.GetInstance().OperateCoin(TicketID, 1L, MonitorOperation.Minus, true, CurrencyObtainPass.副本);
}
