using Server.Api;

namespace Server.StarryBase;

/// <summary>A fight for the star of another player.</summary>
[Api("robberystar")]
public sealed class RobberyStar(StarRoomStore rooms) : IGameApi
{
    public object Handle(ApiCall call) => rooms.Act(call, (deeds, own, star, team) => deeds.Seize(own, star, team));
}
