using System.Net;
using Protocol.account;
using Server.Accounts;
using Server.Http;
using Server.Storage;

namespace Server.Tests;

/// <summary>What a server promises to guests who do not know each other.</summary>
public sealed class SharedServerTests
{
    [Fact]
    public async Task ALoginOutlivesARestartAndLongSilenceButItsOldRequestsDoNot()
    {
        var file = Path.GetTempFileName();
        var server = new TestServer(file);
        var player = await server.Join("device");
        var used = player.Sign("getrecord");
        await Sent(used, HttpStatusCode.OK);

        server.Dispose();
        server = new TestServer(file);
        player.Http = server.Http;
        await Sent(player.Sign("getrecord"), HttpStatusCode.OK);
        await Sent(used, HttpStatusCode.Conflict);
        var again = await player.Ask<AC_LoginAccountResp>(
            new AC_LoginAccountReq { loginServerAccountID = player.Account.accountID, serverId = AccountStore.ServerId });
        Assert.Equal(player.Login.userId, again.userId);
        server.Dispose();
        File.Delete(file);

        async Task Sent(SimulatedPlayer.SignedForm form, HttpStatusCode expected)
        {
            using var reply = await player.Post(form);
            Assert.Equal(expected, reply.StatusCode);
        }
    }

    [Fact]
    public async Task OneAddressGetsSoManyLoginsAMinuteAndLeavesTheOthersTheirs()
    {
        var options = new ServerOptions { DatabasePath = ServerOptions.InMemory, SigningSecrets = ["secret"], IsShared = true };
        using var server = new EmbeddedServer(options);
        using var http = new HttpClient(new SocketsHttpHandler { UseProxy = false }) { BaseAddress = new Uri(server.Address) };
        var answers = new List<HttpStatusCode>();
        for (var message = 0; message <= FairShares.LoginMessagesAMinute; message++)
        {
            answers.Add(await Ask("203.0.113.1"));
        }

        Assert.Equal(HttpStatusCode.TooManyRequests, answers[^1]);
        Assert.DoesNotContain(HttpStatusCode.TooManyRequests, answers[..^1]);
        Assert.Equal(answers[0], await Ask("203.0.113.2"));

        async Task<HttpStatusCode> Ask(string address)
        {
            using var request = new HttpRequestMessage(HttpMethod.Post, Routes.Login) { Headers = { { "X-Forwarded-For", address } } };
            using var reply = await http.SendAsync(request);
            return reply.StatusCode;
        }
    }

    [Fact]
    public async Task AReceiptIsCountedOnceAndOnlyTheLatestAreKept()
    {
        using var server = new TestServer();
        var player = await server.Join("device");
        for (var receipt = 0; receipt < 520; receipt++)
        {
            await Buy($"{receipt}");
        }

        Assert.Contains("520", await Buy("519"));
        Assert.Equal(500, server.Backend.Get<Database>().Number("SELECT count(*) FROM war_shop_receipts"));
        await Assert.ThrowsAsync<HttpRequestException>(() => Buy(new string('1', 1000)));

        Task<string> Buy(string receipt) => player.Call("addwarshopbuy", ("productId", "1011"), ("receipt", receipt));
    }
}
