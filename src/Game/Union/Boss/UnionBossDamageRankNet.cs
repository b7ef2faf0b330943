namespace Game.Union;

/// <summary>Who has hit a boss, the best first.</summary>
public sealed class UnionBossDamageRankNet : UnionCommon
{
    public List<UnionBossDamageRank> RankList { get; set; } = [];
    public FightData? selfDamage { get; set; }
    public long selfShield { get; set; }

    /// <summary>The player's own place from 0; negative without one.</summary>
    public int selfRank { get; set; } = -1;
}
