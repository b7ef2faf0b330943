/*
 * Checks the stage ranking and the skyline damage ranking, both of which the server derives from
 * the saves that players upload. Each test starts its own server, sends saves made of hand-written
 * JSON modules and reads the player's zero-based SelfRank from the reply, where -1 means not
 * listed.
 */
using Newtonsoft.Json.Linq;
using Server.Robots;
using Server.Saves;

namespace Server.Tests;

public sealed class RankTests
{
    [Fact]
    public async Task PeopleStandAmongTheRobotsByTheirLatestSave()
    {
        using var server = new TestServer();
        var (player, rival) = (await server.Join("player"), await server.Join("rival"));
        var unsaved = await Board(player);
        var stages = unsaved["RankData"]!.Select(row => (int)row["StageId"]!).ToList();
        // Without a save the player is unranked and the board holds the robots alone.
        Assert.Equal((-1, RobotRoster.Count), ((int)unsaved["SelfRank"]!, stages.Count));
        Assert.Equal(stages.OrderDescending(), stages);

        await Save(player, stage: 10299, power: 5);
        await Save(rival, stage: 10299, power: 6);
        // Both reached stage 10299, so the higher power decides.
        Assert.Equal((1, 0), (await RankOf(player), await RankOf(rival)));

        await Save(player, stage: 10300, power: 5);
        // The stage outweighs power: 10300 with power 5 beats 10299 with power 6.
        Assert.Equal((0, 1), (await RankOf(player), await RankOf(rival)));

        server.Backend.Get<SaveStore>().Delete(long.Parse(player.Login.userId));
        // Deleting the save takes the player off the board, so the rival moves up from 1 to 0.
        Assert.Equal((-1, 0), (await RankOf(player), await RankOf(rival)));
    }

    [Fact]
    public async Task AStageThatDoesNotExistCountsAsTheFirst()
    {
        using var server = new TestServer();
        var player = await server.Join("player");
        await Save(player, stage: 99999, power: 0);

        var board = await Board(player);

        // Ranks count from zero, so a rank equal to the number of robots is the last row, behind
        // them all.
        Assert.Equal((RobotRoster.Count, 10101), ((int)board["SelfRank"]!, (int)board["RankData"]!.Last!["StageId"]!));
    }

    /// <summary>The player's own calendar may be a day behind the server's or ahead of it.</summary>
    [Theory]
    [InlineData(-7, false)]
    [InlineData(-1, true)]
    [InlineData(0, true)]
    [InlineData(1, true)]
    public async Task ASkylineListsThisWeeksDamageWhereverThePlayerLives(int daysAhead, bool isListed)
    {
        using var server = new TestServer();
        var player = await server.Join("player");
        // The damage is stamped with a day number counted from the Unix epoch; a day either side
        // of the server's is still listed, seven days back is not.
        var day = (server.Now - DateTimeOffset.UnixEpoch).Days + daysAhead;
        await player.Call("saverecord", ("save", player.PackSave(("r_t_s_destroy_building", $$"""
            { "DestroyBuildingDatas": { "_kwdRealDic": { "3": { "day": {{day}}, "highestDamage": { "Number": 1, "Power": 99 } } } } }
            """))));

        Assert.Equal(isListed ? 0 : -1, (int)JObject.Parse(await player.Call("destroyrank", ("SkyLineId", "3")))["SelfRank"]!);
    }

    private static async Task<JObject> Board(SimulatedPlayer player) => JObject.Parse(await player.Call("stagerank"));

    private static async Task<int> RankOf(SimulatedPlayer player) => (int)(await Board(player))["SelfRank"]!;

    private static Task<string> Save(SimulatedPlayer player, int stage, int power) => player.Call("saverecord", ("save", player.PackSave(
        ("r_t_s_level_data", $$"""{ "MaxEpisodeIDOfMainType": {{stage}} }"""),
        ("r_t_s_player_data", $$"""{ "CombatEffectiveness": { "Number": 1, "Power": {{power}} } }"""))));
}
