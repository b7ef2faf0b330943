using static Protocol.eStarryBaseResultType;

namespace Game.Modes.StarryBase;

/// <summary>The requests about the room. Each stores the room that comes back before its caller hears of it.</summary>
public static class StarryBaseNetWorkHelper
{
    private static RTSStarryBaseData Saved => StarryBaseProxy.GetInstance().Data;

    /// <summary>Looks at the room, as part of a poll or for a player who waits.</summary>
    public static void Request_refreshSeize(GameRequest request, Action<eStarryBaseResultType> onReply, Action? onFailure)
    {
        var defence = Saved.PlayerData.RoleIDs_protect;
        var own = new StarryBasePlayerInfoModel { Vip = Saved.Vip, RoleDatas_protect = NetWorksPlayerDataHelper.GetRoleItemDatas(defence) };
        request.Post<RoomData>(
            "refreshseize",
            room =>
            {
                Take(room.Result, room.Result == Success ? room : null);
                onReply(room.Result);
            },
            onFailure,
            ("SeizeConfigId", Saved.Id),
            ("playerData", own),
            Team(defence));
    }

    /// <summary>Sends a deed; when no answer comes, the player is told and the callback is not called.</summary>
    public static void Request(string api, int targetStarID, Action<eStarryBaseResultType> onReply) =>
        GameRequest.Masked.Post<Behavioral_Response>(
            api,
            reply =>
            {
                Take(reply.Result, reply.RoomData);
                if (reply.Result != Seize_Close)
                {
                    onReply(reply.Result);
                }
            },
            ("request", new Behavioral_Request(targetStarID)),
            Team(Saved.PlayerData.RoleIDs_attack));

    private static (string, object) Team(IEnumerable<int> lineup)
    {
        var heroes = lineup.Take(StarryBaseSystem.AttackingRoleQuantity).DefaultIfEmpty(RoleProxy.GetInstance().CurrentRoleID);
        return ("playerInfo", PlayerInfo.GetMyInfo([.. heroes]));
    }

    private static void Take(eStarryBaseResultType result, RoomData? room)
    {
        if (result == Seize_Close)
        {
            MSG_STARRY_BASE_SEIZE_CLOSE.Post();
        }
        else if (room != null)
        {
            StarryBaseSystem.GetInstance().UpdateRoomData(room);
        }
    }
}
