using Server.Api;

namespace Server.StarryBase;

/// <summary>Pays the caller's occupation, and ends it if it still runs.</summary>
[Api("settlement")]
public sealed class SettleStar(StarRoomStore rooms) : IGameApi
{
    public object Handle(ApiCall call) => rooms.Act(call.UserId, (deeds, own) => deeds.Settle(own));
}
