/*
 * Replays a series of device clock readings against SteadyClock and compares the time it reports
 * after each one. Device stands in for the machine's clock, and one Database outlives all the
 * starts of a test, so a later SteadyClock can learn about earlier ones only from there. A second
 * test leaves no earlier start behind, only a save, and expects the time to come from that. xUnit
 * builds the class anew for each row, so no row sees another's history.
 */
using System.Globalization;
using Protocol.@enum;
using Server.Accounts;
using Server.Clock;
using Server.Robots;
using Server.Saves;
using Server.Storage;

namespace Server.Tests;

public sealed class SteadyClockTests : IDisposable
{
    /// <summary>
    /// The epoch plus 20,000 days leaves room for the largest step back, -9000 days, without going
    /// below the epoch.
    /// </summary>
    private static readonly DateTimeOffset Start = DateTimeOffset.UnixEpoch.AddDays(20_000);

    private readonly ServerOptions _options = new() { DatabasePath = ServerOptions.InMemory, SigningSecrets = [] };
    private readonly Database _database;

    public SteadyClockTests()
    {
        _database = new Database(_options);
        // The roster itself is not kept; it is built only for what its constructor does with the
        // database, at the time Start.
        _ = new RobotRoster(_options, _database, new Device { Shown = Start });
    }

    public void Dispose() => _database.Dispose();

    // Days on the device's clock at each start, and what is made of them; "~" changes the clock while the game runs.
    [Theory]
    [InlineData("0 1 -0.9 0.2", "0 1 -0.9 0.2", "a traveller who sets the clock by hand")]
    [InlineData("0 400 401 402", "0 400 401 402", "a year away")]
    [InlineData("0 40 0.1 0.2", "0 40 0.1 0.2", "ahead, and right again")]
    [InlineData("0 5 40 40.1 0.1 1.2", "0 5 40 40.1 0.1 1.2", "ahead twice, and right again")]
    [InlineData("0 8 0.1 0.2 1.2", "0 8 8 8.1 1.2", "ahead by no more than an absence, and right again")]
    [InlineData("0 1 366 14 15", "0 1 366 14 15", "a year ahead for one start, and away for two weeks")]
    [InlineData("0 1 1101 2 3", "0 1 1101 1101 3", "years ahead for one start")]
    [InlineData("0 60 65 72 12 13", "0 60 65 72 12 13", "ahead for weeks, and right from then on")]
    [InlineData("0 50 51 21 52", "0 50 51 51 52", "a month behind, soon after an absence")]
    [InlineData("0 3 6 9 3 9.1", "0 3 6 9 9 9.1", "days behind, after visits every third day")]
    [InlineData("0 40 45 49 44 44.5 49.1", "0 40 45 49 49 49.5 49.1", "behind twice, soon after an absence")]
    [InlineData("0 5 10 6 10.1", "0 5 10 10 10.1", "behind by less than the last absence")]
    [InlineData("0 -30 -29 -28 3", "0 0 1 2 3", "a month behind for days, and right again")]
    [InlineData("0 -30 -26 -22 -21", "0 0 4 -22 -21", "a month behind, and right from then on")]
    [InlineData("-9000 0 -8999 0.1", "-9000 0 0 0.1", "an empty battery also at the very first start")]
    [InlineData("0 -900 0.1 0.2", "0 0 0.1 0.2", "an empty battery")]
    [InlineData("0 -900 ~0.1 0.2", "0 0 0.1 0.2", "an empty battery, until the network has set the clock")]
    [InlineData("0 ~-900 -900 -899.5 0.1", "0 0 0 0.5 0.1", "an empty battery several times")]
    [InlineData("0 -900 -20 0.1", "0 0 0 0.1", "an empty battery, and then a wrong date by hand")]
    [InlineData("0 -900 ~-898 -897 -896 4.1", "0 0 2 3 4 4.1", "an empty battery, and a computer that is never switched off")]
    [InlineData("0 40 42 1.5 2 2.6", "0 40 42 1.5 2 2.6", "ahead for days, and right from then on")]
    public void AClockIsBelievedUnlessItIsDaysBehind(string device, string shown, string story)
    {
        var clock = new Device();
        SteadyClock? steady = null;
        List<string> times = [];
        foreach (var day in device.Split(' '))
        {
            // The invariant culture makes "0.1" a tenth whatever language the machine speaks.
            clock.Shown = Start.AddDays(double.Parse(day.TrimStart('~'), CultureInfo.InvariantCulture));
            // A plain number is a new start: a new SteadyClock over the same database. With "~"
            // the running one is kept and merely sees its device jump. The first entry must
            // therefore be plain, or there would be no clock to ask. In "0 ~-900 -900 -899.5 0.1"
            // the second reading goes to the first clock, and the third to a fresh one.
            steady = day[0] == '~' ? steady : new SteadyClock(clock, _database);
            // Rounding to two decimals hides the error of adding fractions of days, so the text
            // can be compared with the row.
            times.Add(Math.Round((steady!.GetUtcNow() - Start).TotalDays, 2).ToString(CultureInfo.InvariantCulture));
        }

        Assert.True(shown == string.Join(' ', times), $"{story}: {string.Join(' ', times)}");
    }

    [Fact]
    public void AfterAnUpdateTheNewestSaveTellsWhatTimeItWas()
    {
        var accounts = new AccountStore(_database, new Luck(_options));
        var player = accounts.UserId(accounts.FindOrCreate(new Identity(LoginType.Guest, "one")));
        new SaveStore(_database, new Device { Shown = Start }).Add(player, []);
        // The only trace of the time is a save made at Start, so a device 900 days behind must be
        // overruled by it.
        Assert.Equal(Start, new SteadyClock(new Device { Shown = Start.AddDays(-900) }, _database).GetUtcNow());
    }

    private sealed class Device : TimeProvider
    {
        public DateTimeOffset Shown { get; set; }

        public override DateTimeOffset GetUtcNow() => Shown;
    }
}
