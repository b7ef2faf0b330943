/*
 * Drives the tutorial through a running game and checks which guides start, which step they light
 * and how often they count as completed. A test brings the game to a certain street, posts a
 * trigger message, lets time pass and then reads Guides.InTutorial and Runs. Where it
 * fast-forwards, that part stands between SkipTutorial(true) and SkipTutorial(false), so that the
 * guide in question answers the trigger posted afterwards. TapThrough plays a started guide to its
 * end, and StartFirstGuide brings up the first one with its light already showing.
 */
using Game.Debug;

namespace Game.Tests;

public sealed class TutorialTests : GrowthTest
{
    // By id, with the street after which each comes.
    private static readonly Dictionary<string, int> ShownOnUnlock = new()
    {
        ["14"] = 3,
        ["12"] = 4,
        ["9"] = 5,
        ["47"] = 8,
        ["15"] = 10,
        ["19"] = 10,
        ["13"] = 11,
        ["29"] = 14,
        ["21"] = 18,
        ["30"] = 19,
        ["16"] = 21,
        ["20"] = 35,
        ["250"] = 36,
        ["255"] = 40,
        ["277"] = 56,
    };

    /// <summary>
    /// Looked up on each access, so no test holds on to an instance across a Restart.
    /// </summary>
    private static Tutorial Guides => Tutorial.GetInstance();

    /// <summary>
    /// One game walks through the whole table, so each guide is tested with the progress and
    /// completions of the earlier ones behind it.
    /// </summary>
    [Fact]
    public void EveryGuideOfTheMainScreenCanBeTappedToItsEndAndNeverComesAgain()
    {
        // Keeps the result of the last end message for each guide id; a missing key means that the
        // guide has not ended yet.
        Dictionary<string, bool> ends = [];
        using var listening = new Scope();
        MSG_TUTORIAL_END.Listen(listening, (success, id, _, _, _) => ends[id] = success);
        // A Dictionary promises no order of enumeration, and the game is moved forward street by
        // street, so the entries are sorted by street first.
        foreach (var (guide, level) in ShownOnUnlock.OrderBy(entry => entry.Value))
        {
            // The trigger and its first parameter come from the guide's own row, so the test
            // follows the table when a condition there changes.
            var (_, _, trigger, param1, _, _, _, _, _) = Rows<Guide>.All.First(row => row.ID == guide);
            Guides.SkipTutorial(true);
            FastForward.PastLevel(level);
            Game.Play(1);
            UIManagerExtension.CloseAllViewsWithoutDefaultMainViews();
            Guides.SkipTutorial(false);
            // A guide may already have come and ended while the game moved on. Posting its trigger
            // again would then wait for a guide that has no reason to return.
            if (!ends.ContainsKey(guide))
            {
                MSG_TUTORIAL_TRIGGER.Post(trigger, param1, 0);
                Game.Until(() => Guides.InTutorial, $"guide {guide}");
                TapThrough();
            }

            // Two sources have to agree: the end message reported success and the stored count
            // rose above 0. If no end message came at all, the indexer throws instead.
            Assert.True(ends[guide] && Runs(guide) > 0, $"Guide {guide}: {string.Join(", ", Game.Host.Logged)}");
            // The same trigger is posted a second time from the level state. A guide that forgot
            // its completion would start again within this stretch of play.
            MSG_GAMESTATE_TRANS_2_LEVEL.Post();
            MSG_TUTORIAL_TRIGGER.Post(trigger, param1, 0);
            Game.Play(1);
            Assert.False(Guides.InTutorial);
        }

        // Looks past the counters at an effect in the game: after the whole walk a weapon must be
        // worn, which shows as an id above 0.
        Assert.True(SystemsManager.GetInstance().EquipmentSystem.GetWearingEquipmentID(GameConstants.EQUIPMENT_TYPE_WEAPON) > 0);
    }

