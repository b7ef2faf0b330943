/*
 * Plays through whole stories in unions by sending requests as a player would, moving the server's
 * clock between them. Ask expects success and hands back the reply, while Refused expects a
 * certain reason. Both name the request in a failure. Where a story needs a state that would take
 * many players or days, ChangeUnion sets it directly in the backend. Steps build on each other, so
 * their order within a test cannot be changed.
 */
using Newtonsoft.Json.Linq;

namespace Server.Tests;

public sealed class UnionTests : IDisposable
{
    /// <summary>
    /// Ids of unions that exist from the start. The picky one takes applications, and the strict
    /// one asks for a higher level than a new player has.
    /// </summary>
    private const string OpenUnion = "1001";
    private const string PickyUnion = "1002";
    private const string StrictUnion = "1004";

    private readonly TestServer _server = new();

    /// <summary>
    /// This also fails the test if the server has logged an error.
    /// </summary>
    public void Dispose() => _server.Dispose();

    [Fact]
    public async Task RobotsAcceptAnApplication_FightTheBoss_AndHelpWithResearch()
    {
        var player = await _server.Join("player");
        await Refused(UnionResult.LevelTooLow, player, "joinunion", ("unionId", StrictUnion));
        // State 1 means applied but not admitted, which the refused bossinfo on the next line
        // confirms.
        Assert.Equal(1, (int)(await Ask(player, "joinunion", ("unionId", PickyUnion)))["unionInfo"]!["AddState"]!);
        await Refused(UnionResult.NoUnion, player, "bossinfo");

        // A minute is enough for the robots to let the player in.
        _server.Now += TimeSpan.FromMinutes(1);
        Assert.Equal(PickyUnion, (string?)(await Ask(player, "getunioninfo"))["unionInfo"]!["Id"]);
        Assert.NotEmpty((await Ask(player, "bossRank", ("bossType", "0")))["RankList"]!);

        // The research would end in 9000 seconds, two and a half hours, so it is still running
        // when the helps are counted.
        await Ask(player, "askforhelp", ("techId", "10101"), ("endTime", $"{_server.Now.ToUnixTimeSeconds() + 9000}"));
        _server.Now += TimeSpan.FromMinutes(20);
        var union = _server.Backend.Get<Unions.UnionHall>().OwnUnion(long.Parse(player.Login.userId))!;
        // Distinct leaves one entry per helper, so five different members must have answered
        // within the twenty minutes.
        Assert.Equal(5, union.Helps.Single(help => help.Uid == player.Login.userId).HelpTimes.Distinct().Count());
    }

    [Fact]
    public async Task EveryJobMayDoOnlyItsOwnPart_AndTheLeadersExitEndsTheUnion()
    {
        var (leader, member) = (await _server.Join("leader"), await _server.Join("member"));
        // The blank in front does not make the name free.
        await Refused(UnionResult.NameTaken, leader, "createunion", ("name", " big feet club"), ("icon", "1"));
        var id = (string)(await Ask(leader, "createunion", ("name", "Ours"), ("icon", "1")))["unionInfo"]!["Id"]!;
        // A union's own name counts as taken if it is written exactly the same, but changing only
        // its case is allowed.
        await Refused(UnionResult.NameTaken, leader, "modunionnotice", ("type", "0"), ("modify", "Ours"));
        await Ask(leader, "modunionnotice", ("type", "0"), ("modify", "OURS"));
        // After this, joinunion leaves an application instead of a membership, which gives
        // verifyunion something to accept.
        await Ask(leader, "modunionnotice", ("type", "4"), ("modify", "1"));
        await Ask(member, "joinunion", ("unionId", id));
        await Ask(leader, "verifyunion", ("applyId", member.Login.userId), ("decide", "2"));

        await Refused(UnionResult.AlreadyInUnion, member, "joinunion", ("unionId", OpenUnion));
        await Refused(UnionResult.NotAllowed, member, "modunionnotice", ("type", "2"), ("modify", "mine"));
        await Refused(UnionResult.NotAllowed, member, "getunionapply", ("index", "0"));
        await Refused(UnionResult.NotAllowed, member, "activeboss");
        // Even as a second leader the member cannot remove the leader.
        await Ask(leader, "unionappoint", ("target", member.Login.userId), ("Job", "1"));
        await Refused(UnionResult.NotAllowed, member, "kickunionmember", ("target", leader.Login.userId));
        // Job 0 hands over the leadership. The former leader can no longer remove the new one, and
        // it is the member's exit below that ends the union for both.
        await Ask(leader, "unionappoint", ("target", member.Login.userId), ("Job", "0"));
        await Refused(UnionResult.NotAllowed, leader, "kickunionmember", ("target", member.Login.userId));

        await Ask(member, "unionexit");
        await Refused(UnionResult.NoUnion, leader, "getmemberunion");
    }

