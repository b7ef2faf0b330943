namespace Game.Social;

/// <summary>Everybody by the farthest main level reached.</summary>
public sealed class StageRankBoard() : RankBoard<StageRank>(RankType.STAGE, "stagerank");
