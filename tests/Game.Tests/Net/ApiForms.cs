/*
 * Builds the table that checks the game's requests and its reading of the replies. A row holds the
 * API's name, the expected method and fields, a canned reply, an action that makes the game send
 * the request, and a condition that tells whether the reply was understood. OfAll joins the
 * groups, and Board makes the rows of rankings that share one form. The actions go through shared
 * singletons, so the order of rows matters: lordoperaterecord, for example, receives the mail m1
 * that lordfightrecord brought in.
 */
using Game.Events.Activities;
using Game.Modes.Arena;
using Game.Modes.Lord;
using Game.Modes.Manor;
using Game.Modes.Urban;
using Game.Union;
using Newtonsoft.Json;
using static Game.Config.GameConstants;

namespace Game.Tests;

/// <summary>
/// The table of the agreed forms. Add the row of an API together with it, and type it from what was agreed, not from its records.
/// </summary>
public static partial class ApiForms
{
    /// <summary>
    /// Members without enclosing braces, so that a larger object can take them in beside its own.
    /// Several conditions look for the name Biscuit, so changing it here means changing them too.
    /// </summary>
    private const string Look = """
        "NickName":"Biscuit","HeadIconId":"1001","HeadIconUrl":"","HeadFrameId":"1","TitleFrameId":"1","NickNameColorId":"1","VipLevel":3
        """;

    /// <summary>
    /// The form used in replies. Request patterns are written out separately because they differ:
    /// most list IsZero as well, while pvprank and challengeboss expect number and power in lower
    /// case.
    /// </summary>
    private const string Power = """{"Number":15.5,"Power":6}""";

    /// <summary>
    /// In a string with two dollar signs, two braces open a hole and a third one before them is
    /// plain text. So {{{Look}} gives an opening brace followed by the members of Look.
    /// </summary>
    private const string Rival = $$"""{{{Look}},"Uid":"7","FightPower":{{Power}} }""";

    /// <summary>
    /// The player's team as a request should carry it. An asterisk stands where the value depends
    /// on the player, while DeathSkillInfos and LordSlaveInfo are pinned to an empty object and
    /// null. Fighter has the same members with real values for replies, so a member added to one
    /// belongs in the other.
    /// </summary>
    private const string Team = """
        {"NickName":"*","HeadIconId":"*","HeadIconUrl":"*","HeadFrameId":"*","TitleFrameId":"*","NickNameColorId":"*","VipLevel":"*",
        "Uid":"*","RoleIds":"*","RoleExps":"*","RoleLevelList":"*","RolePromotionLevels":"*","DeathSkillInfos":{},"PartnerIds":"*",
        "SkillIds":"*","SkillLevels":"*","AvatarID":"*","FightData":{"Number":"*","Power":"*","IsZero":"*"},"RoleInfo":"*",
        "FightInfo":{"Fight":"*","Attack":"*","CriRatio":"*","Critical":"*","Dodge":"*"},"LordSlaveInfo":null,"GodWeaponAvatarId":"*",
        "Property":"*"}
        """;

    /// <summary>
    /// A team of one role, 100, with one matching entry in RoleExps and in RolePromotionLevels.
    /// Several lists are null on purpose of form: the game has to read a fighter that lacks them.
    /// </summary>
    private const string Fighter = $$"""
        {{{Look}},"Uid":"7","RoleIds":[100],"RoleExps":[0],"RoleLevelList":null,"RolePromotionLevels":[0],"DeathSkillInfos":{},
        "PartnerIds":[0,0,0,0,0],"SkillIds":null,"SkillLevels":null,"AvatarID":0,"FightData":{{Power}},
        "RoleInfo":null,"FightInfo":null,
        "LordSlaveInfo":null,"GodWeaponAvatarId":0,"Property":null}
        """;

    /// <summary>
    /// A won fight with a single round, in which side 2 has null blood and changes its monster.
    /// Both sides are the same Fighter, so a condition cannot tell them apart. It is the reply or
    /// part of it wherever a row waits for IsReplaying.
    /// </summary>
    public const string Fight = $$"""
        {"Success":true,"P1":{{Fighter}},"P2":{{Fighter}},"Report":[{"HurtType1":1,"Blood1":{{Power}},"HurtType2":2,"Blood2":null,
        "BloodChange1":0,"BloodChange2":1,"ChangeMonster1":false,"ChangeMonster2":true}],"Remain1":1,"Remain2":0,"Score1":1180,
        "Score2":1215,"ScoreChange1":21,"ScoreChange2":-10}
        """;