    /// <summary>
    /// The first guide lights the buy button of Growth101. Growth102 is tapped first, so a tap that
    /// leaked through the dark part would show in its level.
    /// </summary>
    [Fact]
    public void OnlyTheLitControlAnswersAndItAnswersOnce()
    {
        StartFirstGuide();
        var growth = SystemsManager.GetInstance().AttributeGrowthSystem;
        Game.Host.Tap(Game.Host.FindWidget("Growth102/Buy")!.WorldRect.Center);
        Game.Host.Tap(Game.Host.FindWidget("Growth101/Buy")!.WorldRect.Center);
        Game.Play(1);
        // Expected are level 2 for 101, which took its tap, level 1 for 102, which did not, and
        // one completed run of guide "1".
        Assert.Equal((2, 1, 1), (growth.GetCurrentLv(101), growth.GetCurrentLv(102), Runs("1")));
        Assert.False(Views.PanelIsOpen<UITutorialView>() || Views.InTutorial);

        // After a restart with no time away the count must still be 1: it was saved, and the start
        // of the game did not run the guide again.
        Restart(hoursAway: 0);
        Assert.Equal(1, Runs("1"));
    }

    /// <summary>
    /// Takes the lit control away in the middle of a step. The guide must close and release the
    /// player, but the count stays 0, so it is not used up.
    /// </summary>
    [Fact]
    public void AGuideWhoseControlGoesAwayLetsThePlayerGoAndMayComeAgain()
    {
        StartFirstGuide();
        Game.Host.FindWidget("Growth101")!.Active = false;
        Game.Play(2);
        Assert.Equal((false, false, 0), (Guides.InTutorial, Views.PanelIsOpen<UITutorialView>(), Runs("1")));
    }

    /// <summary>
    /// An open settings view holds the guide back, and closing it lets the guide start without a
    /// new trigger.
    /// </summary>
    [Fact]
    public void AGuideWaitsForTheMainScreen()
    {
        Guides.SkipTutorial(false);
        Views.Open<UISettingView>();
        // Posted twice on purpose: the waiting guide must not be queued twice. One tap on Next
        // later, the count is 1 and no guide is running.
        MSG_TUTORIAL_TRIGGER.Post(Tutorial.Trigger.LEVEL_FAILD, 1, 0);
        MSG_TUTORIAL_TRIGGER.Post(Tutorial.Trigger.LEVEL_FAILD, 1, 0);
        Game.Play(2);
        Assert.False(Guides.InTutorial);

        Views.Close<UISettingView>();
        Game.Play(1);
        Tap("UITutorialView/Next");
        Assert.Equal((false, 1), (Guides.InTutorial, Runs("3")));
    }

    /// <summary>
    /// The second case also posts a jump to the current level while the guide is up, so that a
    /// level beginning behind the light is held as well.
    /// </summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void WhileAStepWaitsForATapTheStreetWaitsToo(bool levelBeginsBehindIt)
    {
        // The fight has to be running here, or the street would stand still for a reason other
        // than the guide.
        TestGame.ResumeFight();
        StartFirstGuide();
        var level = LevelHelper.GetInstance().CurrentEpisodeID;
        if (levelBeginsBehindIt)
        {
            MSG_LEVEL_GOTO_EPISODE_SINGLE.Post(level);
        }

        Game.Play(120);
        Assert.Equal((level, true), (LevelHelper.GetInstance().CurrentEpisodeID, Guides.InTutorial));

        // The counterpart to the wait: once the tap is given, the level must change within the
        // limit, which shows that the guide was what held it.
        Tap("UITutorialView/Target");
        Game.Until(() => LevelHelper.GetInstance().CurrentEpisodeID != level, "the next level", limitSeconds: 300);
    }

    /// <summary>
    /// The restart interrupts the guide begun by task 5. Completing task 6 offers the lesson again,
    /// and the finished run is counted under "114".
    /// </summary>
    [Fact]
    public void AGuideThatWasBrokenOffIsOfferedOnceMoreByALaterTask()
    {
        Guides.SkipTutorial(true);
        FastForward.PastLevel(3);
        Guides.SkipTutorial(false);
        MSG_TUTORIAL_TRIGGER.Post(Tutorial.Trigger.MISSION_START, 5, 0);
        Game.Until(() => Guides.InTutorial, "the partner's guide");
        Restart(hoursAway: 0);
        Guides.SkipTutorial(false);

        MSG_TUTORIAL_TRIGGER.Post(Tutorial.Trigger.MISSION_COMPLETE_SOFT, 6, 0);
        Game.Until(() => Guides.InTutorial, "its second offer");
        TapThrough();
        Assert.Equal(1, Runs("114"));
    }