    [Fact]
    public async Task AnAttackAndASignInCountOnce_UntilTheNextDay()
    {
        var player = await _server.Join("player");
        await Ask(player, "createunion", ("name", "Ours"), ("icon", "1"));
        // The boss depends on the day, so its id is asked for and not written down here.
        var boss = (string)(await Ask(player, "bossinfo"))["BossInfo"]!["BossConfigID"]!;
        (string, string)[] report =
            [("bossType", "0"), ("bossID", boss), ("shield", "9999"), ("exp", "10"), ("damage", """{"Number":1,"Power":6}""")];

        // An attack has to be opened with checkboss before its result is accepted. The report is
        // then good for one use only.
        await Ask(player, "checkboss", ("bossType", "0"), ("bossID", boss));
        var after = (await Ask(player, "challengeboss", report))["BossInfo"]!;
        await Refused(UnionResult.NotNow, player, "challengeboss", report);
        await Refused(UnionResult.NotNow, player, "checkboss", ("bossType", "0"), ("bossID", boss));
        // A reported 9999 beats the boss, and the next one appears with a full shield of 90: the
        // surplus is not carried over.
        Assert.Equal((1, int.Parse(boss) + 1, 90), ((int)after["AttackTimes"]!, (int)after["BossConfigID"]!, (int)after["Shield"]!));

        Assert.Equal(100, (int)(await Ask(player, "signinboss", ("signType", "1")))["SignValue"]!);
        // The value belongs to this sign-in alone; a running total could not fall from 100 to 80.
        Assert.Equal(80, (int)(await Ask(player, "signinboss", ("signType", "0")))["SignValue"]!);
        await Refused(UnionResult.NotNow, player, "signinboss", ("signType", "0"));
        // The player leads the union, so the job is not the reason: two sign-ins do not add up to
        // what calling the boss takes.
        await Refused(UnionResult.NotNow, player, "activeboss");

        // Another union does not give them back.
        await Ask(player, "unionexit");
        await Ask(player, "createunion", ("name", "Ours again"), ("icon", "1"));
        Assert.Equal(1, (int)(await Ask(player, "bossinfo"))["BossInfo"]!["AttackTimes"]!);
        await Refused(UnionResult.NotNow, player, "signinboss", ("signType", "0"));

        // From 10:00 to 01:00 UTC on the next day, just past midnight, when the attacks start
        // again from zero.
        _server.Now += TimeSpan.FromHours(15);
        var today = (await Ask(player, "bossinfo"))["BossInfo"]!;
        Assert.Equal(0, (int)today["AttackTimes"]!);

        // A fight that has run over midnight leaves the new day's boss alone.
        await Ask(player, "checkboss", ("bossType", "0"), ("bossID", $"{today["BossConfigID"]}"));
        _server.Now += TimeSpan.FromDays(1);
        var tomorrow = (await Ask(player, "bossinfo"))["BossInfo"]!;
        // The array is changed in place, so each later report sends whatever was last written into
        // it.
        report[1].Item2 = $"{today["BossConfigID"]}";
        // Comparing the text of both replies covers each field of the boss, not only its shield.
        Assert.Equal($"{tomorrow}", $"{(await Ask(player, "challengeboss", report))["BossInfo"]}");

        // So does one whose boss others have beaten meanwhile, though it counts for the ranking.
        await Ask(player, "checkboss", ("bossType", "0"), ("bossID", $"{tomorrow["BossConfigID"]}"));
        var next = (int)tomorrow["BossConfigID"]! + 1;
        // Puts the following boss in place while the player's fight is still open, as if others
        // had won.
        ChangeUnion(player, union => (union.Bosses.BossId, union.Bosses.Shield) = (next, 90));
        var late = (await Ask(player, "challengeboss", report))["BossInfo"]!;
        Assert.Equal((1, next, 90), ((int)late["AttackTimes"]!, (int)late["BossConfigID"]!, (int)late["Shield"]!));
        // The ranking credits 60, not the 9999 that the report claims.
        Assert.Equal(60, (int)(await Ask(player, "bossRank", ("bossType", "0")))["selfShield"]!);

        // Neither does a fight with the limited boss touch the next one that is called.
        report[0].Item2 = "1";
        await CallLimitBoss(player);
        await Ask(player, "checkboss", ("bossType", "1"));
        // Two days outlast the first limited boss, so a second one can be called while the fight
        // with the first is still unreported.
        _server.Now += TimeSpan.FromDays(2);
        var called = await CallLimitBoss(player);
        Assert.Equal($"{called}", $"{(await Ask(player, "challengeboss", report))["BossInfo"]}");
    }

    private async Task<JToken> CallLimitBoss(SimulatedPlayer player)
    {
        // Grants the full amount at once, in place of sign-ins by many members. The player must
        // lead the union, or activeboss is refused.
        ChangeUnion(player, union => union.Bosses.SignExp = Unions.UnionRules.LimitBossExp);
        return (await Ask(player, "activeboss"))["BossInfo"]!;
    }

    private void ChangeUnion(SimulatedPlayer player, Action<Unions.Union> change) =>
        _server.Backend.Get<Unions.UnionHall>().AsMember(long.Parse(player.Login.userId), (union, _) =>
        {
            change(union);
            return union;
        });

    private static async Task<JObject> Ask(SimulatedPlayer player, string api, params (string, string)[] fields)
    {
        // The request's name is part of both compared values only so that a failed assertion shows
        // which call it was.
        var reply = JObject.Parse(await player.Call(api, fields));
        Assert.Equal((api, ApiResult.Success), (api, (int)reply["Result"]!));
        return reply;
    }

    private static async Task Refused(UnionResult reason, SimulatedPlayer player, string api, params (string, string)[] fields) =>
        Assert.Equal((api, reason), (api, (UnionResult)(int)JObject.Parse(await player.Call(api, fields))["Result"]!));
}
