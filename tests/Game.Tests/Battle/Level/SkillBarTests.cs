/*
 * Plays the skill bar through the running game: the constructor opens UISkillView, then the tests
 * tap its buttons and compare the status each button shows. Most tests call Unlock first and then
 * EquipWithAutoOff, since a skill can only be equipped into an open slot and a tap sends a click
 * only while the auto switch is off. The settings and the view live in the game's singletons, so
 * the order of calls within a test matters. Opening the view with another UISkillModel turns the
 * same bar into that of a replay or of a theme.
 */
using Game.Events.Fair;
using Game.Events.Holy;
using static Game.Battle.eSkillBtnStatus;

namespace Game.Tests;

public sealed class SkillBarTests : LevelTest
{
    private const int SkillID = 2001;

    public SkillBarTests()
    {
        UIManager.GetInstance().Open<UISkillView>();
    }

    /// <summary>
    /// Looked up again on each access, so it still finds the bar after a test has closed and
    /// reopened the view.
    /// </summary>
    private static UISkillView Bar => UIManager.GetInstance().GetPanelView<UISkillView>();

    private static UISkill_SkillBtnView FirstSlot => Bar.SlotButtons[0];

    [Fact]
    public void ALockedSlotAndTheLockedSwitchSayWhatUnlocksThem()
    {
        var tips = Record<string>((scope, heard) => MSG_UI_TIPSBAR_SHOW.Listen(scope, heard.Invoke));
        Game.Play(1);
        Game.Tap("Auto");
        Unlock();
        Assert.Equal([Empty, LOCK, LOCK, LOCK, LOCK, LOCK], Bar.SlotButtons.Select(button => button.CurrentSkillBtnStatus));

        Game.Tap("slot3");
        // One tip for each refused tap, in the order of the taps: Auto was tapped before Skills
        // opened, slot3 when only the first slot was open.
        string[] locks = [SystemIds.Skills, SystemIds.SkillSlot3];
        Assert.Equal(locks.Select(id => Localization.Format(TableDatas.GetSystemUnlockTipsKey(id))), tips);
    }

    [Fact]
    public void ASlotGoesFromLockedToEmptyToReadyAndATapUsesItsSkill()
    {
        Assert.Equal((LOCK, false), (FirstSlot.CurrentSkillBtnStatus, Bar.IsAutoOn));
        Unlock();
        FightIn(1);
        EquipWithAutoOff();
        Assert.Equal(READY, FirstSlot.CurrentSkillBtnStatus);
        Game.Host.Tap(FirstSlot);
        Game.Until(() => FirstSlot.CurrentSkillBtnStatus == CD, "the cool-down", 5);

        // A bar that is closed and opened again has to show the cool-down still running, not start
        // from a fresh status.
        UIManagerExtension.CloseDefaultMainViews();
        UIManagerExtension.OpenDefaultMainViews();
        Game.Host.Step(2);
        Assert.Equal(CD, FirstSlot.CurrentSkillBtnStatus);

        // The button stands still with the fight.
        TestGame.PauseFight();
        // The tip of this skill gives 7 seconds, so a cool-down that ran on during the pause would
        // be over long before these 60.
        Game.Play(60);
        Assert.Equal(CD, FirstSlot.CurrentSkillBtnStatus);
    }

    [Fact]
    public void TheAutoSwitchIsSavedAndTakesTheButtonsOver()
    {
        Unlock();
        EquipWithAutoOff();
        TestGame.PauseFight();
        var clicks = Record<int>((scope, heard) => MSG_SKILL_CLICK.Listen(scope, heard.Invoke));
        Game.Tap("Auto");
        Game.Host.Tap(FirstSlot);
        // The bar is on auto now, so the tap on a ready skill must send no click at all.
        Assert.Equal((true, "ON", 0), (Player.GetInstance().Skill_autoRelease, Game.TextOf("AutoState"), clicks.Count));

        Game.Tap("Auto");
        Game.Host.Tap(FirstSlot);
        // Comparing the whole list also proves that the earlier tap sent nothing late.
        Assert.Equal([SkillID], clicks);
    }

