using Server.Api;
using Server.Ranks;

namespace Server.BlocWar;

/// <summary>The leaderboard of a war.</summary>
[Api("blocWarRank")]
public sealed class GetBlocWarRank(BlocWarStore wars) : ILeaderboard
{
    public object Handle(ApiCall call) => wars.Board(call);
}
