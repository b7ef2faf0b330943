/*
 * Tests the contests between players: the manor, the arena with its ladder and seasons, and the
 * lord and sidekick fights with their mail. Tests mostly speak through SimulatedPlayer, with Ask
 * reading the JSON reply and Refused expecting a bad request; some reach into ArenaStore to set
 * scores or read the letters that are due. Time is the state that they share with the server:
 * moving _server.Now brings on settlements, robot attacks and new seasons. EnterArena comes first
 * where a test needs somebody who takes part in the arena.
 */
using System.Net;
using Newtonsoft.Json;
using Server.Arena;
using Server.Fights;
using Server.Lord;

namespace Server.Tests;

public sealed class ContestTests : IDisposable
{
    /// <summary>
    /// Far above the powers of 1 and 1e6 used elsewhere here, so that a fight fought with it is
    /// won.
    /// </summary>
    private const double Mighty = 1e40;

    private readonly TestServer _server = new();

    public void Dispose() => _server.Dispose();

    [Fact]
    public async Task OnlyARivalOfferedToTheCallerCanBeChallengedInTheManor()
    {
        var (player, stranger) = (await _server.Join("one"), await _server.Join("two"));
        var rivals = (await Ask<ManorMatch_response>(player, "matchmanor", ("fightData", "{\"Number\":1,\"Power\":6}"))).PlayerList;
        var attack = new ManorChallenge_request
        {
            TargetUid = rivals[0].Uid,
            FightData = Mighty.Big(),
            StoryPlayerInfo = new PlayerInfo { RoleIds = [100] },
        };
        // Kept in one variable so that the stranger sends exactly what the player has just won
        // with, and is refused because the rival was never offered to them.
        var request = ("request", JsonConvert.SerializeObject(attack));
        var reply = await Ask<ManorChallenge_response>(player, "manorchallenge", request);

        Assert.Equal((ManorChallenge_response.Won, rivals[0].Uid, 4), (reply.Result, reply.StoryReport!.P2.Uid, reply.PlayerList.Length));
        await Refused(stranger, "manorchallenge", request);
        await Refused(player, "manorchallenge", ("request", "{}"));
    }

    /// <summary>
    /// With a power of 1 the rivals are the stronger side and each is worth 5; with 1e40 they are
    /// the weaker side and worth 2.
    /// </summary>
    [Theory]
    [InlineData(1, 5)]
    [InlineData(Mighty, 2)]
    public async Task TheStrongerARivalInTheManorIsTheMoreThereIsToWin(double ownPower, float stake)
    {
        var power = ("fightData", JsonConvert.SerializeObject(ownPower.Big()));
        var rivals = (await Ask<ManorMatch_response>(await _server.Join("one"), "matchmanor", power)).PlayerList;

        Assert.All(rivals, rival => Assert.Equal(stake, rival.WinCoinNum));
    }

    [Fact]
    public async Task OnlyAnOfferedRestedOpponentCanBeFoughtAndOnlyWithARealTeam()
    {
        var player = await EnterArena(1e6);
        var rivals = (await Ask<PvpFightList>(player, "pvpfightlist", ("refresh", "false"))).FightList;
        var report = await Ask<StoryReport>(player, "pvpfight", ("targetUid", rivals[0].Uid), Team(Mighty));

        Assert.Equal((true, rivals[0].Uid), (report.Success, report.P2.Uid));
        // Everybody starts a season at 1000, so the score must be that plus the change that the
        // report announced.
        Assert.Equal(1000 + report.ScoreChange1, (await Ask<PvpRankResp>(player, "pvprank", Power(1e6))).SelfData!.Score);
        // The same rival is refused now because the fight has just left them in need of rest; "12"
        // is refused because it was not on the list.
        await Refused(player, "pvpfight", ("targetUid", rivals[0].Uid), Team(Mighty));
        await Refused(player, "pvpfight", ("targetUid", "12"), Team(Mighty));
        // The opponent here is offered and rested, so each refusal is due to the team: broken
        // JSON, no roles, the same role twice, and a role 5 that is not accepted.
        foreach (var team in (string[])["{", "{\"RoleIds\":null}", "{\"RoleIds\":[100,100]}", "{\"RoleIds\":[5]}"])
        {
            await Refused(player, "pvpfight", ("targetUid", rivals[1].Uid), ("playerInfo", team));
        }
    }

