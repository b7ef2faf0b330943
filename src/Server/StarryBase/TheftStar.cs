using Protocol;
using Server.Api;
using Server.Fights;

namespace Server.StarryBase;

/// <summary>A theft from the holder of a star.</summary>
[Api("theftstar")]
public sealed class TheftStar(StarRoomStore rooms) : IGameApi
{
    public object Handle(ApiCall call) =>
        rooms.Act(call.UserId, (deeds, own) => deeds.Steal(own, call.Json<Behavioral_Request>("request").TargetStarID, call.Snapshot()));
}
