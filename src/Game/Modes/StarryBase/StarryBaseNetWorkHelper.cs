using static Protocol.eStarryBaseResultType;

namespace Game.Modes.StarryBase;

/// <summary>The requests about the room. Each stores the room that comes back before its caller hears of it.</summary>
public static class StarryBaseNetWorkHelper
{
    private static RTSStarryBaseData Saved => StarryBaseProxy.GetInstance().Data;

    /// <summary>The callback hears null when the server could not be reached.</summary>
    public static void Request_refreshSeize(Action<eStarryBaseResultType?> onReply)
    {
        var defence = Saved.PlayerData.RoleIDs_protect;
        var own = new StarryBasePlayerInfoModel { Vip = Saved.Vip, RoleDatas_protect = NetWorksPlayerDataHelper.GetRoleItemDatas(defence) };
        PvpRequests.Post<RoomData>(
            "refreshseize",
            room =>
            {
                Take(room?.Result, room?.Result == Success ? room : null);
                onReply(room?.Result);
            },
            ("SeizeConfigId", $"{Saved.Id}"),
            PvpRequests.Json("playerData", own),
            Team(defence));
    }

    /// <summary>Sends a deed; when no answer comes, the player is told and the callback is not called.</summary>
    public static void Request(string api, int targetStarID, Action<eStarryBaseResultType> onReply) =>
        PvpRequests.PostMasked<Behavioral_Response>(
            api,
            reply =>
            {
                Take(reply?.Result, reply?.RoomData);
                if (reply == null)
                {
                    UICommonTools.ShowTips("tips文字key18");
                }
                else if (reply.Result != Seize_Close)
                {
                    onReply(reply.Result);
                }
            },
            PvpRequests.Json("request", new Behavioral_Request(targetStarID)),
            Team(Saved.PlayerData.RoleIDs_attack));

    private static (string, string) Team(IEnumerable<int> lineup) =>
        PvpRequests.Team([.. lineup.Take(StarryBaseSystem.AttackingRoleQuantity).DefaultIfEmpty(RoleProxy.GetInstance().CurrentRoleID)]);

    private static void Take(eStarryBaseResultType? result, RoomData? room)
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
