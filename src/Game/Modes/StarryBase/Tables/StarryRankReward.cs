namespace Game.Modes.StarryBase;

/// <summary>The prize of a room rank in one tier, or with a rank type of -1 in any.</summary>
[Table("starryrank")]
public sealed record StarryRankReward(int ID, int rank, int RankType, int reward);
