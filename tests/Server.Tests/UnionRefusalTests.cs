/*
 * Sends requests to a server on which a small union has been founded, and checks that each is
 * refused for the expected reason. InitializeAsync prepares the union so that the requests are
 * granted, some only after a further preparation. Check then sends each request twice, first to
 * that union and then with one more change, and Ask puts the union back after each. Changes are
 * written through the same UnionStore that the server reads. Mismatches gather in _failures, so a
 * run reports all the wrong rows at once.
 */
using Newtonsoft.Json.Linq;
using Protocol.chat;
using Protocol.@enum;
using Protocol.@struct;
using Server.Robots;
using Server.Unions;

namespace Server.Tests;

/// <summary>What the server refuses to do in a union: who may not, and when.</summary>
public sealed class UnionRefusalTests : IAsyncLifetime
{
    /// <summary>
    /// A channel that is not the union of any player here, for a message sent to strangers.
    /// </summary>
    private const string Others = "1001";
    private const string Report = "challengeboss bossType=0 shield=1 exp=1 damage={}";

    private readonly TestServer _server = new();
    private readonly UnionStore _unions;
    private readonly List<string> _failures = [];
    private SimulatedPlayer _leader = null!;
    private SimulatedPlayer _officer = null!;
    private SimulatedPlayer _member = null!;
    private SimulatedPlayer _guest = null!;
    private long _id;

    /// <summary>
    /// Field initializers run before this, so the server already exists.
    /// </summary>
    public UnionRefusalTests() => _unions = _server.Backend.Get<UnionStore>();

    private long Now => _server.Now.ToUnixTimeSeconds();

    /// <summary>
    /// Whole-number division drops the seconds since midnight UTC: at 10:00 it takes 36,000 off
    /// Now.
    /// </summary>
    private long Today => Now / Duration.Day * Duration.Day;

    /// <summary>Founds a union in which everybody may do their part, the member for the last time today.</summary>
    public async Task InitializeAsync()
    {
        (_leader, _officer) = (await _server.Join("leader"), await _server.Join("officer"));
        (_member, _guest) = (await _server.Join("member"), await _server.Join("guest"));
        // The union is founded by a request rather than written to the store, so the leader gets
        // the job the way a player does.
        _id = (long)JObject.Parse(await _leader.Call("createunion", ("name", "Ours"), ("icon", "1")))["unionInfo"]!["Id"]!;
        Change(union =>
        {
            // The officer is a second leader and the member has the default job. The guest is left
            // an applicant, which verifyunion needs to have somebody to accept. The help belongs
            // to the officer, so that the member can answer it and the officer can shorten it.
            union.Admit(Id(_officer), Now, UnionJob.SecLeader);
            union.Admit(Id(_member), Now);
            union.Applicants.Add(Id(_guest));
            union.Helps.Add(new UnionHelpItem { Id = "help", Uid = $"{Id(_officer)}", EndTime = Now + Duration.Day });
            var member = union.Member(Id(_member))!;
            // One second before midnight counts as yesterday, so both sign-ins are still open.
            // Attacks stand one below their limits, so that a single increment in a row uses up
            // the last one.
            member.SignTime = member.VipSignTime = Today - 1;
            (member.Daily.Attacks, member.Limit.Attacks) = (UnionRules.MostAttacks(false) - 1, UnionRules.MostAttacks(true) - 1);
        });
    }

    public Task DisposeAsync()
    {
        // Disposing the server also asserts that it logged no error, so a test can still fail
        // here.
        _server.Dispose();
        return Task.CompletedTask;
    }

