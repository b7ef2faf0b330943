namespace Game.Modes.DestroyBuilding;

/// <summary>Everybody by their best damage to today's skyline.</summary>
public sealed class DestroyBuildingRankBoard() : RankBoard<DestroyBuildingRank>(RankType.DestroyBuilding, "destroyrank")
{
    public override bool IsPosted => true;

    protected override (string, object)[] Fields(object? data) => [("SkyLineId", SkyLineInfo.Today.Id)];

    // The server ranks the last upload, which the run just ended may not have reached yet.
    protected override ServerRankData Convert(RankReply<DestroyBuildingRank> reply)
    {
        var own = ServerRank.GetMyInfo<DestroyBuildingRank>();
        own.Damage = DestroyBuildingSystem.GetInstance().GetCurData().highestDamage;
        var rows = reply.Rows.Where(row => row.Uid != own.Uid).Concat(own.Damage.IsZero ? [] : [own])
            .OrderByDescending(row => (OperationData)row.Damage).ToList();
        return new ServerRankData(rows.IndexOf(own), rows);
    }
}
