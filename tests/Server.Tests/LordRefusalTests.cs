/*
 * Tests the lord feature partly through requests and partly on the realm that LordStore.Visit
 * hands to a callback. The table test sends each request twice, each time between two newly joined
 * players: once in a state where it succeeds, and once with a single further change that must
 * bring the expected refusal. The other two tests move the clock or call the realm directly, to
 * check how long a freed robot stays free and that an offer is refunded once.
 */
using Newtonsoft.Json;
using Server.Fights;
using Server.Lord;
using Server.Robots;

namespace Server.Tests;

/// <summary>What the server refuses to do in the lord feature: to whom, and when.</summary>
public sealed class LordRefusalTests : IDisposable
{
    private readonly TestServer _server = new();
    private readonly LordStore _store;

    public LordRefusalTests() => _store = _server.Backend.Get<LordStore>();

    public void Dispose() => _server.Dispose();

    /// <summary>Each row is a request that is granted, and the one change between the players that makes the server refuse it.</summary>
    [Fact]
    public async Task EachRequestIsRefusedForItsOwnReason()
    {
        var now = _server.Now.ToUnixTimeSeconds();
        var robots = _server.Backend.Get<RobotRoster>().All;
        var (conquest, revolt, rescue) = (Fight(AttackType.conquer), Fight(AttackType.revolt), Fight(AttackType.save));
        // The last argument, where there is one, sets up what the request needs in order to
        // succeed; the one before it spoils that. For the pardon, the other player first serves
        // the asker, and then CallsForHelp hands them to a robot, so they are no longer the
        // asker's to pardon. In the last row, a call for help made exactly Duration.Day ago still
        // stands in the way of a new one.
        Row[] rows =
        [
            new(conquest, LordResult.AlreadyYours, pair => pair.Other.LordId = pair.OwnId),
            new(conquest, LordResult.YourOwnLord, pair => pair.Own.LordId = pair.OtherId),
            new(conquest, LordResult.Protected, pair => pair.Other.ProtectedUntil = now + 1),
            new(conquest, LordResult.TooManySlaves, pair =>
                robots.Take(LordRules.MostSlaves).ToList().ForEach(robot => pair.Realm.Of(robot.UserId).LordId = pair.OwnId)),
            new(revolt, LordResult.NotYourLord, pair => pair.Own.LordId = robots[0].UserId, Serves),
            new(rescue, LordResult.NeedsNoHelp, pair => pair.Other.WantsHelp = false, CallsForHelp),
            new(rescue, LordResult.NeedsNoHelp, pair => pair.Other.LordId = 0, CallsForHelp),
            new(rescue, LordResult.AlreadyYours, pair => pair.Other.LordId = pair.OwnId, CallsForHelp),
            new("lordpardon targetUid={0}", LordResult.NotYourSlave, CallsForHelp, pair => pair.Other.LordId = pair.OwnId),
            new("lordturnin coin={}", LordResult.NotYourLord, pair => pair.Own.LordId = 0, Serves),
            new("seekforhelp type=0 coin=0", LordResult.NotYourLord, pair => pair.Own.LordId = 0, Serves),
            new("seekforhelp type=0 coin=0", LordResult.AskedAlready, pair => pair.Own.AskedHelpAt = now - Duration.Day, Serves),
        ];
        foreach (var (index, row) in rows.Index())
        {
            // The request is part of both tuples so that a failed assertion shows which row it
            // was. The index keeps the player names of different rows apart.
            Assert.Equal((row.Request, ApiResult.Success), (row.Request, await Ask($"granted {index}", row.Request, row.Given)));
            // Combined delegates run from left to right, so the change has the last word where
            // both set the same member. Where nothing is given, the sum is the change alone.
            Assert.Equal((row.Request, row.Refusal), (row.Request, await Ask($"refused {index}", row.Request, row.Given + row.Change)));
        }

        static void Serves(Pair pair) => pair.Own.LordId = pair.OtherId;

        // Puts the other player under a robot and has them want help, the state in which a rescue
        // is granted.
        void CallsForHelp(Pair pair) => (pair.Other.LordId, pair.Other.WantsHelp) = (robots[0].UserId, true);
    }