    /// <summary>Each row is a request that is granted, and the one change to the union that makes the server refuse it.</summary>
    [Fact]
    public async Task EachRequestIsRefusedForItsOwnReason()
    {
        var (leader, officer, member, guest) = (Id(_leader), Id(_officer), Id(_member), Id(_guest));
        // A row gives the sender, the request, the expected refusal, the change that causes it
        // and, if the founded union is not enough, what must be done first. Changes go just to the
        // edge where they can. One help already given and an end time of Now + SecondsPerHelp, for
        // instance, is refused because that help covers all the time left. ViceLeaders - 1 robots
        // together with the officer fill all the posts of second leader. The name "mine" blocks
        // "Mine", so case does not make a name free.
        Row[] rows =
        [
            new(_guest, $"joinunion unionId={_id}", UnionResult.AlreadyInUnion, union => union.Admit(guest, Now)),
            new(_guest, $"joinunion unionId={_id}", UnionResult.Full, FillUp),
            new(_guest, $"joinunion unionId={_id}", UnionResult.LevelTooLow, union => union.LevelCondition = 1),
            new(_guest, "createunion name=Mine icon=1", UnionResult.AlreadyInUnion, union => union.Admit(guest, Now)),
            new(_guest, "createunion name=Mine icon=1", UnionResult.NameTaken, union => union.Name = "mine"),
            new(_guest, "autojoinunion", UnionResult.AlreadyInUnion, union => union.Admit(guest, Now)),
            new(_member, "getmemberunion", UnionResult.NoUnion, union => union.Members.RemoveAll(other => other.UserId == member)),

            new(_officer, "getunionapply index=0", UnionResult.NotAllowed, Has(officer, UnionJob.Member)),
            new(_officer, $"verifyunion applyId={guest} decide=2", UnionResult.NotAllowed, Has(officer, UnionJob.Member)),
            new(_officer, $"verifyunion applyId={guest} decide=2", UnionResult.NotFound, union => union.Applicants.Clear()),
            new(_officer, $"verifyunion applyId={guest} decide=2", UnionResult.Full, FillUp),
            new(_officer, "modunionnotice type=2 modify=Hi", UnionResult.NotAllowed, Has(officer, UnionJob.Member)),
            new(_officer, "modunionnotice type=0 modify=Mine", UnionResult.NotAllowed, Has(officer, UnionJob.Member)),
            new(_officer, $"kickunionmember target={member}", UnionResult.NotAllowed, Has(officer, UnionJob.Member)),
            new(_officer, $"kickunionmember target={member}", UnionResult.NotAllowed, Has(member, UnionJob.SecLeader)),
            new(_officer, $"kickunionmember target={member}", UnionResult.NotAllowed, Has(member, UnionJob.Leader)),
            new(_officer, $"unionappoint target={member} Job=2", UnionResult.NotAllowed, Has(member, UnionJob.SecLeader)),
            new(_leader, $"unionappoint target={member} Job=0", UnionResult.NotAllowed, IsReplaced),
            new(_leader, $"unionappoint target={member} Job=1", UnionResult.NotAllowed, IsReplaced),
            new(_leader, $"unionappoint target={member} Job=1", UnionResult.NotAllowed, union =>
                FreeRobots(UnionRules.ViceLeaders - 1).ForEach(robot => union.Admit(robot, Now, UnionJob.SecLeader))),

            // The boss is that of a Wednesday.
            new(_member, "checkboss bossType=0 bossID=7", UnionResult.NotNow, union => union.Member(member)!.Daily.Attacks++),
            new(_member, "checkboss bossType=0 bossID=7", UnionResult.NotNow, union => union.Bosses.Shield = 0),
            new(_member, "checkboss bossType=0 bossID=7", UnionResult.NotNow, union => union.Bosses.BossId = 8),
            new(_member, "checkboss bossType=1", UnionResult.NotNow, union => union.Member(member)!.Limit.Attacks++, LimitBossIsUp),
            new(_member, "checkboss bossType=1", UnionResult.NotNow, union => union.Bosses.LimitShield = 0, LimitBossIsUp),
            new(_member, "checkboss bossType=1", UnionResult.NotNow, LimitBossHasLeft, LimitBossIsUp),
            new(_member, Report, UnionResult.NotNow, union => union.Member(member)!.IsAttacking = false, MemberAttacks),
            new(_member, Report, UnionResult.NotNow, union => union.Member(member)!.Daily.Attacks++, MemberAttacks),
            new(_member, "signinboss signType=0", UnionResult.NotNow, union => union.Member(member)!.SignTime = Today),
            new(_member, "signinboss signType=1", UnionResult.NotNow, union => union.Member(member)!.VipSignTime = Today),
            new(_member, "signinboss signType=0", UnionResult.NotNow, CanCallLimitBoss),
            new(_officer, "activeboss", UnionResult.NotAllowed, Has(officer, UnionJob.Member), CanCallLimitBoss),
            new(_officer, "activeboss", UnionResult.NotNow, union => union.Bosses.SignExp--, CanCallLimitBoss),
            new(_officer, "activeboss", UnionResult.NotNow, LimitBossIsUp, CanCallLimitBoss),
            new(_member, "notifyBossOpen", UnionResult.NotNow, union => union.Member(member)!.SendLeaderTimes = 1, CanCallLimitBoss),
            new(_member, "notifyBossOpen", UnionResult.NotNow, union => union.Bosses.SignExp--, CanCallLimitBoss),

            new(_member, "answerhelp helpId=help", UnionResult.NotFound, union => union.Helps.Clear()),
            new(_member, "answerhelp helpId=help", UnionResult.NotNow, union => union.Helps[0].Uid = $"{member}"),
            new(_member, "answerhelp helpId=help", UnionResult.NotNow, union => union.Helps[0].HelpTimes.Add($"{member}")),
            new(_member, "answerhelp helpId=help", UnionResult.NotNow, union =>
                union.Helps[0].HelpTimes.AddRange(Enumerable.Repeat($"{leader}", UnionRules.MostHelps))),
            new(_member, "answerhelp helpId=help", UnionResult.NotNow, union => union.Helps[0].EndTime = Now),
            new(_member, "answerhelp helpId=help", UnionResult.NotNow, union =>
                (union.Helps[0].HelpTimes, union.Helps[0].EndTime) = ([$"{leader}"], Now + UnionRules.SecondsPerHelp)),
            new(_officer, "accHelpTime helpId=help endTime=9", UnionResult.NotAllowed, union => union.Helps[0].Uid = $"{member}"),
            new(_officer, "accHelpTime helpId=help endTime=9", UnionResult.NotFound, union => union.Helps.Clear()),
        ];
        // The rows share one stored union, so they must run one after another and not in parallel.
        foreach (var row in rows)
        {
            await Check(row);
        }

        Assert.True(_failures.Count == 0, string.Join('\n', _failures));

        // Swaps the two jobs, so the sender is a second leader while the union still has a leader.
        void IsReplaced(Union union) => (union.Member(leader)!.Job, union.Member(officer)!.Job) = (UnionJob.SecLeader, UnionJob.Leader);

        // A report is accepted only for a fight that is under way, and AttackedRun ties that fight
        // to the current day's boss.
        void MemberAttacks(Union union) =>
            (union.Member(member)!.IsAttacking, union.Member(member)!.AttackedRun) = (true, union.Bosses.Day);
    }

