/*
 * Runs the account and chat messages against a test server of their own for each test. Players
 * join through SimulatedPlayer, send typed messages or named calls, and the tests check the reply
 * codes and, where a reply would not tell enough, the rows left in the database. Chat and Bind
 * build requests that are valid by default, so that a test changes just the field it is about. The
 * tests cover refused messages, random bytes, binding an outside identity, deletion with all that
 * hangs on an account, and reading a chat channel.
 */
using System.Net;
using Newtonsoft.Json.Linq;
using Protocol.account;
using Protocol.chat;
using Protocol.@enum;
using Protocol.player;
using Protocol.@struct;
using Server.Storage;

namespace Server.Tests;

public sealed class AccountTests : IDisposable
{
    private readonly TestServer _server = new();

    public void Dispose() => _server.Dispose();

    [Fact]
    public async Task MessagesThatDoNotFitGetTheirReplyCode()
    {
        var (me, other) = (await _server.Join("mine"), await _server.Join("theirs"));
        // A real account id that belongs to somebody else, so the refusals below come from
        // ownership and not from an unknown id.
        var theirs = other.Account.accountID;
        (object Message, ProtoErrorCode Code)[] cases =
        [
            (new AC_ServerListReq { sdkChannel = (int)LoginType.Guest }, ProtoErrorCode.PARAMETER_ERROR),
            (new AC_ServerListReq { sdkChannel = 77, sdkUid = "x" }, ProtoErrorCode.PARAMETER_ERROR),
            (new AC_ServerListReq { sdkChannel = (int)LoginType.Google, sdkUid = "x", token = "forged" }, ProtoErrorCode.TOKEN_ERROR),
            (new AC_LoginAccountReq { loginServerAccountID = theirs, serverId = 1 }, ProtoErrorCode.TOKEN_ERROR),
            (new AC_LoginAccountReq { loginServerAccountID = me.Account.accountID, serverId = 9 }, ProtoErrorCode.SERVER_NOTEXIST),
            (new AC_DeleteAccountReq { loginServerAccountID = theirs }, ProtoErrorCode.TOKEN_ERROR),
            (new AC_BindAccountReq { accountID = theirs, channel = (int)LoginType.Google, sdkUid = "x", token = "valid" },
                ProtoErrorCode.TOKEN_ERROR),
            (Chat(other, "in their name"), ProtoErrorCode.PARAMETER_ERROR),
            (Chat(me, new string('a', 5000)), ProtoErrorCode.CHAT_LENGTH_LIMIT),
            (new GS_SaveGameReq(), ProtoErrorCode.PARAMETER_ERROR),
        ];

        foreach (var (message, code) in cases)
        {
            // The message stands on both sides of the comparison so that a failure names the case
            // that broke.
            Assert.Equal((message, code), (message, (ProtoErrorCode)(await me.Send(message)).respCode));
        }

        // From here on the login itself is wrong, so even a chat message that names its true
        // author must fail with TOKEN_ERROR.
        me.Login.token = "forged";
        foreach (var message in new object[] { Chat(me, "with a made-up login"), new CT_ChatMessageReq() })
        {
            Assert.Equal(ProtoErrorCode.TOKEN_ERROR, (ProtoErrorCode)(await me.Send(message)).respCode);
        }

        // Both players still have their accounts: the refused deletion removed none, and the
        // refused logins created none.
        Assert.Equal(2, _server.Backend.Get<Database>().Number("SELECT count(*) FROM accounts"));
    }

    [Fact]
    public async Task RandomBytesNeverBreakTheServer()
    {
        // The fixed seed gives the same bytes on each run, so a failure can be repeated.
        var random = new Random(1);
        for (var i = 0; i < 300; i++)
        {
            // Lengths run from 0 to 39, so an empty body can occur too.
            var junk = new byte[random.Next(40)];
            random.NextBytes(junk);
            // A valid envelope around the junk gets it past the outer decoding to that of the
            // named message; even rounds send the bytes bare, odd rounds wrapped.
            var wrapped = ProtoCodec.Encode(new Protocol.common.Request { reqProto = nameof(AC_ServerListReq), reqData = junk });

            var reply = await _server.Http.PostAsync("/login/", new ByteArrayContent(i % 2 == 0 ? junk : wrapped));

            var record = ProtoCodec.UnwrapResponse(await reply.Content.ReadAsByteArrayAsync());
            // Either the HTTP status refuses the body or the reply carries an error code. A reply
            // that cannot be unwrapped gives null, which does not match the pattern and fails the
            // test.
            Assert.True(reply.StatusCode == HttpStatusCode.BadRequest || record is { respCode: not 0 });
        }
    }

    [Fact]
    public async Task BoundIdentityOpensTheAccountAndChangesOwnerOnlyByForce()
    {
        var (first, second) = (await _server.Join("first"), await _server.Join("second"));

        // The order matters, as each step builds on the owner left by the one before: a forged
        // token binds nothing, the first account then gets the identity, and the second may
        // neither take it unforced nor unbind what it does not own.
        Assert.Equal(BindResultCode.Failed, await Bind(first, request => request.token = "forged"));
        Assert.Equal(BindResultCode.Done, await Bind(first));
        Assert.Equal(BindResultCode.NeedsForce, await Bind(second));
        Assert.Equal(BindResultCode.Failed, await Bind(second, request => request.unBind = true));
        Assert.Equal(BindResultCode.Done, await Bind(second, request => request.forceBind = true));

        // Logging in with the identity shows who owns it now, which the result codes alone would
        // not prove.
        var withGoogle = await SimulatedPlayer.LogIn(_server.Http, TestServer.Secret, "google user", LoginType.Google);
        Assert.Equal(second.Login.userId, withGoogle.Login.userId);
        Assert.Equal("google user", Assert.Single(withGoogle.Account.bindSDKInfoList).sdkUid);
        // Unbinding works here because the account was opened by a device and keeps that way in.
        Assert.Equal(BindResultCode.Done, await Bind(withGoogle, request => request.unBind = true));
    }

