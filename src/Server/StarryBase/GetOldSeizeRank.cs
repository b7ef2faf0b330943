using Protocol;
using Server.Api;

namespace Server.StarryBase;

/// <summary>How a finished season ended for the caller.</summary>
[Api("getoldseizerank")]
public sealed class GetOldSeizeRank(StarRoomStore rooms) : IGameApi
{
    public object Handle(ApiCall call) =>
        rooms.Final(call.UserId, (int)call.Number("SeizeConfigId")) is var (room, own)
            ? new FinalSeizeRank(eStarryBaseResultType.Success, own.Rank, room)
            : new FinalSeizeRank(eStarryBaseResultType.No_Room, 0, null);
}
