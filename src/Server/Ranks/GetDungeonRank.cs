/*
 * Sends the dungeon board's standings, in which RankReply looks up the caller's position.
 */
using Server.Api;

namespace Server.Ranks;

/// <summary>The endless dungeon's leaderboard.</summary>
[Api("dungeonrank")]
public sealed class GetDungeonRank(DungeonBoard board) : ILeaderboard
{
    public object Handle(ApiCall call) => new RankReply(board.Standings(), call.UserId);
}
