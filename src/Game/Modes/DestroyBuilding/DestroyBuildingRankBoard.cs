namespace Game.Modes.DestroyBuilding;

/// <summary>Everybody by their best damage to today's skyline.</summary>
public sealed class DestroyBuildingRankBoard() : RankBoard<DestroyBuildingRank>(RankType.DestroyBuilding, "destroyrank")
{
    public override bool IsPosted => true;

    protected override (string, object)[] Fields(object? data) => [("SkyLineId", SkyLineInfo.Today.Id)];

    // The server ranks the last upload. If the run just ended is not in it yet, the player's row moves up here.
    protected override ServerRankData Convert(RankReply<DestroyBuildingRank> reply)
    {
        var (told, best) = (base.Convert(reply), DestroyBuildingSystem.GetInstance().GetCurData().highestDamage);
        if ((OperationData)best <= (OperationData)(told.Self as DestroyBuildingRank)?.Damage)
        {
            return told;
        }

        var own = ServerRank.GetMyInfo<DestroyBuildingRank>();
        own.Damage = best;
        var rows = reply.Rows.Where(row => row.Uid != own.Uid).Append(own).OrderByDescending(row => (OperationData)row.Damage).ToList();
        return new ServerRankData(rows.IndexOf(own), rows);
    }
}
