using Server.Api;

namespace Server.BlocWar;

/// <summary>The caller's faction in a war.</summary>
[Api("blocWarSelfInfo")]
public sealed class GetBlocWarSelfInfo(BlocWarStore wars) : IGameApi
{
    public object Handle(ApiCall call) => wars.OwnFaction(call);
}
