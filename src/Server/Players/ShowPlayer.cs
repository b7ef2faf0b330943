using System.Net;
using Server.Api;
using Server.Http;

namespace Server.Players;

/// <summary>Shows another player's public record.</summary>
[Api("showplayer")]
public sealed class ShowPlayer(PlayerDirectory players) : IGameApi
{
    public object Handle(ApiCall call) =>
        players.Profile(call.Number("playerId")) ?? throw new RefusedException("There is no such player.", HttpStatusCode.NotFound);
}