    [Fact]
    public async Task NobodyIsFoughtInThePauseBetweenTwoSeasons()
    {
        var player = await EnterArena(1e6);
        // Fetched while the season runs, so the later refusal comes from the time and not from a
        // missing list.
        var rivals = (await Ask<PvpFightList>(player, "pvpfightlist", ("refresh", "false"))).FightList;

        // Late on a Sunday, after one season has ended and before the next begins.
        _server.Now = new DateTimeOffset(2026, 3, 8, 23, 30, 0, TimeSpan.Zero);

        await Refused(player, "pvpfight", ("targetUid", rivals[0].Uid), Team(Mighty));
    }

    [Fact]
    public async Task WhoseLookAtTheRanksGotLostStillMeetsRivalsOfTheSeason()
    {
        // Just joins, without the pvprank call that EnterArena makes; the list has to work without
        // it.
        var player = await _server.Join("one");
        var rivals = (await Ask<PvpFightList>(player, "pvpfightlist", ("refresh", "false"))).FightList;

        Assert.All(rivals, rival => Assert.InRange(rival.Score, 1000, 1250));
    }

    [Fact]
    public async Task ADayOfWinsLeadsUpTheLadderButNotToItsTop()
    {
        var player = await EnterArena(1e6);
        var before = await Rank();
        foreach (var rival in (await Ask<PvpFightList>(player, "pvpfightlist", ("refresh", "false"))).FightList)
        {
            await player.Call("pvpfight", ("targetUid", rival.Uid), Team(Mighty));
        }

        // A smaller rank is better: the wins must gain at least 20 places but leave the first
        // three out of reach.
        Assert.InRange(await Rank(), 4, before - 20);

        async Task<int> Rank() => (await Ask<PvpRankResp>(player, "pvprank", Power(1e6))).SelfData!.Rank;
    }

    [Theory]
    [InlineData(1)]
    [InlineData(14)]
    public async Task AListLeftOpenOverASettlementStillCounts(int days)
    {
        var player = await EnterArena(1e6);
        var rivals = (await Ask<PvpFightList>(player, "pvpfightlist", ("refresh", "false"))).FightList;
        // One day passes a daily settlement, 14 days also pass the end of the season; in both
        // cases the list that the player still sees must be honoured.
        _server.Now += TimeSpan.FromDays(days);

        Assert.Equal(rivals[1].Uid, (await Ask<StoryReport>(player, "pvpfight", ("targetUid", rivals[1].Uid), Team(Mighty))).P2.Uid);
        // The old list was good for this fight, but the ladder now calls for new opponents.
        Assert.True(_server.Backend.Get<ArenaStore>().Visit(long.Parse(UidOf(player)), (ladder, _) => ladder.NeedsOpponents));
    }

    [Fact]
    public async Task ARevengeMeansTheListedAttackEvenAfterNewOnesAndWorksOnce()
    {
        var player = await EnterArena(1);
        // Long enough for a weak player to have been attacked and to have lost points, which the
        // search below relies on.
        _server.Now += TimeSpan.FromHours(30);
        var records = (await Ask<PvpRecord>(player, "pvpfightrecord")).Record;
        var index = records.FindIndex(record => record.ScoreChange < 0);
        // Gives time for newer attacks. The index still has to mean the record in the list that
        // the player was shown, not whatever has come in since.
        _server.Now += TimeSpan.FromHours(10);

        Assert.True((await Ask<PvpRankRedPointResp>(player, "pvpredpoint")).FightRecord);
        Assert.Equal(records[index].Uid, (await Ask<StoryReport>(player, "pvprevenge", ("index", $"{index}"), Team(Mighty))).P2.Uid);
        // The same record can be avenged once, even though it is still on the list.
        await Refused(player, "pvprevenge", ("index", $"{index}"), Team(Mighty));
    }

