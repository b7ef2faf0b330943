/*
 * Checks how a notice is split at its markers, when it is offered and how long a download stays
 * fresh. Request plays until NoticeProxy calls back and returns whether that was an error.
 */
using Notice;

namespace Game.Tests;

public sealed class NoticeTests : NetTest
{
    private static NoticeProxy Notices => NoticeProxy.GetInstance();

    [Fact]
    public void ValuesRunUntrimmedToTheNextMarker()
    {
        var data = new NoticeData("ignored##serverOffline## False\n##title_en##Hello\n##content_en##Body");

        // The line break stays in the title, while " False" is read despite its blank. A missing
        // field is empty, not null.
        Assert.Equal((false, "Hello\n", "Body", ""), (data.serverOffline, data.title_en, data.content_en, data.title_kr));
    }

    // The stage's clock starts at 10:00 UTC, which is 18:00 for the operators.
    [Theory]
    [InlineData("false", "", "", false)]
    [InlineData("TRUE", "", "", true)]
    [InlineData("false", "2026-03-04 18:00:00\n", "2026-03-04 18:05:00\n", true)]
    [InlineData("false", "2026-03-04 10:00:00", "2026-03-04 17:59:00", false)]
    [InlineData("false", "2026-03-04 18:01:00", "2027-01-01", false)]
    public void NoticeIsOfferedInItsWindowOrWhileTheServersAreOffline(string offline, string start, string end, bool offered)
    {
        Network.Overrides["notice.ab"] = TestNetwork.Reply($"##serverOffline##{offline}##startTime##{start}##endTime##{end}");

        Request();

        Assert.Equal(offered, Notices.HasNotice());
    }

    [Fact]
    public void NoticeIsFreshForNineSecondsAndOutlivesThreeFailedDownloads()
    {
        Request();
        var title = Notices.GetTitle();
        Host.Advance(8);
        // Still one request: the notice is served without a download.
        Assert.Equal((false, 1), (Request(), Network.Requests.Count));

        Network.Overrides["notice.ab"] = TestNetwork.Reply("<html>Sign in to this network</html>");
        // The first download and three failed tries make 4 requests, and the old title stays.
        Assert.Equal((true, 4, title), (Request(), Network.Requests.Count, Notices.GetTitle()));
    }

    private bool Request() => AnswerOf<bool>(answer => Notices.ReqNotice((_, error) => answer(error)));
}
