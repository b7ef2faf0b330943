using Protocol;
using Server.Api;
using Server.Fights;

namespace Server.StarryBase;

/// <summary>Moves the caller to a free star.</summary>
[Api("holdstar")]
public sealed class HoldStar(StarRoomStore rooms) : IGameApi
{
    public object Handle(ApiCall call) =>
        rooms.Act(call.UserId, (deeds, own) => deeds.Hold(own, call.Json<Behavioral_Request>("request").TargetStarID));
}
