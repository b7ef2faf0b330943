using Server.Api;
using Server.Ranks;

namespace Server.BlocWar;

/// <summary>The members of one faction by their scores.</summary>
[Api("blocWarGroupRank")]
public sealed class GetBlocWarGroupRank(BlocWarStore wars) : ILeaderboard
{
    public object Handle(ApiCall call) => wars.FactionBoard(call);
}
