/*
 * Follows sprint scores from upload to ranking while the test moves the server's clock. The
 * constructor fixes one run that began 100 seconds ago and ends in an hour, and uploads and board
 * requests both name it by the same fields, however far the clock has moved since.
 */
using Newtonsoft.Json.Linq;

namespace Server.Tests;

public sealed class SprintTests : IDisposable
{
    private readonly TestServer _server = new();
    private readonly (string, string)[] _run;

    public SprintTests()
    {
        var now = _server.Now.ToUnixTimeSeconds();
        _run = [("id", "101"), ("startTime", $"{now - 100}"), ("endTime", $"{now + 3600}")];
    }

    public void Dispose() => _server.Dispose();

    [Fact]
    public async Task ScoresNeverFallAndTheBoardStandsStillAfterTheEnd()
    {
        var (player, rival) = (await _server.Join("player"), await _server.Join("rival"));
        await Upload(player, 900);
        await Upload(player, 40);
        // The big total is a number times a power of ten, here 1.5 × 10³ = 1500, which puts the
        // rival above the player's 900; the later 40 did not lower that.
        await Upload(rival, 0, """{"number":1.5,"power":3}""");
        var running = await Board(player);
        Assert.Equal((1, 900, 1500),
            ((int)running["SelfRank"]!, (int)running["RankData"]![1]!["Score"]!, (int)running["RankData"]![0]!["Score"]!));

        _server.Now += TimeSpan.FromHours(2);
        var final = Scores(await Board(player));
        // Nobody uploaded in between, so the change comes from rows that the server itself moves
        // on.
        Assert.NotEqual(Scores(running), final);

        _server.Now += TimeSpan.FromHours(2);
        // The run ended hours ago, so even 9000 must change nothing.
        await Upload(player, 9000);
        Assert.Equal(final, Scores(await Board(player)));
    }

    [Theory]
    [InlineData(-5, "{}")]
    [InlineData(5, "nonsense")]
    [InlineData(5, """{"number":1,"power":9999}""")]
    public async Task ANonsensicalScoreIsNotListed(int total, string bigTotal)
    {
        // The last two cases pair a valid total of 5 with a bad big total, which alone must spoil
        // the upload.
        var player = await _server.Join("player");
        await Upload(player, total, bigTotal);
        Assert.Equal(-1, (int)(await Board(player))["SelfRank"]!);
    }

    [Fact]
    public async Task ASprintToComeTakesNoScore()
    {
        var player = await _server.Join("player");
        // An hour back is 3500 seconds before the start; the clock returns before the board is
        // read.
        _server.Now -= TimeSpan.FromHours(1);
        await Upload(player, 900);
        _server.Now += TimeSpan.FromHours(1);

        Assert.Equal(-1, (int)(await Board(player))["SelfRank"]!);
    }

    private static List<int> Scores(JObject board) => [.. board["RankData"]!.Select(row => (int)row["Score"]!)];

    private Task<HttpResponseMessage> Upload(SimulatedPlayer player, int total, string bigTotal = "{}") =>
        player.Post(player.Sign("addsprintscore", [.. _run, ("total", $"{total}"), ("bigTotal", bigTotal)]));

    private async Task<JObject> Board(SimulatedPlayer player) => JObject.Parse(await player.Call("sprinttrank", _run));
}
