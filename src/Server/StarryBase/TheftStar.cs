using Server.Api;

namespace Server.StarryBase;

/// <summary>A theft from the holder of a star.</summary>
[Api("theftstar")]
public sealed class TheftStar(StarRoomStore rooms) : IGameApi
{
    public object Handle(ApiCall call) => rooms.Act(call, (deeds, own, star, team) => deeds.Steal(own, star, team));
}
