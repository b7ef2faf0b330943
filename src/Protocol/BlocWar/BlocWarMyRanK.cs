namespace Protocol;

/// <summary>A player's position, that of their faction, each from 0 and -1 for none, and that faction.</summary>
public sealed record BlocWarMyRanK(int Result, int SelfRank, int FactionRank, int Id);