    [Fact]
    public async Task TheOnlyWayIntoAnAccountCannotBeUnbound()
    {
        // The account is created by the Google login itself, so the identity is its sole way in.
        var player = await SimulatedPlayer.LogIn(_server.Http, TestServer.Secret, "google user", LoginType.Google);

        Assert.Equal(BindResultCode.Failed, await Bind(player, request => request.unBind = true));
    }

    [Fact]
    public async Task DeletedAccountTakesItsSavesAndItsLoginAlong()
    {
        var player = await _server.Join("device");
        await player.Call("saverecord", ("save", player.PackSave()));
        // A user id that does not match the login must stop the deletion, even with the right
        // account id; the same request is then corrected and sent again.
        var request = new AC_DeleteAccountReq { loginServerAccountID = player.Account.accountID, userId = "1" };

        Assert.False((await player.Ask<AC_DeleteAccountResp>(request)).result);
        request.userId = player.Login.userId;
        Assert.True((await player.Ask<AC_DeleteAccountResp>(request)).result);

        Assert.Equal(0, _server.Backend.Get<Database>().Number("SELECT count(*) FROM saves"));
        // The old login must be worthless at once, and the same device then gets a new user
        // instead of the deleted one.
        Assert.Equal(HttpStatusCode.Unauthorized, (await player.Post(player.Sign("getrecord"))).StatusCode);
        Assert.NotEqual(player.Login.userId, (await _server.Join("device")).Login.userId);
    }

    [Fact]
    public async Task DeletedAccountLeavesItsUnionItsChatAndItsStarRoom()
    {
        var (player, database) = (await _server.Join("device"), _server.Backend.Get<Database>());
        var union = (string)JObject.Parse(await player.Call("createunion", ("name", "Ours"), ("icon", "1")))["unionInfo"]!["Id"]!;
        await player.Send(Chat(player, "my secret", union));
        await player.Call("refreshseize", ("playerData", "{}"));
        // Each entry is a table with a condition on the user id, bound as ?1. The CAST is there
        // because SQLite's instr compares bytes only when both of its arguments are blobs.
        string[] places =
        [
            "unions WHERE instr(state, ?1)", "union_members WHERE user_id = ?1", "star_rooms WHERE instr(document, ?1)",
            "chat_messages WHERE instr(message, CAST(?1 AS BLOB))",
        ];
        // Proves that the setup left the player's id in each place; without this the check after
        // the deletion could pass on empty tables.
        Assert.Equal(places, places.Where(NamesThePlayer));

        await player.Send(new AC_DeleteAccountReq { loginServerAccountID = player.Account.accountID });

        Assert.DoesNotContain(places, NamesThePlayer);

        // A row that matches yields 1, and no row yields null.
        bool NamesThePlayer(string place) => database.Number($"SELECT 1 FROM {place}", player.Login.userId) != null;
    }

    [Fact]
    public async Task ChatHandsOutOnlyTheRecentMessagesOfTheChannelThatTheAskerLacks()
    {
        var (writer, reader) = (await _server.Join("writer"), await _server.Join("reader"));
        var union = (string)JObject.Parse(await writer.Call("createunion", ("name", "Ours"), ("icon", "1")))["unionInfo"]!["Id"]!;
        await reader.Call("joinunion", ("unionId", union));
        for (var i = 1; i <= 105; i++)
        {
            await writer.Send(Chat(writer, $"line {i}", union));
        }

        Assert.Equal(["line 104", "line 105"], await Read(union, 103));
        Assert.Equal("line 6", (await Read(union, 0)).First());
        // Leaving the union closes the channel in both directions: reading gives an empty list,
        // and writing is refused.
        await reader.Call("unionexit");
        Assert.Empty(await Read(union, 0));
        Assert.Equal(ProtoErrorCode.PARAMETER_ERROR, (ProtoErrorCode)(await reader.Send(Chat(reader, "let me back in", union))).respCode);

        async Task<IEnumerable<string>> Read(string channel, int index) => (await reader.Ask<CT_ChatMessageResp>(
            new CT_ChatMessageReq { chatReq = { new ChatReqInfo { chatType = 4, channelId = channel, chatIndex = index } } }))
            .chatMessage.Select(message => message.content);
    }

    /// <summary>
    /// The uid must be that of the player who sends the message; the first test passes another
    /// author to get it refused.
    /// </summary>
    private static CT_SendChatMessageReq Chat(SimulatedPlayer author, string text, string channel = "union") =>
        new() { chatType = 4, channelId = channel, content = text, sendPlayerInfo = new ChatPlayerInfo { uid = author.Login.userId } };

    /// <summary>
    /// Starts from a request that would succeed and lets the caller spoil or extend it just before
    /// it is sent.
    /// </summary>
    private static async Task<int> Bind(SimulatedPlayer player, Action<AC_BindAccountReq>? change = null)
    {
        var request = new AC_BindAccountReq
        {
            accountID = player.Account.accountID,
            channel = (int)LoginType.Google,
            sdkUid = "google user",
            token = "valid",
        };
        change?.Invoke(request);
        return (await player.Ask<AC_BindAccountResp>(request)).resultCode;
    }
}
