using static Game.Config.GameConstants;

namespace Game.Tests;

public sealed class GameRequestTests : IDisposable
{
    private readonly TestGame _game = TestGame.Boot();
    private readonly List<string> _heard = [];
    private readonly List<string> _toasts = [];

    public GameRequestTests() => MSG_UI_TIPSBAR_SHOW.Listen(SingletonManager.GameScope, _toasts.Add);

    public void Dispose() => _game.Dispose();

    [Theory]
    [InlineData("", 200)]
    [InlineData("{}", 200)]
    [InlineData("""{ "Result": null }""", 200)]
    [InlineData("""{ "Result": 10000, "LordInfo": null }""", 500)]
    public void AReplyWithoutItsOutcomeFailsAndTheScreenWakesUp(string body, int status)
    {
        Ask(GameRequest.Masked, TestNetwork.Reply(body, status));
        Assert.True(UIManager.GetInstance().PanelIsOpen<UITopMaskView>());
        _game.Play(1);

        Assert.Equal(["failure", Localization.Format(UICommonTools.NoAnswerTip)], _heard.Concat(_toasts));
        Assert.False(UIManager.GetInstance().PanelIsOpen<UITopMaskView>());
    }

    [Fact]
    public void ANullListReadsAsEmptyAndARefusalIsNoDeadServer()
    {
        Ask(GameRequest.Plain, TestNetwork.Reply("""{ "Result": 10000, "LordInfo": null }"""));
        _game.Play(1);
        Ask(GameRequest.Plain, TestNetwork.Reply("That is no team.", status: 400));
        _game.Play(1);

        Assert.Equal(["10000, 0 players", "failure"], _heard);
        Assert.Equal([Localization.Format("tips文字key23")], _toasts);
    }

    [Fact]
    public void AButtonAsksOnceAtATimeAndAPollThatCrossedItsAnswerIsForgotten()
    {
        var late = new TaskCompletionSource<HttpResponseMessage>();
        Ask(GameRequest.Poll, _ => late.Task);
        Ask(GameRequest.Poll, _ => late.Task);
        _game.Play(1);
        Assert.Equal(1, _game.Network.Requests.Count(name => name == "poll"));

        Ask(GameRequest.Masked, TestNetwork.Reply("""{ "Result": 1 }"""));
        Ask(GameRequest.Masked, TestNetwork.Reply("""{ "Result": 2 }"""));
        _game.Play(1);
        late.SetResult(new() { Content = new StringContent("""{ "Result": 3 }""") });
        _game.Play(1);

        Assert.Equal(["1, 0 players", "failure"], _heard);
    }

    [Fact]
    public void AnAnswerThatOutlivedItsLoginIsNobodys()
    {
        var late = new TaskCompletionSource<HttpResponseMessage>();
        Ask(GameRequest.Plain, _ => late.Task);
        _game.Play(1);
        AccountSDKProxy.GetInstance().Logout(forBind: false);
        _game.Until(() => _game.IsShown("UICommonPopupTipsView"));
        _game.Play(1);
        _game.Tap("UICommonPopupTipsView/Confirm");
        _game.UntilState(GAME_STATE_LOGIN);
        _game.LogIn();
        late.SetResult(new() { Content = new StringContent("""{ "Result": 10000 }""") });
        _game.Play(1);

        Assert.Empty(_heard);
    }

    private void Ask(GameRequest request, TestNetwork.Answer answer)
    {
        var api = request == GameRequest.Poll ? "poll" : "deed";
        _game.Network.Overrides.TryAdd(api, answer);
        request.Post<LordPlayerList>(
            api, reply => Hear($"{reply.Result}, {reply.LordInfo.Count} players"), () => Hear("failure"), ("name", "value"));

        void Hear(string what)
        {
            _heard.Add(what);
            _game.Network.Overrides.Remove(api);
        }
    }
}
