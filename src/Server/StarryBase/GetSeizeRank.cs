using Server.Api;

namespace Server.StarryBase;

/// <summary>The standings of the caller's room in the running season.</summary>
[Api("getseizerank")]
public sealed class GetSeizeRank(StarRoomStore rooms) : IGameApi
{
    public object Handle(ApiCall call)
    {
        var room = rooms.Look(call.UserId, rooms.Season.ConfigId);
        return StarStandings.Of(room, room?.PlayerList[$"{call.UserId}"].Rank - 1 ?? 0);
    }
}
