/*
 * Tests how GameRequest treats requests that overlap, stay unanswered or are answered late, for
 * its kinds Deed, Look, MaskedLook, Poll and Report. The constructor gives two made-up APIs
 * numbered replies, HeldAnswers keeps these back until a test releases them, and Ask writes each
 * outcome to _heard. Tests then compare those lines, the toasts and whether the screen takes taps.
 * Most play time to just before and just after a limit.
 */
using Game.Union;
using static Game.Config.GameConstants;

namespace Game.Tests;

public sealed class GameRequestTests : PlayTest
{
    private const string Deed = "deed";
    private const string Look = "look";

    private readonly List<string> _heard = [];
    private readonly HeldAnswers _answers;
    /// <summary>
    /// Counts the requests of both APIs together as they arrive, not as they are released. So
    /// "deed: 2" means that the deed was the second request to reach the server, however late its
    /// answer came.
    /// </summary>
    private int _replies;

    public GameRequestTests()
    {
        Game.Play(1);
        // Toasts from starting the game would otherwise spoil the counts in the tests.
        Toasts.Clear();
        _answers = new(Game);
        foreach (var api in new[] { Deed, Look })
        {
            Game.Network.Overrides[api] =
                _ => Task.FromResult(new HttpResponseMessage { Content = new StringContent($$"""{ "Result": {{++_replies}} }""") });
        }
    }

    private static bool IsDeaf => Views.PanelIsOpen<UITopMaskView>();

    /// <summary>
    /// The last case has a proper body, so it is the status 500 that makes it fail.
    /// </summary>
    [Theory]
    [InlineData("", 200)]
    [InlineData("{}", 200)]
    [InlineData("""{ "Result": null }""", 200)]
    [InlineData("""{ "Result": 10000, "LordInfo": null }""", 500)]
    public void AReplyWithoutItsOutcomeFailsAndTheScreenWakesUp(string body, int status)
    {
        Game.Network.Overrides[Deed] = TestNetwork.Reply(body, status);
        Ask(GameRequest.Deed, Deed);
        Assert.True(IsDeaf);
        Game.Play(1);

        Assert.Equal(["deed: failure", Localization.Format(UICommonTools.NoAnswerTip)], _heard.Concat(Toasts));
        Assert.False(IsDeaf);
    }

