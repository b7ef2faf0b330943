/*
 * Checks signing, unusable replies, silence, late callbacks and bare status codes, mostly by
 * replacing answers in Network.Overrides. AnswerOf turns a callback into a value and fails if it
 * is called twice.
 */
namespace Game.Tests;

public sealed class SignedApiTests : NetTest
{
    [Fact]
    public void ServerAcceptsPostsAndGetsWhateverTheirValuesHold()
    {
        LogIn();
        const string awkward = "A b&c=d+e#f%20 größe";

        var posted = AnswerOf<string>(answer =>
            NetWorkHelper.UserPostRequest("getservertime", 5000, new() { ["RoomId"] = awkward }, (_, text, _) => answer(text)));
        var fetched =
            AnswerOf<long>(answer => NetWorkHelper.Request("getservertime", answer, () => answer(0), ("Count", awkward), ("uid", "x")));

        // AnswerOf plays 1.1 seconds after the post's answer, so the second time is 1 or 2 whole
        // seconds later. A failed GET answers 0 and falls out of the range.
        Assert.InRange(fetched - long.Parse(posted), 1, 2);
    }

    [Theory]
    [InlineData("", 200)]
    [InlineData("<html>", 200)]
    [InlineData("[1]", 200)]
    [InlineData("{\"success\":tr", 200)]
    [InlineData("{}", 500)]
    public void TypedRequestReportsAnUnusableReplyAsItsError(string body, int status)
    {
        Network.Overrides["api"] = TestNetwork.Reply(body, status);

        Assert.Equal(
            "error", AnswerOf<string>(answer => NetWorkHelper.Request<SaveResult>("api", _ => answer("data"), () => answer("error"))));
    }

    [Fact]
    public void SilentServerMakesAGetWaitEveryFrameAndThenFailWithCodeZero()
    {
        Network.Overrides["silent"] = TestNetwork.Silence;
        var stages = new List<(ConnectStage, long)>();

        NetworkConnect.Instance.GetRequest("http://server.test/silent", 30000, (stage, _, code) => stages.Add((stage, code)));
        Assert.Empty(stages);
        Host.Advance(35);

        // One Wait for each frame of the 30 seconds, about 900 at 30 frames a second, and one
        // Error at the end.
        Assert.InRange(stages.Count, 900, 903);
        Assert.Equal([(ConnectStage.Wait, 0), (ConnectStage.Error, 0)], stages.Distinct());
    }

    [Fact]
    public void ReplyThatArrivedWhileTheComputerSleptIsNoTimeOutAndAFailingCallbackIsCalledOnce()
    {
        Network.Overrides["api"] = TestNetwork.Reply("late");
        var heard = new List<string>();
        NetWorkHelper.UserPostRequest("api", 5000, [], (_, text, _) =>
        {
            heard.Add(text);
            throw new InvalidOperationException();
        });

        // Jumps far past the limit of 5000 ms, yet the reply that is already there must win over
        // the time-out.
        Host.Skip(TimeSpan.FromHours(1));
        Host.Advance(10);

        // If the exception from the callback were reported back as an error, there would be a
        // second entry.
        Assert.Equal(["late"], heard);
        Assert.Single(Host.Exceptions);
        // Dispose fails on logged exceptions, so the expected one is removed after it has been
        // counted.
        Host.ClearLog();
    }

    /// <summary>
    /// Success without a record is turned into 400; 204 and 503 pass through unchanged.
    /// </summary>
    [Theory]
    [InlineData(200, 400)]
    [InlineData(204, 204)]
    [InlineData(503, 503)]
    public void ProtocolPostWithoutARecordAnswersItsStatus(int status, long expected)
    {
        Network.Overrides["api"] = TestNetwork.Reply("", status);

        Assert.Equal((expected, null), AnswerOf<(long, object?)>(answer =>
            NetWorkHelper.RequestPost("http://server.test/api", [1], (code, record) => answer((code, record)))));
    }

    [Theory]
    [InlineData("https://example.test/terms", true)]
    [InlineData("file:///bin/sh", false)]
    [InlineData("calc.exe", false)]
    [InlineData("", false)]
    public void OnlyWebAddressesReachTheSystem(string address, bool opened)
    {
        WebPage.Open(address);

        Assert.Equal(opened ? address : null, Device.Current.OpenedAddress);
    }
}