    /// <summary>
    /// Equipping the skill beforehand does the first part of the lesson, so the guide has to open
    /// at a later step.
    /// </summary>
    [Fact]
    public void WhoeverFoundTheSkillSlotAloneIsOnlyShownTheRestAndKeepsTheSkill()
    {
        Guides.SkipTutorial(true);
        FastForward.PastLevel(11);
        Guides.SkipTutorial(false);
        var (skills, skill) = (SystemsManager.GetInstance().skillmentSystem, 2001);
        // Asserted because the test means nothing if the skill was not equipped: the guide would
        // then rightly begin earlier.
        Assert.True(skills.Equip(skill));

        MSG_TUTORIAL_TRIGGER.Post(Tutorial.Trigger.MISSION_START, 21, 0);
        Game.Until(() => Guides.InTutorial, "the skill's guide");
        Assert.Equal("UISkillView/Auto", Guides.curStep!.ControlPath);
        TapThrough();
        // Tapping through must leave the skill in its slot and switch automatic release on.
        Assert.True(skills.ProxyLogic.IsEquiped(skill) && Player.GetInstance().Skill_autoRelease);
    }

    /// <summary>
    /// Puts the partner, the weapon, the skill and its automatic release in place by hand, then
    /// starts the tasks that would teach them.
    /// </summary>
    [Fact]
    public void ALessonThatThePlayerHasFoundAloneIsNeitherUndoneNorTaught()
    {
        Guides.SkipTutorial(true);
        FastForward.PastLevel(11);
        Game.Play(1);
        Guides.SkipTutorial(false);
        var partner = SystemsManager.Current.Partner.all.First(member => member.possess);
        // Present is called just for a partner who is not out yet, so the setup ends the same way
        // whatever state the fast-forward left.
        if (!partner.present)
        {
            SystemsManager.Current.Partner.Present(partner.id);
        }

        SystemsManager.GetInstance().EquipmentSystem.Wear(4001);
        SystemsManager.GetInstance().skillmentSystem.Equip(2001);
        Player.GetInstance().SetAutoReleaseSkill(true);

        foreach (var task in new[] { 5, 7, 21 })
        {
            MSG_TUTORIAL_TRIGGER.Post(Tutorial.Trigger.MISSION_START, task, 0);
            Game.Play(1);
            // Another guide may be running, so the check is for this task's guide alone. With no
            // guide the left side is null, which also differs from the task.
            Assert.NotEqual(task, Guides.curTutorial?.Param1);
        }

        Assert.True(partner.present && Player.GetInstance().Skill_autoRelease);
        // The lessons left out still count as run exactly once, so they are settled and not merely
        // postponed.
        Assert.All(["14", "114", "12", "112", "13", "113"], guide => Assert.Equal(1, Runs(guide)));
    }

    /// <summary>
    /// Puts on either nothing (id 0) or the weapon that the system names as best, and expects the
    /// guide just when the weapon shows its red point.
    /// </summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void TheRedPointIsExplainedWhereThereIsOne(bool ownsBetter)
    {
        Guides.SkipTutorial(true);
        FastForward.PastLevel(10);
        Guides.SkipTutorial(false);
        var equipment = SystemsManager.GetInstance().EquipmentSystem;
        SystemsManager.GetInstance().PropGrowthSystem.AddProp(4001, 1);
        equipment.Wear(ownsBetter ? 0 : equipment.WeaponID_MaxWearingBonus);

        MSG_TUTORIAL_TRIGGER.Post(Tutorial.Trigger.MISSION_START, 16, 0);
        Game.Play(1);
        // The expectation is read from the red point itself rather than from ownsBetter, so guide
        // and point must agree in both cases.
        Assert.Equal(RoleFeatures.GetInstance().Weapon.ShowsRedpoint(), Guides.InTutorial);
    }

    /// <summary>
    /// Both cases post the same trigger; the difference is whether all mails were received before.
    /// Receiving can open views, which are closed so that they don't hold the main screen.
    /// </summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void TheWayToTheMailIsShownOnlyToWhoHasSome(bool hasReadAll)
    {
        Unlock(SystemIds.Profile);
        Game.Play(1);
        if (hasReadAll)
        {
            MailDataProxy.GetInstance().TryReceiveMails(MailDataProxy.GetInstance().MailData.SortedList.Select(mail => mail.ID));
            Game.Play(2);
            UIManagerExtension.CloseAllViewsWithoutDefaultMainViews();
        }

        Guides.SkipTutorial(false);
        MSG_TUTORIAL_TRIGGER.Post(Tutorial.Trigger.MISSION_COMPLETE, 17, 0);
        Game.Play(2);
        Assert.Equal(!hasReadAll, Game.IsShown("UITopBarView/Hand"));
    }