    [Fact]
    public async Task AnAttackThatFailedIsNotAvenged()
    {
        var player = await EnterArena(Mighty);
        _server.Now += TimeSpan.FromHours(30);
        // The player gained points, so the attacker lost and there is nothing to avenge.
        Assert.True((await Ask<PvpRecord>(player, "pvpfightrecord")).Record[0].ScoreChange > 0);

        await Refused(player, "pvprevenge", ("index", "0"), Team(Mighty));
    }

    [Fact]
    public async Task PrizesComeForEveryDayOfTheSeasonPlayedAndTheBestArePromoted()
    {
        var player = await EnterArena(Mighty);
        var (arena, userId) = (_server.Backend.Get<ArenaStore>(), long.Parse(UidOf(player)));
        // Set directly in the store, high enough to come first both on the days and in the season.
        arena.Visit(userId, (ladder, _) => ladder.Own.Score = 5000);
        _server.Now += TimeSpan.FromDays(21);

        // From Wednesday to Sunday, then the season's; nothing for the weeks away.
        Assert.Equal([.. Enumerable.Repeat(2401010, 5), 2402010], arena.LettersDue(userId).Select(letter => letter.Drops.Single()));
        player = await _server.Join("one");
        var ranks = await Ask<PvpRankResp>(player, "pvprank", Power(Mighty));
        // The promotion shows in the zone, 2, while the score starts again at 1000.
        Assert.Equal((2, 1000), (ranks.SelfData!.ZoneId, ranks.SelfData.Score));

        // The id of the season's letter is its prefix followed by the reward time that the ranks
        // report.
        var mail = $"{ArenaMail.Season}{ranks.WeekRewardTime}";
        await player.Call("mailinfo");
        await player.Call(
            "mailoperate", ("type", $"{(int)RequestMailOperationType.Receive}"), ("mailId", $$"""{"MailIds":["{{mail}}"]}"""));
        ranks = await Ask<PvpRankResp>(player, "pvprank", Power(Mighty));
        // Both ranks are 1, but taking the season's letter marks just the weekly prize as
        // received; the daily one stays open, and the red points below must agree.
        Assert.Equal((1, 0, 1, 1), (ranks.DayRank, ranks.DayRankRewardState, ranks.WeekRank, ranks.WeekRankRewardState));
        var news = await Ask<PvpRankRedPointResp>(player, "pvpredpoint");
        Assert.Equal((true, false), (news.DayReward, news.WeekReward));
    }

    /// <summary>
    /// The four people look in forward and in reverse order, and the prizes must be the same both
    /// times.
    /// </summary>
    [Theory]
    [InlineData(0, 1, 2, 3)]
    [InlineData(3, 2, 1, 0)]
    public async Task EverybodyIsPaidTheRankThatTheyHeldAtTheSettlementWhoeverLooksFirst(params int[] order)
    {
        var arena = _server.Backend.Get<ArenaStore>();
        var people = new List<long>();
        foreach (var device in (string[])["a", "b", "c", "d"])
        {
            people.Add(long.Parse(UidOf(await EnterArena(Mighty, device))));
        }

        // Two have the same score.
        people.Sort();
        SetScores(5000, 4000, 4000, 3000);
        _server.Now += TimeSpan.FromDays(1);
        // Enters after the first settlement and takes the lead with 9000, which may change the
        // later ranks but not those of the day before.
        var newcomer = long.Parse(UidOf(await EnterArena(Mighty, "newcomer")));
        arena.Visit(newcomer, (ladder, _) => ladder.Own.Score = 9000);
        foreach (var place in order)
        {
            // Each attacks the next in the circle after the settlement, so scores move while
            // others have yet to look.
            arena.Visit(people[place], (ladder, now) => ladder.Attack(FightComputerTests.Team(Mighty, 100), people[(place + 1) % 4], now));
        }

        // Nobody looks again before the next season, which one of them has entered when the others come.
        SetScores(3000, 4000, 5000, 6000);
        _server.Now += TimeSpan.FromDays(14);
        await EnterArena(Mighty, "b");
        // Letters are collected in the order under test. The first person held rank 1 on the first
        // day and rank 5 for the four other days and the season, hence "1 5 5 5 5 5".
        var ranks = order.ToDictionary(
            place => place, place => string.Join(' ', arena.LettersDue(people[place]).Select(letter => letter.Arguments[0])));
        Assert.Equal(["1 5 5 5 5 5", "2 4 4 4 4 4", "3 3 3 3 3 3", "4 2 2 2 2 2"], people.Select((_, place) => ranks[place]));

        void SetScores(params int[] scores) =>
            people.Zip(scores).ToList().ForEach(person => arena.Visit(person.First, (ladder, _) => ladder.Own.Score = person.Second));
    }

