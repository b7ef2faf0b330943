/*
 * Tests saving from end to end in a booted game: a test changes the profile, restarts the game and
 * looks at what has come back, from the device copy or from the server. Profile fetches the proxy
 * at each use, so no test holds on to one across a restart.
 */
namespace Game.Tests;

public sealed class WholeGameSaveTests
{
    private static PlayerInfoProxy Profile => PlayerInfoProxy.GetInstance();

    [Fact]
    public void TheLastChangeOutlivesClosingTheGame_AndAfterALogoutAlsoLosingTheDevice()
    {
        using var game = TestGame.Boot();
        game.Until(() => RTSManager.GetInstance().AfterSaveRecord);
        Profile.NickName = "Before closing";
        game.Restart();
        Assert.Equal("Before closing", Profile.NickName);

        game.Until(() => RTSManager.GetInstance().AfterSaveRecord);
        Profile.NickName = "Before logout";
        MSG_GAMESTATE_TRANS_2_LOGOUT.Post();
        game.Play(1);
        // Without the device copy, the name can only come from the upload made at the logout, for
        // which the second before leaves time.
        Preferences.DeleteKey(RTSManager.SAVE_BUNDLE_KEY);
        game.Restart();
        Assert.Equal("Before logout", Profile.NickName);
    }

    [Fact]
    public void ThePlayerIsToldOnceThatADamagedSaveWasReplaced()
    {
        using var game = TestGame.Boot();
        Profile.NickName = "Uploaded";
        RTSManager.GetInstance().ExitArchive();
        game.Play(1);
        game.Expect("The device copy of the save is damaged");
        Preferences.SetString(RTSManager.SAVE_BUNDLE_KEY, "not a save");

        game.Restart();
        Assert.Equal(("Uploaded", true), (Profile.NickName, UIManager.GetInstance().PanelIsOpen<UICommonPopupTipsView>()));

        // The first restart has put a good copy in place of the damaged one, so this one has
        // nothing to report.
        game.Restart();
        Assert.False(UIManager.GetInstance().PanelIsOpen<UICommonPopupTipsView>());
    }

    [Fact]
    public void APlatformPictureBecomesTheHeadIconOnce_AndALaterChoiceStays()
    {
        using var game = TestGame.Boot();
        AccountSDKProxy.GetInstance().GetGameUserInfo()!.sdkUserInfo.headUrl = "https://pictures.invalid/ann.png";
        Profile.Initialized();
        Assert.Equal(PlayerInfoProxy.PlatformHeadIcon, Profile.HeadIconId);

        Profile.HeadIconId = "1001";
        // Reading the profile again must not put the platform picture over the player's own
        // choice.
        Profile.OnDeserialization(Profile.Data.ToString());

        Assert.Equal(("1001", 2), (Profile.HeadIconId, Profile.Data.Version));
    }
}
