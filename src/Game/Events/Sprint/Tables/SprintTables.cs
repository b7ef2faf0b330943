/*
 * Reads the sprint tables for one type at a time, building the column name from the type's number:
 * Skill, which is 3, reads Reward3 and ProductID3. Tasks come from SprintTaskCache, while rounds,
 * ranks and gift bags go to the table rows at each read. A missing round or rank gives NoReward,
 * but a missing leaderboard task throws.
 */
namespace Game.Events.Sprint;

/// <summary>The sprint tables that have a set of columns for each type.</summary>
public static class SprintTables
{
    public const int NoReward = -1;

    private const int RankTaskConfig = 419;
    /// <summary>
    /// A rank's row with this RankType sorts behind the type's own row, as false comes before true,
    /// so it is only the fallback.
    /// </summary>
    private const int EveryType = -1;

    public static IEnumerable<int> Rounds => TableDatas.GetRows("sprint_round").Select(row => row.Int("Round"));

    /// <summary>
    /// A rank can have rows for several types, so each rank number is counted once.
    /// </summary>
    public static int RankRewardCount => TableDatas.GetRows("sprint_rank").Select(row => row.Int("Rank")).Distinct().Count();

    public static IReadOnlyList<SprintOutTask> Tasks(SprintType type) => TableCache.Get<SprintTaskCache>()[type];

    /// <summary>The task that opens the leaderboard.</summary>
    public static SprintOutTask RankTask(SprintType type) =>
        Tasks(type).First(task => task.ID == BaseConfig.Int(RankTaskConfig));

    public static int GetRoundReward(int round, SprintType type) => TableDatas.GetRows("sprint_round")
        .Where(row => row.Int("Round") == round).Select(row => row.Int($"Reward{type:D}")).FirstOrDefault(NoReward);

    /// <summary>The type's own prize for a rank, else the one for every type.</summary>
    public static int GetDropByRank(SprintType type, int rank) => TableDatas.GetRows("sprint_rank")
        .Where(row => row.Int("Rank") == rank && (row.Int("RankType") == (int)type || row.Int("RankType") == EveryType))
        .OrderBy(row => row.Int("RankType") == EveryType).Select(row => row.Int("Reward")).FirstOrDefault(NoReward);

    /// <summary>
    /// Lazy: the rows are read again whenever the result is walked through.
    /// </summary>
    public static IEnumerable<SprintOutGiftBag> GiftBags(SprintType type) => TableDatas.GetRows("sprint_offer").Select(row =>
        new SprintOutGiftBag(row.IntID, row.Int("Level"), row.Int($"Reward{type:D}"), row.Text($"ProductID{type:D}"), row.Text("Text"),
            row.Int("Limit")));
}
