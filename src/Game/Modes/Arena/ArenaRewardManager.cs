namespace Game.Modes.Arena;

/// <summary>What each range of ranks earns at the daily and the weekly settlement.</summary>
public static class ArenaRewardManager
{
    public const string daily_table_name = "pvp_dailyreward";
    public const string weekly_table_name = "pvp_weeklyreward";

    private const int FallbackGroup = 101;

    public static int GetDailyRewardIDByRank(int rank, int zoneId) => RewardOf(daily_table_name, rank, zoneId).ID;

    public static int GetWeeklyRewardIDByRank(int rank, int zoneId) => RewardOf(weekly_table_name, rank, zoneId).ID;

    public static List<RankReward> GetZoneRankRewards(string table, int zoneId) => Group(table, Rows<PvpZone>.Find(zoneId)?.ZoneId);

    // Somebody without a rank gets the least that there is.
    private static RankReward RewardOf(string table, int rank, int zoneId) =>
        GetZoneRankRewards(table, zoneId).Find(row => row.Rank1 <= rank && rank <= row.Rank2) ?? Group(table, FallbackGroup)[^1];

    private static List<RankReward> Group(string table, int? group) =>
        [.. TableDatas.GetRows(table).Select(row => new RankReward(row)).Where(reward => reward.ZoneID == group)];
}