    /// <summary>
    /// Fetches the instance at each use, so a lambda in a row gets the one that exists when it
    /// runs. A method group such as Arena.RequestReddot is different: it is bound to the instance
    /// that exists when the table is built.
    /// </summary>
    private static ArenaProxy Arena => ArenaProxy.GetInstance();

    private static LordProxy Lord => LordProxy.GetInstance();

    private static UnionBossProxy Bosses => UnionBossProxy.GetInstance();

    private static UnionProxy Union => UnionProxy.GetInstance();

    private static UIManager Views => UIManager.GetInstance();

    /// <summary>
    /// Fight rows use this as their condition: a report counts as understood once the game has
    /// moved on to GAME_STATE_STORY, which it reaches only some time after the reply.
    /// </summary>
    private static bool IsReplaying => GameControl.GetCurrentStateId() == GAME_STATE_STORY;

    /// <summary>
    /// The lists are filled as soon as this is called, not while they are being enumerated. Values
    /// such as User.UserID are therefore fixed in the texts at that moment, so the user has to be
    /// known before the call.
    /// </summary>
    public static IEnumerable<ApiForm> OfAll() =>
    [
        .. OfTheArena(), .. OfTheLord(), .. OfTheHome(), .. OfTheManor(), .. OfTheUnion(), .. OfTheStarryBase(), .. OfTheNewsAndTheChat(),
        .. OfTheEvents(), .. OfTheBlocWar(),
    ];

    /// <summary>
    /// Opening UIArenaMessageView serves two rows: pvpfightrecord looks for the name on the screen,
    /// while pvpclearrecord gets an empty reply and has only its request to check. In keptanswer
    /// the fight is a JSON text inside a JSON string, so it is quoted and escaped by JsonConvert
    /// and has to be parsed a second time by the game.
    /// </summary>
    public static IEnumerable<ApiForm> OfTheArena() =>
    [
        new("pvpfightlist", "GET refresh=false",
            $$"""{"FightList":[{{{Look}},"Uid":"7","FightPower":{{Power}},"Score":1180,"ColdTime":0}],"GoldTimeStamp":0,"AdTimeStamp":0}""",
            () => Views.Open<UIArenaChallengeView>(), () => Shows("1180")),
        new("pvpfight", $"POST key=*&playerInfo={Team}&targetUid=7", Fight,
            () => ArenaFights.OnClickAttack(new UIArenaPlayerModel(new PvpFightData { Uid = "7" })), () => IsReplaying),
        new("pvpfightrecord", "GET ",
            $$"""{"Record":[{{{Look}},"Uid":"7","ScoreChange":-12,"RecordTime":0,"Revenge":false,"ColdTime":0,"FightPower":{{Power}} }]}""",
            () => Views.Open<UIArenaMessageView>(), () => Shows("Biscuit")),
        new("pvpclearrecord", "GET ", "", () => Views.Open<UIArenaMessageView>(), () => true),
        new("pvprevenge", $"POST index=2&key=*&playerInfo={Team}", Fight,
            () => ArenaFights.Avenge(new(new PvpRecordData { Uid = "7" }), 2), () => IsReplaying),
        new("keptanswer", "POST api=pvpfight&deed=5", $$"""{"Answer":{{JsonConvert.ToString(Fight)}}}""",
            () =>
            {
                // Earlier fights may have raised the count. From zero, the expected 1 can only
                // mean that this kept answer was counted, and counted once.
                Arena.Data.SuccessCount = 0;
                // The entry has to be in the book before Resume runs, since that is what gets
                // asked about. Its two words become the fields api=pvpfight and deed=5.
                DealBook.Open("pvpfight 5");
                KeptDeeds.GetInstance().Resume();
            },
            () => Arena.Data.SuccessCount == 1),
        new("pvprank", """POST power={"number":"*","power":"*"}""",
            $$"""
            {"Result":10000,"SelfData":{{{Look}},"Uid":"7","FightPower":{{Power}},"Score":1180,"Rank":4,"ZoneId":1},"RankData":[],
            "DayRank":0,"WeekRank":0,"DayRewardTime":0,"WeekRewardTime":0,"DayRankRewardState":0,"WeekRankRewardState":0}
            """,
            () => Views.Open<UIArenaRankView>(), () => Arena.me is { rank: 4, score: 1180 }),
        new("pvpredpoint", "GET ", """{"DayReward":false,"WeekReward":false,"FightRecord":true}""",
            Arena.RequestReddot, () => Arena.entryRedpoint.FightRecord),
    ];

