/*
 * Sends the player's requests about the room and takes in the answers. The deeds on a star share
 * one queue and pass through Hear, which calls Take to check the season and store the room before
 * the caller's callback runs. Callers therefore get little more than a result code and read the
 * new figures from StarryBaseSystem. Lineups and score go out from the saved record, so that
 * record has to be up to date before a request is made. The season, final rank and tier requests
 * handle their own answers.
 */
using static Protocol.eStarryBaseResultType;

namespace Game.Modes.StarryBase;

/// <summary>The requests about the room. Each stores the room that comes back before its caller hears of it.</summary>
public static class StarryBaseNetWorkHelper
{
    // Each answer tells the player's whole score, which an older one would pay again.
    private const string Queue = "star room";

    private static StarryBaseProxy Saved => StarryBaseProxy.GetInstance();

    private static StarryBaseSystem Visit => StarryBaseSystem.GetInstance();

    /// <summary>
    /// Built from the saved lineup at each use, so a change of lineup shows in the next request.
    /// </summary>
    private static ItemData[] Defence => NetWorksPlayerDataHelper.GetRoleItemDatas(Saved.Data.PlayerData.RoleIDs_protect);

    private static ItemData[] Attack => NetWorksPlayerDataHelper.GetRoleItemDatas(Saved.Data.PlayerData.RoleIDs_attack);

    public static void Request_refreshSeize(Action<bool> callback, Action? onFailure = null) =>
        Request_refreshSeize(GameRequest.Look, callback, onFailure);

    /// <summary>The callback hears whether the room is fresh.</summary>
    public static void Request_refreshSeize(GameRequest request, Action<bool>? callback = null, Action? onFailure = null) =>
        request.Post<RoomData>(
            "refreshseize",
            room =>
            {
                // The room is handed on only with Success, so another result leaves the stored one
                // as it is. Seize_Close still goes through Take, which announces the end of the
                // season, and the callback then hears false.
                var isFresh = Take(room.Result, room.Result == Success ? room : null) == Success;
                callback?.Invoke(isFresh);
            },
            onFailure,
            ("playerData", GetPlayerInfoModel()));

    public static void Request_holdstar(int targetStarID, Action<eStarryBaseResultType> callback) =>
        Post("holdstar", callback, Target(targetStarID));

    /// <summary>
    /// Thefts, seizures and shields cost a ticket, so each goes through its own KeptDeed of the
    /// visit, together with the ticket's price.
    /// </summary>
    public static void Request_theftstar(int targetStarID, Action<eStarryBaseResultType> callback) =>
        PostForTicket(Visit.Theft, StarryTicket.Attack, callback, Target(targetStarID));

    public static void Request_robberystar(int targetStarID, Action<eStarryBaseResultType> callback) =>
        PostForTicket(Visit.Seize, StarryTicket.Attack, callback, Target(targetStarID));

    public static void Request_openshield(Action<eStarryBaseResultType> callback) =>
        PostForTicket(Visit.Shielding, StarryTicket.Shield, callback);

    public static void Request_giveupstar(Action<eStarryBaseResultType> callback) => Post("giveupstar", callback);

    public static void Request_settlement(Action<eStarryBaseResultType> callback, GameRequest? how = null) =>
        Post(how ?? GameRequest.Deed, "settlement", callback);

    public static void Request_getseizestartdata(GameRequest request, Action<SeizeOpeningData>? callback = null) =>
        request.Post<SeizeOpeningData>("getseizestartdata", season =>
        {
            // The season is stored first, so the callback can already rely on the proxy's dates.
            Saved.TakeSeason(season);
            callback?.Invoke(season);
        });

    /// <summary>How the season of the player's record has ended.</summary>
    public static void Request_getoldseizerank(Action<StarryBaseRankData> callback) => GameRequest.Poll.Post<StarryBaseRankData>(
        "getoldseizerank",
        final =>
        {
            // Goes straight to Store, because Take would refuse this room: once the proxy's Season
            // has another id than the player's record, IsOfRecord is false and the closing message
            // would be posted instead. The callback runs with or without a room.
            if (final.RoomData is { } room)
            {
                Store(room);
            }

            callback(final);
        },
        ("SeizeConfigId", Saved.Data.Id), ("RoomId", Saved.Data.RoomId));