    /// <summary>
    /// Leaderboards is unlocked as well because the test needs a second tab to switch to; the hand
    /// must vanish with the page it belongs to.
    /// </summary>
    [Fact]
    public void TheHandThatPointsAtTheMailStaysOnItsPage()
    {
        Unlock(SystemIds.Profile, SystemIds.Leaderboards);
        Game.Play(1);
        Guides.SkipTutorial(false);
        Tap("UITopBarView/Head", "MailTab");
        Game.Until(() => Game.IsShown("UISettingView/Hand"), "the hand");
        Tap("RanksTab");
        Assert.False(Game.IsShown("UISettingView/Hand"));
    }

    [Fact]
    public void NobodyIsAskedToOpenThePageThatIsOpen()
    {
        Guides.SkipTutorial(true);
        FastForward.PastLevel(18);
        Game.Play(1);
        UIManagerExtension.CloseAllViewsWithoutDefaultMainViews();
        Guides.SkipTutorial(false);
        MSG_TUTORIAL_TRIGGER.Post(Tutorial.Trigger.SYSTEM_OPEN, 102, 0);
        Game.Until(() => Game.IsShown("UITutorialView/Target"), "the way to the missions");
        Tap("UITutorialView/Target");
        Game.Play(1);

        // Which page the view opens on isn't fixed here. If it is the daily page, the guide must
        // be over; if not, it must go on and point there. Guide "121" counts as run once either
        // way.
        var isDailyPageOpen = Game.Host.Require<Toggle>("UIMissionsView/UIDailyTaskViewTab").IsOn;
        Assert.Equal((isDailyPageOpen, 1), (!Guides.InTutorial, Runs("121")));
    }

    /// <summary>
    /// The status is forced before the trigger, so both cases post the same message and the task's
    /// state alone decides whether the hand appears.
    /// </summary>
    [Theory]
    [InlineData(TaskStatusEnum.Completed)]
    [InlineData(TaskStatusEnum.Processing)]
    public void TheHandRestsOnlyOnATaskThatCanBeCollected(TaskStatusEnum status)
    {
        Guides.SkipTutorial(false);
        AllTaskProxy.GetInstance().ExchangeTaskStatus(TaskModuleEnum.MainTask, TaskSystem.GetInstance().CurrentID_mainTask, status);
        MSG_TUTORIAL_TRIGGER.Post(Tutorial.Trigger.MISSION_COMPLETE_SOFT, 1, 0);
        Game.Play(1);
        Assert.Equal(status == TaskStatusEnum.Completed, Views.GetPanelView<UITaskView>().IsPointedAt);
    }

    /// <summary>
    /// With 0 experience the task is still open and the guide comes; 1000 meets it beforehand and
    /// the guide is left out.
    /// </summary>
    [Theory]
    [InlineData(0)]
    [InlineData(1000)]
    public void AGuideForATaskIsLeftOutWhenTheTaskIsMetAlready(int exp)
    {
        Guides.SkipTutorial(false);
        var heroes = SystemsManager.GetInstance().roleSystem.ProxyLogic;
        heroes.AddRoleExp(heroes.CurrentRoleID, exp);
        // No trigger is posted here: making the guide's task the current main task is enough to
        // bring the guide up.
        TaskProxy.GetInstance().ModifyMainTask(Rows<Guide>.Get(9).Param1);
        Game.Play(2);
        Assert.Equal(exp == 0, Guides.InTutorial);
    }

    /// <summary>
    /// Five minutes away give the chest something to hold. If it has just been emptied, guide "30"
    /// does not show but is counted as run.
    /// </summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void TheIdleChestIsShownToWhomItHasSomethingFor(bool hasJustCollected)
    {
        Guides.SkipTutorial(true);
        FastForward.PastLevel(19);
        Game.Skip(TimeSpan.FromMinutes(5));
        Game.Play(1);
        UIManagerExtension.CloseAllViewsWithoutDefaultMainViews();
        if (hasJustCollected)
        {
            OnHookSystem.GetInstance().CollectAllOnHookAward(default, _ => { });
        }

        Guides.SkipTutorial(false);
        MSG_TUTORIAL_TRIGGER.Post(Tutorial.Trigger.MISSION_START, 30, 0);
        Game.Play(1);
        Assert.Equal((!hasJustCollected, hasJustCollected), (Guides.InTutorial, Runs("30") > 0));
    }

