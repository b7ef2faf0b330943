/*
 * Tests the small helpers of the SDK: time stamps, version comparison, Base64 and PEM text,
 * digests, loose dictionary values, time-outs and scene objects. Each test stands alone and mostly
 * compares fixed input with fixed output. The host supplies the clock and its time zone, the data
 * folder for files, and the record of errors and exceptions that some helpers report instead of
 * throwing.
 */
using System.Globalization;
using VURUD.Plugin;
using VURUD.Plugin.Utils;
using VURUD.Util;

namespace Game.Tests;

public sealed class SdkToolTests : StageTest
{
    /// <summary>
    /// 9,999,999,999 is the largest stamp taken as seconds; anything above is read as milliseconds,
    /// so 1,700,000,000,000 means the same moment as 1,700,000,000. Berlin is one hour ahead of UTC
    /// in November and two in July, so the offset has to come from the stamp's date and not from
    /// today's.
    /// </summary>
    [Theory]
    [InlineData(1_700_000_000, "2023-11-14 22:13:20", "2023-11-14 23:13:20")]
    [InlineData(1_700_000_000_000, "2023-11-14 22:13:20", "2023-11-14 23:13:20")]
    [InlineData(1_720_000_000, "2024-07-03 09:46:40", "2024-07-03 11:46:40")]
    [InlineData(9_999_999_999, "2286-11-20 17:46:39", "2286-11-20 18:46:39")]
    public void StampsFollowTheZonesOffsetOfTheirOwnDay(long stamp, string utc, string local)
    {
        Host.Clock.Zone = TimeZoneInfo.FindSystemTimeZoneById("Europe/Berlin");
        var seconds = stamp > 9_999_999_999 ? stamp / 1000 : stamp;

        Assert.Equal(utc, DateUtil.DateToString(DateUtil.TimeStampToUTCDateTime(stamp)));
        Assert.Equal(local, DateUtil.DateToString(DateUtil.TimeStampToDateTime(stamp)));
        Assert.Equal(seconds, DateUtil.DateTimeToTimeStamp(DateUtil.TimeStampToDateTime(stamp)));
        Assert.Equal(seconds * 1000, DateUtil.DateTimeToTimeStampMilli(DateUtil.TimeStampToUTCDateTime(stamp)));
    }

    [Fact]
    public void TextsThatAreNoTimeGiveTheDefault()
    {
        // The invariant culture puts the month first, so 03/04 is the fourth of March; under a
        // day-first culture it would be the third of April.
        CultureInfo.CurrentCulture = CultureInfo.InvariantCulture;
        Assert.Equal(new DateTime(2026, 3, 4), DateUtil.StringToDate("03/04/2026", default));
        Assert.Equal(DateTime.MaxValue, DateUtil.StringToDate("soon", DateTime.MaxValue));
        Assert.Equal(Host.Clock.UtcNow.ToUnixTimeSeconds(), DateUtil.GetCurrentTimeStamp(true));
    }

    /// <summary>
    /// Parts compare as numbers, so 10 beats 9 where a text comparison would say the opposite. When
    /// all shared parts are equal the longer version is higher, and null counts as empty.
    /// </summary>
    [Theory]
    [InlineData("1.10", "1.9", 1)]
    [InlineData("1.0", "1.0.0", -1)]
    [InlineData("2", "2", 0)]
    [InlineData(null, "", 0)]
    [InlineData("", "1", -1)]
    [InlineData("1", null, 1)]
    public void VersionsCompareByTheirNumbers(string? version, string? other, int expected) =>
        Assert.Equal(expected, HXCommUtil.CompareVersion(version, other));

    [Fact]
    public void TheEnginesVersionCountsWithoutItsReleaseSuffix()
    {
        // The text is cut where the leading digits and dots end; "f1" has none to keep and comes
        // back whole.
        Assert.Equal(["2.1.3", "2.1.3", "f1"], new[] { "2.1.3f1", "2.1.3", "f1" }.Select(HXCommUtil.NumbersOf));
        Assert.Equal((true, false), (HXCommUtil.EngineHigherOrEqual("0.1"), HXCommUtil.EngineHigherOrEqual("999")));
    }

