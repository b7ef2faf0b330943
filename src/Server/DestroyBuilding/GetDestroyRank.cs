using Server.Api;
using Server.Http;
using Server.Ranks;

namespace Server.DestroyBuilding;

/// <summary>The leaderboard of a weekday's skyline.</summary>
[Api("destroyrank")]
public sealed class GetDestroyRank(Skylines skylines, TimeProvider clock) : ILeaderboard
{
    public object Handle(ApiCall call)
    {
        var board = skylines.Of(call.Number("SkyLineId")) ?? throw new RefusedException("No such skyline.");

        // A player's local day is at most one off the server's; any other is of another week.
        var today = (clock.GetUtcNow() - DateTimeOffset.UnixEpoch).Days;
        return new RankReply(board.Standings([today - 1, today, today + 1]), call.UserId);
    }
}
