using Server.Api;

namespace Server.BlocWar;

/// <summary>The ranks of the caller and of their faction.</summary>
[Api("blocWarSelfRank")]
public sealed class GetBlocWarSelfRank(BlocWarStore wars) : IGameApi
{
    public object Handle(ApiCall call) => wars.RanksOf(call);
}
