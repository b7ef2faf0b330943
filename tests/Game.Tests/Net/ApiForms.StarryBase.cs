/*
 * Lists the rows for the StarryBase mode, from its season data through attacks and shields to
 * rankings. The constants at the top describe what the game should send, while the local functions
 * at the bottom build what the server answers. Deed makes the rows for actions that report a
 * result code, and Reply, Ranks and Room nest Entry to describe the players. The rows work on the
 * same system and store, so the teams set up for refreshseize are still named by the attack rows
 * after it.
 */
using Game.Modes.StarryBase;

namespace Game.Tests;

public static partial class ApiForms
{
    public static IEnumerable<ApiForm> OfTheStarryBase()
    {
        // Both instances are fetched when the table is built and captured by the rows, so the
        // table belongs to the singletons of that moment.
        var (visit, store) = (StarryBaseSystem.GetInstance(), StarryBaseProxy.GetInstance());
        // Callbacks write here and the conditions read it. finalRank starts at 0 so that the 1 in
        // the getoldseizerank reply shows that its callback ran.
        var (heard, finalRank) = (default(eStarryBaseResultType), 0);
        const string attack = """[{"ItemId":100,"PropLevel":"*","StarLevel":"*"}]""";
        const string defence = """[{"ItemId":101,"PropLevel":"*","StarLevel":"*"}]""";
        // The request side of a power value, with IsZero. It differs from the field Power, which
        // is used in replies, by its first letter alone.
        const string power = """{"Number":"*","Power":"*","IsZero":"*"}""";
        // Members without enclosing braces, to be pasted into the object below. They are spelled
        // out as zero, empty or null, so the request must carry these values.
        const string blank = """
            "StarID":0,"HoldStartTime":0,"HoldEndTime":0,"IsProtect":false,"StolenDatas":[],"SeizeDatas":[],"AttackStoryReport":null,
            "AddScore":0,"Attacks":0,"Rank":0,"OpenShieldTime":0,"RoleFightData":null
            """;
        const string own = $$"""
            {"NickName":"*","HeadIconId":"*","HeadIconUrl":"*","HeadFrameId":"*","TitleFrameId":"*","NickNameColorId":"*","VipLevel":"*",
            "UserId":"*","FightData":{{power}},"RoleDatas_protect":{{defence}},"RoleDatas_attack":{{attack}},{{blank}},"Score":0,
            "StoryFight":{"Fight":{{power}},"Attack":{{power}},"CriRatio":{{power}},"Critical":{{power}},"Dodge":{{power}} },
            "StoryPlayerInfo":{{Team}},"Vip":false,"Tier":"*"}
            """;
        // TargetStarID is the 2 passed to the holdstar, theftstar and robberystar calls. The last
        // two also send a key, which their rows put in front of this text.
        const string target = $$"""request={"TargetStarID":2,"RoleDatas_attack":{{attack}},"RoleDatas_protect":{{defence}} }""";
        return
        [
            new("getseizestartdata", "POST ", """{"ConfigId":9000,"Start":5,"End":9999999999,"IsActive":true}""",
                store.ChangeUser, () => store.Season is { IsActive: true, ConfigId: 9000 }),
            new("refreshseize", $"POST playerData={own}", Room(star: 0),
                () =>
                {
                    // The request reads the store, so the season and both teams are filled in
                    // first: 100 attacks and 101 protects, as in the two constants above. The
                    // later attack rows expect the same ids but add none themselves.
                    store.Data.Id = 9000;
                    store.Data.PlayerData.RoleIDs_attack.Add(100);
                    store.Data.PlayerData.RoleIDs_protect.Add(101);
                    StarryBaseNetWorkHelper.Request_refreshSeize(isFresh => heard = isFresh ? eStarryBaseResultType.Success : heard);
                },
                () => heard == eStarryBaseResultType.Success && visit.roomData is { RoomNum: 31, PlayerList.Count: 2 }
                    && store.Data.RoomId == "r5"),
            Deed("holdstar", target, 80500, callback => StarryBaseNetWorkHelper.Request_holdstar(2, callback)),
            Deed("theftstar", $"key=*&{target}", 80300, callback => StarryBaseNetWorkHelper.Request_theftstar(2, callback)),
            Deed("robberystar", $"key=*&{target}", 80100, callback => StarryBaseNetWorkHelper.Request_robberystar(2, callback)),
            Deed("openshield", "key=*", 10000, StarryBaseNetWorkHelper.Request_openshield),
            Deed("giveupstar", "", 10000, StarryBaseNetWorkHelper.Request_giveupstar),
            new("settlement", "POST ", Reply(10000, star: 9), () => visit.Settlement(), () => visit.GetPlayerInfoModel().StarID == 9),
            new("getseizerank", "POST ", Ranks(selfRank: 0), () => RankSystem.GetInstance().RequestDataForce(RankType.STARRYBASE),
                () => RankSystem.GetInstance().GetCached(RankType.STARRYBASE) is { selfRank: 0, rankData: [ScoreRank { Score: 70 }] }),
            new("getoldseizerank", "POST RoomId=r5&SeizeConfigId=8999", Ranks(selfRank: 1),
                () =>
                {
                    (store.Data.Id, store.Data.RoomId) = (8999, "r5");
                    // The season id and the room have to be set before this call, because the
                    // request names both.
                    StarryBaseNetWorkHelper.Request_getoldseizerank(final => finalRank = final.SelfRank);
                },
                () => finalRank == 1),
            new("gettierseizerank", "POST SeizeConfigId=8999", """{"Result":10000,"Tier":4}""",
                () => StarryBaseNetWorkHelper.Request_tier(() => { }), () => store.CurrentTier == 4),
        ];

        // Builds a row for an action that answers with a result code. The star in the reply is
        // derived from the code, so 80500 gives star 805, and the condition needs both: the
        // callback must hear the code and the player's own entry must have moved to that star.
        ApiForm Deed(string api, string fields, int result, Action<Action<eStarryBaseResultType>> ask) => new(
            api, $"POST {fields}", Reply(result, star: result / 100), () => ask(answer => heard = answer),
            () => (int)heard == result && visit.GetPlayerInfoModel().StarID == result / 100);

        static string Ranks(int selfRank) => $$"""
            {"Result":10000,"SelfRank":{{selfRank}},"PlayerList":[{{{Look}},"Uid":"7","FightPower":{{Power}},"Score":70}],
            "RoomData":{{Room(star: 0)}} }
            """;

        static string Reply(int result, int star) => $$"""{"Result":{{result}},"RoomData":{{Room(star)}} }""";

        // One player and one robot arrive in separate lists, yet refreshseize expects
        // PlayerList.Count to be 2, so the robots have to be merged in. The star goes to the
        // player's own entry; the robot stays on star 1.
        static string Room(int star) => $$"""
            {"Id":"r5","RoomNum":31,"StartTime":6,"PlayerList":{"{{User.UserID}}":{{Entry(User.UserID, star)}} },
            "RobotList":{"7":{{Entry("7", star: 1)}} },"Result":10000}
            """;

        static string Entry(string userId, int star) => $$"""
            {{{Look}},"UserId":"{{userId}}","FightData":{{Power}},"RoleDatas_protect":[{"ItemId":100,"PropLevel":1,"StarLevel":0}],
            "RoleDatas_attack":[],"StarID":{{star}},"HoldStartTime":0,"HoldEndTime":0,"IsProtect":false,
            "StolenDatas":[{"TimeStamp":9,"UserID":"7","Result":80310,"StarID":1,"Story":null,"LostToken":2}],"SeizeDatas":[],
            "AttackStoryReport":{{Fight}},"Score":70,"AddScore":5,"StoryFight":null,"StoryPlayerInfo":{{Fighter}},"Vip":false,"Rank":1,
            "OpenShieldTime":0,"RoleFightData":{{Power}},"Tier":2}
            """;
    }
}
