/*
 * Sends the tower board's standings; RankReply cuts the list and finds the caller.
 */
using Server.Api;

namespace Server.Ranks;

/// <summary>The endless tower's leaderboard.</summary>
[Api("towerrank")]
public sealed class GetTowerRank(TowerBoard board) : ILeaderboard
{
    public object Handle(ApiCall call) => new RankReply(board.Standings(), call.UserId);
}
