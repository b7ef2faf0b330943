/*
 * Ranks the trial's players: the own row takes its score from today's record, and rows are sorted
 * by damage, highest first.
 */
namespace Game.Modes.DestroyBuilding;

/// <summary>Everybody by their best damage to today's skyline.</summary>
public sealed class DestroyBuildingRankBoard() : SavedRankBoard<DestroyBuildingRank>(RankType.DestroyBuilding, "destroyrank")
{
    public override bool IsPosted => true;

    protected override (string, object)[] Fields(object? data) => [("SkyLineId", SkyLineInfo.Today.Id)];

    protected override bool TakePresentScore(DestroyBuildingRank own)
    {
        // GetCurData replaces an outdated record before returning it, so last week's damage is not
        // taken for today's.
        own.Damage = DestroyBuildingSystem.GetInstance().GetCurData().highestDamage;
        return (OperationData)own.Damage > OperationData.Zero;
    }

    protected override IOrderedEnumerable<DestroyBuildingRank> SortByScore(List<DestroyBuildingRank> rows) =>
        rows.OrderByDescending(static row => (OperationData)row.Damage);
}