    [Fact]
    public async Task AClockThatWasAheadHoldsUpNoRestRefreshOrPrize()
    {
        await _server.Join("one");
        // The clock runs 28 days ahead while the player refreshes and fights, so the times stored
        // then lie in the future once it is set back.
        _server.Now += TimeSpan.FromDays(28);
        var player = await EnterArena(1e6);
        (string, string)[] freely = [("refresh", "true"), ("refreshType", PvpFightList.FreeRefresh)];
        var rivals = (await Ask<PvpFightList>(player, "pvpfightlist", freely)).FightList;
        await Ask<StoryReport>(player, "pvpfight", ("targetUid", rivals[0].Uid), Team(Mighty));
        _server.Now -= TimeSpan.FromDays(28);

        player = await _server.Join("one");
        var (list, now) = (await Ask<PvpFightList>(player, "pvpfightlist", ("refresh", "false")), _server.Now.ToUnixTimeSeconds());
        // The stored times are cut down to the present; otherwise the refresh and the opponent's
        // rest would be held up for 28 days.
        Assert.Equal((now, now), (list.AdTimeStamp, list.FightList.Max(rival => rival.ColdTime)));
        _server.Now += TimeSpan.FromDays(1);
        // One day played after the correction earns exactly one daily letter.
        Assert.Single(_server.Backend.Get<ArenaStore>().LettersDue(long.Parse(UidOf(player))));
    }

    [Fact]
    public async Task SomebodyWhoStaysAwayDoesNotHeadTheLaddersOfLaterSeasons()
    {
        var absent = await EnterArena(1e6, "absent");
        var newcomer = await _server.Join("newcomer");
        var arena = _server.Backend.Get<ArenaStore>();
        var (attacker, target) = (long.Parse(UidOf(newcomer)), long.Parse(UidOf(absent)));
        arena.Visit(target, (ladder, _) => ladder.Own.Score = 5000);
        Assert.Contains(await Ladder(), row => row.Uid == UidOf(absent));
        // While the season lasts, the target is met with the score that they really have.
        Assert.Equal(5000, Attack().Score2);

        _server.Now += TimeSpan.FromDays(7);
        Assert.DoesNotContain(await Ladder(), row => row.Uid == UidOf(absent));

        // As an opponent they begin like everybody, and an attack on them costs no points of the season that they enter later.
        Assert.Equal(1000, Attack().Score2);
        absent = await EnterArena(1e6, "absent");
        // They were attacked while away, yet enter the new season with the full 1000.
        Assert.Equal(1000, (await Ask<PvpRankResp>(absent, "pvprank", Power(1e6))).SelfData!.Score);

        async Task<IEnumerable<PvpRank>> Ladder() => (await Ask<PvpRankResp>(newcomer, "pvprank", Power(1e6))).RankData;

        // Goes through the store and not through pvpfight, so the target need not be on an offered
        // list.
        StoryReport Attack() => arena.Visit(
            attacker, (ladder, now) => ladder.Attack(FightComputerTests.Team(Mighty, 100), target, now));
    }