    /// <summary>The tier that the season of the player's record has led to. A refusal changes nothing, and the player is told.</summary>
    public static void Request_tier(Action callback) => GameRequest.MaskedLook.Post<TierRank_Response>(
        "gettierseizerank",
        reply =>
        {
            if (reply.Result != Success)
            {
                UICommonTools.ShowNoAnswer();
                return;
            }

            // The current tier may fall while the top tier only rises: with a top tier of 5, a
            // reply of 3 sets the current tier to 3 and leaves the top at 5.
            Saved.CurrentTier = reply.Tier;
            PlayerInfoProxy.GetInstance().StarryBaseTopTier = Math.Max(reply.Tier, PlayerInfoProxy.GetInstance().StarryBaseTopTier);
            callback();
        },
        ("SeizeConfigId", Saved.Data.Id));

    // When no answer comes, the player is told and the callback is not called.
    private static void Post(string api, Action<eStarryBaseResultType> callback, params (string, object)[] fields) =>
        Post(GameRequest.Deed, api, callback, fields);

    /// <summary>
    /// Works on a copy of the request settings, so the shared GameRequest values keep their own
    /// queue.
    /// </summary>
    private static void Post(GameRequest how, string api, Action<eStarryBaseResultType> callback, params (string, object)[] fields) =>
        (how with { Queue = Queue }).Post(api, Hear(callback), fields);

    private static void PostForTicket(
        KeptDeed<Behavioral_Response> deed,
        StarryTicket ticket,
        Action<eStarryBaseResultType> callback,
        params (string, object)[] fields) =>
        deed.Post(GameRequest.Deed with { Queue = Queue }, ticket.Price, Hear(callback), null, fields);

    private static Action<Behavioral_Response> Hear(Action<eStarryBaseResultType> callback) => reply =>
    {
        // Seize_Close never reaches the callback, since Take has already posted the message about
        // it. Callers need no case for a closed season, but must not count on being called.
        if (Take(reply.Result, reply.RoomData) is not Seize_Close and var result)
        {
            callback(result);
        }
    };

    /// <summary>
    /// Both lineups travel with each targeted deed, whichever of them it uses.
    /// </summary>
    private static (string, object) Target(int starID) => ("request", new Behavioral_Request(starID, Attack, Defence));

    /// <summary>
    /// Describes the player from local data, including the season's score earned so far and the
    /// tier. The look comes from the defence lineup.
    /// </summary>
    private static StarryBasePlayerInfoModel GetPlayerInfoModel()
    {
        var defender = NetWorksPlayerDataHelper.GetPlayerInfo(Saved.Data.PlayerData.RoleIDs_protect);
        var own = new StarryBasePlayerInfoModel
        {
            UserId = User.UserID,
            FightData = Player.GetInstance().PVPFightingCapacity,
            Score = Saved.Data.PlayerData.Score,
            RoleDatas_attack = Attack,
            RoleDatas_protect = Defence,
            StoryFight = NetWorksPlayerDataHelper.GetPlayerFightInfo(),
            StoryPlayerInfo = defender,
            Vip = Saved.Data.Vip,
            Tier = Saved.CurrentTier,
        };
        own.TakeLook(defender);
        return own;
    }

    // A room of the next season must not replace the one whose prize is still due, so the player has to leave first.
    private static eStarryBaseResultType Take(eStarryBaseResultType result, RoomData? room)
    {
        // Either sign of a finished season gives the same outcome: the server says so, or the room
        // fails the check against the record. Nothing is stored then, whatever the result was.
        if (result == Seize_Close || (room != null && !Saved.IsOfRecord(room)))
        {
            MSG_STARRY_BASE_SEIZE_CLOSE.Post();
            return Seize_Close;
        }

        // An answer without a room passes its result on and keeps the last stored room.
        if (room != null)
        {
            Store(room);
        }

        return result;
    }

    private static void Store(RoomData room)
    {
        // Robots are merged into the player list before the room is handed over, so lookups by id
        // find them like players. If an id is in both, the robot's entry wins.
        foreach (var (id, robot) in room.RobotList)
        {
            room.PlayerList[id] = robot;
        }

        Visit.UpdateRoomData(room);
    }
}
