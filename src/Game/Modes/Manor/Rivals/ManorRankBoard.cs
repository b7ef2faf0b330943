/*
 * Supplies the manor leaderboard from data on the device. BuildLocally asks RobotManager for
 * missing looks and returns the standings it can give at once; when the looks arrive, RobotManager
 * posts MSG_RANK_REFRESH with the complete table. Awards reads the reward rows behind the rank
 * count and the drop lookup.
 */
namespace Game.Modes.Manor;

/// <summary>The manor's leaderboard, which the game keeps by itself.</summary>
public sealed class ManorRankBoard() : RankBoard(RankType.Manor, ""), IEventRankBoard
{
    public const int LastPlainRank = 50;

    /// <summary>
    /// Rows that share a rank count once.
    /// </summary>
    public int RewardRankCount => Awards.Select(row => row.Int("Rank")).Distinct().Count();

    public long SecondsLeft => ManorSystem.GetInstance() is { HasPeriod: true } manor ? manor.SecondsLeft : 0;

    public int ZoneId => ManorProxy.CurrentStorageHelper.ActivityID;

    private static IEnumerable<TableDatas.RowHandle> Awards => TableDatas.GetRows("manor_rankaward");

    /// <summary>
    /// For example, -1 gives "----", 50 gives "50" and 51 gives "50+".
    /// </summary>
    public static string Describe(int ranking) => ranking switch
    {
        < 0 => "----",
        > LastPlainRank => $"{LastPlainRank}+",
        _ => $"{ranking}",
    };

    /// <summary>
    /// The first row with this rank decides; -1 means that no row has it.
    /// </summary>
    public int GetDropByRank(int rank) => Awards.Where(row => row.Int("Rank") == rank).Select(row => row.Int("GoodIDs")).FirstOrDefault(-1);

    public string RankText(int rank, ServerRank row) => Describe(rank);

    public string TimeText(long secondsLeft) => ManorSystem.TimeLeftText(secondsLeft);

    public override ServerRankData? BuildLocally()
    {
        // The reply comes later by message, so the next line may still return null.
        RobotManager.GetInstance().RequestLooks();
        return RobotManager.GetInstance().GetServerRankData();
    }
}
