/*
 * Turns a room into the ranking answer, in the order of the ranks that StarRoomStore has set when
 * it last played the room.
 */
namespace Server.StarryBase;

/// <summary>Lists a room by rank.</summary>
public static class StarStandings
{
    public static StarryBaseRankData Of(RoomData? room, int selfRank) => room == null
        ? new(eStarryBaseResultType.No_Room, 0, null, null)
        : new(eStarryBaseResultType.Success, selfRank, [.. room.Everybody().OrderBy(entry => entry.Rank).Select(Row)], room);

    private static StarryBaseRank Row(StarryBasePlayerInfoModel entry)
    {
        // A score beyond 2147483647 is shown as that number, because the cast could not hold it.
        var score = (int)Math.Min(entry.Score, int.MaxValue);
        var row = new StarryBaseRank { Uid = entry.UserId, FightPower = entry.RoleFightData, Score = score };
        row.TakeLook(entry);
        return row;
    }
}
