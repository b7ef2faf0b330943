/*
 * Plays the union features from the outside: boss fights, research and help, chat, membership,
 * founding and renaming. The constructor boots a TestGame and joins a union, so each test starts
 * as a member; it then taps widgets or calls the proxies, and lets time pass with Play, Skip or
 * Until. Network.Overrides replaces the server's answer per request name, and several tests clear
 * it midway to let the client recover. The helpers at the end set up fights and change the
 * server's data directly, which the client learns of only when it next asks.
 */
using Game.Debug;
using Game.Union;
using Protocol.@struct;
using Protocol.chat;

namespace Game.Tests;

public sealed class UnionPlayTests : IDisposable
{
    /// <summary>
    /// The currency that boss fights and answered requests for help pay out, and that tests hand
    /// over before a research starts.
    /// </summary>
    private const int Gears = 1098;
    private const int FirstTech = 101;

    private readonly TestGame _game = TestGame.Boot();

    /// <summary>
    /// xUnit builds a new instance for each case, so no union or wallet carries over. The open
    /// views are closed and the castle tab is chosen before FloorUnion is tapped, and QuickJoin
    /// then makes the player a member.
    /// </summary>
    public UnionPlayTests()
    {
        FastForward.PastLevel(75);
        _game.Play(2);
        UIManagerExtension.CloseAllViewsWithoutDefaultMainViews();
        MSG_UI_SWITCH_MAIN_TOGGLE.Post((int)MainTab.Castle, null);
        _game.Play(1);
        Tap("FloorUnion");
        Tap("QuickJoin");
    }

    private static UIManager Views => UIManager.GetInstance();

    private static UnionBossProxy Bosses => UnionBossProxy.GetInstance();

    public void Dispose() => _game.Dispose();

    [Fact]
    public void ABossFightPaysItsShieldsOnceTheServerHasHeard_AndLeadsBackToTheBoss()
    {
        StartFight(100);
        // An empty object does not confirm the report, so the result view opens while the gears
        // are still unpaid.
        _game.Network.Overrides["challengeboss"] = TestNetwork.Reply("{}");
        _game.Until(Views.PanelIsOpen<UIUnionBossResultView>);
        _game.Play(2);
        var shields = Views.GetPanelView<UIUnionBossResultView>().Model.Shields;
        Assert.InRange(shields, 1, 20);
        Assert.Equal(0, Wallet.GetNumber(Gears));

        // With the override gone the report can get through. The mask closes when the wait is
        // over, and only then is Confirm tapped.
        _game.Network.Overrides.Clear();
        _game.Until(() => !Views.PanelIsOpen<UITopMaskView>());
        Tap("Confirm");
        _game.Play(2);

        // The first five shields pay 8 gears each and further ones 3: 7 shields give 8 * 5 + 3 * 2
        // = 46, and 4 shields give 32.
        Assert.Equal((8 * Math.Min(5, shields)) + (3 * Math.Max(0, shields - 5)), Wallet.GetNumber(Gears));
        Assert.Equal("Attack (2/3)", _game.TextOf("AttackWords"));
        Assert.Equal($"{shields}", _game.TextOf("Own/RankInfo"));
    }

    [Fact]
    public void AReportThatTheServerHasNotHeardIsSentAgainAfterARestart_AndBeforeTheNextFight()
    {
        StartFight(100);
        _game.Network.Overrides["challengeboss"] = TestNetwork.Reply("{}");
        _game.Until(Views.PanelIsOpen<UIUnionBossResultView>);
        _game.Play(1);
        // No tap or fight follows the restart, so the gears awaited next can only come from the
        // owed report being sent again.
        _game.Restart();
        _game.Until(() => Wallet.GetNumber(Gears) > 0);

        FightWithoutAnswer();
        // A second report is now owed, so this request for an attack is held back: IsFighting
        // stays false until the server confirms the report.
        Attack(() => Bosses.SetRoles([100], limitBoss: false));
        _game.Play(2);
        Assert.False(Bosses.IsFighting);
        // Once answers are normal again the report goes out first, then the waiting attack is
        // allowed and opens the battle view.
        _game.Network.Overrides.Clear();
        _game.Until(Views.PanelIsOpen<UIUnionBossBattleView>);
        Bosses.BattleResult(5, static () => { });
        _game.Play(2);
        // The fight before the restart, the one reported by FightWithoutAnswer and the one just
        // finished count once each, which makes 3.
        Assert.Equal(3, Bosses.UnionBossData!.AttackTimes);
    }

