namespace Game.Social;

/// <summary>Everybody by the farthest main level reached.</summary>
public sealed class StageRankBoard() : RankBoard<StageRank>(RankType.STAGE, "stagerank")
{
    // The server knows the player's level as of the last upload.
    protected override ServerRankData Convert(RankReply<StageRank> reply) => ServerRankData.AroundOwnScore(
        reply.SelfRank ?? ServerRankData.Unlisted,
        reply.Rows,
        static own => own.StageId = LevelHelper.GetInstance().MaxEpisodeIDOfMainType,
        static row => row.StageId);
}
