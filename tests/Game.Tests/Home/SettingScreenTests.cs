/*
 * Walks through the settings screen and the dialogs it leads to: options, language, name, avatar,
 * account link, feedback, help, logout and deletion. Most tests tap widgets by path and then read
 * the proxies, the wallet or the recorded events to see that the tap had its effect. OpenOptions
 * is the common way in, and CountEvents counts what the game has sent so far. Some tests set
 * proxies directly where the way there is not what they check.
 */
using static Game.Config.GameConstants;
using AvatarType = Game.Players.HeadProxy.AvatarTableData.AvatarType;

namespace Game.Tests;

public sealed class SettingScreenTests : HomeTest
{
    private static PlayerInfoProxy Profile => PlayerInfoProxy.GetInstance();

    private static SoundManager Sound => SoundManager.GetInstance();

    [Fact]
    public void VolumesAndSwitchesApplyAtOnceTheLanguageWhenItsListClosesAndAllOutlastARestart()
    {
        var changes = new List<(int, bool)>();
        MSG_SETTING_CHANGED.Listen(SingletonManager.GameScope, (setting, on) => changes.Add((setting, on)));
        OpenOptions();
        var heard = new List<string>();
        Mixer.Current.Started.Add(clip => heard.Add(clip.Name));
        // A hasty tap must still switch once: one sound is heard and one change is recorded for
        // it.
        Game.Host.TapHastily("Option1/Switch");
        Tap("Option2/Volume");
        Tap("Option3/Switch");
        Assert.Equal(["toggle-off", "coin", "toggle-off"], heard);
        Tap("Language");
        Tap("LanguageJA");
        // Picking a language only marks the choice; the game stays in English until the list is
        // closed.
        Assert.Equal(LanguageType.EN, Localization.GetLanguageType());
        Tap("UISettingLanguageView/Close");
        // Only the two switches announce a change. The volume and the language must not appear in
        // this list.
        Assert.Equal([(SETTING_TYPE_BGM, false), (SETTING_TYPE_SCREEN_SHAKE, false)], changes);
        Assert.Equal("ヘルプ", Game.TextOf("Help"));
        AssertSettingsHold();

        Game.Restart();
        AssertSettingsHold();

        static void AssertSettingsHold()
        {
            // The values are turned round from the switches: music off means musicMute is true,
            // and shaking off means ReducedMotion is true. Sound stays unmuted because only its
            // volume was touched.
            Assert.Equal((true, false, true), (Sound.musicMute, Sound.soundMute, Comfort.ReducedMotion));
            Assert.Equal(0.5, Sound.soundVolume, 0.05);
            Assert.Equal(LanguageType.JA, Localization.GetLanguageType());
        }
    }

