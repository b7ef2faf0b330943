namespace Game.Modes.Dungeons;

/// <summary>Everybody by the depth reached in the endless dungeon.</summary>
public sealed class DungeonRankBoard() : RankBoard<DungeonRank>(RankType.DUNGEON, "dungeonrank");