    /// <summary>
    /// The arguments of the calls show up in the expected fields: AttackType.save is sent as
    /// operateType=3, and RenewAttackList sends refresh=True with refreshType=1, where
    /// ReqHelpList(false, 0) sends False and 0.
    /// </summary>
    public static IEnumerable<ApiForm> OfTheLord()
    {
        // Filled by the callbacks of conquerablelist and seekhelplist. They receive the same list,
        // and their conditions look at different members of it, StageId and Love.
        List<SlavePlayerInfo> listed = [];
        var (isAsked, isPaid) = (false, false);
        // Serves as the player's own entry and as the slave in slavelist, and as the listed player
        // in the two list rows. It has no lord, so the three Lord members are null.
        const string slave = $$"""
            {{{Look}},"Uid":"7","FightPower":{{Power}},"StageId":10105,"TotalCoin":{{Power}},"HelpDiamond":0,"SendHelpTime":0,
            "ProtectTime":0,"LordUid":null,"LordPower":null,"LordName":null,"Love":9}
            """;
        const string list = $$"""{"Result":10000,"RefreshTimeStamp":0,"LordInfo":[{{slave}}]}""";
        // RefreshTimeStamp comes along with the result here; lordturnin has a shorter reply of its
        // own without it.
        const string done = """{"Result":10000,"RefreshTimeStamp":5}""";
        // A pattern for requests, not to be confused with the field Power, which holds the numbers
        // for replies.
        const string power = """{"Number":"*","Power":"*","IsZero":"*"}""";
        return
        [
            new("slavelist", $"POST playerId={User.UserID}&power={power}",
                $$"""{"Result":10000,"SelfInfo":{{slave}},"SlaveInfo":[{{slave}}]}""",
                () => Lord.ReqLordInfo(User.UserID), () => Lord.LordSlaveInfo is { SelfInfo.Love: 9, LordInfo: null, SlaveInfo.Count: 1 }),
            new("conquerablelist", $"POST key=*&power={power}&refresh=True&refreshType=1", list,
                () => Lord.RenewAttackList(players => listed = players), () => listed is [{ Uid: "7", StageId: 10105 }]),
            new("seekhelplist", "POST refresh=False&refreshType=0", list,
                () => Lord.ReqHelpList(false, 0, players => listed = players), () => listed is [{ Uid: "7", Love: 9 }]),
            new("lordfight", $"POST key=*&operateType=3&playerInfo={Team}&targetUid=7",
                $$"""{"LordInfo":null,"SlaveInfo":null,"StoryReport":{{Fight}},"Result":10000}""",
                () => Lord.Attack(new() { Uid = "7" }, AttackType.save), () => IsReplaying),
            new("seekforhelp", "POST coin=0&key=*&type=0", done, () => Lord.ReqHelp(0, 0, () => isAsked = true), () => isAsked),
            new("lordpardon", "POST targetUid=7", done, () => Lord.ReqFree("7"), () => Lord.SlaveCount == 0),
            new("lordfightrecord", "POST time=*",
                """
                {"Record":[{"MailId":"m1","AttackUid":"7","TargetUid":"8","BeAttackUid":"-1","AttackName":"Biscuit","TargetName":"Nibbles",
                "BeAttackName":null,"LordOperateType":5,"FightResult":true,"RoleInfo":null,"BattleOtherInfo":null,"Time":9,"Read":false,
                "Received":false,"CurrencyID":1001,"CurrencyCount":{"Number":7,"Power":0}}]}
                """,
                Lord.ReqLordMailList, () => Lord.LordMailList is [{ MailId: "m1", CurrencyCount.Number: 7 }]),
            new("lordoperaterecord", """POST mailId={"MailIds":["m1"]}&type=3""", "",
                () => Lord.ReceiveMail("m1"), () => Lord.LordMailList is [{ Received: true }]),
            new("lordturnin", $"POST coin={power}&key=5", """{"Result":10000}""",
                () => LordProxy.ReqCollectGod(100, "5", (_, isAccepted) => isPaid = isAccepted), () => isPaid),
        ];
    }

