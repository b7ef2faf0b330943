/*
 * Averages how many uncommon stars the robots of a room hold, hour by hour, and expects at most 8
 * at tier 1 but 12 to 16 at tier 6.
 */
using Server.StarryBase;

namespace Server.Tests;

public sealed class StarRobotTests
{
    [Fact]
    public void TheRobotsOfTheHighestTierLeaveFewSpecialStars()
    {
        using var server = new TestServer();
        var robots = server.Backend.Get<StarRobots>();

        Assert.InRange(SpecialStarsHeld(tier: 1), 0, 8);
        Assert.InRange(SpecialStarsHeld(tier: 6), 12, 16);

        double SpecialStarsHeld(int tier)
        {
            var room = new StarRoom { PlayedUntil = server.Now.ToUnixTimeSeconds() };
            room.Data.RoomNum = 1;
            robots.Populate(room.Data, tier, founderPower: 1e12);
            List<int> held = [];
            // Hours 12 to 71 give sixty samples; the same room is caught up in ascending order, so
            // each sample builds on the one before.
            for (var hour = 12; hour < 72; hour++)
            {
                robots.CatchUp(room, server.Now.AddHours(hour).ToUnixTimeSeconds());
                held.Add(room.Data.Everybody().Count(entry => entry.StarID > 0 && !StarryRules.Stars[entry.StarID].IsCommon));
            }

            return held.Average();
        }
    }
}
