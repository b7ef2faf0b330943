using Protocol;
using Server.Api;

namespace Server.StarryBase;

/// <summary>Pays the caller's occupation if it is lost or complete.</summary>
[Api("settlement")]
public sealed class SettleStar(StarRoomStore rooms) : IGameApi
{
    public object Handle(ApiCall call) =>
        rooms.Act(call.UserId, (deeds, own) => deeds.IsOver(own) ? deeds.Settle(own) : eStarryBaseResultType.CannotHanle);
}
