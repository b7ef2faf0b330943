using Protocol;
using Server.Api;
using Server.Fights;

namespace Server.StarryBase;

/// <summary>A fight for the star of another player.</summary>
[Api("robberystar")]
public sealed class RobberyStar(StarRoomStore rooms) : IGameApi
{
    public object Handle(ApiCall call) =>
        rooms.Act(call.UserId, (deeds, own) => deeds.Seize(own, call.Json<Behavioral_Request>("request").TargetStarID, call.Snapshot()));
}
