using Protocol;
using Server.Api;

namespace Server.StarryBase;

/// <summary>The standings of the caller's room in the running season.</summary>
[Api("getseizerank")]
public sealed class GetSeizeRank(StarRoomStore rooms) : IGameApi
{
    public object Handle(ApiCall call) => rooms.Look(call.UserId, rooms.Season.ConfigId) is not { } room
        ? new { Result = eStarryBaseResultType.No_Room }
        : new
        {
            Result = eStarryBaseResultType.Success,
            SelfRank = room.PlayerList[$"{call.UserId}"].Rank - 1,
            PlayerList = room.Everybody().OrderBy(one => one.Rank).Select(one => new
            {
                Uid = one.UserId,
                one.NickName,
                one.HeadIconId,
                one.HeadIconUrl,
                one.HeadFrameId,
                one.TitleFrameId,
                one.NickNameColorId,
                one.VipLevel,
                FightPower = one.RoleFightData,
                one.Score,
            }),
        };
}
