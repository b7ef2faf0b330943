using Server.Api;

namespace Server.Ranks;

/// <summary>The stage leaderboard with the caller's position in it, which is -1 for one who is not listed.</summary>
[Api("stagerank")]
public sealed class GetStageRank(StageBoard board) : IGameApi
{
    // Far more than a screen shows, since a player learns their own rank only from being in the list.
    private const int ListedPlayers = 500;

    public object Handle(ApiCall call)
    {
        var rows = board.Standings().Take(ListedPlayers).ToList();
        var caller = $"{call.UserId}";
        return new { SelfRank = rows.FindIndex(row => row.Uid == caller), RankData = rows };
    }
}
