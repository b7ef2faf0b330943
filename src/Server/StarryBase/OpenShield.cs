/*
 * Runs StarDeeds.Shield on the caller's entry, which refuses without a star or when already
 * shielded.
 */
using Server.Api;

namespace Server.StarryBase;

/// <summary>Shields the caller's star.</summary>
[Api("openshield")]
public sealed class OpenShield(StarRoomStore rooms) : IGameApi
{
    public object Handle(ApiCall call) => rooms.Act(call.UserId, (deeds, own) => deeds.Shield(own));
}
