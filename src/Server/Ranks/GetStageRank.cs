/*
 * Sends the stage board's standings together with the caller's position among them.
 */
using Server.Api;

namespace Server.Ranks;

/// <summary>The stage leaderboard.</summary>
[Api("stagerank")]
public sealed class GetStageRank(StageBoard board) : ILeaderboard
{
    public object Handle(ApiCall call) => new RankReply(board.Standings(), call.UserId);
}