    [Fact]
    public async Task AMessageIsPostedOnlyToOnesOwnUnionAndInOnesOwnName()
    {
        // The channel of a union is its id written as text. Texts are accepted only from their
        // author, while the announcement of a new member may also come from the officer, provided
        // it has no content and names somebody who is in the union. The member may not announce
        // the officer.
        var own = $"{_id}";
        (SimulatedPlayer Sender, string Channel, SimulatedPlayer Author, ChatMsgType Kind, string Text, bool IsPosted)[] rows =
        [
            (_member, own, _member, ChatMsgType.Text, "Hi", true),
            (_member, Others, _member, ChatMsgType.Text, "Hi", false),
            (_guest, own, _guest, ChatMsgType.Text, "Hi", false),
            (_officer, own, _member, ChatMsgType.Text, "Hi", false),
            (_member, own, _member, ChatMsgType.GiftPackPurchased, "", false),
            (_member, own, _member, ChatMsgType.NewMemberJoined, "", true),
            (_officer, own, _member, ChatMsgType.NewMemberJoined, "", true),
            (_officer, own, _member, ChatMsgType.NewMemberJoined, "Hi", false),
            (_officer, own, _guest, ChatMsgType.NewMemberJoined, "", false),
            (_member, own, _officer, ChatMsgType.NewMemberJoined, "", false),
        ];
        foreach (var row in rows)
        {
            var reply = await row.Sender.Send(new CT_SendChatMessageReq
            {
                channelId = row.Channel,
                sendPlayerInfo = new ChatPlayerInfo { uid = row.Author.Login.userId },
                messageType = (int)row.Kind,
                content = row.Text,
            });
            // The reply must carry exactly one of two codes, so a refusal for some other reason
            // counts as a failure too.
            if ((ProtoErrorCode)reply.respCode != (row.IsPosted ? ProtoErrorCode.SUCCESS : ProtoErrorCode.PARAMETER_ERROR))
            {
                _failures.Add($"{row.Kind} \"{row.Text}\" from {Id(row.Sender)} as {Id(row.Author)} to {row.Channel}: {reply.respCode}");
            }
        }

        Assert.True(_failures.Count == 0, string.Join('\n', _failures));
    }

