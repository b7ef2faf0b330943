using Server.Api;

namespace Server.StarryBase;

/// <summary>Moves the caller to a free star.</summary>
[Api("holdstar")]
public sealed class HoldStar(StarRoomStore rooms) : IGameApi
{
    public object Handle(ApiCall call) => rooms.Act(call, (deeds, own, star, _) => deeds.Hold(own, star));
}
