namespace Game.Modes.Arena;

/// <summary>What a range of ranks earns in the zones of one group.</summary>
public sealed record RankReward(int ID, int Rank1, int Rank2, int DropID, int ZoneID)
{
    private const int OpenEnd = 99999;

    public RankReward(TableDatas.RowHandle row)
        : this(row.IntID, row.Int("Rank1"), row.Int("Rank2"), row.Int("DropID"), row.Int("ZoneID"))
    {
    }

    public string GetRankText() => Rank1 == Rank2 ? $"{Rank1}" : Rank2 >= OpenEnd ? $"{Rank1}+" : $"{Rank1}-{Rank2}";
}
