using Server.Api;

namespace Server.Sprints;

/// <summary>The leaderboard of the caller's group in a sprint.</summary>
[Api("sprinttrank")]
public sealed class GetSprintRank(SprintBoard board) : IGameApi
{
    public object Handle(ApiCall call) => board.Standings(SprintRun.Of(call), call.UserId);
}