    [Fact]
    public void AReplayShowsItsPlayersSkillsAndTakesNoTaps()
    {
        Unlock();
        Player.GetInstance().SetAutoReleaseSkill(false);
        var clicks = Record<int>((scope, heard) => MSG_SKILL_CLICK.Listen(scope, heard.Invoke));
        UIManager.GetInstance().Open<UISkillView>(new UISkillModel { StorySlots = [new SkillSlot { skillId = SkillID }] });
        Game.Host.Step(2);
        Game.Tap("Auto");
        Game.Host.Tap(FirstSlot);
        // The saved setting was put to false above, yet the bar shows auto as on; the tap on Auto
        // may change neither of them.
        Assert.Equal((READY, true, false), (FirstSlot.CurrentSkillBtnStatus, Bar.IsAutoOn, Player.GetInstance().Skill_autoRelease));
        Assert.Empty(clicks);

        // In a replay the cool-down comes by message. One second is posted, so the button must
        // still show CD at 0.9 s and READY at 1.1 s.
        MSG_SKILL_STATUS_CHANGED.Post(SkillID, (int)Skill.State.CD, 1);
        Game.Play(0.9);
        Assert.Equal(CD, FirstSlot.CurrentSkillBtnStatus);
        Game.Play(0.2);
        Assert.Equal(READY, FirstSlot.CurrentSkillBtnStatus);
    }

    [Fact]
    public void AReplayDoesNotInheritTheCoolDownOfTheSameSkill()
    {
        Unlock();
        EquipWithAutoOff();
        // Half a minute of cool-down for the live skill, far longer than the two frames played
        // below, so a status carried over to the replay would still show.
        MSG_SKILL_STATUS_CHANGED.Post(SkillID, (int)Skill.State.CD, 30);
        UIManager.GetInstance().Open<UISkillView>(new UISkillModel { StorySlots = [new SkillSlot { skillId = SkillID }] });
        Game.Host.Step(2);
        Assert.Equal(READY, FirstSlot.CurrentSkillBtnStatus);
    }

    [Fact]
    public void AThemeHasItsOwnAutoSwitch()
    {
        Unlock();
        ThemeSamples.BeginRun();
        var run = ActivityThemeProxy.CurrentStorageHelper;
        // The run's switch is set to on and EquipWithAutoOff puts the player's to off, so a bar
        // that read the wrong one would fail the first check.
        run.AutoReleaseSkill = true;
        SystemsManager_ActivityTheme.GetInstance().skillmentSystem.UnlockSlot_ActivityTheme(0);
        SystemsManager_ActivityTheme.GetInstance().skillmentSystem.ProxyLogic.Equip(2001);
        UIManager.GetInstance().Open<UISkillView>(new UISkillModel { IsActivityThemeLevel = true });
        EquipWithAutoOff();
        Assert.True(Bar.IsAutoOn);
        Game.Tap("Auto");
        Assert.False(run.AutoReleaseSkill || Bar.IsAutoOn);

        Game.Tap("Auto");
        Assert.Equal((true, false), (run.AutoReleaseSkill, Player.GetInstance().Skill_autoRelease));
    }

    [Fact]
    public void MysticButtonsAppearWithTheirFeatureAndFollowTheSpirits()
    {
        Assert.False(Game.IsShown("Mystic"));
        SystemManagement.GetInstance().OpenSystemByGM(SystemIds.Collections);
        // Covers each kind of entry: an id gives READY, 0 gives Empty, -1 gives LOCK, and the
        // fourth button, for which the list has no entry, is LOCK too.
        HolyProxy.GetInstance().SkillCaster.SetSkills([SkillID, 0, -1]);
        MSG_SKILL_MYSTIC_REFRESH.Post();
        Assert.True(Bar.Ui.Mystic.Active);
        Assert.Equal([READY, Empty, LOCK, LOCK], Bar.MysticButtons.Select(button => button.CurrentSkillBtnStatus));
    }

    /// <summary>
    /// Needs Unlock first, or Equip is refused and the assertion fails. The skill is forced to
    /// USABLE so that no test depends on the state it starts in, and two frames are played for the
    /// button to follow.
    /// </summary>
    private void EquipWithAutoOff()
    {
        Player.GetInstance().SetAutoReleaseSkill(false);
        SystemsManager.Current.PropGrowthSystem.AddProp(SkillID, 1);
        Assert.True(SystemsManager.Current.skillmentSystem.Equip(SkillID));
        Battlefield.Role!.skillManager!.GetSkill(SkillID)!.ChangeState(Skill.State.USABLE);
        Game.Host.Step(2);
    }

    /// <summary>
    /// Opens the feature and its first slot only, which leaves five slots locked. Time is played
    /// before the views are closed, so that windows the opening brings up are closed too and do not
    /// lie over the bar when a test taps it.
    /// </summary>
    private void Unlock()
    {
        SystemManagement.GetInstance().OpenSystemByGM(SystemIds.Skills);
        SystemManagement.GetInstance().OpenSystemByGM(SystemIds.SkillSlot1);
        Game.Play(0.5);
        UIManagerExtension.CloseAllViewsWithoutDefaultMainViews();
        Game.Play(0.5);
    }
}
