using Protocol;

namespace Server.StarryBase;

/// <summary>Lists a room by rank.</summary>
public static class StarStandings
{
    public static StarryBaseRankData Of(RoomData? room, int selfRank) => room == null
        ? new(eStarryBaseResultType.No_Room, 0, null, null)
        : new(eStarryBaseResultType.Success, selfRank, [.. room.Everybody().OrderBy(entry => entry.Rank).Select(Row)], room);

    private static StarryBaseRank Row(StarryBasePlayerInfoModel entry) => new()
    {
        Uid = entry.UserId,
        NickName = entry.NickName,
        HeadIconId = entry.HeadIconId,
        HeadIconUrl = entry.HeadIconUrl,
        HeadFrameId = entry.HeadFrameId,
        TitleFrameId = entry.TitleFrameId,
        NickNameColorId = entry.NickNameColorId,
        VipLevel = entry.VipLevel,
        FightPower = entry.RoleFightData,
        Score = (int)Math.Min(entry.Score, int.MaxValue),
    };
}
