using Server.Api;
using Server.Ranks;
using Server.Robots;

namespace Server.Manor;

/// <summary>Players whose looks the competitors on the caller's own leaderboard may wear.</summary>
[Api("getmanorrank")]
public sealed class GetManorRank(RobotRoster robots) : IGameApi
{
    public object Handle(ApiCall call)
    {
        var count = (int)Math.Clamp(call.Number("Count"), 0, RobotRoster.Count);

        // The competitors ask in the order of their strength, and a beginner at their head could have no manor yet.
        var rows = robots.All.OrderByDescending(robot => robot.MainLevel(robots.WorldDays)).Take(count)
            .Select(robot => new ScoreRankRow(robot.Profile(robots.WorldDays), 0));
        return new { Result = ApiResult.Success, SelfRank = -1, PlayerList = rows.ToList() };
    }
}
