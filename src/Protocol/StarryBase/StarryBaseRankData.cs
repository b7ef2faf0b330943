namespace Protocol;

/// <summary>A room's standings. The caller's rank counts from 0 while the season runs, and from 1 once it is final.</summary>
public sealed record StarryBaseRankData(eStarryBaseResultType Result, int SelfRank, List<StarryBaseRank>? PlayerList, RoomData? RoomData);