    /// <summary>
    /// A mail's Reward is JSON within a string, and its Count of 50 must come out as an item. The
    /// mailoperate row asks for a1 and b2 but is granted only a1, so its condition looks at a1
    /// alone. The two warshop rows agree on a limit of two purchases: BuyCount 1 leaves one,
    /// BuyCount 2 leaves none. The stage ranking has its own row because its entries carry a
    /// StageId and it checks a selfRank of 700.
    /// </summary>
    public static IEnumerable<ApiForm> OfTheHome() =>
    [
        new("mailinfo", "GET time=*&type=1",
            """
            {"Mail":[{"MailId":"a1","TemplateId":0,"Title":"Hello","Content":"A gift","SenderName":"Town hall","Reward":
            "{\"Items\":[{\"Type\":1,\"ID\":1001,\"IsOperationCount\":0,\"Count\":50,\"Power\":0}]}","IsRead":0,"IsReward":0,
            "GenerateTime":99,"ValidTime":-1,"MailType":1,"AutoDel":0}]}
            """,
            MailDataProxy.GetInstance().RequestMailData, () => MailDataProxy.GetInstance().GetMail("a1") is { Items: [{ Count: 50 }] }),
        new("mailoperate", """GET mailId={"MailIds":["a1","b2"]}&type=2""", """{"MailIds":["a1"],"Type":2}""",
            () => MailDataProxy.GetInstance().TryReceiveMails(["a1", "b2"]),
            () => MailDataProxy.GetInstance().GetMail("a1") is { HasReceivedReward: true }),
        new("activeinfo", "GET ",
            """{"NowTimeStamp":50,"ActiveInfo":[{"ActiveId":1,"Start1":10,"Start2":20,"Start3":80,"EndTime":90}],"ExpireActive":[1]}""",
            ServerActivitySystem.GetInstance().RequestData, () => ServerActivitySystem.GetInstance().GetActivityById(1) != null),
        new("clearactive", """GET expireActive={"ExpireActive":[1]}""", "",
            () => ServerActivitySystem.GetInstance().RequestClear([1]), () => true),
        new("todaypay", "GET ", """{"TodayPay":99}""", ActivityRechargeSystem.GetInstance().OnClickCollectExtraAwardButton,
            ActivityRechargeSystem.GetInstance().IsHundredDayExtraAwardCollected),
        new("showplayer", "GET playerId=7&type=1", Rival, () => PvpPlayerInfo.Request("7", RankType.STAGE), () => Shows("Biscuit")),
        Board(RankType.TOWER, "towerrank", "GET "),
        Board(RankType.DUNGEON, "dungeonrank", "GET "),
        Board(RankType.FISH, "fishillustrationrank", "GET "),
        Board(RankType.DestroyBuilding, "destroyrank", "POST SkyLineId=*"),
        Board(RankType.Lord, "lordrank", "POST "),
        Board(RankType.Slave, "paidrank", "POST "),
        new("showfishinfo", "GET playerId=7",
            $$"""{{{Look}},"Uid":"7","Count":12,"Fishery":[{"PropId":1,"PropLevel":2}],"FishBowl":[{"PropId":1,"Length":30.5,"Tag":1}]}""",
            () => RankSystem.GetInstance().GetBoard(RankType.FISH)!.ShowPlayer("7"), () => Shows("Biscuit")),
        new("stagerank", "GET ", $$"""{"SelfRank":700,"RankData":[{{{Look}},"Uid":"7","FightPower":{{Power}},"StageId":10105}]}""",
            () => RankSystem.GetInstance().RequestDataForce(RankType.STAGE),
            () => RankSystem.GetInstance().GetCached(RankType.STAGE) is { selfRank: 700, rankData: [StageRank { StageId: 10105 }] }),
        new("warshopinfo", "GET ", """{"PayData":[{"ProductId":"1012","BuyCount":1}],"RedPoint":true}""",
            CityWarChapterPackageSystem.GetInstance().Request_CityWarChapterPackage,
            () => CityWarChapterPackageSystem.GetInstance().TimesLeft(Rows<CityWarChapterPackageTableData>.Get(1012)) == 1),
        new("addwarshopbuy", "GET productId=1012&receipt=*", """{"PayData":[{"ProductId":"1012","BuyCount":2}],"RedPoint":false}""",
            () =>
            {
                // Ordering comes first so that the till has a purchase to settle. The request
                // carries a receipt, hence the payment that follows.
                CityWarChapterPackageSystem.GetInstance().PurchasePackage(1012);
                PlayMoneyTill.GetInstance().Pay();
            },
            () => CityWarChapterPackageSystem.GetInstance().TimesLeft(Rows<CityWarChapterPackageTableData>.Get(1012)) == 0),
        new("clearwarshopredpoint", "GET ", "", CityWarChapterPackageSystem.GetInstance().Request_ClearRedpoint,
            () => !CityWarChapterPackageSystem.GetInstance().redpointValue),
    ];

