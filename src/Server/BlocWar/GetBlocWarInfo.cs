using Server.Api;

namespace Server.BlocWar;

/// <summary>The factions of a war, one of which the caller joins with their first call.</summary>
[Api("blocWarInfo")]
public sealed class GetBlocWarInfo(BlocWarStore wars) : IGameApi
{
    public object Handle(ApiCall call) => wars.Join(call);
}
