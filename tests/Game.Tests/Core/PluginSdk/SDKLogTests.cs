/*
 * Checks the lines that SDKLog writes and the rules of its switches. The constructor listens to
 * Log.Written and turns each entry into "level: text" in Calls, which the tests compare.
 */
using VURUD.Plugin;

namespace Game.Tests;

public sealed class SDKLogTests : StageTest
{
    public SDKLogTests() => Log.Written += entry => Calls.Add($"{entry.Level}: {entry.Text}");

    /// <summary>
    /// No tag gives the standard prefix, a plain one is wrapped in brackets, one that has its own
    /// brackets is taken as it is, and an empty one adds nothing. The {0} shows that a tag is not
    /// treated as a format.
    /// </summary>
    [Theory]
    [InlineData(null, "[QuendrilSDK Kelvo] ")]
    [InlineData("Net{0}", "[QuendrilSDK Net{0}] ")]
    [InlineData("[own]", "[own]")]
    [InlineData("", "")]
    public void EveryLineBeginsWithTheTag(string? tag, string prefix)
    {
        var log = SDKLog.GetInstance(tag, enable: true);
        log.I("one");
        log.W(["two ", null, "parts"]);
        log.EF("{0:0.0}", 1.5);
        // An empty list writes no entry. Exp writes two, an error with the tag and the exception
        // itself without it, which makes five entries in all.
        log.E([]);
        log.Exp(new InvalidOperationException("broken"));

        Assert.Equal(
            [$"Info: {prefix}one", $"Warning: {prefix}two parts", $"Error: {prefix}1.5", $"Error: {prefix}broken"], Calls[..4]);
        Assert.Equal("Exception: InvalidOperationException: broken", Assert.Single(Calls[4..]));
        Assert.Equal(prefix + "no log message", log.BuildMsg(null));
    }

    [Fact]
    public void ATagHasOneLoggerWhoseSwitchOnlyItsFirstRequestSets()
    {
        var log = SDKLog.GetInstance("switched", enable: false);
        // The later request gets the same logger and its enable: true is ignored, so "unheard"
        // stays out until SetLogEnable is called.
        Assert.Same(log, SDKLog.GetInstance("switched", enable: true));
        log.I("unheard");
        log.SetLogEnable(true);
        log.I("heard");

        Assert.EndsWith("] heard", Assert.Single(Calls));
    }

    [Fact]
    public void TheSdksOwnLoggerStaysOnOnceWanted()
    {
        HXPluginComm.SetLogEnable(true);
        // Once switched on, the logger is not switched off by this call; the last line of the test
        // therefore turns to the logger itself.
        HXPluginComm.SetLogEnable(false);
        Assert.True(HXPluginComm.Log.LogEnable);
        HXPluginComm.Log.SetLogEnable(false);
    }
}
