namespace Protocol;

/// <summary>A finished season's room, and the caller's rank in it, counted from 1.</summary>
public sealed record FinalSeizeRank(eStarryBaseResultType Result, int SelfRank, RoomData? RoomData);
