namespace Game.Modes.Arena;

/// <summary>What each range of ranks earns at the daily and the weekly settlement.</summary>
public static class ArenaRewardManager
{
    public const string daily_table_name = "pvp_dailyreward";
    public const string weekly_table_name = "pvp_weeklyreward";

    private const int FallbackGroup = 101;

    public static List<RankReward> GetZoneRankRewards(string table, int zoneId) => Group(table, Rows<PvpZone>.Find(zoneId)?.ZoneId);

    /// <summary>Somebody without a rank gets the least that there is.</summary>
    public static RankReward GetRewardByRank(string table, int rank, int zoneId) =>
        GetZoneRankRewards(table, zoneId).Find(row => row.Rank1 <= rank && rank <= row.Rank2) ?? Group(table, FallbackGroup)[^1];

    private static List<RankReward> Group(string table, int? group) =>
        [.. TableDatas.GetRows(table).Where(row => row.Int("ZoneID") == group)
            .Select(row => new RankReward(row.Int("Rank1"), row.Int("Rank2"), row.Int("DropID")))];

    public sealed record RankReward(int Rank1, int Rank2, int DropID)
    {
        private const int OpenEnd = 99999;

        public string RankText => Rank1 == Rank2 ? $"{Rank1}" : Rank2 >= OpenEnd ? $"{Rank1}+" : $"{Rank1}-{Rank2}";
    }
}
