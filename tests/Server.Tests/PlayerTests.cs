/*
 * Tests the robots and what players are shown of one another and of the mail. The robot tests read
 * the RobotRoster directly, or view a robot through the API on servers that share one database
 * file. The others upload a save first and then check what the server takes from it: the time zone
 * for the Sunday mail, and the name, level and power for a profile.
 */
using System.Globalization;
using System.Net;
using Newtonsoft.Json;
using Server.Ranks;
using Server.Robots;

namespace Server.Tests;

public sealed class PlayerTests
{
    [Fact]
    public void SameSeedGivesTheSameRobotsFromBeginnersToVeterans()
    {
        using TestServer first = new(), same = new(), other = new(robotSeed: 2);
        var robots = first.Backend.Get<RobotRoster>().All;

        Assert.Equal(robots, same.Backend.Get<RobotRoster>().All);
        Assert.NotEqual(robots, other.Backend.Get<RobotRoster>().All);
        // Levels are taken at day 0. The upper bound below leaves even the strongest robot at
        // least 40 levels to grow.
        Assert.True(robots.Count(robot => robot.MainLevel(0) <= 5) >= 30, "A newcomer needs somebody to overtake.");
        Assert.InRange(robots.Max(robot => robot.MainLevel(0)), 60, RobotGear.LastLevel - 40);
        Assert.All(robots, robot => Assert.InRange(robot.NickName.Length, 3, 14));
    }

    [Theory]
    [InlineData(5)]
    [InlineData(30)]
    [InlineData(90)]
    [InlineData(365)]
    public void TheStrongestNeverDrawLevel(double worldDays)
    {
        using var server = new TestServer();
        // Compares the 50 greatest powers at the given age of the world; weaker robots may be
        // equal.
        var powers = server.Backend.Get<RobotRoster>().All.Select(robot => RankRow.Magnitude(robot.Profile(worldDays).FightPower));
        Assert.Distinct(powers.OrderDescending().Take(50));
    }

    [Fact]
    public async Task RobotsGrowWithTheDaysAlsoAcrossRestarts()
    {
        var folder = Directory.CreateTempSubdirectory();
        var powers = new List<double>();
        foreach (var days in new[] { 0, 3, 30 })
        {
            // Disposed at the end of each round, so the next server opens the same file only after
            // this one has let go of it.
            using var server = new TestServer(Path.Combine(folder.FullName, "server.db"));
            server.Now += TimeSpan.FromDays(days);
            var shown = await Show(await server.Join("device"), $"{server.Backend.Get<RobotRoster>().All[0].UserId}");
            // Number times ten to the Power, as a logarithm: 2.5 and 7 give about 7.4. This way
            // powers too large for a double can still be compared.
            powers.Add(shown.FightPower.Power + Math.Log10(shown.FightPower.Number));
        }

        Assert.True(powers[0] < powers[1] && powers[1] < powers[2], string.Join(", ", powers));
        folder.Delete(recursive: true);
    }

    /// <summary>
    /// The moments are in UTC: at zone -5 the local midnight falls at 05:00, and at zone 9 Sunday
    /// begins at 15:00 on Saturday.
    /// </summary>
    [Theory]
    [InlineData(0, "2026-03-08T00:00", "2026-03-09T00:00")]
    [InlineData(-5, "2026-03-08T05:00", "2026-03-09T05:00")]
    [InlineData(9, "2026-03-07T15:00", "2026-03-08T15:00")]
    public async Task SundaysFilmStaysFromMidnightToMidnightWhereThePlayerLives(int zone, string from, string until)
    {
        using var server = new TestServer();
        var player = await server.Join("device");
        await player.Call("saverecord", ("save", player.PackSave(("r_t_s_player_data", $$"""{ "Timezone": {{zone}} }"""))));
        // A minute before and after each moment pins the change to midnight: the film is missing
        // and then there at the first, there and then gone at the second.
        foreach (var (moment, isThere) in new[] { (from, true), (until, false) })
        {
            var midnight = DateTimeOffset.Parse($"{moment}Z", CultureInfo.InvariantCulture);
            Assert.Equal(!isThere, await HasFilm(midnight.AddMinutes(-1)));
            Assert.Equal(isThere, await HasFilm(midnight.AddMinutes(1)));
        }

        async Task<bool> HasFilm(DateTimeOffset moment)
        {
            // Sets the clock outright, so the mail is asked for as of that moment, however much
            // time the test has used.
            server.Now = moment;
            return (await player.Call("mailinfo")).Contains("mail_film_text");
        }
    }

    [Fact]
    public async Task PersonIsShownFromTheirSaveEvenWhenPartsOfItAreNonsense()
    {
        using var server = new TestServer();
        var (shown, viewer) = (await server.Join("shown"), await server.Join("viewer"));
        // Without a save there is nobody to show, so the same request that works below is answered
        // with 404.
        Assert.Equal(HttpStatusCode.NotFound, (await viewer.Post(viewer.Sign("showplayer", ("playerId", shown.Login.userId)))).StatusCode);
        await shown.Call("saverecord", ("save", shown.PackSave(
            ("r_t_s_player_info_data", """{ "NickName": "2026-01-01T10:00:00", "Vip": "many" }"""),
            ("r_t_s_player_data", """{ "CombatEffectiveness": { "Number": 2.5, "Power": 7 }, "CombatPropertyDictionary": [] }"""),
            ("r_t_s_equipment_data", "not JSON"))));

        var profile = await Show(viewer, shown.Login.userId);

        // The name looks like a time, which Json.NET turns into a date by default and could write
        // differently; it must come back as typed, cut to 15 characters. A level that is no number
        // becomes 0.
        Assert.Equal((shown.Login.userId, "2026-01-01T10:0", 0), (profile.Uid, profile.NickName, profile.VipLevel));
        // The power is still read although the property beside it is a list and the equipment is
        // not JSON at all.
        Assert.Equal((2.5, 7), (profile.FightPower.Number, profile.FightPower.Power));
    }

    private static async Task<PvpPlayerInfoModel> Show(SimulatedPlayer viewer, string userId) =>
        JsonConvert.DeserializeObject<PvpPlayerInfoModel>(await viewer.Call("showplayer", ("playerId", userId), ("type", "1")))!;
}
