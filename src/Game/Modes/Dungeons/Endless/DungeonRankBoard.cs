/*
 * Orders the rows by stage and then by round, and takes the player's own score from
 * EndlessDungeonProxy.
 */
namespace Game.Modes.Dungeons;

/// <summary>Everybody by the depth reached in the endless dungeon.</summary>
public sealed class DungeonRankBoard() : SavedRankBoard<DungeonRank>(RankType.DUNGEON, "dungeonrank")
{
    protected override bool TakePresentScore(DungeonRank own)
    {
        // The stored wave is -1 when no wave counts beyond the completed layer, so it is raised to
        // 0.
        var progress = EndlessDungeonProxy.GetInstance();
        (own.DungeonStage, own.Round) = (progress.GetCompletedLayer(), Math.Max(0, progress.GetCompletedWave()));
        return own.DungeonStage > 0 || own.Round > 0;
    }

    protected override IOrderedEnumerable<DungeonRank> SortByScore(List<DungeonRank> rows) =>
        rows.OrderByDescending(static row => row.DungeonStage).ThenByDescending(static row => row.Round);
}
