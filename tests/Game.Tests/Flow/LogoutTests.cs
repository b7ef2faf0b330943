/*
 * Checks what a logout or an account deletion leaves behind, starting from a booted game. The
 * tests leave through AccountSDKProxy, confirm the notice, wait for the login state and log in
 * again, then compare the player's state with what it was before. Another test gathers what
 * reached analytics, the log and the disk, and searches it for credentials.
 */
using System.Text.RegularExpressions;
using static Game.Config.GameConstants;

namespace Game.Tests;

public sealed class LogoutTests : IDisposable
{
    private const string Notice = "UICommonPopupTipsView";

    private readonly TestGame _game = TestGame.Boot();

    public void Dispose() => _game.Dispose();

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void ThePlayerMayLingerOverTheNoticeAndFindsTheTownAgainUnlessItWasDeleted(bool deletes)
    {
        // Large enough to identify the town: a balance of at least 1,000,000 after the new login
        // means the old save came back, a smaller one means a new player.
        const long Gift = 1_000_000;
        Wallet.Gain(CURRENCY_TYPE_DIAMOND, Gift, default);
        if (deletes)
        {
            AccountSDKProxy.GetInstance().DelectAccount(null);
        }
        else
        {
            AccountSDKProxy.GetInstance().Logout(forBind: false);
        }

        _game.Until(() => _game.IsShown(Notice));
        // Escape must leave the notice open, since its text is read and its button tapped five
        // minutes later.
        _game.Host.Press(Key.Escape);
        for (var minute = 0; minute < 5; minute++)
        {
            _game.Skip(TimeSpan.FromMinutes(1));
            _game.Play(0.5);
        }

        Assert.Equal(Localization.Format("退出登录提示"), _game.TextOf(Notice + "/Content"));
        _game.Tap(Notice + "/Confirm");
        _game.UntilState(GAME_STATE_LOGIN);
        _game.LogIn();

        Assert.Equal(deletes, Diamonds < Gift);
        // Joining the distinct lines makes a failure show the offending warnings themselves.
        Assert.Equal("", string.Join('\n', _game.Host.Logged.Where(line => line.Level >= LogLevel.Warning).Distinct()));
    }

    [Fact]
    public void ANewPlayerInheritsNothingFromTheOneBefore()
    {
        // Taken before anything is granted, as the picture a new player must match after the
        // deletion.
        var fresh = Describe();
        _game.OwnEverything();
        AccountSDKProxy.GetInstance().DelectAccount(null);
        _game.Until(() => _game.IsShown(Notice));
        _game.Play(1);
        _game.Tap(Notice + "/Confirm");
        _game.UntilState(GAME_STATE_LOGIN);
        _game.LogIn();

        Assert.Equal(fresh, Describe());
    }

    [Fact]
    public void NoCredentialReachesAnalyticsTheLogOrAPlainFile()
    {
        var record = AccountSDKProxy.GetInstance().GetGameUserInfo()!;
        string[] secrets = [ZubrTool.GameUtils.GetUniqueId(), record.token, record.accountToken, .. SigningSecrets.All];
        DEBUG_MODEL = true;
        // A refused request takes the game through its failure handling with debug on, so whatever
        // that writes is searched too.
        _game.Network.Overrides["showplayer"] = TestNetwork.Refusal;
        NetWorkHelper.Request("showplayer");
        _game.Play(1);
        // Writes the preferences out before the files are read.
        Preferences.Flush();

        // The credential store and the test server's database are left out, as they are not plain
        // files of the game.
        var plainFiles = Directory.EnumerateFiles(_game.Host.DataFolder, "*", SearchOption.AllDirectories)
            .Where(path => !path.Contains("credentials") && !path.Contains("server.db"));
        string[] written =
        [
            .. _game.Events.SelectMany(sent => sent.Parameters.Values.Concat(sent.Common.Values)).Select(value => $"{value}"),
            .. _game.Host.Logged.Select(line => line.Text),
            .. plainFiles.Select(FileReadWrite.Read),
        ];

        // Guards against an empty pass: the login event must have been recorded for the search to
        // mean anything.
        Assert.Contains(_game.Events, sent => sent.Name == "LoginGuest");
        Assert.DoesNotContain(written, text => secrets.Any(text.Contains));
    }

    /// <summary>What the game knows of a player, without the numbers, which chance and the clock change.</summary>
    private string[] Describe()
    {
        // The forced save needs a moment of play before the bundle can be read back from the
        // preferences.
        RTSManager.GetInstance().OnSaveStep(force: true);
        _game.Play(0.5);
        var save = RTSManager.SaveBundle.Unpack(Preferences.GetString(RTSManager.SAVE_BUNDLE_KEY), "device")!;
        // The listener count and fighting power keep their exact numbers. Only the save modules
        // are masked, where "gold 120" would become "gold #", and they are sorted by key so
        // storage order does not matter.
        return
        [
            $"{GameNotifycation.GetInstance().CountListeners()} listeners, power {Player.GetInstance().FightingCapacity.GetFCV()}",
            .. save.Modules.OrderBy(module => module.Key).Select(module => $"{module.Key} {Regex.Replace(module.Value!, "[0-9]+", "#")}"),
        ];
    }
}
