/*
 * Ranks players by layer, highest first.
 */
namespace Game.Modes.Towers;

/// <summary>Everybody by the layer of the endless tower reached.</summary>
public sealed class TowerRankBoard() : SavedRankBoard<TowerRank>(RankType.TOWER, "towerrank")
{
    protected override bool TakePresentScore(TowerRank own)
    {
        // Read from the save directly, as the CurrentTowerLayer getter would raise and store a
        // zero, which here keeps the player off the board.
        own.TowerStage = TowerProxy.GetInstance().Data.CurrentLayerID;
        return own.TowerStage > 0;
    }

    protected override IOrderedEnumerable<TowerRank> SortByScore(List<TowerRank> rows) =>
        rows.OrderByDescending(static row => row.TowerStage);
}