    [Fact]
    public void ABase64TextIsReadFromPemAndWithoutItsPadding()
    {
        // The marker lines and the white space between the content lines go. Text without markers
        // is returned untouched, with its leading blank.
        Assert.Equal("QUJDRA", HXCommUtil.ParsePemContent("-----BEGIN-----\r\nQUJD\r\n\tRA \n\n-----END-----\n"));
        Assert.Equal([" QUJDRA", ""], new[] { " QUJDRA", null }.Select(HXCommUtil.ParsePemContent));
        // Six characters carry 36 bits, enough for four bytes with four bits left over. Base64
        // works in groups of four characters, so two padding signs have to be supplied before
        // decoding.
        Assert.Equal("ABCD"u8.ToArray(), HXCommUtil.FromBase64String("QUJDRA"));
        Assert.Equal("", HXCommUtil.ReadPemFile(Host.DataFolder + "/none.pem"));
    }

    [Fact]
    public void DigestsTellContentsApart()
    {
        var file = Path.Combine(Host.DataFolder, "digest");
        File.WriteAllText(file, "abc");

        Assert.Equal("d41d8cd98f00b204e9800998ecf8427e", MD5Util.StrToMD5(""));
        Assert.Equal("900150983cd24fb0d6963f7d28e17f72", MD5Util.MD5OfFile(file));
        Assert.StartsWith("md5file() fail, error:", Assert.Throws<IOException>(() => MD5Util.MD5OfFile(file + "s")).Message);

        // The first bytes of that digest are 90 01 50 98 3c d2.
        const int Folded = (0x90 + 0x01 + 0x50 + 0x90) + ((0x01 + 0x50 + 0x98 + 0x01) << 8)
            + ((0x50 + 0x98 + 0x3c + 0x50) << 16) + ((0x98 + 0x3c + 0xd2 + 0x98 - 0x200) << 24);
        // Each of the four sums goes to its own byte position and may spill into the next: the
        // lowest is 0x171, so it leaves 0x71 and carries 1. The highest is 0x23e, and taking off
        // 0x200 leaves 0x3e, the part that fits the top byte of an int.
        Assert.Equal(Folded, MD5Util.GetStringToHash("abc"));

        // Equal contents in two separate lists give one digest, and a different order gives
        // another, so neither identity nor mere membership decides.
        Assert.Equal(MD5Util.GetObjectMD5(new List<int> { 1, 2 }), MD5Util.GetObjectMD5(new List<int> { 1, 2 }));
        Assert.NotEqual(MD5Util.GetObjectMD5(new List<int> { 1, 2 }), MD5Util.GetObjectMD5(new List<int> { 2, 1 }));
        Assert.Equal("", MD5Util.GetObjectMD5(null));
        Assert.Equal(["obj is Null !"], Errors);
    }

    [Fact]
    public void LooseValuesAreReadAsTheTypeThatIsAskedFor()
    {
        var map = new Dictionary<string, object?> { ["text"] = "12", ["word"] = "x", ["none"] = null };

        // Text is converted to the type asked for, and a null value is treated like a missing key.
        // Text that cannot be converted throws instead of falling back to a default.
        Assert.Equal((12, 7, 7), (map.Get<int>("text"), map.Get("none", 7), map.Get("missing", 7)));
        Assert.Equal("12", map.Get<object>("text"));
        Assert.Throws<FormatException>(() => map.Get<int>("word"));
    }

    [Fact]
    public async Task ATimeOutWinsOnlyAgainstAnActionThatStillRuns()
    {
        using var end = new ManualResetEventSlim();
        // True means that time ran out. Wait blocks until the event is set, so 0.02 s must pass
        // first; setting it afterwards lets the action left behind finish. An action that throws
        // has ended, so the next call gives false long before its 30 s and the exception goes to
        // the host.
        Assert.True(await CommExt.CheckTimeout(end.Wait, 0.02f));
        end.Set();
        Assert.False(await CommExt.CheckTimeout(() => throw new NotSupportedException(), 30));
        Assert.Single(Host.Exceptions);
    }

    [Fact]
    public void ObjectsOfTheSceneAreHiddenAndCleared()
    {
        var parent = new Widget { Parent = { } };
        var child = new Widget();
        child.SetParent(parent);
        child.Add<SpineAnimationUtil>().SetActive(false);
        Assert.False(child.Active);
        child.SetParentActive(false);
        Assert.False(parent.Active);
        // Hiding works through transparency and lets input pass through, while SetActive works on
        // the Active flag.
        parent.SetVisible(false);
        Assert.Equal((0, true), (parent.Alpha, parent.PassThrough));

        parent.DestroyAll();
        // DestroyAll leaves the child alive when it returns; only DestroyAllIm has destroyed it by
        // then.
        Assert.False(child.IsDestroyed);
        parent.DestroyAllIm();
        Assert.True(child.IsDestroyed);
    }
}
