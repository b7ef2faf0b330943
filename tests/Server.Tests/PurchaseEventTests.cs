/*
 * Uploads a score to a purchase event and reads the ranking group back: it must count only for the
 * running event's id, under the rank type asked for, and not when it is negative.
 */
using Newtonsoft.Json.Linq;

namespace Server.Tests;

public sealed class PurchaseEventTests : IDisposable
{
    private const int RunningSheepEvent = 30056;

    private readonly TestServer _server = new();

    public void Dispose() => _server.Dispose();

    [Theory]
    [InlineData(RunningSheepEvent, "1002", 9000, 0)]
    [InlineData(RunningSheepEvent, "1000", 9000, -1)]
    [InlineData(RunningSheepEvent, "1002", -5, -1)]
    [InlineData(RunningSheepEvent - 1, "1002", 9000, -1)]
    [InlineData(RunningSheepEvent + 1, "1002", 9000, -1)]
    public async Task OnlyARealScoreInARunningEventIsRanked(int id, string rankType, int total, int position)
    {
        var player = await _server.Join("player");
        await player.Post(player.Sign("addmonsterstompscore", [("id", $"{id}"), ("rankType", rankType), ("total", $"{total}")]));

        // The board is read under type 1002 whatever type was uploaded, so a score sent as 1000
        // must not show up here.
        var board = JObject.Parse(await player.Call("activerankgroup", [("id", $"{id}"), ("rankType", "1002")]));

        Assert.Equal((position, position < 0), ((int)board["SelfRank"]!, (string?)board["GroupId"] == ""));
    }
}