    [Fact]
    public async Task WhoeverAppliesAgainIsStillListedOnce()
    {
        // With this condition a request to join only leaves an application. The guest is an
        // applicant already, so this is the second one: it must succeed and yet add no second
        // entry.
        Change(union => union.AddCondition = 1);

        Assert.Equal(ApiResult.Success, await _guest.Result($"joinunion unionId={_id}"));

        Assert.Equal([Id(_guest)], _unions.Find(_id)!.Applicants);
    }

    private static long Id(SimulatedPlayer player) => long.Parse(player.Login.userId);

    /// <summary>
    /// The user must be a member when the change runs; otherwise the lookup gives null and the row
    /// throws instead of reporting.
    /// </summary>
    private static Action<Union> Has(long userId, UnionJob job) => union => union.Member(userId)!.Job = job;

    /// <summary>
    /// Sets exactly the amount needed. That lets activeboss succeed, and SignExp-- is then enough
    /// to refuse it; the same state closes signinboss, where it serves as the refusing change.
    /// </summary>
    private static void CanCallLimitBoss(Union union) => union.Bosses.SignExp = UnionRules.LimitBossExp;

    /// <summary>
    /// The boss is there only with both a shield above zero and a recent start. As a preparation
    /// this allows an attack; as a change it refuses activeboss, since one boss is already up.
    /// </summary>
    private void LimitBossIsUp(Union union) => (union.Bosses.LimitShield, union.Bosses.LimitStartTime) = (1, Now);

    /// <summary>
    /// The start lies exactly LimitBossSeconds back, which pins the edge: at that second the boss
    /// is already gone.
    /// </summary>
    private void LimitBossHasLeft(Union union) => union.Bosses.LimitStartTime = Now - UnionRules.LimitBossSeconds;

    /// <summary>
    /// Admits just as many robots as there are places left at the union's level, so the guest is
    /// the first one too many.
    /// </summary>
    private void FillUp(Union union) =>
        FreeRobots(UnionRules.MemberLimit(union.Lv) - union.Members.Count).ForEach(robot => union.Admit(robot, Now));

    /// <summary>
    /// Robots that belong to another union are passed over, so that none ends up in two. The list
    /// is complete before the caller admits anybody, and so the search does not run while
    /// memberships change. It is shorter than count if too few robots are free.
    /// </summary>
    private List<long> FreeRobots(int count) => [.. _server.Backend.Get<RobotRoster>().All
        .Select(robot => robot.UserId).Where(robot => _unions.UnionIdOf(robot) == null).Take(count)];

    private async Task Check(Row row)
    {
        // The granted request comes first to prove that nothing but the change is to blame for the
        // refusal.
        var granted = await Ask(row, row.Given);
        // Joined delegates run from left to right, and a null Given simply drops out. The order
        // matters: LimitBossIsUp sets the start to Now and LimitBossHasLeft then moves it back;
        // the other way round the boss would be up again.
        var refused = await Ask(row, row.Given + row.Change);
        if ((granted, refused) != (ApiResult.Success, (int)row.Refusal))
        {
            _failures.Add($"{row.Request} was answered with {granted} and then, instead of {row.Refusal}, with {(UnionResult)refused}.");
        }
    }

    /// <summary>Leaves the union as it was.</summary>
    private async Task<int> Ask(Row row, Action<Union>? change)
    {
        // Read before the change, because this is the state that gets saved again at the end.
        var before = _unions.Find(_id)!;
        Change(change);
        var result = await row.Who.Result(row.Request);
        // The guest may have joined or founded a different union, as autojoinunion and createunion
        // do, and saving this one would not undo that. A membership left over would turn later
        // rows into AlreadyInUnion.
        _unions.Forget(Id(_guest));
        _unions.Save(before);
        return result;
    }

    private void Change(Action<Union>? change)
    {
        // Null changes nothing, but the union is saved all the same.
        var union = _unions.Find(_id)!;
        change?.Invoke(union);
        _unions.Save(union);
    }

    private sealed record Row(SimulatedPlayer Who, string Request, UnionResult Refusal, Action<Union> Change, Action<Union>? Given = null);
}