    [Fact]
    public void ANullListReadsAsEmptyAndARefusalIsNoDeadServer()
    {
        Game.Network.Overrides[Look] = TestNetwork.Reply("""{ "Result": 10000, "LordInfo": null }""");
        Ask(GameRequest.Look, Look);
        Game.Play(1);
        // A status of 400 also ends in failure, but with a different toast from the one for a
        // server that does not answer.
        Game.Network.Overrides[Look] = TestNetwork.Reply("That is no team.", status: 400);
        Ask(GameRequest.Look, Look);
        Game.Play(1);

        Assert.Equal(["look: 10000", "look: failure"], _heard);
        Assert.Equal([Localization.Format("tips文字key23")], Toasts);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void ALookThatWasOutTogetherWithADeedIsAskedAgain(bool isAnsweredFirst)
    {
        // The look arrives as 1 and the deed as 2. Answer 1 may predate the deed's effect, so it
        // is dropped whether it comes before or after the deed's, and both looks are heard with
        // fresh answers, 3 and 4.
        _answers.Hold(Deed, Look);
        Ask(GameRequest.Poll, Look);
        Ask(GameRequest.Deed, Deed);
        Ask(GameRequest.Poll, Look, about: "another");
        if (isAnsweredFirst)
        {
            _answers.Release(Look);
        }

        _answers.Release(Deed);
        Assert.Equal(["deed: 2"], _heard);
        if (!isAnsweredFirst)
        {
            _answers.Release(Look);
        }

        _answers.Release(Look);
        _answers.Release(Look);
        Assert.Equal(["deed: 2", "look: 3", "look: 4"], _heard);
    }

    [Fact]
    public void ANewerAnswerServesWhoeverHasAskedBefore()
    {
        _answers.Hold(Look);
        Ask(GameRequest.Poll, Look);
        Ask(GameRequest.Poll, Look);
        // The first two polls share request 1. Four seconds later the same poll goes out anew as
        // 2, and the one about something else as 3.
        Game.Play(4);
        Ask(GameRequest.Poll, Look);
        Ask(GameRequest.Poll, Look, about: "another");
        Game.Play(0.1);
        // Releases the second held answer, number 2. It serves all three equal polls, so answer 1
        // has nobody left to tell when it is released below.
        _answers.Release(Look, 1);
        Assert.Equal(["look: 2", "look: 2", "look: 2"], _heard);

        _answers.Release(Look);
        _answers.Release(Look);
        Assert.Equal(["look: 2", "look: 2", "look: 2", "look: 3"], _heard);
    }

    [Fact]
    public void TheSameDeedIsNeverOutTwice()
    {
        _answers.Hold(Deed);
        Ask(GameRequest.Deed, Deed);
        Ask(GameRequest.Deed, Deed);
        // The second, identical deed fails at once without being sent, and the first still gets
        // its answer.
        Assert.Equal(["deed: failure"], _heard);
        _answers.Release(Deed);

        Assert.Equal(["deed: failure", "deed: 1"], _heard);
        Assert.Empty(Toasts);
    }

    [Fact]
    public void AScreenWakesUpWhenItsOwnRequestsHaveEnded()
    {
        _answers.Hold(Deed, Look);
        Views.OpenTopMask();
        Ask(GameRequest.Deed, Deed);
        Ask(GameRequest.Deed, Deed, about: "another");
        Views.CloseTopMask();
        _answers.Release(Deed);
        // The mask was closed by its opener, but the other deed is still out. Below it is the
        // other way round: the requests have ended and the opener's mask remains.
        Assert.True(IsDeaf);

        Views.OpenTopMask();
        _answers.Release(Deed);
        Assert.True(IsDeaf);
        Views.CloseTopMask();
        Assert.False(IsDeaf);
    }

    [Fact]
    public void WhoeverWaitsCanGoOnAfterTenSecondsAndALateDeedStillCounts()
    {
        _answers.Hold(Deed, Look);
        Ask(GameRequest.Deed, Deed);
        Game.Play(10.5);
        Assert.Equal((0, 1, false), (_heard.Count, Toasts.Count, IsDeaf));
        // After ten seconds the screen is free and a toast has appeared, yet the deed has not
        // failed, so its late answer is still delivered. The masked look below does fail, and its
        // late answer is ignored.
        _answers.Release(Deed);
        Assert.Equal(["deed: 1"], _heard);

        Ask(GameRequest.MaskedLook, Look);
        Game.Play(10.5);
        _answers.Release(Look);
        Assert.Equal(["deed: 1", "look: failure"], _heard);
        Assert.Equal((2, false), (Toasts.Count, IsDeaf));
    }

    [Theory]
    [InlineData("the player waits for something else", 10)]
    [InlineData("the player taps", 10)]
    [InlineData("the game itself has to look", 20)]
    public void ADeedWithoutAnAnswerCountsAsLostWhen(string reason, int seconds)
    {
        _answers.Hold(Deed, Look);
        Ask(GameRequest.Deed, Deed);
        Game.Play(1);
        Ask(reason.Contains("waits", StringComparison.Ordinal) ? GameRequest.Look : GameRequest.Poll, Look);
        // One second has passed already, so this stops half a second before the limit: 1 + 8.5 =
        // 9.5 for a limit of 10. The next step goes to 10.2.
        Game.Play(seconds - 1.5);
        Assert.Empty(_heard);
        Game.Play(0.7);
        if (reason.Contains("taps", StringComparison.Ordinal))
        {
            Assert.Empty(_heard);
            // With a mere poll waiting, passing ten seconds is not enough; it takes a tap for the
            // deed to be given up.
            Game.Host.TapHastily(Vector2.Zero);
        }

        Assert.Equal(["deed: failure"], _heard);
        _answers.Release(Deed);
        _answers.Release(Look);
        Assert.Equal(["deed: failure", "look: 2"], _heard);
    }

    [Fact]
    public void AReportGivesWayOnlyToALookThatThePlayerWaitsFor_AndGetsLongerTheNextTime()
    {
        _answers.Hold(Deed, Look);
        // The first lost report is given up after 5 seconds and the next after 10. In both rounds
        // the poll alone does not end it; the look asked half a second before the limit does.
        foreach (var patience in new[] { 5, 10 })
        {
            _heard.Clear();
            Ask(GameRequest.Report, Deed);
            Ask(GameRequest.Poll, Look);
            Game.Play(patience - 0.5);
            Ask(GameRequest.Look, Look);
            Game.Play(0.2);
            Assert.Empty(_heard);
            Game.Play(0.5);
            Assert.Equal(["deed: failure"], _heard);
            _answers.Release(Look);
        }

        _heard.Clear();
        Ask(GameRequest.Report, Deed);
        Ask(GameRequest.Poll, Look);
        // This time no look is asked for, so the report is still waiting after 19.5 seconds.
        Game.Play(19.5);
        Assert.Empty(_heard);
    }

    [Fact]
    public void APollGetsThroughBetweenFrequentDeeds()
    {
        _answers.Delay(Look, 1);
        _answers.Delay(Deed, 1);
        var polls = SingletonManager.UserScope.Every(1000, () => Ask(GameRequest.Poll, Look));
        for (var i = 0; i < 10; i++)
        {
            Ask(GameRequest.Deed, Deed);
            Game.Until(() => !IsDeaf);
            Game.Play(0.3);
        }

        polls.Dispose();
        // One poll getting through is enough, but all ten deeds must have been heard.
        Assert.Contains(_heard, line => line.StartsWith(Look, StringComparison.Ordinal));
        Assert.Equal(10, _heard.Count(line => line.StartsWith(Deed, StringComparison.Ordinal)));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void ALateAnswerCountsButOpensNothingWhereItsAskerIsNoLonger(bool isLeft)
    {
        _answers.Hold(Look);
        Views.Open<UIBigMapView>();
        (bool Screen, bool News)? opened = null;
        GameRequest.Look.Post<LordPlayerList>(Look, _ =>
        {
            Views.Open<UIUnionMainView>();
            Views.Open<UIInfoView>(new UIInfoModel { ContentKey = "news" });
            // Stays null if the callback never runs, so the comparison below also proves that a
            // late answer is delivered after the player has left. In that case the union view
            // stays shut and the change of state is held back, while the news opens either way.
            opened = (Views.PanelIsOpen<UIUnionMainView>(), Views.PanelIsOpen<UIInfoView>());
            MSG_GAMESTATE_TRANS_2_MINING.Post();
        });
        if (isLeft)
        {
            Views.Close<UIBigMapView>();
            Views.Open<UICastleView>();
        }

        _answers.Release(Look);
        Assert.Equal((!isLeft, true), opened);
        Game.Play(1);
        Assert.Equal(isLeft, Game.StateId == GAME_STATE_LEVEL);
    }

    [Fact]
    public void WhoseAccountIsOpenedElsewhereHearsThatAtOnce_AndNotOfASilentServer()
    {
        Game.Allow("code 401");
        // A second session for the same user puts the game's own out of date. The request uses
        // slavelist because Deed and Look are overridden and would not reach the backend.
        Game.Network.Backend.Get<Server.Accounts.Sessions>().Begin(long.Parse(User.UserID));
        Ask(GameRequest.MaskedLook, "slavelist");
        Game.Play(1);
        Assert.Equal(Localization.Format("网络异常重新登录提示"), Game.TextOf("UICommonPopupTipsView/Content"));
        Assert.Empty(Toasts);
        Game.Tap("UICommonPopupTipsView/Confirm");
        Game.UntilState(GAME_STATE_LOGIN);
    }

    [Fact]
    public void AnAnswerThatOutlivedItsLoginIsNobodys()
    {
        _answers.Hold(Look);
        Ask(GameRequest.MaskedLook, Look);
        Views.HoldTaps(UIManager.PatienceSeconds);
        AccountSDKProxy.GetInstance().Logout(forBind: false);
        Game.Until(() => Game.IsShown("UICommonPopupTipsView"));
        Game.Play(1);
        Game.Tap("UICommonPopupTipsView/Confirm");
        Game.UntilState(GAME_STATE_LOGIN);
        Game.LogIn();
        // The answer belongs to the login before. Neither callback may run for it, and its mask
        // must not linger in the new session.
        _answers.Release(Look);

        Assert.Empty(_heard);
        Assert.False(IsDeaf);
    }

    /// <summary>
    /// The about field tells requests to the same API apart: equal values make them the same
    /// request, as the tests on sharing and repeating need.
    /// </summary>
    private void Ask(GameRequest request, string api, string about = "") => request.Post<LordPlayerList>(
        api, reply => _heard.Add($"{api}: {reply.Result}"), () => _heard.Add($"{api}: failure"), ("about", about));
}
