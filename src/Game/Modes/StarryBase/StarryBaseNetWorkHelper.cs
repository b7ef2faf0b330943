using static Protocol.eStarryBaseResultType;

namespace Game.Modes.StarryBase;

/// <summary>The requests about the room. Each stores the room that comes back before its caller hears of it.</summary>
public static class StarryBaseNetWorkHelper
{
    private static RTSStarryBaseData Saved => StarryBaseProxy.GetInstance().Data;

    private static ItemData[] Defence => NetWorksPlayerDataHelper.GetRoleItemDatas(Saved.PlayerData.RoleIDs_protect);

    private static ItemData[] Attack => NetWorksPlayerDataHelper.GetRoleItemDatas(Saved.PlayerData.RoleIDs_attack);

    /// <summary>Looks at the room, as part of a poll or for a player who waits.</summary>
    public static void Request_refreshSeize(GameRequest request, Action<eStarryBaseResultType> onReply, Action? onFailure) =>
        request.Post<RoomData>(
            "refreshseize",
            room => onReply(Take(room.Result, room.Result == Success ? room : null)),
            onFailure,
            ("playerData", GetPlayerInfoModel()));

    public static void Request_holdstar(int targetStarID, Action<eStarryBaseResultType> onReply) =>
        Post("holdstar", onReply, Target(targetStarID));

    public static void Request_theftstar(int targetStarID, Action<eStarryBaseResultType> onReply) =>
        Post("theftstar", onReply, Target(targetStarID));

    public static void Request_robberystar(int targetStarID, Action<eStarryBaseResultType> onReply) =>
        Post("robberystar", onReply, Target(targetStarID));

    public static void Request_openshield(Action<eStarryBaseResultType> onReply) => Post("openshield", onReply);

    public static void Request_giveupstar(Action<eStarryBaseResultType> onReply) => Post("giveupstar", onReply);

    public static void Request_settlement() => Post("settlement", _ => { });

    // When no answer comes, the player is told and the callback is not called.
    private static void Post(string api, Action<eStarryBaseResultType> onReply, params (string, object)[] fields) =>
        GameRequest.Masked.Post<Behavioral_Response>(
            api,
            reply =>
            {
                if (Take(reply.Result, reply.RoomData) is not Seize_Close and var result)
                {
                    onReply(result);
                }
            },
            fields);

    private static (string, object) Target(int starID) => ("request", new Behavioral_Request(starID, Attack, Defence));

    private static StarryBasePlayerInfoModel GetPlayerInfoModel()
    {
        var defender = NetWorksPlayerDataHelper.GetPlayerInfo(Saved.PlayerData.RoleIDs_protect);
        var own = new StarryBasePlayerInfoModel
        {
            UserId = User.UserID,
            FightData = Player.GetInstance().PVPFightingCapacity,
            Score = Saved.PlayerData.Score,
            RoleDatas_attack = Attack,
            RoleDatas_protect = Defence,
            StoryFight = NetWorksPlayerDataHelper.GetPlayerFightInfo(),
            StoryPlayerInfo = defender,
            Vip = Saved.Vip,
            Tier = StarryBaseProxy.GetInstance().CurrentTier,
        };
        own.TakeLook(defender);
        return own;
    }

    // A room of the next season must not replace the one whose prize is still due, so the player has to leave first.
    private static eStarryBaseResultType Take(eStarryBaseResultType result, RoomData? room)
    {
        if (result == Seize_Close || (room != null && !StarryBaseSeason.GetInstance().IsOfRecord(room)))
        {
            MSG_STARRY_BASE_SEIZE_CLOSE.Post();
            return Seize_Close;
        }

        if (room != null)
        {
            StarryBaseSystem.GetInstance().UpdateRoomData(room);
        }

        return result;
    }
}
