using Server.Api;

namespace Server.Clock;

/// <summary>The server's clock in whole seconds since 1970, as a bare number.</summary>
[Api("getservertime")]
public sealed class GetServerTime(TimeProvider clock) : IGameApi
{
    public object Handle(ApiCall call) => clock.UnixSeconds();
}
