/*
 * Runs StarDeeds.GiveUp on the caller's entry, which refuses when no occupation has begun.
 */
using Server.Api;

namespace Server.StarryBase;

/// <summary>Ends the caller's occupation.</summary>
[Api("giveupstar")]
public sealed class GiveUpStar(StarRoomStore rooms) : IGameApi
{
    public object Handle(ApiCall call) => rooms.Act(call.UserId, (deeds, own) => deeds.GiveUp(own));
}
