namespace Game.Meta;

/// <summary>A reward for so many spins of a pity roulette.</summary>
public sealed class SpinTimeReward(TableDatas.RowHandle row)
{
    public int ID { get; } = row.IntID;
    public int times { get; } = row.Int("Time");
    public int spid { get; } = row.Int("Sp_reward");
    public int exceldropID { get; } = row.Int("Reward");
}
