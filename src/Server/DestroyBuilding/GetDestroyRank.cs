using Server.Api;
using Server.Http;
using Server.Ranks;
using Server.Robots;
using Server.Saves;

namespace Server.DestroyBuilding;

/// <summary>The leaderboard of a weekday's skyline.</summary>
[Api("destroyrank")]
public sealed class GetDestroyRank(RobotRoster robots, SaveStore saves, TimeProvider clock) : IGameApi
{
    private const int Weekdays = 7;

    private readonly Dictionary<long, SkylineBoard> _boards =
        Enumerable.Range(1, Weekdays).ToDictionary(weekday => (long)weekday, weekday => new SkylineBoard(robots, saves, weekday));

    public object Handle(ApiCall call)
    {
        var board = _boards.GetValueOrDefault(call.Number("SkyLineId")) ?? throw new RefusedException("No such skyline.");

        // A player's local day is at most one behind the server's; anything older is of another week.
        var yesterday = (clock.GetUtcNow() - DateTimeOffset.UnixEpoch).Days - 1;
        return new RankReply(board.Standings().Where(row => row.Day >= yesterday), call.UserId);
    }
}
