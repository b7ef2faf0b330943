/*
 * Checks small helpers that share little with one another: JSON packing, sorted search, number and
 * file name texts, curves, the node tree, skins, the play day record and the network time request.
 * Most tests compare a helper's result with a literal worked out by hand. Those on nodes and skins
 * also step the host, because part of the effect comes only with later frames.
 */
using System.Globalization;
using System.IO.Compression;
using System.Net;
using System.Net.Sockets;

namespace Game.Tests;

public sealed class UtilityTests : StageTest
{
    [Fact]
    public void CompressedJsonIsGzipOfThePlainTextWithoutByteOrderMark()
    {
        var value = new { Name = "怪獣", Levels = new[] { 1, 2 } };
        var packed = new MemoryStream(Convert.FromBase64String(FastJsonSerializer.SerializeWithCompress(value)));
        var plain = new MemoryStream();
        new GZipStream(packed, CompressionMode.Decompress).CopyTo(plain);
        Assert.Equal("""{"Name":"怪獣","Levels":[1,2]}"""u8.ToArray(), plain.ToArray());
    }

    /// <summary>
    /// The lower bound is the first index whose element is not less than the value, the upper bound
    /// the first whose element is greater. For 3 that encloses indices 1 and 2; a missing value
    /// gives two equal bounds, and 9 gives the length.
    /// </summary>
    [Theory]
    [InlineData(0, 0, 0)]
    [InlineData(3, 1, 3)]
    [InlineData(4, 3, 3)]
    [InlineData(9, 4, 4)]
    public void BoundsEncloseTheEqualElements(int value, int lower, int upper)
    {
        int[] sorted = [1, 3, 3, 5];
        Assert.Equal((lower, upper), (sorted.LowerBound(value, (a, b) => a - b), sorted.UpperBound(value, (a, b) => a - b)));
    }

    [Fact]
    public void NumberTexts()
    {
        // The expected texts have a decimal point, which another culture could turn into a comma.
        CultureInfo.CurrentCulture = CultureInfo.InvariantCulture;
        float[] amounts = [1000, 2_500_000, 12.5f, -5000];
        Assert.Equal(["1A", "2.5B", "12.5", "-5000"], amounts.Select(x => ConvertUnitHelper.ConvertUnit(x, 2)));
        Assert.Equal(["", "IV", "MCMXCIV", "MMMM"], new[] { 0, 4, 1994, 4000 }.Select(RomanNumeralsConverter.ArabicToRoman));
        Assert.Equal([0, 1000.5f, 0], new[] { "", "1,000.5", "many" }.Select(FF.stof));
        // The empty text and "many" both became 0 above, yet only one error may have been logged
        // in the whole test.
        Assert.Single(Errors);
    }

    [Fact]
    public void FileNamesAreReadAndChangedByTheirParts()
    {
        const string Name = "hero_rumbo_hd_hd";
        Assert.Equal("hero", FileUtils.GetPrefixByFileName(Name, '_'));
        Assert.Equal("boss_rumbo_hd_hd", FileUtils.ModifyPrefixByFileName(Name, "boss", '_'));
        Assert.Equal("hero_rumbo_sd_sd", FileUtils.ModifyTagByFileName(Name, "hd", "sd", '_'));
        // A tag must equal a whole part between separators: "h" matches none, so the result is
        // null, whereas "hd" was replaced in both places.
        Assert.Null(FileUtils.ModifyTagByFileName(Name, "h", "sd", '_'));
        Assert.Equal("hero_big_rumbo_hd_hd", FileUtils.InsertTagByFileName(Name, "big", 1, '_'));
        Assert.Equal([true, false, false], new[] { Name, "herohd", "" }.Select(name => FileUtils.CanMatchTagByFileName(name, "hd", '_')));
    }