    [Fact]
    public async Task APersonIsConqueredPaysTributeAndIsRescuedForTheirOffer()
    {
        var (lord, slave, hero) = (await EnterArena(1, "one"), await EnterArena(1, "two"), await EnterArena(1, "three"));
        var slaveUid = UidOf(slave);
        // Entering the arena does not yet make somebody a target here; that takes the look at
        // their relations two lines further down. Nobody can conquer themselves either.
        Assert.Equal(LordResult.TargetGone, await Fight(lord, slaveUid, AttackType.conquer));
        Assert.Equal(LordResult.TargetGone, await Fight(lord, UidOf(lord), AttackType.conquer));
        await Relation(slave);

        // The refusals that follow depend on this conquest: the new sidekick is protected from
        // others, has not yet called for help, cannot turn on their own lord, and can be pardoned
        // by nobody else.
        Assert.Equal(ApiResult.Success, await Fight(lord, slaveUid, AttackType.conquer));
        Assert.Equal(LordResult.Protected, await Fight(hero, slaveUid, AttackType.conquer));
        Assert.Equal(LordResult.NeedsNoHelp, await Fight(hero, slaveUid, AttackType.save));
        Assert.Equal(LordResult.YourOwnLord, await Fight(slave, UidOf(lord), AttackType.conquer));
        Assert.Equal(LordResult.NotYourSlave, (await Ask<LordHelp>(hero, "lordpardon", ("targetUid", slaveUid))).Result);

        // However much is offered, what reaches the lord is capped, here at 600 * 30 = 18000.
        await slave.Call("lordturnin", ("coin", JsonConvert.SerializeObject(Mighty.Big())));
        Assert.Equal(600 * 30, (await Attachments(lord)).Single().CurrencyCount.Plain(), precision: 3);

        // Neither the price of 9999 nor the currency 1000 is accepted; 30 of currency 1001 is, and
        // a second call then finds the first still open.
        await Refused(slave, "seekforhelp", ("type", "1001"), ("coin", "9999"));
        await Refused(slave, "seekforhelp", ("type", "1000"), ("coin", "30"));
        await slave.Call("seekforhelp", ("type", "1001"), ("coin", "30"));
        Assert.Equal(LordResult.AskedAlready, (await Ask<LordHelp>(slave, "seekforhelp", ("type", "0"), ("coin", "0"))).Result);
        Assert.Equal(ApiResult.Success, await Fight(hero, slaveUid, AttackType.save));
        Assert.Null((await Relation(slave)).LordInfo);
        // The rescuer receives the 30 that were offered and 10 love, and the rescued person has
        // nothing to collect.
        Assert.Equal((30, 10), ((await Attachments(hero)).Single().CurrencyCount.Plain(), (await Relation(hero)).SelfInfo.Love));
        Assert.Empty(await Attachments(slave));
    }

    [Fact]
    public async Task ASidekickCaughtWhileTheClockWasAheadStillPays()
    {
        var player = await EnterArena(Mighty);
        _server.Now += TimeSpan.FromDays(28);
        player = await EnterArena(Mighty);
        var list = await Ask<LordPlayerList>(player, "conquerablelist", Power(Mighty), ("refresh", "false"), ("refreshType", "0"));
        Assert.Equal(ApiResult.Success, await Fight(player, list.LordInfo[0].Uid, AttackType.conquer));
        // The conquest now lies 28 days in the future; the sidekick must still be listed, and must
        // pay within the next 9 hours instead of after that date.
        _server.Now -= TimeSpan.FromDays(28);
        player = await EnterArena(Mighty);
        Assert.Single((await Relation(player)).SlaveInfo);

        _server.Now += TimeSpan.FromHours(9);
        Assert.NotEmpty(await Attachments(player));
    }