    [Fact]
    public void WhoeverLosesTheirUnionWhileAReportIsOwedCanGoOnAtOnce()
    {
        FightWithoutAnswer();
        Attack(() => Bosses.SetRoles([100], limitBoss: false));
        // The mask shows that the attack is waiting for the owed report; without this check the
        // test could pass with nothing to wait for.
        Assert.True(Views.PanelIsOpen<UITopMaskView>());
        UnionProxy.GetInstance().RequestUnionQuit();
        _game.Network.Overrides.Clear();
        // The short limit matters: leaving the union has to end the wait promptly. The held-back
        // attack must then be dropped, not started.
        _game.Until(() => !Views.PanelIsOpen<UITopMaskView>(), "the end of the wait", limitSeconds: 5);
        _game.Play(1);
        Assert.Equal((false, false), (Bosses.IsFighting, Views.PanelIsOpen<UIUnionBossResultView>()));
    }

    [Fact]
    public void AFailedRequestAfterTheResultStillEndsTheLevel()
    {
        StartFight(100);
        _game.Until(Views.PanelIsOpen<UIUnionBossResultView>);
        _game.Play(1);
        // Set only after the result view is open, so the fight itself runs normally and just the
        // later request for the boss's state is refused.
        _game.Network.Overrides["bossinfo"] = TestNetwork.Refusal;

        Tap("Confirm");

        // Confirm has to bring back the main level and take down both the battle view and the
        // mask, even though that request failed.
        _game.Until(() => Battlefield.Level?.LevelType == GameConstants.LEVEL_TYPE_MAIN);
        Assert.Equal((false, false), (Views.PanelIsOpen<UIUnionBossBattleView>(), Views.PanelIsOpen<UITopMaskView>()));
    }

    [Fact]
    public void TheNextHeroTakesOver_AndLeavingCostsNoAttack()
    {
        // The second team member is the first role, in ByPower order, that the current boss fears.
        // That gives the buff system parameters to hold, which the test needs in order to see them
        // invalidated later.
        var feared = RoleRoster.ByPower(null).First(role => Bosses.GetCurrentBossInfoTable()!.Fears(role.RoleID));
        StartFight(100, feared.RoleID);
        var bonus = SystemsManager.GetInstance().unionBossBuffSystem;
        Assert.NotEmpty(bonus.ParametersDic);
        _game.Play(3);
        var hero = GameServer.GetInstance().SlimeProtagonist!.CurRoleSprite!;

        // Health below zero would normally kill the hero. Here the role at index 1 becomes the
        // first living one, and the hero is not left in the dying state.
        hero.Hp = -OperationData.One;

        Assert.Equal((1, false), (RocketInstanceAwardCalculate.GetInstance().Raid!.Team.GetFirstLivingRoleIndex(), hero.IsDying));
        Tap("Team/Exit");
        _game.Play(2);
        Assert.Equal(("Attack (3/3)", false), (_game.TextOf("AttackWords"), Bosses.IsFighting));
        // Nothing of the fight may linger after leaving: the bonus is no longer valid, and the
        // hook answers true for the same hero that was replaced during the fight.
        Assert.False(bonus.ParametersDic.Values.Single().IsValidParameters());
        Assert.True(BattleHooks.GetInstance().OnRoleWillDying(hero));
    }

