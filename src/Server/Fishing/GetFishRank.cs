/*
 * Answers with the fish board's standings, together with the caller's id for the reply to use.
 */
using Server.Api;
using Server.Ranks;

namespace Server.Fishing;

/// <summary>The anglers' leaderboard.</summary>
[Api("fishillustrationrank")]
public sealed class GetFishRank(FishBoard board) : ILeaderboard
{
    public object Handle(ApiCall call) => new RankReply(board.Standings(), call.UserId);
}