    [Fact]
    public void ACurveLeadsFromEndToEndAndOnlyBendsTowardsItsKeys()
    {
        Vector2[] keys = [new(0, 0), new(2, 4), new(4, 0)];
        // Two segments give three points. Halfway, the weights 0.25, 0.5 and 0.25 yield (2, 2), so
        // the curve does not reach its middle key (2, 4).
        Assert.Equal([new(0, 0), new(2, 2), new(4, 0)], BEZIERUtils.GetBezierPoints(2, keys));

        var path = BEZIERUtils.GetRandomKeyPoints(new Vector2(-1, 5), new Vector2(3, 9), 6);
        Assert.Equal((6, new Vector2(-1, 5), new Vector2(3, 9)), (path.Length, path[0], path[^1]));
        Assert.Equal(path.OrderBy(point => point.X), path);
    }

    [Fact]
    public void ChildrenAreFoundAtAnyDepthAndLeaveTheirParentAtOnce()
    {
        var parent = new Node("parent", Stage.Root);
        var hand = new Node("hand", new Node("arm", new Node("body", parent)));

        // An empty name means the parent itself, and a path may begin below the top: "arm/hand" is
        // found although arm hangs under body.
        Assert.Equal([parent, hand, hand, null], new[] { "", "hand", "arm/hand", "foot" }.Select(x => TransformHelper.GetChild(parent, x)));

        TransformHelper.DestroyAllChild(parent);
        // The children are detached at once, but destroyed only by the next host step.
        Assert.Equal((0, false), (parent.Children.Count, hand.IsDestroyed));
        Host.Step();
        Assert.True(hand.IsDestroyed);
    }

    [Fact]
    public void ASkinShowsForItsTimeAndTheNextOneOnlyAfterTheRest()
    {
        var node = new Node("hero", Stage.Root);
        var figure = node.Add(new Figure("hero-rumbo"));
        var skins = node.Add<SpineAnimationUtil>();
        var shown = new List<string>();

        // Requests fall at 0, 0.75, 1.5 and 2.25 s. The skin shows until 1 s and rests until 2 s,
        // so the third request is refused and the fourth works.
        for (var request = 0; request < 4; request++)
        {
            skins.SwitchSkin("hit", duration: 1, wait: 1);
            shown.Add(figure.Skin);
            Host.Advance(0.75);
        }

        Assert.Equal(["hit", "hit", Figure.DefaultSkin, "hit"], shown);
    }

    [Fact]
    public void ThePlainPlayDayRecordKeepsItsOwnKeysAndNeedsThemAll()
    {
        const string Json = """{"FirstPlayTimeStamp":5,"PlayDays":2,"ValidDayStamp":3}""";
        var record = new TimeStorageData(0);

        record.ReadJson(Json);

        Assert.Equal(Json, record.ToJson());
        // A renamed key must throw instead of leaving its field at a default.
        Assert.NotNull(Record.Exception(() => record.ReadJson(Json.Replace("PlayDays", "PlayedDays"))));
    }

    [Fact]
    public async Task ATimeServerSetsTheClockOnlyUntilTheGameServerHas()
    {
        var clock = ServerTimeManager.Instance;
        using var server = new UdpClient(new IPEndPoint(IPAddress.Loopback, 0));

        await Exchange();
        Assert.Equal(1_700_000_000, clock.ServerTime);

        clock.SetServerTime(1_800_000_000);
        await Exchange();
        Assert.Equal(1_800_000_000, clock.ServerTime);

        async Task Exchange()
        {
            // Not awaited yet, since the request cannot finish before the server below has
            // answered. Port 0 let the system choose a free port, so it is read back here.
            var asking = clock.GetNetworkTimeSync("127.0.0.1", ((IPEndPoint)server.Client.LocalEndPoint!).Port);
            var request = await server.ReceiveAsync();
            Assert.Equal((48, 0x1B), (request.Buffer.Length, request.Buffer[0]));
            // An NTP reply has 48 bytes with the transmit time at byte 40, after 80 hex digits.
            // E8FE6F80 is 3,908,988,800 s since 1900; less 2,208,988,800 s that is 1,700,000,000
            // in Unix time.
            await server.SendAsync(Convert.FromHexString(new string('0', 80) + "E8FE6F80" + "00000000"), request.RemoteEndPoint);
            await asking;
        }
    }
}