    [Fact]
    public void HelpShortensAResearchAcrossARestart_AndItsLevelRaisesThePower()
    {
        Wallet.Gain(Gears, 100, CurrencyObtainPass.GM);
        Tap("Tech");
        Tap("Start");
        Tap("AskForHelp");
        _game.Skip(TimeSpan.FromMinutes(1));
        // Help arrives through the chat's regular requests, so the wait is one second longer than
        // their interval.
        _game.Play(ChatProxy.REQUEST_INTERVAL + 1);
        var left = UIUnionTechTools.GetLeftTime();
        // The upper bound is 19 * 60 = 1140 seconds less one help, so the skipped minute and at
        // least one help have to show in the time left.
        Assert.InRange(left, 1, (19 * 60) - UnionTechProxy.HelpSkipTime);

        _game.Restart();
        UnionProxy.GetInstance().Enter();
        _game.Until(() => UnionTechProxy.GetInstance().RelatedUpgradeInfo != null);
        // The time left may not grow over the restart, or the help already received would have
        // been lost.
        Assert.InRange(UIUnionTechTools.GetLeftTime(), 1, left);
        // Read before the research ends, so that the rise checked below can be put down to the new
        // level.
        var power = Player.GetInstance().GetCurrentFCV();
        _game.Skip(TimeSpan.FromSeconds(left));
        Views.Open<UIUnionTechView>();
        _game.Play(2);

        Assert.Equal(1, UnionTechProxy.GetInstance().GetLevel(FirstTech));
        Assert.True(Player.GetInstance().GetCurrentFCV() > power);
    }

    [Fact]
    public void ANewerRequestForHelpKeepsTheHelpsOfTheOneBefore()
    {
        var tech = UnionTechProxy.GetInstance();
        Wallet.Gain(Gears, 100, CurrencyObtainPass.GM);
        Assert.True(tech.StartResearching(FirstTech));
        // Taken before any help is counted; the expected times below are measured from it.
        var whole = UIUnionTechTools.GetLeftTime();

        var first = Request("a", helps: 2);
        tech.OnHelpRequestUpdated(first);
        tech.OnHelpRequestUpdated(Request("b", helps: 1));

        // Two helps on "a" and one on "b" add up to three, although "b" replaces "a" and disables
        // it.
        Assert.Equal((whole - (3 * UnionTechProxy.HelpSkipTime), false), (UIUnionTechTools.GetLeftTime(), first.enabled));
        Assert.False(Request("a", helps: 2).CanUpdate(Request("a", helps: 1)));

        // The server says nothing more of a request that has ended.
        _game.Restart();
        // The upper bound still has all three helps taken off, so they must have outlasted the
        // restart.
        Assert.InRange(UIUnionTechTools.GetLeftTime(), 1, whole - (3 * UnionTechProxy.HelpSkipTime));
    }

    /// <summary>
    /// The three cases are a plain lost answer, a restart before it is settled, and a newer request
    /// from the other member taking the place of the one just helped.
    /// </summary>
    [Theory]
    [InlineData(false, false)]
    [InlineData(true, false)]
    [InlineData(false, true)]
    public void AHelpIsPaidOnce_AlsoWhenItsAnswerGetsLost(bool closesMeanwhile, bool isReplaced)
    {
        var chat = ChatProxy.GetInstance();
        AnotherMemberAsksForHelp();
        Tap("UIUnionMainView/Chat");
        _game.Until(chat.CheckShowRed, "a request for help");
        var request = chat.UnionChatRecord.OfType<UnionTechUpgradeInfo>().First(request => request.CanHelp);
        _game.Network.Overrides["answerhelp"] = TestNetwork.LostAnswer;
        chat.OnHelp(request, default);
        _game.Play(0.5);
        if (isReplaced)
        {
            AnotherMemberAsksForHelp();
        }

        if (closesMeanwhile)
        {
            _game.Restart();
            // After a restart the union has to be entered and the chat opened again before the
            // proxy can settle the help.
            UnionProxy.GetInstance().Enter();
            _game.Until(Views.PanelIsOpen<UIUnionMainView>);
            ChatProxy.GetInstance().OpenChatView();
        }

        // Three request intervals leave room for a retry and for a wrongly repeated payment, so
        // the exact amount below catches both a missing reward and a double one.
        _game.Play(3 * ChatProxy.REQUEST_INTERVAL);
        Assert.Equal(UnionTechProxy.HelpRewardCoinCount, Wallet.GetNumber(Gears));
    }

    [Fact]
    public void ANewUnionOpensItsHall_AlsoWhenItsBossesCannotBeAskedFor()
    {
        PrepareToFound();
        // Refused before founding, so the hall has to open without any boss data.
        _game.Network.Overrides["bossinfo"] = TestNetwork.Refusal;
        Tap("Found");
        Assert.Equal((true, false), (Views.PanelIsOpen<UIUnionMainView>(), Views.PanelIsOpen<UIUnionAddView>()));
    }

