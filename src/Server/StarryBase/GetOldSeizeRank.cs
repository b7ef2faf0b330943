using Server.Api;

namespace Server.StarryBase;

/// <summary>How a finished season ended for the caller.</summary>
[Api("getoldseizerank")]
public sealed class GetOldSeizeRank(StarRoomStore rooms) : IGameApi
{
    public object Handle(ApiCall call) =>
        rooms.Final(call.UserId, (int)call.Number("SeizeConfigId")) is var (room, own)
            ? StarStandings.Of(room, own.Rank)
            : StarStandings.Of(null, 0);
}