    [Fact]
    public async Task RobotsConquerTheWeakAndComeToAPaidCallForHelp()
    {
        var player = await EnterArena(1);
        // Looking at the relations makes the player known as a possible target, so that the 30
        // hours can bring a robot lord.
        await Relation(player);
        _server.Now += TimeSpan.FromHours(30);
        Assert.NotNull((await Relation(player)).LordInfo);

        // The paid call must bring a rescuer within the hour, without any other player taking
        // part.
        await player.Call("seekforhelp", ("type", "1001"), ("coin", "30"));
        _server.Now += TimeSpan.FromHours(1);
        Assert.Null((await Relation(player)).LordInfo);
    }

    [Fact]
    public void AFullMailBoxKeepsWhatIsStillToBeTakenAndTheNewestReport()
    {
        var subject = new Subject();
        for (var i = 0; i < 60; i++)
        {
            subject.Receive(new LordMailData { CurrencyID = 1000 });
        }

        // 60 letters with something to take and 41 plain reports make 101, one more than the box
        // holds. The report with Time 40 came last and must still be at the end.
        for (var i = 0; i < 41; i++)
        {
            subject.Receive(new LordMailData { Time = i });
        }

        Assert.Equal((100, 40), (subject.Mails.Count, subject.Mails[^1].Time));
    }

    [Fact]
    public void ReportsThatFollowAnOlderCopyOfTheDatabaseAreNewToTheDevice()
    {
        // Two new subjects stand for two copies of the same state. Their first letters must differ
        // in id, so a count that starts afresh in each copy would not do.
        Subject[] copies = [new(), new()];
        Assert.Equal(2, copies.Select(copy =>
        {
            copy.Receive(new LordMailData { CurrencyID = 1001 });
            return copy.Mails[0].MailId;
        }).Distinct().Count());
    }

    private static (string, string) Power(double power) => ("power", JsonConvert.SerializeObject(power.Big()));

    private static (string, string) Team(double capacity) =>
        ("playerInfo", JsonConvert.SerializeObject(FightComputerTests.Team(capacity, 100)));

    private static async Task<T> Ask<T>(SimulatedPlayer player, string api, params (string, string)[] fields) =>
        JsonConvert.DeserializeObject<T>(await player.Call(api, fields))!;

    /// <summary>
    /// Relies on Call throwing for an error status, and accepts none but a bad request, so a crash
    /// of the server does not pass as a refusal.
    /// </summary>
    private static async Task Refused(SimulatedPlayer player, string api, params (string, string)[] fields) => Assert.Equal(
        HttpStatusCode.BadRequest, (await Assert.ThrowsAsync<HttpRequestException>(() => player.Call(api, fields))).StatusCode);

    /// <summary>
    /// Signs a request that is never sent, just to read the uid that it would carry.
    /// </summary>
    private static string UidOf(SimulatedPlayer player) => player.Sign("any").Fields["uid"];

    /// <summary>
    /// More than a query: tests also call it to make a person known to the lord game before others
    /// act on them.
    /// </summary>
    private static async Task<LordSlaveInfo> Relation(SimulatedPlayer player) =>
        await Ask<LordSlaveInfo>(player, "slavelist", Power(1), ("playerId", UidOf(player)));

    /// <summary>
    /// Fights with the mighty team whatever power the player entered with, so the result depends on
    /// the rules and not on strength.
    /// </summary>
    private static async Task<int> Fight(SimulatedPlayer player, string target, AttackType type) =>
        (await Ask<LordFight>(player, "lordfight", Team(Mighty), ("targetUid", target), ("operateType", $"{(int)type}"))).Result;

    /// <summary>
    /// Leaves out the letters that are mere reports, or whose contents can no longer be taken.
    /// </summary>
    private static async Task<List<LordMailData>> Attachments(SimulatedPlayer player) =>
        (await Ask<LordMailList>(player, "lordfightrecord", ("time", "0"))).Record.FindAll(mail => mail.CouldReceive());

    /// <summary>
    /// The same device leads to the same person again, so tests also call this to log in anew and
    /// enter a later season.
    /// </summary>
    private async Task<SimulatedPlayer> EnterArena(double power, string device = "one")
    {
        var player = await _server.Join(device);
        await player.Call("pvprank", Power(power));
        return player;
    }
}
