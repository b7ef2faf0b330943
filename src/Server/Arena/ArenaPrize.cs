namespace Server.Arena;

/// <summary>The rank at a settlement, and when that was.</summary>
public readonly record struct ArenaPrize(int Rank, long Time);