    /// <summary>
    /// Opens the hero's view twice, first without and then with the means to pay, and expects the
    /// guide the second time.
    /// </summary>
    [Fact]
    public void ThePromotionIsTaughtWhenThePlayerCanPayIt()
    {
        Guides.SkipTutorial(true);
        FastForward.PastLevel(8);
        Game.Play(1);
        Guides.SkipTutorial(false);
        var roles = SystemsManager.GetInstance().roleSystem;
        var (hero, cost) = (roles.ProxyLogic.CurrentRoleID, roles.PromotionOf(roles.ProxyLogic.CurrentRoleID)!);
        // The full experience of the level before the cap puts the hero at the cap, where the
        // promotion is due.
        roles.ProxyLogic.RoleData.DataDic[hero].RoleExp = roles.LadderOf(hero).Level(cost.maxLevel - 1)!.maxExpOfThisLevel;
        MSG_TUTORIAL_TRIGGER.Post(Tutorial.Trigger.ROLE_LEVEL, hero, cost.maxLevel);
        Views.Open<UIRoleView>();
        Game.Play(2);
        // Confirms that the hero is ready, so that payment is the one thing missing while no guide
        // shows.
        Assert.Equal((true, false), (roles.IsReadyForPromotion(hero), Guides.InTutorial));

        UIManagerExtension.CloseAllViewsWithoutDefaultMainViews();
        var wallet = CoinProxy.GetInstance();
        wallet.Gain(roles.CurrencyType_Gold, cost.requiredGoldNum, CurrencyObtainPass.GM);
        wallet.Gain(roles.CurrencyType_Promote, cost.requiredBreakCrystal, CurrencyObtainPass.GM);
        roles.ProxyLogic.AddRolePiece(hero, cost.requiredPieceCount);
        // The trigger isn't repeated: the earlier one is still remembered, and opening the view
        // again lets the guide start.
        Views.Open<UIRoleView>();
        Game.Until(() => Guides.InTutorial, "the way to the promotion");
        Assert.Equal("UIRoleView/Promote", Guides.curStep!.ControlPath);
    }

    [Fact]
    public void AGuideForOneSceneWaitsUntilItIsPlayed()
    {
        // The with expression changes a copy, so the row in the shared table keeps its values for
        // other tests.
        var guide = Rows<Guide>.Get(3) with { TriggerScene = 2, TriggerLevel = 7 };

        // Scene and level must both match: (2, 7) passes, (2, 8) fails on the level, (3, 7) on the
        // scene and (0, -1) on both.
        Assert.Equal(
            [true, false, false, false],
            new[] { (2, 7), (2, 8), (3, 7), (0, -1) }.Select(scene =>
                guide.CheckCondition(Tutorial.Trigger.LEVEL_FAILD, 1, 0, scene.Item1, scene.Item2)));
    }

    /// <summary>
    /// Reads the stored completions; a guide that was started but broken off adds nothing.
    /// </summary>
    private static int Runs(string guide) => TutorialProxy.GetInstance().GetCompletionCount(guide);

    /// <summary>
    /// Returns once the target is lit, plus a short stretch of play, so callers can tap at once.
    /// </summary>
    private void StartFirstGuide()
    {
        Guides.SkipTutorial(false);
        MSG_TUTORIAL_TRIGGER.Post(Tutorial.Trigger.LEVEL_START, LevelCatalogue.FirstMainLevel!.levelID, 0);
        Game.Until(() => Game.IsShown("UITutorialView/Target"), "the light");
        Game.Play(0.5);
    }

    /// <summary>
    /// Needs a guide that is already running; otherwise it returns without a tap.
    /// </summary>
    private void TapThrough()
    {
        while (Guides.InTutorial)
        {
            // The end of the guide is one of the awaited outcomes, because it can finish without
            // another tap. That is why InTutorial is asked again before tapping.
            Game.Until(() => !Guides.InTutorial || Game.IsShown("UITutorialView/Target") || Game.IsShown("UITutorialView/Next"));
            if (Guides.InTutorial)
            {
                Assert.True(Game.IsShown("UITutorialView/Light"), "whatever takes no taps is dark");
                // A step that shows Next is passed with it, even if a target shows too.
                Tap(Game.IsShown("UITutorialView/Next") ? "UITutorialView/Next" : "UITutorialView/Target");
                Game.Play(1);
            }
        }
    }
}
