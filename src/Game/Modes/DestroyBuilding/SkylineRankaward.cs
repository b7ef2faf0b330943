namespace Game.Modes.DestroyBuilding;

/// <summary>The prize of a band of ranks.</summary>
[Table("skyline_rankaward")]
public sealed record SkylineRankaward(int ID, int RankType, int Rank, int Rank1, int GoodIDs)
{
    /// <summary>-1 for none.</summary>
    public static int GetDropByRank(int ranking) =>
        Rows<SkylineRankaward>.All.LastOrDefault(band => band.Rank <= ranking && ranking <= band.Rank1)?.GoodIDs ?? -1;
}
