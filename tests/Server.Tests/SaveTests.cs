/*
 * Exercises the life of a save: upload, download, deletion, refusal of bad requests, and survival
 * of a restart or a damaged database file. Most tests share one server per test instance and go
 * through Upload, which signs a save, and Load, which fetches and unpacks the stored one. The two
 * tests of the embedded server start their own on a temporary folder, because they need a real
 * file that outlives each server.
 */
using System.IO.Compression;
using System.Net;
using System.Text;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;
using Server.Saves;
using Server.Storage;
using static System.Net.HttpStatusCode;
using SignedForm = Server.Tests.SimulatedPlayer.SignedForm;

namespace Server.Tests;

public sealed class SaveTests : IDisposable
{
    /// <summary>
    /// Maps the name of each bad request to the status it must earn and to a factory that builds it
    /// from two logged-in players, the sender and somebody else. Each entry spoils one thing and
    /// leaves the rest valid, so that the intended check is the one that answers. For example, 33
    /// &lt;&lt; 20 zeros are 34,603,008 characters that compress to a small body, so the unpacked
    /// size is refused rather than the upload's.
    /// </summary>
    private static readonly Dictionary<string, (HttpStatusCode Status, Func<SimulatedPlayer, SimulatedPlayer, SignedForm> Make)> Bad = new()
    {
        ["unsigned"] = (Forbidden, (me, _) => Changed(Upload(me), fields => fields.Remove("sign"))),
        ["changed after signing"] = (Forbidden, (me, _) => Changed(Upload(me), fields => fields["save"] = me.PackSave(("m", "forged")))),
        ["not a form"] = (BadRequest, (me, _) => Upload(me) with { Body = new StringContent("{ \"save\": 1 }") }),
        ["a field twice"] = (BadRequest, (me, _) => Upload(me) with { Body = new StringContent("uid=1&uid=2") }),
        ["oversized"] = (RequestEntityTooLarge, (me, _) => Upload(me, new string('A', Backend.MaxBodyBytes))),
        ["no save"] = (BadRequest, (me, _) => me.Sign("saverecord")),
        ["not Base64"] = (BadRequest, (me, _) => Upload(me, "%%%")),
        ["cut short"] = (BadRequest, (me, _) => Upload(me, me.PackSave(("m", "new"))[..^12])),
        ["not JSON"] = (BadRequest, (me, _) => Upload(me, Gzip("{\"UserID\":"))),
        ["modules that are no texts"] = (BadRequest, (me, _) =>
            Upload(me, Gzip($"{{'UserID':'{me.Login.userId}','Modules':{{'m':{{}}}}}}"))),
        ["a time that is no number"] = (BadRequest, (me, _) =>
            Upload(me, Gzip($"{{'UserID':'{me.Login.userId}','TimeStamp':'x','Modules':{{}}}}"))),
        ["unpacks to too much"] = (BadRequest, (me, _) => Upload(me, me.PackSave(("m", new string('0', 33 << 20))))),
        ["somebody else's save"] = (Forbidden, (me, other) => Upload(me, other.PackSave(("m", "theirs")))),
        ["deleting for somebody else"] = (Unauthorized, (me, other) => other.Sign("deletecord", ("uid", me.Login.userId))),
        ["a proof made for another API"] = (Unauthorized, (me, _) => me.Sign("getservertime") with { Url = "/game/deletecord" }),
        ["an unknown API"] = (NotFound, (me, _) => me.Sign("dropeverything")),
    };

    private readonly TestServer _server = new();

    /// <summary>
    /// Only the names go to the theory, which looks up the status and the factory again by name.
    /// </summary>
    public static TheoryData<string> BadRequests => [.. Bad.Keys];

    public void Dispose() => _server.Dispose();

    [Fact]
    public async Task NewAccountStartsAfreshThenGetsItsNewestSaveBackAndKeepsTenVersions()
    {
        var player = await _server.Join("device");
        Assert.Equal(SaveBundle.NewAccount, (await Load(player)).UUID);

        for (var version = 1; version <= 12; version++)
        {
            // PackSave without a time stamps every save with 0, so among equal times the one that
            // arrives last has to win.
            await player.Call("saverecord", ("save", player.PackSave(("m", $"größe {version}"))));
        }

        Assert.Equal("größe 12", (await Load(player)).Modules["m"]);
        // Twelve uploads with ten kept leave versions 3 to 12; the query promises no order, hence
        // the sorting.
        Assert.Equal(
            Enumerable.Range(3, 10), _server.Backend.Get<Database>().Query("SELECT version FROM saves", row => row.GetInt32(0)).Order());
        await player.Call("deletecord");
        Assert.Equal(SaveBundle.NewAccount, (await Load(player)).UUID);
    }

    [Theory]
    [MemberData(nameof(BadRequests))]
    public async Task BadRequestIsRefusedWithAReasonAndChangesNothing(string kind)
    {
        var (me, other) = (await _server.Join("mine"), await _server.Join("theirs"));
        // A good save goes in first, so that the last assertion can tell a refused request from
        // one that overwrote something.
        await me.Call("saverecord", ("save", me.PackSave(("m", "good"))));

        var reply = await me.Post(Bad[kind].Make(me, other));

        Assert.Equal(Bad[kind].Status, reply.StatusCode);
        Assert.NotEmpty((string)JObject.Parse(await reply.Content.ReadAsStringAsync())["error"]!);
        Assert.Equal("good", (await Load(me)).Modules["m"]);
    }