    [Fact]
    public void TheFullScreenSwitchTurnsTheWindowAndFollowsIt()
    {
        OpenOptions();
        Tap("Option5/Switch");
        Assert.Equal((true, "ON"), (Screen.IsFullScreen, Game.TextOf("Option5/Switch")));

        // The window is changed behind the screen's back here, and the label has to notice that
        // within a moment.
        Screen.IsFullScreen = false;
        Game.Play(0.1);
        Assert.Equal("OFF", Game.TextOf("Option5/Switch"));
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void TheShakeSwitchReachesShakesFlashesAndRays(bool on)
    {
        // The setting is written before the views open. Each check below compares an effect with
        // the switch, so the same lines prove its presence when on and its absence when off.
        SettingProxy.GetInstance().SetSettingValue(SETTING_TYPE_SCREEN_SHAKE, on);
        Views.OpenSample(nameof(UIBindAwardView));
        Game.Play(0.5);
        var card = Game.Host.Require<ItemCard>("UIBindAwardView/Reward");
        card.Shake(new Vector2(20), 1);
        Game.Play(0.2);
        Assert.Equal(on, card.LocalPosition != Vector2.Zero);
        Assert.Equal(on, card.Parent!.GetBelow<LoopRotate>()!.Node.LocalRotation != 0);

        Views.OpenSample(nameof(UIDeleteAccountView));
        Game.Play(0.5);
        var hero = Game.Host.Require<FigureView>("UIDeleteAccountView/Hero");
        // A full flash paints the hero white, so the pixel at its centre tells whether the flash
        // was let through.
        hero.Actor.Flash = 1;
        Assert.Equal(on, Photo.Take().At(hero.Actor.MountPosition("center")) == Color.White);
    }

    [Fact]
    public void ANameOfThreeToFifteenIsTakenAndOnlyTheFirstEarnsTheGift()
    {
        (string, bool)[] names =
        [
            ("ab", false), (" \u3164\u200B\u2800 ", false), (new string('x', 16), false), ("abc", true), (new string('y', 15), true),
        ];
        Tap("UITopBarView/Head");
        // Two letters are too few and sixteen too many, while three and fifteen are the accepted
        // ends. The second name has five characters and would pass by length, but all of them are
        // blank or invisible, so it must be refused.
        foreach (var (name, isTaken) in names)
        {
            Tap("Rename");
            // The dialog opens with nothing to confirm, so the button is off before a name is put
            // in.
            Assert.False(Game.Host.Require<Button>("UIRenameView/Confirm").Interactable);
            Game.Host.Require<TextField>("UIRenameView/Input").Value = name;
            Tap("UIRenameView/Confirm");
            Assert.Equal((isTaken, isTaken), (Profile.NickName == name, Game.TextOf("Card/PlayerName") == name));
            // Both views are closed whether or not they came up, so that the next round can reach
            // the rename button.
            Views.Close<UIRenameView>();
            Views.Close<UIInfoDropRewardView>();
            Game.Play(0.5);
        }

        // Two names were accepted in the loop, yet the wallet holds the award of one.
        Assert.Equal(Player.ModifyNickNameAwardCount, Wallet.GetNumber(Player.ModifyNickNameAwardType));
    }

    [Fact]
    public void TheLinkGiftWaitsForALinkAndIsPaidOnce()
    {
        OpenOptions();
        Assert.False(Game.IsShown("Card/Link/BindDot/Dot"), "there is no platform to link to");
        _ = new FakePlatforms();
        Tap("Help");
        PressEscape();
        Assert.True(SettingSystem.GetInstance().RedPoint_Setting());
        Tap("Card/Link");
        // Opening the link dialog is enough to put the point out, although nothing has been
        // collected yet.
        Assert.False(SettingSystem.GetInstance().RedPoint_Setting());
        Tap("UIBindAwardView/Collect");
        // Without a link the button pays nothing.
        Assert.Equal(0, Wallet.GetNumber(Player.BindAwardType));

        Player.GetInstance().PlayerData.CouldCollectFirstBindAward = true;
        MSG_Account_BIND.Post();
        Tap("UIBindAwardView/Collect");
        // The second call goes past the button straight to the collecting code, which has to
        // refuse by itself; the total must stay at one award.
        BindAward.Collect(Vector2.Zero);
        Assert.Equal(Player.BindAwardCount, Wallet.GetNumber(Player.BindAwardType));
    }

    /// <summary>
    /// Each row adds 118: five languages give 500 + 3 * 118 = 854. Twelve would give 1680, so 1660
    /// is the limit taking hold.
    /// </summary>
    [Theory]
    [InlineData(2, 500)]
    [InlineData(5, 854)]
    [InlineData(12, 1660)]
    public void TheLanguageListGrowsWithItsRowsUpToTheScreen(int languages, int height) =>
        Assert.Equal(height, UISettingLanguageView.CalculateRectSize(languages));

    [Fact]
    public void DeletingTakesFiveSecondsOfHoldingAndLeadsToTheTitleScreen()
    {
        OpenOptions();
        Tap("DeleteAccount");
        var button = Game.Host.Require<Button>("UIDeleteAccountView/delete");
        Game.Host.Hold(button, 4.5);
        // Letting go at 4.5 sends nothing and drops the progress back to 0, so two short holds do
        // not add up to a long one.
        Assert.Equal((0, 0f), (CountEvents("DeleteAccountReq"), Game.Host.Require<Slider>("UIDeleteAccountView/Progress").Value));
        Game.Host.Hold(button, 7);
        // Holding on well past five seconds must still send a single request.
        Assert.Equal((1, 1), (CountEvents("DeleteAccountReq"), CountEvents("DeleteAccountReqSuccess")));
        Tap("UICommonPopupTipsView/Confirm");
        Game.UntilState(GAME_STATE_LOGIN);
    }

    [Fact]
    public void AGuestWhoLogsOutFindsTheirTownAgain()
    {
        Profile.NickName = "Mika";
        OpenOptions();
        Tap("LogOut");
        Tap("UIInfoConfirmView/Confirm");
        Tap("UICommonPopupTipsView/Confirm");
        Game.UntilState(GAME_STATE_LOGIN);
        Game.LogIn();
        Assert.Equal("Mika", Profile.NickName);
    }

    [Fact]
    public void OnlyAnOwnedAvatarCanBeUsedAndLookingAtItClearsItsPoint()
    {
        HeadProxy.GetInstance().AddAvatar(AvatarType.HeadFrame, 2004);
        Tap("UITopBarView/Head");
        Tap("EditLook");
        Tap("HeadFrameTab");
        Tap("Avatar2003");
        Tap("Use");
        // Frame 2003 is not owned, so Use leaves the frame that was worn before, and the page
        // tells where it can be had.
        Assert.Equal("2001", Profile.HeadFrameID);
        Assert.Contains("Blueberry Heights", Game.TextOf("Obtain"));

        // The point is there after the frame is added and goes when its picture is tapped, before
        // it is put on.
        Assert.True(HeadProxy.GetInstance().ExitRedDot(AvatarType.HeadFrame, 2004));
        Tap("Avatar2004");
        Assert.False(HeadProxy.GetInstance().ExitRedDot(AvatarType.HeadFrame, 2004));
        Tap("Use");
        Assert.Equal("2004", Profile.HeadFrameID);
    }

    [Fact]
    public void ThePlatformPictureAndOwnedPortraitsComeFirst()
    {
        Assert.Equal(["1001", "1101", "1102"], AvatarChoice.AllOf(AvatarType.HeadIcon).Take(3).Select(choice => choice.Id));
        // Without a picture address the list begins with 1001. Once one is set, a newly asked list
        // has the platform's picture at index 0.
        Profile.HeadIconUrl = "https://pictures.invalid/me.png";
        AvatarChoice.AllOf(AvatarType.HeadIcon)[0].Use();
        Assert.Equal(PlayerInfoProxy.PlatformHeadIcon, Profile.HeadIconId);
    }

    [Fact]
    public void FeedbackIsCutToItsLimitAndNothingOfItStays()
    {
        OpenOptions();
        Tap("Feedback");
        Assert.False(Game.Host.Require<Button>("Submit").Interactable);
        Game.Host.Type(new string('a', 250));
        Tap("Submit");
        Assert.Equal(1, CountEvents("Feedback"));
        // The counter is read from the view after sending: 250 typed letters were cut to 200. It
        // goes back to 0 only when the form is opened again.
        Assert.Equal("200 / 200", Views.GetPanelView<UIPlayerFeedbackView>().Root!.Require<Label>("Counter").Text);
        Tap("Feedback");
        Assert.Equal("0 / 200", Game.TextOf("Counter"));
    }

    [Fact]
    public void TheHelpFoldsAndOpensAfresh()
    {
        OpenOptions();
        Tap("Help");
        Tap("Entry101");
        Assert.True(Game.IsShown("Entry101/Answer"));
        // The header that folds the section has no path of its own here, so it is found as the
        // first button below the entry's grandparent.
        Game.Host.Tap(Game.Host.Require<Widget>("Entry101").Parent!.Parent!.GetBelow<Button>()!);
        Assert.False(Game.IsShown("Entry101"));
        PressEscape();
        Tap("Help");
        // Reopening brings back the folded section but not the answer that was open before.
        Assert.Equal((true, false), (Game.IsShown("Entry101"), Game.IsShown("Entry101/Answer")));
    }

    [Fact]
    public void AFeaturesPageGetsItsTabWhichWaitsForTheUnlock()
    {
        Tap("UITopBarView/Head");
        // The same view object is kept through closing and opening, so its CurrentTab at the end
        // shows that the screen returns to the profile.
        var screen = Views.GetPanelView<UISettingView>();
        Tap("RanksTab");
        // The locked tab answers with a tip and leaves the current tab as it was.
        Assert.Equal((SettingTab.Profile, UnlockTip(SystemIds.Leaderboards)), (screen.CurrentTab, Toasts[^1]));

        SystemManagement.GetInstance().ActiveOpenSystem(SystemIds.Leaderboards);
        Assert.False(Game.IsShown("RanksTab/Padlock"));
        Tap("RanksTab");
        Assert.Equal((SettingTab.Ranks, false), (screen.CurrentTab, Game.IsShown("WorldMap")));
        Tap("UISettingView/Close");
        Views.Open<UISettingView>();
        Assert.Equal(SettingTab.Profile, screen.CurrentTab);
    }

    [Theory]
    [InlineData("UISettingEntryView", SettingTab.Profile)]
    [InlineData("UIRankEntryView", SettingTab.Ranks)]
    public void TheMenuLeadsToItsTab(string entry, SettingTab tab)
    {
        SystemManagement.GetInstance().ActiveOpenSystem(SystemIds.Leaderboards);
        Game.Play(1.1);
        Tap("MenuButton");
        Tap(entry + "/Face");

        Assert.True(Views.PanelIsOpen<UISettingView>());
        // The menu the entry was tapped in must have folded away as well.
        Assert.Equal((tab, false), (Views.GetPanelView<UISettingView>().CurrentTab, Game.IsShown("MenuPanel")));
    }

    [Fact]
    public void WithoutASupportAddressContactOpensTheFeedbackForm()
    {
        OpenOptions();
        Tap("Contact");
        Assert.True(Views.PanelIsOpen<UIPlayerFeedbackView>());
    }

    /// <summary>
    /// Counts from the start of the game's record, so a second check in the same test includes what
    /// the first one saw.
    /// </summary>
    private int CountEvents(string name) => Game.Events.Count(sent => sent.Name == name);

    private void OpenOptions()
    {
        Tap("UITopBarView/Head");
        Tap("SettingsTab");
    }
}
