using Server.Api;

namespace Server.BlocWar;

/// <summary>The leaderboard of a war.</summary>
[Api("blocWarRank")]
public sealed class GetBlocWarRank(BlocWarStore wars) : IGameApi
{
    public object Handle(ApiCall call) => wars.Board(call);
}