    /// <summary>
    /// matchmanor has to come before manorchallenge: it brings in the rival with Uid 7, whose
    /// square the challenge then looks up.
    /// </summary>
    public static IEnumerable<ApiForm> OfTheManor()
    {
        // A whole array, brackets included, so it is placed in PlayerList without any of its own.
        const string fresh = $$"""
            [{{{Look}},"Uid":"7","FightData":{{Power}},"RoleData":[{"ItemId":100,"PropLevel":1,"StarLevel":0}],"WinCoinNum":1.5,
            "LoseCoinNum":0.5}]
            """;
        // The id 100 is the one given to SetAttackRoleIDs below. The pattern that takes this in
        // has three dollar signs, so there three braces make the hole and none of them is text.
        const string hero = """{"ItemId":100,"PropLevel":"*","StarLevel":"*"}""";
        return
        [
            new("matchmanor", """POST fightData={"Number":"*","Power":"*","IsZero":"*"}""", $$"""{"Result":10000,"PlayerList":{{fresh}}}""",
                ManorSystem.GetInstance().Enter, () => ManorProxy.CurrentStorageHelper.ChallengeTargetDatas.Any(rival => rival.Uid == "7")),
            new("manorchallenge",
                $$$"""
                POST request={"TargetUid":"7","FightData":{"Number":"*","Power":"*","IsZero":"*"},
                "RoleDatas_attack":[{{{hero}}}],"StoryFight":"*",
                "StoryPlayerInfo":"*"}
                """,
                $$"""{"Result":80100,"PlayerList":null,"StoryReport":{{Fight}}}""",
                () =>
                {
                    var period = ManorProxy.CurrentStorageHelper;
                    // First throws when no square belongs to player 7, so a missing or misread
                    // matchmanor reply already ends the row here.
                    var rival = period.ItemsOf(ManorItemLogicType.Challenge).First(square => square.ChallengeTargetUID == "7");
                    // The team, the position on the rival's cell and the cleared action are all
                    // settled before Challenge, because the request is made from the current state
                    // of this period.
                    period.SetAttackRoleIDs([100]);
                    period.SetRolePos(rival.Cell());
                    period.ClearAction();
                    ManorSystem.GetInstance().Challenge(rival);
                },
                () => IsReplaying),
            new("getmanorrank", "POST Count=*",
                $$"""{"Result":10000,"SelfRank":0,"PlayerList":[{{{Look}},"Uid":"7","FightPower":{{Power}},"Score":5}]}""",
                () =>
                {
                    // The old rank data goes first, then the robots are updated, and only then are
                    // looks requested. The condition searches the robots for Uid 7, so the
                    // answered player has to end up in that list.
                    RobotManager.GetInstance().ClearManorRankData();
                    RobotManager.GetInstance().Update();
                    RobotManager.GetInstance().RequestLooks();
                },
                () => RobotManager.GetInstance().Data.RobotList.Any(robot => robot.Uid == "7")),
        ];
    }

