/*
 * Checks what matters when strangers share one server: logins that survive a restart, fair shares
 * of traffic, receipts that count once, bounded storage, hidden foreign addresses and databases
 * with an older schema. Tests act through simulated players and look into the stores or the
 * database directly where a reply would not show the effect. Those that restart a server keep its
 * data in a temporary file and must dispose the first server before opening the second.
 */
using System.Net;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;
using Protocol.account;
using Protocol.chat;
using Server.Accounts;
using Server.Http;
using Server.Lord;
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
        // This form is kept after its first use, to be replayed against the restarted server.
        var used = player.Sign("getrecord");
        await Sent(used, HttpStatusCode.OK);

        server.Dispose();
        server = new TestServer(file);
        // Only the connection changes. Token and sequence counter stay with the player, so the
        // next request continues where the old server stopped.
        player.Http = server.Http;
        await Sent(player.Sign("getrecord"), HttpStatusCode.OK);
        // The replay fails although the server is new, so the used sequence numbers must outlive a
        // restart too.
        await Sent(used, HttpStatusCode.Conflict);
        // The account token from before the restart must still log in, and to the same user.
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

    [Theory]
    [InlineData(Routes.Login, FairShares.LoginMessagesAMinute, 0, "203.0.113.1", "203.0.113.1", "203.0.113.2")]
    [InlineData(Routes.Login, FairShares.LoginMessagesAMinute, 0, "2001:db8::1", "2001:db8::2", "2001:db8:0:1::1")]
    [InlineData("/game/saverecord", 5, 2_000_000, "203.0.113.1", "203.0.113.1", "203.0.113.2")]
    public async Task OneGuestGetsAShareAndLeavesTheOthersTheirs(
        string path, int share, int bytes, string address, string sameGuests, string others)
    {
        var options = new ServerOptions { DatabasePath = ServerOptions.InMemory, SigningSecrets = ["secret"], IsShared = true };
        using var server = new EmbeddedServer(options);
        using var http = new HttpClient(new SocketsHttpHandler { UseProxy = false }) { BaseAddress = new Uri(server.Address) };
        var answers = new List<HttpStatusCode>();
        // Sends one message more than the share, so exactly the last must be refused. The two
        // addresses take turns because they count as one guest: the IPv6 pair has its first four
        // groups in common, while the address of the other guest differs in the fourth. In the
        // upload case five bodies of 2,000,000 bytes pass, 10,000,000 in all, and the sixth does
        // not.
        for (var message = 0; message <= share; message++)
        {
            answers.Add(await Ask(message % 2 == 0 ? address : sameGuests));
        }

        Assert.Equal(HttpStatusCode.TooManyRequests, answers[^1]);
        Assert.DoesNotContain(HttpStatusCode.TooManyRequests, answers[..^1]);
        // The bodies are zeros and no valid requests, so the test asks for no particular status,
        // only that another guest gets what the first one got at the start.
        Assert.Equal(answers[0], await Ask(others));

        async Task<HttpStatusCode> Ask(string from)
        {
            using var request = new HttpRequestMessage(HttpMethod.Post, path)
            {
                Headers = { { "X-Forwarded-For", from } },
                Content = new ByteArrayContent(new byte[bytes]),
            };
            using var reply = await http.SendAsync(request);
            return reply.StatusCode;
        }
    }

    [Fact]
    public async Task AReceiptIsCountedOnce()
    {
        using var server = new TestServer();
        var player = await server.Join("device");
        // Each pair is a receipt and the count expected after it. Sending receipt 1 again is
        // answered normally but leaves the count at 2.
        foreach (var (receipt, times) in new[] { ("1", 1), ("2", 2), ("1", 2) })
        {
            var reply = await player.Call("addwarshopbuy", ("productId", "1011"), ("receipt", receipt));
            Assert.Equal(times, JObject.Parse(reply).SelectTokens("$..[?(@.ProductId == '1011')]").Single().Value<int>("BuyCount"));
        }
    }

    [Fact]
    public async Task NobodyFillsTheDiskHoweverMuchTheySend()
    {
        using var server = new TestServer();
        var (vandal, lord) = (await server.Join("vandal"), await server.Join("lord"));
        var (lords, now, text) = (server.Backend.Get<LordStore>(), server.Now.ToUnixTimeSeconds(), new string('x', 100_000));
        // Lord and union are set up before the flood begins, so that their own storage is not
        // measured as growth.
        var lordId = lords.Visit(long.Parse(lord.Login.userId), (_, _) => long.Parse(lord.Login.userId));
        lords.Visit(long.Parse(vandal.Login.userId), (_, own) => own.LordId = lordId);
        await vandal.Call("createunion", ("name", "Ours"), ("icon", "1"));
        // A profile that is oversized in every way at once: long texts, a long list and a long
        // dictionary key.
        var person = JsonConvert.SerializeObject(new StarryBasePlayerInfoModel
        {
            StoryPlayerInfo = new PlayerInfo
            {
                NickName = text,
                HeadIconUrl = text,
                LordSlaveInfo = text,
                RoleExps = [.. new int[50_000]],
                Property = { [text] = new() },
            },
        });
        (string Api, int Limit, Func<int, (string, string)[]> Fields)[] requests =
        [
            ("addwarshopbuy", 500, i => [("productId", "1011"), ("receipt", $"{i}")]),
            ("addsprintscore", 100, i =>
                [("id", "101"), ("startTime", $"{now - i}"), ("endTime", $"{now + 99}"), ("total", "1"), ("bigTotal", "{}")]),
            ("askforhelp", 120, _ => [("techId", "10101"), ("endTime", $"{now + 9000}")]),
            ("lordturnin", 300, _ => [("coin", """{"Number":1,"Power":1}""")]),
            ("refreshseize", 1, _ => [("playerData", person)]),
        ];
        // Each row names an API, the number of requests after which storage must stop growing, and
        // the fields of the i-th request. Where repeats could be merged, a running receipt or
        // start time keeps them distinct.
        foreach (var (api, limit, fields) in requests)
        {
            var sizes = new List<long>();
            for (var i = 0; i < 2 * limit; i++)
            {
                await vandal.Call(api, fields(i));
                sizes.Add(Size());
            }

            // Compares the size after the limit was reached with the size after twice as many
            // requests, for purchases the 500th with the 1000th. Less than 20,000 bytes of
            // difference is tolerated.
            Assert.True(sizes[^1] - sizes[limit - 1] < 20_000, $"{api} goes on growing: {sizes[limit - 1]} and then {sizes[^1]} bytes.");
        }

        Assert.InRange(Size(), 0, 3_000_000);

        // Overlong receipts and keys are refused outright, which Call turns into an exception.
        await Assert.ThrowsAsync<HttpRequestException>(() => vandal.Call("addwarshopbuy", ("productId", "1011"), ("receipt", text)));
        await Assert.ThrowsAsync<HttpRequestException>(() => vandal.Call("warshopinfo", ("key", text)));

        // Counts the pages of the SQLite database, free ones included, so deleting rows does not
        // shrink the figure but reusing their space keeps it level.
        long Size() => server.Backend.Get<Database>().Number(
            "SELECT page_count * page_size FROM pragma_page_count, pragma_page_size")!.Value;
    }

    [Fact]
    public async Task NobodyIsSentToAnAddressThatAnotherClientNames()
    {
        const string address = "https://192.168.0.1/off";
        using var server = new TestServer();
        var (sender, viewer) = (await server.Join("sender"), await server.Join("viewer"));
        var profile = $$"""{ "NickName": "Al", "HeadIconUrl": "{{address}}" }""";
        await sender.Call("saverecord", ("save", sender.PackSave(("r_t_s_player_info_data", profile))));
        var union = (string)JObject.Parse(await sender.Call("createunion", ("name", "Ours"), ("icon", "1")))["unionInfo"]!["Id"]!;
        var rival = (string)JObject.Parse(await sender.Call("pvpfightlist", ("refresh", "false")))["FightList"]![0]!["Uid"]!;
        var team = $$"""{ "NickName": "Al", "HeadIconUrl": "{{address}}", "RoleIds": [100], "FightData": { "Number": 1, "Power": 9 } }""";
        var message = new CT_SendChatMessageReq
        {
            channelId = union,
            content = "hello",
            sendPlayerInfo = new() { uid = sender.Login.userId, headInfo = new() { nickName = "Al", headIconUrl = address } },
        };

        // Three ways by which a client's own profile comes back from the server: from the save,
        // from a fight's team and from a chat message.
        string[] shown =
        [
            await viewer.Call("showplayer", ("playerId", sender.Login.userId), ("type", "1")),
            await sender.Call("pvpfight", ("targetUid", rival), ("playerInfo", team)),
            JsonConvert.SerializeObject(await sender.Ask<CT_SendChatMessageResp>(message)),
        ];

        // The nickname must be there, or the missing address would prove nothing.
        Assert.All(shown, text => Assert.Contains("\"Al\"", text));
        Assert.All(shown, text => Assert.DoesNotContain(address, text));
    }

    [Fact]
    public async Task ADatabaseOfAnEarlierVersionGoesOn()
    {
        var file = Path.GetTempFileName();
        using (var server = new TestServer(file))
        {
            var player = await server.Join("device");
            await player.Call("createunion", ("name", "Ours"), ("icon", "1"));
            await player.Call("saverecord", ("save", player.PackSave(("r_t_s_level_data", """{ "MaxEpisodeIDOfMainType": 10299 }"""))));
            // Takes the current schema back to an older shape. The index goes before the column,
            // since SQLite refuses to drop a column that an index still uses.
            server.Backend.Get<Database>().Execute("""
                DROP TABLE saved_scores;
                DROP TABLE union_offers;
                DROP TABLE union_applicants;
                DROP INDEX chat_senders;
                ALTER TABLE chat_messages DROP COLUMN sender;
                """);
        }

        using (var server = new TestServer(file))
        {
            var player = await server.Join("device");
            // The table of scores was dropped, so this rank has to be worked out again from the
            // stored save.
            Assert.InRange((int)JObject.Parse(await player.Call("stagerank"))["SelfRank"]!, 0, 100);
            // Neither player founded a union of this name, yet the server must treat it as taken.
            var taken = await (await server.Join("other")).Call("createunion", ("name", "BIG feet club"), ("icon", "1"));
            Assert.Equal((int)UnionResult.NameTaken, (int)JObject.Parse(taken)["Result"]!);
            await player.Send(new AC_DeleteAccountReq { loginServerAccountID = player.Account.accountID });
            // No message may still contain the deleted player's id. The cast makes instr compare
            // bytes when the message is a blob as well, and a null result means that no row
            // matched.
            Assert.Null(server.Backend.Get<Database>().Number(
                "SELECT 1 FROM chat_messages WHERE instr(message, CAST(?1 AS BLOB))", player.Login.userId));
        }

        File.Delete(file);
    }
}