    [Fact]
    public async Task RequestsMayOvertakeEachOtherButNotComeTwiceAndTheNewestSaveStays()
    {
        var player = await _server.Join("device");
        // Both are signed before either is posted, so the first carries the lower sequence number
        // and the older time. Posting them in reverse shows that a late number is still accepted
        // while the older save does not replace the newer one. Posting the second again repeats
        // its proof and gives a conflict.
        var (first, second) = (Upload(player, player.PackSave(1, ("m", "first"))), Upload(player, player.PackSave(2, ("m", "second"))));

        Assert.Equal(OK, (await player.Post(second)).StatusCode);
        Assert.Equal(OK, (await player.Post(first)).StatusCode);
        Assert.Equal(Conflict, (await player.Post(second)).StatusCode);
        Assert.Equal("second", (await Load(player)).Modules["m"]);
    }

    [Fact]
    public async Task LoggingInElsewhereKicksTheFirstDeviceOutBeforeItOverwritesAnything()
    {
        var (first, second) = (await _server.Join("device"), await _server.Join("device"));

        // The second login has taken over the account. The refusal comes in the reply's body under
        // a success status, as Call would throw otherwise.
        var result = JsonConvert.DeserializeObject<SaveResult>(await first.Call("saverecord", ("save", first.PackSave())))!;

        Assert.True(result is { except: true, success: false });
        Assert.Equal(SaveBundle.NewAccount, (await Load(second)).UUID);
    }

    [Theory]
    [InlineData(null, false)]
    [InlineData("", false)]
    [InlineData("junk", false)]
    [InlineData("junk", true)]
    public async Task EmbeddedServerAnswersAtOnceAndKeepsSavesUnlessItsFileAndTheSpareAreDamaged(string? damage, bool alsoSpare)
    {
        var folder = Directory.CreateTempSubdirectory();
        // The subfolder does not exist yet, so the server has to create it.
        var options = new ServerOptions { DatabasePath = Path.Combine(folder.FullName, "new", "server.db"), SigningSecrets = ["secret"] };
        foreach (var isRestart in new[] { false, true })
        {
            // The damage is done between the two runs, after the first server was disposed at the
            // end of its turn through the loop.
            if (isRestart && damage is not null)
            {
                File.WriteAllText(options.DatabasePath, damage);
            }

            if (isRestart && alsoSpare)
            {
                File.WriteAllText(options.DatabasePath + ".bak", damage);
            }

            using var server = new EmbeddedServer(options);
            using var http = new HttpClient(new SocketsHttpHandler { UseProxy = false }) { BaseAddress = new Uri(server.Address) };
            var player = await SimulatedPlayer.LogIn(http, "secret", "device");

            // The first run finds no save. After the restart it must be back, from the file or
            // from its .bak spare, unless both were overwritten.
            Assert.Equal(isRestart && !alsoSpare ? "kept" : null, (await Load(player)).Modules.GetValueOrDefault("m"));
            await player.Call("saverecord", ("save", player.PackSave(("m", "kept"))));
        }

        // A damaged file is set aside under a new name instead of being lost, and an undamaged
        // restart must leave no such file.
        Assert.Equal(damage is not null, folder.GetFiles("*.damaged-*", SearchOption.AllDirectories).Length > 0);
        folder.Delete(recursive: true);
    }

    [Fact]
    public async Task AServerThatWasClosedBeforeTheFirstLoginIsNoDamagedOne()
    {
        var folder = Directory.CreateTempSubdirectory();
        var options = new ServerOptions { DatabasePath = Path.Combine(folder.FullName, "server.db"), SigningSecrets = ["secret"] };
        for (var start = 0; start < 3; start++)
        {
            using var server = new EmbeddedServer(options);
            using var http = new HttpClient(new SocketsHttpHandler { UseProxy = false }) { BaseAddress = new Uri(server.Address) };
            // One request without a login is all that each server sees before it closes, so the
            // second and third start open a file in which nobody has an account.
            using var answer = await http.GetAsync("/");
        }

        Assert.True(File.Exists(options.DatabasePath));
        Assert.Empty(folder.GetFiles("*.damaged-*"));
        folder.Delete(recursive: true);
    }

    private static SignedForm Upload(SimulatedPlayer player, string? save = null) =>
        player.Sign("saverecord", ("save", save ?? player.PackSave(("m", "new"))));

    /// <summary>
    /// Alters the fields of a form that is already signed; signature and proof stay as they were,
    /// which is what makes the request bad.
    /// </summary>
    private static SignedForm Changed(SignedForm form, Action<Dictionary<string, string>> change)
    {
        change(form.Fields);
        return form;
    }

    /// <summary>
    /// Packs raw JSON that PackSave could not produce, such as broken or wrongly typed bundles.
    /// Single quotes stand for double ones to keep the callers readable.
    /// </summary>
    private static string Gzip(string json)
    {
        using var packed = new MemoryStream();
        // The inner block closes the gzip stream first, because it writes its last bytes on
        // closing; the memory stream can still be copied out afterwards.
        using (var gzip = new GZipStream(packed, CompressionLevel.Fastest))
        {
            gzip.Write(Encoding.UTF8.GetBytes(json.Replace('\'', '"')));
        }

        return Convert.ToBase64String(packed.ToArray());
    }

    private static async Task<SaveBundle> Load(SimulatedPlayer player) =>
        SaveCodec.Unpack(Convert.FromBase64String((string)JObject.Parse(await player.Call("getrecord"))["save"]!))!;
}
