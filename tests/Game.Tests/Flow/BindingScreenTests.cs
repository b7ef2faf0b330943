/*
 * Checks the account binding page with fake platforms and the test backend. The test framework
 * creates a new instance for each test, so the constructor gives it a freshly booted game with the
 * page open, and Dispose ends that game. The tests mostly tap the Facebook button and read its
 * label, which tells whether the account is linked.
 */
using Protocol.account;
using Protocol.@enum;
using ZubrTool;

namespace Game.Tests;

public sealed class BindingScreenTests : IDisposable
{
    private const string Facebook = "UIAccountBindView/BindFacebook";

    private readonly TestGame _game = TestGame.Boot();
    /// <summary>
    /// Field initializers run in written order before the constructor body, so the fakes exist
    /// after the boot but before the page opens.
    /// </summary>
    private readonly FakePlatforms _platforms = new();

    public BindingScreenTests()
    {
        _game.Play(1);
        Open();
    }

    public void Dispose() => _game.Dispose();

    [Fact]
    public void BindingTakesThePlatformsPictureAndUnbindingAsksFirst()
    {
        Tap(Facebook);
        var profile = PlayerInfoProxy.GetInstance();
        Assert.Equal(("http://pictures.test/me.png", "0"), (profile.HeadIconUrl, profile.HeadIconId));
        Assert.True(Player.GetInstance().PlayerData.CouldCollectFirstBindAward);

        Tap(Facebook);
        Tap("UIInfoConfirmView/Cancel");
        Assert.Equal(("Unlink Facebook", LoginType.Facebook), (_game.TextOf(Facebook), VuVariRUV.Instance.GetSDKUserInfo()!.UserPlatform));

        Tap(Facebook);
        Tap("UIInfoConfirmView/Confirm");
        Assert.Equal("Link Facebook", _game.TextOf(Facebook));
    }

    [Fact]
    public void IdentityWithATownOfItsOwnIsTakenOnlyAfterAQuestion()
    {
        var accounts = _game.Network.Backend.Get<Server.Accounts.AccountStore>();
        // Registers the identity on the server first, so binding it meets an existing account and
        // has to ask.
        accounts.FindOrCreate(new(LoginType.Facebook, "facebook user"));

        Tap(Facebook);
        Tap("UIInfoConfirmView/Cancel");
        Assert.Equal(("Link Facebook", null), (_game.TextOf(Facebook), _platforms.CurrentUser));

        Tap(Facebook);
        Tap("UIInfoConfirmView/Confirm");
        Assert.Equal("Unlink Facebook", _game.TextOf(Facebook));
    }

    [Fact]
    public void FailedRequestLeavesTheScreenUsable()
    {
        _game.Network.Overrides[nameof(AC_BindAccountReq)] = TestNetwork.Reply("", 500);
        Tap(Facebook);
        Assert.Equal("Link Facebook", _game.TextOf(Facebook));

        // The same open page must work again once the server answers normally.
        _game.Network.Overrides.Clear();
        Tap(Facebook);
        Assert.Equal("Unlink Facebook", _game.TextOf(Facebook));
    }

    [Fact]
    public void PlatformAccountHasNothingToBind()
    {
        // The page is opened again from the login callback, so it is built for the platform
        // account.
        AccountSDKProxy.GetInstance().Login(LoginType.Google, (_, _) => Open());
        _game.Play(1);

        Assert.Equal((false, false), (_game.IsShown(Facebook), _game.IsShown("UIAccountBindView/BindGoogle")));
    }

    private static void Open() => UIManager.GetInstance().Open<UIAccountBindView>();

    /// <summary>
    /// The time before the tap lets a page or dialog settle, and the time after it lets the answer
    /// arrive.
    /// </summary>
    private void Tap(string widget)
    {
        _game.Play(0.5);
        _game.Tap(widget);
        _game.Play(0.5);
    }
}
