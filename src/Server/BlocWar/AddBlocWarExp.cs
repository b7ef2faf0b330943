using Server.Api;

namespace Server.BlocWar;

/// <summary>A donation to an attribute of the caller's faction.</summary>
[Api("blocWarAddExp")]
public sealed class AddBlocWarExp(BlocWarStore wars) : IGameApi
{
    public object Handle(ApiCall call) => wars.Donate(call);
}