    /// <summary>
    /// The order carries state along: getunioninfo and getmemberunion supply the union and the
    /// player's own entry, and bossinfo supplies the boss data that later rows change. Leaving
    /// comes near the end, and createunion then starts from no union. ReqUnionInfo_Appoint covers
    /// two APIs, since UnionJob.Quit goes to kickunionmember instead of unionappoint. Note that
    /// RequestUnionAgreeApplyFor sends decide=1 when given false.
    /// </summary>
    public static IEnumerable<ApiForm> OfTheUnion()
    {
        const string info = """
            {"Id":"42","Lv":2,"Exp":30,"PeopleNumber":2,"Name":"Big Feet","Icon":1,"Notice":"","AddCondition":0,"LevelCondition":0,
            "AddState":0,"ModNameCnt":0}
            """;
        // Answers searching, joining, creating and more, all with union 42. That holds for
        // joinunion too, which asks for 43, so its condition reads the level and not the id.
        const string joined = $$"""{"Result":10000,"unionInfo":{{info}}}""";
        // The application has an id of its own, a7, apart from the applicant's Uid 7. It is a7
        // that verifyunion must send as applyId.
        const string applications = $$"""
            {"Result":10000,"Count":1,"applyList":[{{{Look}},"Uid":"7","FightPower":{{Power}},"StageId":10105,"Id":"a7","LastTime":9}]}
            """;
        // The notifyBossOpen row changes SendLeaderTimes from 0 to 1 by replacing text. With other
        // spacing or another number here the replacement would find nothing, and that row would
        // get the 0 back.
        const string boss = """
            {"Result":10000,"SignValue":10,"BossInfo":{"AttackTimes":1,"BossConfigID":2,"BossHp":null,"AttackLimitTimes":0,
            "LimitBossConfigID":1,"LimitBossHp":null,"LimitBossStartTime":0,"SignTime":0,"VipSignTime":0,"SignExp":440,"VipSignUpExpEndTime":0,
            "VipSignUpPlayerNames":null,"SendLeaderTimes":0,"Shield":57,"LimitShield":3}}
            """;
        const string done = """{"Result":10000}""";
        // Shared by the callbacks of many rows. Each writes a text that no other row expects, such
        // as "risen" or "gone", so a value left by an earlier row cannot satisfy a later one.
        string? heard = null;
        return
        [
            new("listunion", "POST ", $$"""{"Result":10000,"unionList":[{{info}}]}""",
                () => Union.RequestUnionListData(list => heard = list.unionList[0].Name), () => heard == "Big Feet"),
            new("searchunion", "POST unionId=42", joined,
                () => Union.ReqSearchUnion("42", union => heard = union?.Id), () => heard == "42"),
            new("joinunion", "POST unionId=43", joined,
                () => Union.ReqApplyForUnion("43", union => heard = $"{union.Lv}"), () => heard == "2"),
            new("getunioninfo", "POST ", joined,
                () => Union.ReqUnionInfo(GameRequest.Poll, _ => { }), () => Union.baseInfo is { Id: "42", Exp: 30 }),
            new("getmemberunion", "POST unionId=42",
                $$"""{"Result":10000,"playerList":[{{{Look}},"Uid":"{{User.UserID}}","FightPower":{{Power}},"Job":1,"LastTime":9}]}""",
                () => Union.ReqUnionPlayerList(GameRequest.Poll), () => Union.self is { Job: UnionJob.SecLeader }),
            new("modunionnotice", "POST modify=Hello&type=2", joined,
                () => Union.SetNotice("Hello"), () => Union.NoticeSecondsLeft > 0),
            new("unionappoint", "POST Job=1&target=7", done,
                () => Union.ReqUnionInfo_Appoint("7", UnionJob.SecLeader, () => heard = "risen"), () => heard == "risen"),
            new("kickunionmember", "POST target=8", done,
                () => Union.ReqUnionInfo_Appoint("8", UnionJob.Quit, () => heard = "gone"), () => heard == "gone"),
            new("getunionapply", "POST applyId=42&index=1", applications,
                () => Union.RequestUnionApplyForList(GameRequest.Poll, 1, page => heard = $"{page.applyList[0].StageId}"),
                () => heard == "10105"),
            new("verifyunion", "POST applyId=a7&decide=1", applications,
                () => Union.RequestUnionAgreeApplyFor(false, new() { Id = "a7" }, page => heard = $"{page.Count}"), () => heard == "1"),
            new("bossinfo", "POST ", boss, () => Bosses.ReqBossInfo(), () => Bosses.UnionBossData is { SignExp: 440, LimitShield: 3 }),
            new("checkboss", "POST bossID=2&bossType=0", boss, () => Bosses.ReqAttackBoss(2, 0, _ => heard = "go"), () => heard == "go"),
            new("signinboss", "POST key=*&signType=0", boss,
                () => Bosses.ReqSign(false, isTaken => heard = $"signed {isTaken}"), () => heard == "signed True"),
            new("activeboss", "POST ", boss, () =>
            {
                // The replies give a SignExp of 440, so it is set to exactly what OpenLimitBoss
                // needs before the call.
                Bosses.UnionBossData!.SignExp = UnionBossProxy.LimitBossNeedExp;
                Bosses.OpenLimitBoss(isOpen => heard = $"open {isOpen}");
            }, () => heard == "open True"),
            new("notifyBossOpen", "POST ", boss.Replace("\"SendLeaderTimes\":0", "\"SendLeaderTimes\":1"),
                () =>
                {
                    // The same call to OpenLimitBoss leads to notifyBossOpen for a plain member
                    // and to activeboss for the second leader that getmemberunion made of the
                    // player. The job has to change before the call.
                    Union.self!.Job = UnionJob.Member;
                    // Set again because the reply to activeboss has brought SignExp back to 440.
                    Bosses.UnionBossData!.SignExp = UnionBossProxy.LimitBossNeedExp;
                    Bosses.OpenLimitBoss(_ => { });
                },
                () => Bosses.UnionBossData is { SendLeaderTimes: 1 }),
            new("bossRank", "POST bossType=1",
                $$"""
                {"Result":10000,"RankList":[{{{Look}},"Uid":"7","FightPower":{{Power}} }],"selfDamage":null,"selfShield":4,"selfRank":0}
                """,
                () => Bosses.ReqRank(true), () => Bosses.LimitBossRank is { selfShield: 4, RankList: [{ NickName: "Biscuit" }] }),
            new("challengeboss", """POST bossID=2&bossType=0&damage={"number":"*","power":"*"}&exp=*&key=*&shield=0""", boss,
                () => Bosses.SendBattleResult(2, false, UnionBossProxy.ResultOf(2, false, 5, null), () => heard = "paid"),
                () => heard == "paid"),
            new("unionexit", "POST ", done, Union.RequestUnionQuit, () => !Union.IsInUnion),
            new("createunion", "POST icon=1&key=*&name=Big Feet", joined, () => Union.ReqCreatUnion("Big Feet", 1), () => Union.IsInUnion),
            new("autojoinunion", "POST ", joined, Union.ReqQuickAddUnion, () => Union.IsInUnion),
        ];
    }

    /// <summary>
    /// Makes a row for a ranking whose entries need no more than the common members. While nothing
    /// is cached the comparison with true turns the null into false, so the condition is simply not
    /// met yet.
    /// </summary>
    private static ApiForm Board(RankType type, string api, string request) => new(
        api,
        request,
        $$"""{"SelfRank":0,"RankData":[{{{Look}},"Uid":"7","FightPower":{{Power}} }]}""",
        () => RankSystem.GetInstance().RequestDataForce(type),
        () => RankSystem.GetInstance().GetCached(type)?.rankData.Exists(row => row.Uid == "7") == true);

    /// <summary>
    /// Searches everything on the main canvas, so the text may stand in any view that is open, not
    /// just the one the row has opened.
    /// </summary>
    private static bool Shows(string text) => Shows(CanvasRoot.Main, text);

    /// <summary>
    /// Goes down the tree and stops at the first label that contains the text, so "1180" also
    /// matches within a longer one. An inactive child is skipped with all that is below it; the
    /// node passed in is not tested itself.
    /// </summary>
    private static bool Shows(Node node, string text) =>
        (node is Label label && label.Text.Contains(text)) || node.Children.Any(child => child.Active && Shows(child, text));
}