    [Fact]
    public async Task ARescuedRobotIsNotCaughtAgainForADay()
    {
        var player = await _server.Join("player");
        var robot = _store.Visit(Id(player), (realm, own) =>
        {
            own.Power = 1;
            // Some robots already serve a lord when the player first visits; the first of these is
            // freed by a won rescue.
            var servant = _server.Backend.Get<RobotRoster>().All.First(robot => realm.LordOf(robot.UserId) > 0).UserId;
            realm.Conclude(Id(player), servant, AttackType.save, won: true);
            return servant;
        });

        // The day counts from the end of the protection: 23 hours after it the robot is still
        // free, and 25 hours after it the robot has a lord again.
        _server.Now += TimeSpan.FromSeconds(LordRules.Protection) + TimeSpan.FromHours(23);
        Assert.Equal(0, Lord());
        _server.Now += TimeSpan.FromHours(2);
        Assert.NotEqual(0, Lord());

        long Lord() => _store.Visit(Id(player), (realm, _) => realm.LordOf(robot));
    }

    [Fact]
    public async Task AnOfferThatNobodyHasEarnedGoesBackOnce()
    {
        var (slave, lord) = (Id(await _server.Join("slave")), Id(await _server.Join("lord")));
        _store.Visit(lord, (_, _) => 0);
        // The first pardon pays the offer back. The conquest then makes the slave serve again
        // without a new offer, so the second pardon must not send another refund.
        var refunds = _store.Visit(slave, (realm, own) =>
        {
            (own.LordId, own.WantsHelp, own.Offer) = (lord, true, LordRules.HelpOffer);
            realm.Pardon(lord, slave);
            realm.Conclude(lord, slave, AttackType.conquer, won: true);
            realm.Pardon(lord, slave);
            return own.Mails.FindAll(mail => mail.LordOperateType == LordOperation.Refund).ConvertAll(mail => mail.CurrencyCount.Plain());
        });

        Assert.Equal(LordRules.HelpOffer, Assert.Single(refunds));
    }

    private static long Id(SimulatedPlayer player) => long.Parse(player.Login.userId);

    /// <summary>
    /// The doubled braces leave a literal {0} in the text, which Ask replaces with the id of the
    /// other player.
    /// </summary>
    private static string Fight(AttackType type) =>
        $"lordfight operateType={(int)type} targetUid={{0}} playerInfo={JsonConvert.SerializeObject(FightComputerTests.Team(1, 100))}";

    /// <summary>Each time between two other players.</summary>
    private async Task<int> Ask(string name, string request, Action<Pair>? change)
    {
        var (player, other) = (await _server.Join(name), await _server.Join($"other of {name}"));
        // The other player visits first, so that the change is made to a subject that has already
        // been through a visit of its own.
        _store.Visit(Id(other), (_, _) => 0);
        _store.Visit(Id(player), (realm, own) =>
        {
            change?.Invoke(new Pair(realm, Id(player), own, Id(other), realm.Of(Id(other))));
            return 0;
        });
        // Replace and not string.Format, because the JSON in the requests has braces of its own,
        // which Format would reject.
        return await player.Result(request.Replace("{0}", $"{Id(other)}"));
    }

    private sealed record Row(string Request, int Refusal, Action<Pair> Change, Action<Pair>? Given = null);

    /// <summary>
    /// Handed to a row's delegates inside the visit of the asking player, so they can alter both
    /// subjects and, through the realm, the robots.
    /// </summary>
    private sealed record Pair(LordRealm Realm, long OwnId, Subject Own, long OtherId, Subject Other);
}
