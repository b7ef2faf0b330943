/*
 * Tests how BISystem spreads an event over attribution, the native channel and product analytics,
 * and how it copes with a failing service, the client info request and the local log. The
 * constructor puts a recorder in place of each service, and the three write into one shared list,
 * so the order between services can be checked. The log test writes straight to AnalyticsLog
 * without passing through BISystem.
 */
using System.Globalization;
using ZubrTool;

namespace Game.Tests;

public sealed class AnalyticsTests : IDisposable
{
    private readonly HeadlessHost _host = new();
    private readonly List<string> _heard = [];
    private readonly AnalyticsRecorder _product;

    public AnalyticsTests()
    {
        _product = new AnalyticsRecorder(sent => _heard.Add($"product {sent}"));
        _product.Install();
        OutsideServices.Instance.Attribution = new Attribution(_heard);
        ZubrTool.GameUtils.GetInstance().Native = new Channel(_heard);
    }

    private static BISystem Analytics => BISystem.GetInstance();

    public void Dispose() => _host.Dispose();

    [Fact]
    public void AnEventReachesTheThreeServicesInTheirOrder_AndALoginOnlyTwo()
    {
        // Campaign comes back as campaign on the product events; the key other is not passed on.
        Analytics.SetConversionData(new() { ["Campaign"] = "spring", ["other"] = 1 });

        // Before Init a pure event is dropped, while SendBIEvent already delivers. The expected
        // list therefore has no tooEarly but does start with early.
        Analytics.SendPureEvent("tooEarly");
        // Covers values that need converting: the list becomes a,b for attribution and the channel
        // but stays a list for product, and null becomes an empty text.
        Analytics.SendBIEvent("early", new() { ["list"] = new List<string> { "a", "b" }, ["none"] = null, ["on"] = true });
        // A login skips the channel, even in this spelling. The onlyAf event below skips product
        // instead.
        Analytics.SendBIEvent("lOGIN");
        Analytics.SendBIEvent("af_only", onlyAf: true);
        Analytics.Init();
        BIEventHelper.SendPureEvent("pure", ("day", DayOfWeek.Monday));

        Assert.Equal(
            [
                "attribution early list=a,b none= on=True", "channel early list=a,b none= on=True",
                "product early list=[a;b] none= on=True campaign=spring",
                "attribution lOGIN", "product lOGIN campaign=spring",
                "attribution af_only", "channel af_only",
                "attribution pure day=Monday", "channel pure day=Monday", "product pure day=Monday campaign=spring",
            ],
            _heard);
        Assert.Equal((1001, 0), (_product.Events[0].Parameters["app_id"], _product.Events[0].Common.Count));
        // The time ends in a signed two-digit offset from UTC, such as +02.
        Assert.Matches(@"^\d{4}-\d\d-\d\d \d\d:\d\d:\d\d [+-]\d\d$", $"{_product.Events[0].Parameters["client_time"]}");
    }

    [Fact]
    public void AFailingServiceNeverReachesTheSender()
    {
        // The recorder throws on each event. SendEvent must still return normally, with the
        // exception logged once by the host.
        OutsideServices.Instance.ProductAnalytics = new AnalyticsRecorder(_ => throw new IOException("no disk"));
        GameConstants.OUTPUT_PRODEBUG = false;

        BIEventHelper.SendEvent("lost");

        Assert.Contains("no disk", Assert.Single(_host.Exceptions).Text);
    }

    [Fact]
    public void TheServerTellsTheCountry_AndAFailureLeavesItUnknown()
    {
        using var network = new TestNetwork();
        var before = CultureInfo.CurrentCulture;
        // Under a German culture the country must still come out as Germany, not Deutschland. The
        // culture stays set until Advance has run the routine.
        CultureInfo.CurrentCulture = CultureInfo.GetCultureInfo("de-DE");
        Routine.Start(Analytics.RequestClientInfo());
        _host.Advance(1);
        CultureInfo.CurrentCulture = before;
        Assert.Equal(("Germany", ""), (Analytics.GetClientInfo("country"), Analytics.GetClientInfo("city")));

        // The refused request must clear the country found before, not leave Germany standing.
        network.Overrides["json/"] = TestNetwork.Refusal;
        Routine.Start(Analytics.RequestClientInfo());
        _host.Advance(1);
        Assert.Equal("", Analytics.GetClientInfo("country"));
    }

    [Fact]
    public void TheLogOnThisMachineStaysSmall()
    {
        // Sixty entries of 100,000 characters make about 6 million, more than the 4.5 million
        // allowed below for the log and its .old file together. Older entries must therefore go,
        // while the newest stays as the last line.
        var text = new string('x', 100_000);
        for (var i = 0; i < 60; i++)
        {
            AnalyticsLog.Instance.Write("product", $"event{i}", new { text });
            _host.Step();
        }

        var (log, old) = (new FileInfo(AnalyticsLog.Instance.FilePath), new FileInfo(AnalyticsLog.Instance.FilePath + ".old"));
        Assert.InRange(log.Length + old.Length, 2_000_000, 4_500_000);
        Assert.StartsWith("product event59 {\"text\"", File.ReadLines(log.FullName).Last());
    }

    /// <summary>
    /// Stops at app_id, so the expected texts hold an event's own parameters without the shared
    /// ones. This relies on the own parameters coming first.
    /// </summary>
    private static string Line(string service, string name, IReadOnlyDictionary<string, string> values)
    {
        var own = values.TakeWhile(entry => entry.Key != "app_id").Select(entry => $"{entry.Key}={entry.Value}");
        return string.Join(' ', [$"{service} {name}", .. own]);
    }

    private sealed class Attribution(List<string> heard) : AttributionService
    {
        public override void SendEvent(string name, IReadOnlyDictionary<string, string> values) =>
            heard.Add(Line("attribution", name, values));
    }

    private sealed class Channel(List<string> heard) : NativeHelper
    {
        public override void SendEventRQ(string eventName, IReadOnlyDictionary<string, string> values) =>
            heard.Add(Line("channel", eventName, values));
    }
}
