/*
 * Checks the limits on donating energy in a bloc war. Each player first opens the war with
 * blocWarInfo, earns by blocWarReport and then spends by blocWarAddExp, and the tests move the
 * server's clock to get past the end.
 */
using System.Net;

namespace Server.Tests;

public sealed class BlocWarTests : IDisposable
{
    private const string Running = "id=420028";
    private const string Donate = $"blocWarAddExp {Running} type=1";

    private readonly TestServer _server = new();

    public void Dispose() => _server.Dispose();

    [Fact]
    public async Task OnlyWhatWasEarnedCanBeDonatedAndOnlyWhileTheWarRuns()
    {
        var player = await _server.Join("player");
        await player.Result($"blocWarInfo {Running} received=0");

        Assert.Equal(BlocInfo.EnergyCap, await player.Result($"{Donate} exp=1"));
        await player.Result($"blocWarReport {Running} score=100");
        // Of the 100 earned, 99 are spent, so 1 is left and a donation of 2 is too much.
        Assert.Equal(ApiResult.Success, await player.Result($"{Donate} exp=99"));
        Assert.Equal(BlocInfo.EnergyCap, await player.Result($"{Donate} exp=2"));

        // A fight that has run over the end still counts.
        _server.Now = new DateTimeOffset(2026, 3, 8, 0, 1, 0, TimeSpan.Zero);
        Assert.Equal(BlocInfo.Closed, await player.Result($"{Donate} exp=1"));
        Assert.Equal(ApiResult.Success, await player.Result($"blocWarReport {Running} score=100"));
        // At 00:01 a report still counted; at 00:03 the grace is over.
        _server.Now += TimeSpan.FromMinutes(2);
        Assert.Equal(BlocInfo.Closed, await player.Result($"blocWarReport {Running} score=100"));
    }

    [Fact]
    public async Task AFullAttributeTakesNoMore()
    {
        var player = await _server.Join("player");
        await player.Result($"blocWarInfo {Running} received=0");
        await player.Result($"blocWarReport {Running} score=9000");

        // 1000 of the 9000 earned remain, so the next refusal comes from the full attribute and
        // not from a lack of energy.
        Assert.Equal(ApiResult.Success, await player.Result($"{Donate} exp=8000"));
        Assert.Equal(BlocInfo.EnergyCap, await player.Result($"{Donate} exp=1"));
    }

    [Fact]
    public async Task AWarToComeTakesNobodyIn()
    {
        var player = await _server.Join("player");

        using var reply = await player.Post(player.Sign("blocWarInfo", ("id", "420029"), ("received", "0")));

        Assert.Equal(HttpStatusCode.BadRequest, reply.StatusCode);
    }
}