    [Fact]
    public void ANewUnionOpensItsHall_EvenIfTheServerIsAwayRightAfterItsFounding()
    {
        PrepareToFound();
        var answers = _game.Network.Overrides;
        answers["createunion"] = TestNetwork.LostAnswer;
        // Both ways of learning how the founding went are refused as well, so the client cannot
        // tell yet and has to stay on the add view.
        answers["getunioninfo"] = answers["keptanswer"] = TestNetwork.Refusal;
        Tap("Found");
        Assert.True(Views.PanelIsOpen<UIUnionAddView>());
        answers.Clear();
        // There is no second tap: once the server answers again, the client has to find its new
        // union by itself.
        _game.Play(5);
        Assert.Equal((true, false), (Views.PanelIsOpen<UIUnionMainView>(), Views.PanelIsOpen<UIUnionAddView>()));
    }

    [Fact]
    public void WhoKnowsNoMemberYetMeetsThemInTheHall()
    {
        UIManagerExtension.CloseAllViewsWithoutDefaultMainViews();
        var union = UnionProxy.GetInstance();
        // The proxy must start without knowing its own member, so that self is filled in by Enter
        // and not left over from the constructor's join.
        union.ChangeUser();

        union.Enter();
        _game.Play(2);

        Assert.Equal(User.UserID, union.self?.Uid);
        Assert.True(_game.IsShown("UIUnionMainView/Crowd"));
    }

