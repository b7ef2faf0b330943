using Server.Api;

namespace Server.StarryBase;

/// <summary>The tier that a finished season has led the caller to.</summary>
[Api("gettierseizerank")]
public sealed class GetTierSeizeRank(StarRoomStore rooms) : IGameApi
{
    public object Handle(ApiCall call) =>
        rooms.Final(call.UserId, (int)call.Number("SeizeConfigId")) is var (_, own)
            ? new TierRank_Response(eStarryBaseResultType.Success, StarryRules.TierAfter(own))
            : new TierRank_Response(eStarryBaseResultType.No_Room, 0);
}