    [Fact]
    public void WhoHasBeenSentAwayIsLedOutOfTheUnionByItsBosses()
    {
        Tap("UIUnionMainView/Boss");
        // The dismissal happens on the server alone, so the boss view stays open and the tap on
        // Attack is what runs into it.
        SendAway();
        Tap("UIUnionBossView/Attack");
        _game.Play(1);
        Assert.Equal(
            (false, false, false),
            (Views.PanelIsOpen<UIUnionBossView>(), Views.PanelIsOpen<UIUnionMainView>(), Views.PanelIsOpen<UITopMaskView>()));
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void WhoIsSentAwayWhileChattingIsToldSoOnceAndLedOut(bool writes)
    {
        if (!writes)
        {
            // Needed before SendAway, because the helper acts through the player's own membership.
            // With nothing typed, the client has to notice the dismissal through its regular chat
            // requests.
            AnotherMemberAsksForHelp();
        }

        Tap("UIUnionMainView/Chat");
        _game.Play(1);
        SendAway();
        // Cleared here so that only toasts shown after the dismissal are compared.
        _game.Toasts.Clear();
        if (writes)
        {
            _game.Expect("PARAMETER_ERROR");
            Tap("UIChatView/Input");
            _game.Host.Type("hello");
            Tap("UIChatView/Send");
        }

        // Several intervals pass so that a client that kept asking would repeat its toast; the
        // comparison allows exactly one.
        _game.Play(3 * ChatProxy.REQUEST_INTERVAL);
        Assert.Equal([Localization.Format("工会异常状态90001")], _game.Toasts);
        Assert.Equal((false, false), (Views.PanelIsOpen<UIChatView>(), Views.PanelIsOpen<UIUnionMainView>()));
    }

    [Fact]
    public void AnOfficerWhoHasLostTheJobHearsOfItAndAsksForNoMoreApplications()
    {
        var union = UnionProxy.GetInstance();
        // Only the client's copy is changed, and the server still holds a plain member. Once the
        // refresh time has passed, the server's view must win.
        union.self!.Job = UnionJob.SecLeader;
        _game.Skip(TimeSpan.FromSeconds(UnionTableDatas.RefreshSeconds));
        _game.Play(1);
        Assert.Equal(UnionJob.Member, union.self!.Job);
    }

    [Fact]
    public void WhoIsSentAwayDuringAFightEarnsNothing_AndStillGetsOutOfIt()
    {
        StartFight(100);
        // The fight is already running, so its report will come from someone who is no longer a
        // member. It must pay no gears and still let Confirm lead back to the main level.
        SendAway();
        _game.Until(Views.PanelIsOpen<UIUnionBossResultView>);
        _game.Play(2);
        Tap("Confirm");
        _game.Until(() => Battlefield.Level?.LevelType == GameConstants.LEVEL_TYPE_MAIN);
        Assert.Equal(0, Wallet.GetNumber(Gears));
        Assert.Equal((false, false), (Views.PanelIsOpen<UIUnionBossBattleView>(), Views.PanelIsOpen<UITopMaskView>()));
    }

    [Fact]
    public void ALeaderSetsTermsThatApplicantsMeet_AndPromotesOneOfThem()
    {
        var union = UnionProxy.GetInstance();
        Wallet.Gain(GameConstants.CURRENCY_TYPE_BLUE_DIAMOND, 500, CurrencyObtainPass.GM);
        union.RequestUnionQuit();
        _game.Play(1);
        // Founding makes the player the leader of a union with no other members, which the later
        // count relies on.
        union.ReqCreatUnion("Mine", 1);
        _game.Play(1);
        Tap("UIUnionMainView/Head");
        Tap("Settings");
        Tap("EditCondition");
        _game.Host.Require<Dropdown>("Dropdown_AddCondition").Index = 1;
        _game.Host.Require<Dropdown>("Dropdown_LevelCondition").Index = 1;
        Tap("Ok");
        Assert.Equal((1, 1), (union.baseInfo.AddCondition, union.baseInfo.LevelCondition));
        Views.Close<UIUnionSettingView>();

        // Half an hour gives someone time to apply; Agree needs an application to act on.
        _game.Skip(TimeSpan.FromMinutes(30));
        _game.Play(1);
        Tap("Applications");
        Tap("Agree");
        Views.Close<UIUnionApplyView>();
        _game.Play(1);
        // The founder and the accepted applicant make 2.
        Assert.Equal(2, union.playerList.Count);
        // The order matters, since each of these widgets is reached through the view opened by the
        // one before.
        foreach (var step in new[] { "UIUnionInfoView/Manage", "UIUnionMembersView/Manage", "MakeSecLeader", "UIUnionAppointView/Confirm" })
        {
            Tap(step);
        }

        Tap("UIUnionSubAppointView/Confirm");
        Assert.Equal((1, false), (union.GetJobCount(), Views.PanelIsOpen<UIUnionAppointView>()));
    }

    [Fact]
    public void AMessageIsHeldOnce_AFailedOneCanBeSentAgain_AndLeavingEmptiesTheChat()
    {
        var chat = ChatProxy.GetInstance();
        Tap("UIUnionMainView/Chat");
        _game.Host.Require<TextField>("Input").Value = "Hello";
        _game.Network.Overrides[nameof(CT_SendChatMessageReq)] = TestNetwork.Refusal;
        Tap("Send");
        // Send becomes usable again when the failed attempt is over. The text must still be in the
        // field, because the second tap sends it as it stands.
        _game.Until(() => _game.Host.Require<Button>("Send").Interactable);
        Assert.Equal("Hello", _game.Host.Require<TextField>("Input").Value);
        Assert.DoesNotContain(_game.Host.Logged, static entry => entry.Text.Contains("SUCCESS"));
        _game.Network.Overrides.Clear();
        var sounds = new List<string>();
        Mixer.Current.Started.Add(clip => sounds.Add(clip.Name));
        Tap("Send");
        // A whole interval passes so that the sent message also has the chance to come back from
        // the server. One sound and one Text entry show that it was not added twice.
        _game.Play(ChatProxy.REQUEST_INTERVAL);
        Assert.Single(sounds, "chat-pop");
        Assert.Equal(
            [ChatMsgType.NewMemberJoined, ChatMsgType.Text],
            chat.UnionChatRecord.Where(message => message.IsOwn).Select(message => message.chatMsgType));

        MSG_SYSTEM_QUIT.Post();
        _game.Restart();
        // Fetched again because the restart replaces the running game. The message is checked
        // before the union is entered, so it has to come from what was kept.
        chat = ChatProxy.GetInstance();
        Assert.Contains(chat.UnionChatRecord, message => message is { IsOwn: true, Words: "Hello", sentPlayerInfo.NickName.Length: > 0 });
        UnionProxy.GetInstance().Enter();
        _game.Until(Views.PanelIsOpen<UIUnionMainView>);
        chat.OpenChatView();

        UnionProxy.GetInstance().RequestUnionQuit();
        _game.Play(1);

        Assert.Empty(chat.UnionChatRecord);
        Assert.Equal((false, false), (Views.PanelIsOpen<UIChatView>(), Views.PanelIsOpen<UIUnionMainView>()));
    }

    [Fact]
    public void TheLastDrumAndAWordToTheLeaderWakeTheBigOne_WhichCanThenBeAttacked()
    {
        // One short of the threshold, so that a single tap on Sign is enough to reach it.
        SetDrums(UnionBossProxy.LimitBossNeedExp - 1);
        Tap("UIUnionMainView/Boss");
        Tap("limitTab");

        Tap("SignPage/Sign");
        Tap("Wake");
        _game.Skip(TimeSpan.FromMinutes(1));
        _game.Until(Bosses.IsEnterBossState);
        _game.Play(1);

        Tap("UIUnionBossView/Attack");
        Assert.True(Views.PanelIsOpen<UIUnionBossChooseRoleView>());
        // Tells the big one apart from the ordinary boss, whose fight is chosen on the same view.
        Assert.Same(UnionTableDatas.LimitBossInfoTable, Bosses.GetCurrentBattleBossInfoTable());
    }

    [Fact]
    public void TheBossScreenShowsTheUnionsNewDayInTheMiddleOfThePlayersOwn()
    {
        Player.GetInstance().Data.Timezone = -5;
        _game.Restart();
        // Moves the clock to 23:00 UTC on the following day: at 10:00 it skips 37 hours. With the
        // player's offset of -5 that is 18:00, far from the player's own midnight.
        _game.Skip(TimeSpan.FromHours(47) - _game.Host.Clock.UtcNow.TimeOfDay);
        _game.Play(3);
        SetDrums(0);
        UIManagerExtension.CloseAllViewsWithoutDefaultMainViews();
        // SetDrums changed the server only, so the view is opened with a fresh request for the
        // boss's state.
        UIUnionBossView.Show(limitBoss: true, needReqBossInfo: true);
        _game.Play(1);
        Tap("SignPage/Sign");
        var (today, boss) = (TimeHelper.Today, Bosses.UnionBossData!.BossConfigID);
        Assert.False(CanDrum());

        // Now it is midnight UTC but 19:00 for the player. Today must stay the same while drumming
        // becomes possible again and the boss changes.
        _game.Skip(TimeSpan.FromHours(1));
        _game.Play(2.5);
        Assert.Equal((today, true), (TimeHelper.Today, CanDrum()));
        Assert.NotEqual(boss, Bosses.UnionBossData!.BossConfigID);

        bool CanDrum() => _game.Host.Require<Button>("SignPage/Sign").Interactable;
    }

    [Fact]
    public void ADearDrummingWhoseAnswerGotLostIsPaidOnce()
    {
        Wallet.Gain(UnionBossProxy.VipSignCostID, 500, CurrencyObtainPass.GM);
        var before = Wallet.GetNumber(UnionBossProxy.VipSignCostID);
        Tap("UIUnionMainView/Boss");
        Tap("limitTab");
        _game.Network.Overrides["signinboss"] = TestNetwork.LostAnswer;
        Tap("VipSign");
        // A second paid request right after the lost answer: the price may be taken only once, and
        // the button must end up disabled.
        Bosses.ReqSign(VipSign: true, static _ => { });
        _game.Play(1);

        Assert.Equal(before - UnionBossProxy.VipSignCostNum, Wallet.GetNumber(UnionBossProxy.VipSignCostID));
        Assert.False(_game.Host.Require<Button>("VipSign").Interactable);
    }

    [Fact]
    public void AJoinWhoseAnswerGotLostStillLeadsIntoTheHall()
    {
        var union = UnionProxy.GetInstance();
        union.RequestUnionQuit();
        _game.Play(1);
        union.Enter();
        _game.Until(Views.PanelIsOpen<UIUnionAddView>);
        // The client is not told that it joined. The hall has to open within five seconds without
        // another request by the test.
        _game.Network.Overrides["autojoinunion"] = TestNetwork.LostAnswer;
        union.ReqQuickAddUnion();
        _game.Until(Views.PanelIsOpen<UIUnionMainView>, "the hall", limitSeconds: 5);
    }

    [Fact]
    public void FoundingAndRenamingArePaidOnlyWhenTheServerAgrees()
    {
        const int BlueDiamonds = 1064;
        var union = UnionProxy.GetInstance();
        Wallet.Gain(BlueDiamonds, 500, CurrencyObtainPass.GM);
        var before = Wallet.GetNumber(BlueDiamonds);
        // Founding costs 100, the first rename nothing and the last one 50, hence the 150 below.
        // Both attempts at "Nap Patrol" are refused and must cost nothing.
        Action[] steps =
        [
            union.RequestUnionQuit,
            () => union.ReqCreatUnion("Nap Patrol", 1),
            () => union.ReqCreatUnion("Mine", 1),
            () => union.SetName("Free rename"),
            () => union.SetName("Nap Patrol"),
            () =>
            {
                // The flag's answer comes first, and still shows the old name.
                union.SetIcon(2);
                union.SetName("Paid rename");
            },
        ];

        foreach (var step in steps)
        {
            step();
            // Each step gets a second to be answered before the next begins; the last step alone
            // sends two requests together.
            _game.Play(1);
        }

        Assert.Equal(("Paid rename", before - 150), (union.baseInfo.Name, Wallet.GetNumber(BlueDiamonds)));
    }

    [Fact]
    public void AUnionWhoseAnswerGotLostIsPaidForOnce_AndItsHallOpens()
    {
        const int BlueDiamonds = 1064;
        var union = UnionProxy.GetInstance();
        Wallet.Gain(BlueDiamonds, 500, CurrencyObtainPass.GM);
        var before = Wallet.GetNumber(BlueDiamonds);
        union.RequestUnionQuit();
        _game.Play(1);
        Tap("FloorUnion");
        _game.Network.Overrides["createunion"] = TestNetwork.LostAnswer;
        // The trailing space is deliberate: the name must come out as "Mine".
        union.ReqCreatUnion("Mine ", 1);
        _game.Until(Views.PanelIsOpen<UIUnionMainView>);
        _game.Play(1);
        Assert.Equal(("Mine", before - 100), (union.baseInfo.Name, Wallet.GetNumber(BlueDiamonds)));

        _game.Network.Overrides["modunionnotice"] = TestNetwork.LostAnswer;
        // Every answer to a rename is lost. The first is free, the second costs 50, and asking for
        // the same name again adds nothing: 100 + 50 = 150.
        foreach (var name in new[] { "Free rename", "Paid rename", "Paid rename" })
        {
            union.SetName(name);
            _game.Play(1);
        }

        Assert.Equal(("Paid rename", before - 150), (union.baseInfo.Name, Wallet.GetNumber(BlueDiamonds)));
    }

    /// <summary>
    /// Each row pairs a setting with its own input field and the key of the toast expected when
    /// only spaces are typed.
    /// </summary>
    [Theory]
    [InlineData(UnionSettingType.Name, "In_Name", "联盟创建提示key1")]
    [InlineData(UnionSettingType.Notice, "In_Notice", "rest_write")]
    public void SpacesAreNeitherANameNorANotice(UnionSettingType setting, string field, string reason)
    {
        Views.Open<UIUnionSubSettingView>(new UIUnionSubSettingModel(setting));
        _game.Play(1);
        Tap($"UIUnionSubSettingView/{field}");
        _game.Host.Type("  ");
        _game.Toasts.Clear();
        Tap("UIUnionSubSettingView/Ok");
        Assert.Equal([Localization.Format(reason)], _game.Toasts);
        // The view stays open so that the player can correct the text.
        Assert.True(Views.PanelIsOpen<UIUnionSubSettingView>());
    }

    /// <summary>
    /// Files the request on the server in the name of the first member who is not the player, so
    /// the union needs a second member. The client sees it at its next chat request.
    /// </summary>
    private void AnotherMemberAsksForHelp()
    {
        var (backend, now) = (_game.Network.Backend, TimeHelper.GetTimeStamp_UTC());
        backend.Get<Server.Unions.UnionHall>().AsMember(long.Parse(User.UserID), (union, _) =>
        {
            var asker = union.Members.First(member => $"{member.UserId}" != User.UserID);
            backend.Get<Server.Unions.UnionDeeds>().AskForHelp(union, asker, 10101, now + 9000, now);
            return "";
        });
    }

    /// <summary>
    /// Builds a request of the player's own for the research now running, so one must have been
    /// started. The helpers are numbered apart: helps of 2 gives "0" and "1".
    /// </summary>
    private static UnionTechUpgradeInfo Request(string id, int helps)
    {
        var message = new ChatMessageInfo
        {
            key = id,
            messageType = (int)ChatMsgType.UnionTechUpgrade,
            senderPlayer = new ChatPlayerInfo { uid = User.UserID },
        };
        return new UnionTechUpgradeInfo(new UnionChatMsgInfo(message), new UnionHelpItem
        {
            TechId = UnionTechProxy.GetInstance().Running!.SubID,
            EndTime = UIUnionTechTools.GetEndTime(),
            HelpTimes = [.. Enumerable.Range(0, helps).Select(helper => $"{helper}")],
        });
    }

    /// <summary>
    /// Dismisses the player on the server and saves, without telling the client. The player must
    /// still be in a union when it is called.
    /// </summary>
    private void SendAway()
    {
        var (hall, store) = (_game.Network.Backend.Get<Server.Unions.UnionHall>(), _game.Network.Backend.Get<Server.Unions.UnionStore>());
        var userId = long.Parse(User.UserID);
        var union = hall.OwnUnion(userId)!;
        store.Dismiss(union, union.Member(userId)!);
        store.Save(union);
    }

    /// <summary>
    /// Runs onAllowed only if the attack is granted, possibly much later when an owed report has to
    /// be settled first. A refusal passes silently.
    /// </summary>
    private static void Attack(Action onAllowed) => Bosses.ReqAttackBoss(Bosses.UnionBossData!.BossConfigID, 0, isAllowed =>
    {
        if (isAllowed)
        {
            onAllowed();
        }
    });

    /// <summary>
    /// Leaves a report owed without playing a fight: the attack is allowed, then its result is sent
    /// and answered with an empty object. The override stays in place, so the caller decides when
    /// the server answers properly.
    /// </summary>
    private void FightWithoutAnswer()
    {
        _game.Network.Overrides["challengeboss"] = TestNetwork.Reply("{}");
        var boss = Bosses.UnionBossData!.BossConfigID;
        var result = UnionBossProxy.ResultOf(boss, false, 5, null);
        Attack(() => Bosses.SendBattleResult(boss, false, result, static () => { }));
        _game.Play(1);
    }

    /// <summary>
    /// Goes through the real views but puts the team into the list directly instead of tapping
    /// roles. Order counts, as the first role fights first. It returns once the battle view is
    /// open.
    /// </summary>
    private void StartFight(params int[] team)
    {
        Tap("UIUnionMainView/Boss");
        Tap("UIUnionBossView/Attack");
        Views.GetPanelView<UIUnionBossChooseRoleView>().Team.AddRange(team);
        Tap("Save");
        _game.Until(Views.PanelIsOpen<UIUnionBossBattleView>);
    }

    /// <summary>
    /// Leaves the player outside any union, with enough diamonds and a name filled in, so that a
    /// tap on Found is all that remains.
    /// </summary>
    private void PrepareToFound()
    {
        Wallet.Gain(GameConstants.CURRENCY_TYPE_BLUE_DIAMOND, 500, CurrencyObtainPass.GM);
        UnionProxy.GetInstance().RequestUnionQuit();
        _game.Play(1);
        Tap("FloorUnion");
        Tap("createTab");
        _game.Host.Require<TextField>("NameField").Value = "Mine";
    }

    private void Tap(string widget) => _game.TapInTurn(widget);

    /// <summary>Puts the big one to sleep, with so much noise about it.</summary>
    private void SetDrums(int noise)
    {
        var backend = _game.Network.Backend;
        var union = backend.Get<Server.Unions.UnionHall>().OwnUnion(long.Parse(User.UserID))!;
        (union.Bosses.SignExp, union.Bosses.LimitShield) = (noise, 0);
        // Without saving, the new noise and the emptied shield would not be stored. The client
        // must ask for the boss's state afterwards to see them.
        backend.Get<Server.Unions.UnionStore>().Save(union);
    }
}
