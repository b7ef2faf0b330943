/*
 * Tests how the main line moves from area to area and level to level: wins, defeats, loops, boss
 * calls, timers, pauses, land changes and restarts. Most tests place the player with StandOn, fell
 * defenders or the hero through the LevelTest helpers, or post the message that the game would
 * send, and then compare the level, the furthest level and the mode. A recorder set up after
 * StandOn misses the first area's preparation, which is why the expected area lists start at 1.
 */
using static Game.Config.GameConstants;

namespace Game.Tests;

public sealed class LevelFlowTests : LevelTest
{
    /// <summary>
    /// The last level of the first land; LandEnd + 1 opens the next one.
    /// </summary>
    private const int LandEnd = First + 39;

    /// <summary>
    /// Read anew on each use, because it depends on the current level. Area indexes start at 0, so
    /// the count of street areas is also the index of the boss area.
    /// </summary>
    private static int BossArea => Helper.CurrentRealAreaCount;

    [Fact]
    public void LeftAloneTheGameWinsItsFirstLevelsAndEarnsGold()
    {
        // Nobody fells defenders or protects the hero here: the game has to win three levels
        // unaided within the limit.
        Game.Until(() => Helper.CurrentEpisodeIDOfMainType == First + 3, "level 4", limitSeconds: 180);

        Assert.True(Wallet.GetOperationCount(CURRENCY_TYPE_GOLD).GreaterThanZero);
        Assert.Equal("", string.Join('\n', Game.Host.Logged));
    }

    [Fact]
    public void ALevelSkipsItsTeleportAndEachWinCounts()
    {
        StandOn(First + 4);
        var areas = new List<int>();
        MSG_LEVEL_STAGE_PREPARE.Listen(SingletonManager.GameScope, _ => areas.Add(Helper.AreaData!.index));

        UntilNextLevel(winning: true);
        // Area 0 was prepared before the listener was there. Area 3, the teleport, is missing, and
        // the closing 0 already belongs to the next level.
        Assert.Equal([1, 2, 4, 0], areas);
        Assert.Equal((First + 5, First + 5, 1), (Helper.CurrentEpisodeID, Helper.MaxEpisodeIDOfMainType, Passes(First + 4)));

        StandOn(First + 4);
        UntilNextLevel(winning: true);
        Assert.Equal(2, Passes(First + 4));
    }

    /// <summary>
    /// A defeat in the street goes back one level, as area 3 of First + 12 does, while area 5 of
    /// the same level stays there. The very first level has none before it. The last level of a
    /// land and the first of the next repeat themselves too.
    /// </summary>
    [Theory]
    [InlineData(First + 12, 3, First + 11)]
    [InlineData(First + 12, 5, First + 12)]
    [InlineData(First, 0, First)]
    [InlineData(LandEnd, 1, LandEnd)]
    [InlineData(LandEnd + 1, 1, LandEnd + 1)]
    public void ADefeatLoopsTheLevelOrTheOneBeforeIt(int level, int area, int looped)
    {
        StandOn(level);
        // The hero must not fall in earnest, so that the posted judgement is the one that decides
        // the level.
        MakeHeroSafe();
        FightIn(area);

        UntilNextLevel(() => MSG_LEVEL_JUDGE.Post(level, LEVEL_ARE_JUDGE_FAIL, LEVEL_ARE_JUDGE_FAIL_REASON_ROLE_KILLED));

        // Only the current level may drop back; the furthest level stays where the player had got
        // to.
        Assert.Equal((looped, level, LEVEL_MODEL_LOOP), Standing);
        Assert.True(Game.IsShown("UIChallengeFailedView"));
    }

    [Fact]
    public void ALoopRepeatsItsStreetUntilTheBossIsCalled()
    {
        StandOn(First + 1, LEVEL_MODEL_LOOP);
        var areas = new List<int>();
        MSG_LEVEL_STAGE_PREPARE.Listen(SingletonManager.GameScope, _ => areas.Add(Helper.AreaData!.index));
        WinUntil(() => areas.Count == 5, "a second round");
        // After area 3 the loop returns to 0 and leaves the boss out.
        Assert.Equal([1, 2, 3, 0, 1], areas);

        // The team is still on its way to the next stretch, where the button rests.
        WinUntil(() => areas.Count == 6, "the next stretch");
        Game.Tap("UILevelMsgView/Boss");
        Game.Until(() => Helper.AreaData?.type == AreaTypeEnum.Boss, "the boss", limitSeconds: 10);
        Game.Play(3);

        // Calling the boss also ends the loop: the mode is back to sequence, so the win below
        // leads on to First + 2. The rounds of the loop counted as no pass.
        Assert.Equal((AreaTypeEnum.Boss, LEVEL_MODEL_SEQUENCE), (Helper.AreaData!.type, Helper.CurrentEpisodeMode));
        Assert.Equal(0, Passes(First + 1));
        UntilNextLevel(winning: true);
        Assert.Equal(First + 2, Helper.CurrentEpisodeID);
    }

    /// <summary>
    /// The frames set how far the second area's preparation has got when the boss is called: not a
    /// step further, one frame, or well under way.
    /// </summary>
    [Theory]
    [InlineData(0)]
    [InlineData(1)]
    [InlineData(20)]
    public void CallingTheBossWhileAnAreaPreparesLeavesNoDefenderBehind(int frames)
    {
        StandOn(First + 1, LEVEL_MODEL_LOOP);
        WinUntil(() => Helper.AreaData!.index == 1, "the second area");
        Game.Host.Step(frames);

        MSG_LEVEL_LAUNCH_CHALLENGE.Post();
        // Gives defenders that were still being prepared time to turn up, so that a late one would
        // be counted.
        Game.Play(5);

        Assert.Equal(0, Units.GetCount(SPRITE_TYPE_BUILDING_NORMAL));
        Assert.Single(Units.GetMonsters(), unit => unit.IsBoss);
    }

    [Fact]
    public void OfTwoBossesTheSecondComesWhenTheFirstIsBeaten()
    {
        var pair = LevelTableDataCenter.GetInstance().Levels.Values.First(level => level.levelResName == "double-trouble-5");
        StandOn(pair.levelID, LEVEL_MODEL_LOOP);
        MakeHeroSafe();
        MSG_LEVEL_LAUNCH_CHALLENGE.Post();
        var judged = Record<int>((scope, add) => MSG_LEVEL_JUDGE.Listen(scope, (_, _, reason) => add(reason)));
        List<int> bosses = [];
        for (var i = 0; i < 2; i++)
        {
            // Skips a boss that is still falling, or the first one could be taken for the second.
            Game.Until(() => Units.GetMonsters().Any(unit => unit is { IsBoss: true, IsDying: false }), "a boss");
            Game.Play(3);
            // The level must stay undecided while a boss stands, which for the second round means
            // that felling the first did not win it.
            Assert.Empty(judged);
            bosses.Add(Assert.Single(Units.GetMonsters(), unit => unit is { IsBoss: true, IsDying: false }).TableId);
            FellDefenders();
        }

        Game.Until(() => judged.Count > 0, "the end");
        Assert.Equal([51002, 51001], bosses);
        Assert.Equal(LEVEL_ARE_JUDGE_SUCCESS_REASON_WIPEDOUT, judged[0]);
    }

    /// <summary>
    /// The boss fight must end by its own limit, which lies between 25 and 32 seconds after the
    /// call. After 25 seconds the level is 45 seconds old and a leftover street timer would have
    /// struck; after 7 more, exactly one timeout is heard.
    /// </summary>
    [Fact]
    public void TheTimerOfAStreetThatWasLeftDoesNotEndTheBossFight()
    {
        var race = LevelTableDataCenter.GetInstance().Levels.Values.First(level => level.levelResName == "sleigh-race-1");
        StandOn(race.levelID, LEVEL_MODEL_LOOP);
        MakeHeroSafe();
        var reasons = Record<int>((scope, add) => MSG_LEVEL_JUDGE.Listen(scope, (_, _, reason) => add(reason)));
        Game.Play(20);

        MSG_LEVEL_LAUNCH_CHALLENGE.Post();
        Game.Play(25);
        Assert.Empty(reasons);

        Game.Play(7);
        Assert.Equal([LEVEL_ARE_JUDGE_FAIL_REASON_TIMEOUT], reasons);
    }

    [Fact]
    public void TheTimerOfABossWaitsWhileTheLevelIsPaused()
    {
        var race = LevelTableDataCenter.GetInstance().Levels.Values.First(level => level.levelResName == "sleigh-race-1");
        StandOn(race.levelID, LEVEL_MODEL_LOOP);
        MakeHeroSafe();
        var reasons = Record<int>((scope, add) => MSG_LEVEL_JUDGE.Listen(scope, (_, _, reason) => add(reason)));
        MSG_LEVEL_LAUNCH_CHALLENGE.Post();
        Game.Play(20);

        ShowToys(true);
        // If the pause counted, the boss would have used 20 + 15 + 5 = 40 seconds by the next
        // check and timed out. Without it only about 25 have run, and the last 7 take it past its
        // limit.
        Game.Play(15);
        ShowToys(false);
        Game.Play(5);
        Assert.Empty(reasons);

        Game.Play(7);
        Assert.Equal([LEVEL_ARE_JUDGE_FAIL_REASON_TIMEOUT], reasons);
    }

    [Fact]
    public void RolesTakeOverInTurnAndAllStandUpAgainForTheBoss()
    {
        RoleProxy.GetInstance().AddOneRole(107, notify: false);
        MSG_LEVEL_GOTO_EPISODE_SEQUENTIAL.Post(First, [100, 107]);
        FightIn(0);

        FellHero();
        Game.Play(1.5);
        Assert.Equal((107, false), (Hero.TableId, Hero.IsDying));

        // Role 100 fell in the street but leads again at the boss, and the count of 1 shows that
        // 107 has left the field.
        FightIn(BossArea);
        Assert.Equal(100, Hero.TableId);
        Assert.Equal(1, Units.GetCount(SPRITE_TYPE_BIOLOGY_ROLE));
        FellHero();
        Game.Play(1.5);
        // The level is lost only when the second role falls too. UntilNextLevel listens before it
        // fells him, so it cannot miss the start of the loop.
        UntilNextLevel(FellHero);
        Assert.Equal(LEVEL_MODEL_LOOP, Helper.CurrentEpisodeMode);
    }

    [Theory]
    [InlineData(100)]
    [InlineData(212)]
    public void AFarewellSkillGoesToAsManyHeirsAsItsRowSays(int fallen)
    {
        List<int> team = [fallen, 101, 102, 103, 104];
        team.ForEach(role => RoleProxy.GetInstance().AddOneRole(role, notify: false));
        var roles = SystemsManager.GetInstance().roleSystem;
        const int FarewellLevel = 18;
        // Full experience of level 17 puts the role at level 18. The value is written straight
        // into the data, so OnRoleChanged has to follow before the skill is looked up.
        roles.ProxyLogic.GetRoleItemData(fallen)!.RoleExp = roles.LadderOf(fallen).Level(FarewellLevel - 1)!.maxExpOfThisLevel;
        roles.OnRoleChanged();
        roles.GetRoleDeathSkillIDWithLevel(fallen, out var farewell, out _, out var times);
        // Keeps the heir's table ID for the farewell skill and 0 for other skills, which are
        // filtered out below.
        var heirs = Record<int>((scope, add) => MSG_HUD_ASSEMBLE_DEATH_SKILL.Listen(scope, (unit, _, skill) =>
            add(skill == farewell ? Units.GetSprite(unit)!.TableId : 0)));
        MSG_LEVEL_GOTO_EPISODE_SEQUENTIAL.Post(First + 30, team);
        FightIn(0);

        foreach (var next in team.Skip(1))
        {
            FellHero();
            Game.Until(() => Hero.TableId == next, "the next role");
        }

        // Four roles follow the fallen one, so at most 3 heirs leaves at least one who must get
        // nothing. With times at 2, the heirs would be 101 and 102 in that order.
        Assert.InRange(times, 1, team.Count - 2);
        Assert.Equal(team.Skip(1).Take(times), heirs.Where(role => role != 0));

        // The call for the boss brings everybody back, and so does what they leave behind.
        heirs.Clear();
        FightIn(BossArea);
        FellHero();
        Game.Until(() => Hero.TableId == team[1], "the next role");
        Assert.Contains(team[1], heirs);
    }

    [Fact]
    public void AHeroWhoFallsWithTheLastDefenderDoesNotLeaveTheStreetEmpty()
    {
        FightIn(0);
        Game.Play(1.2);

        // Both fall with no frame between them, so the level has to deal with a cleared area and a
        // fallen hero at once.
        FellDefenders();
        FellHero();

        UntilNextLevel(winning: true);
        Assert.False(Hero.IsDying);
    }

    [Fact]
    public void ASettledLevelIsNotJudgedAgain()
    {
        var judged = Record<int>((scope, add) => MSG_EPISODE_JUDGE.Listen(scope, (_, judge) => add(judge)));
        WinUntil(() => judged.Count > 0, "the win");

        // The defeat is posted after the win and before the next level. It must neither add a
        // second judgement nor send the player into a loop.
        UntilNextLevel(() => MSG_LEVEL_JUDGE.Post(First, LEVEL_ARE_JUDGE_FAIL, LEVEL_ARE_JUDGE_FAIL_REASON_TIMEOUT));

        Assert.Equal([LEVEL_ARE_JUDGE_SUCCESS], judged);
        Assert.Equal((First + 1, LEVEL_MODEL_SEQUENCE), (Helper.CurrentEpisodeID, Helper.CurrentEpisodeMode));
    }

    /// <summary>
    /// Requests are summed up: two pauses and one resume leave one pause in force, and a second
    /// resume lifts it. A resume that comes first cancels the pause after it.
    /// </summary>
    [Theory]
    [InlineData(new[] { true, true, false }, true)]
    [InlineData(new[] { true, true, false, false }, false)]
    [InlineData(new[] { false, true }, false)]
    public void EveryPauseNeedsItsOwnResume(bool[] requests, bool isPaused)
    {
        var stages = Record<int>((scope, add) => MSG_LEVEL_STAGE_UPDATE.Listen(scope, (_, stage) => add(stage)));
        Array.ForEach(requests, MSG_EPISODE_PAUSE.Post);

        Game.Play(3);

        // The pause is seen by its effect: while it holds, the fight does not commence within the
        // 3 seconds.
        Assert.Equal(isPaused, !stages.Contains(LEVEL_ARE_STAGE_COMMENCES));
    }

    [Theory]
    [InlineData("screen")]
    [InlineData("guide")]
    public void APauseOfAWonLevelCostsTheNextLevelNone(string asker)
    {
        // Ask is bound to one LevelPause instance, so the pause and its release below come from
        // the same asker.
        Action<bool> ask = asker == "screen" ? ShowToys : new LevelPause().Ask;
        MakeHeroSafe();
        WinUntil(() => Passes(First) > 0, "the win");

        UntilNextLevel(() => ask(true));
        var carriedOver = IsPaused;
        // The release comes after the level that was paused has gone. If it were counted against
        // the new level, it would cancel the next pause, and pausedAgain would be false.
        ask(false);
        Game.Play(0.5);
        ShowToys(true);
        var pausedAgain = IsPaused;
        ShowToys(false);

        Assert.Equal((false, true, false), (carriedOver, pausedAgain, IsPaused));
    }

    [Fact]
    public void AMinimisedGamePlaysOnInSilenceAlsoAfterTheComputerSlept()
    {
        MakeHeroSafe();
        Stage.SetHidden(true);
        // Pausing and resuming stands for the computer's sleep. The resume must not bring the
        // sound back while the game is still hidden, nor may hiding stop the fight.
        Stage.SetPaused(true);
        Stage.SetPaused(false);
        WinUntil(() => Passes(First) > 0, "the win");
        Assert.True(Mixer.Current.Paused);

        Stage.SetHidden(false);
        Assert.False(Mixer.Current.Paused);
    }

    [Fact]
    public void TheEndOfALandLoopsUntilThePlayerMovesOn()
    {
        StandOn(LandEnd);
        MakeHeroSafe();
        UntilNextLevel(winning: true);
        // The win neither moves the player on nor raises the furthest level; the mode turns to
        // loop until the next land is chosen.
        Assert.Equal((LandEnd, LandEnd, LEVEL_MODEL_LOOP), Standing);

        FightIn(0);
        UIManagerExtension.CloseAllViewsWithoutDefaultMainViews();
        Game.Play(0.5);
        Game.Tap("UILevelMsgView/NextLand");
        Assert.Equal(LEVEL_TYPE_ANNIHILATION, LevelCatalogue.TypeOf(Helper.CurrentEpisodeID));
        var judged = Record<int>((scope, add) => MSG_EPISODE_JUDGE.Listen(scope, (_, judge) => add(judge)));
        // The passage between lands judges itself a success once its show time is over, without a
        // defender being felled.
        Game.Play(AnnihilationCache.ShowTime + 0.2);
        Assert.Equal([LEVEL_ARE_JUDGE_SUCCESS], judged);

        MSG_LEVEL_LAUNCH_NEW_CHAPTER.Post(AnnihilationCache.GetInstance().ChangeLandTaskData.Next);
        Assert.Equal((LandEnd + 1, LandEnd + 1, LEVEL_MODEL_SEQUENCE), Standing);

        // The new land's first pause must count.
        TestGame.PauseFight();
        Game.Play(3);
        Assert.Equal(0, Units.GetCount(SPRITE_TYPE_CAMP_ENEMY));
    }

    [Fact]
    public void TheVeryLastLevelLoopsForGoodWithoutAButton()
    {
        var last = LevelCatalogue.Lands.GetAllMaxLevelID()[^1];
        StandOn(last);
        MakeHeroSafe();

        UntilNextLevel(winning: true);
        FightIn(1);

        Assert.Equal(last, Helper.CurrentEpisodeID);
        Assert.False(Game.IsShown("UILevelMsgView/NextLand") || Game.IsShown("UILevelMsgView/Boss"));
        Assert.Equal("Last land cleared!", Game.Host.Require<Label>("UILevelMsgView/Name").Text);
    }

    [Fact]
    public void ASaveThatNamesARemovedLevelStartsAtTheFirst()
    {
        Game.Expect("CurrentEpisodeIDOfMainType[777]");
        // No level has this ID, so the restart cannot resume there and falls back to the first
        // level.
        LevelData.GetInstance().CurrentEpisodeIDOfMainType = 777;
        Game.Play(1);

        Game.Restart();

        Assert.Equal(First, Helper.CurrentEpisodeID);
    }

    [Fact]
    public void PartnersComeAndGoWhileTheLevelRuns()
    {
        FightIn(0);
        var partners = SystemsManager.Current.Partner;

        MSG_PARTNER_PRESENT.Post(0, partners.Find(3001)!);
        MSG_PARTNER_REPLACE.Post(0, partners.Find(3002)!);
        // The replacement takes effect at once, without a frame in between, and Single proves that
        // partner 3001 left the slot.
        Assert.Equal(3002, Assert.Single(Units.GetAllSprites(), unit => unit is PartnerSprite).TableId);

        MSG_PARTNER_RECALL.Post(0);
        Assert.Equal(0, Units.GetCount(SPRITE_TYPE_BIOLOGY_PARTNER));
    }

    /// <summary>
    /// A restart before the win repeats the level with no pass. From the reward on, the win is
    /// already counted and the restart begins at the next level.
    /// </summary>
    [Theory]
    [InlineData("fight", 0)]
    [InlineData("boss", 0)]
    [InlineData("reward", 1)]
    [InlineData("show", 1)]
    [InlineData("level change", 1)]
    public void ClosingTheGameInAnyPhaseLosesNoWinAndCountsNoneTwice(string phase, int wins)
    {
        const int level = First + 7;
        StandOn(level);
        MakeHeroSafe();
        WinUntil(
            () => phase switch
            {
                "fight" => Helper.AreaData?.index == 1,
                "boss" => Units.GetMonsters().Any(unit => unit.IsBoss),
                "level change" => Helper.LevelReminder.HadReminded(level + 1),
                _ => Passes(level) > 0,
            },
            phase);
        // "reward" and "show" share the last arm above and differ only by this second: the one
        // closes at the moment of the win, the other during what follows.
        Game.Play(phase == "show" ? 1 : 0);
        var gold = Wallet.GetOperationCount(CURRENCY_TYPE_GOLD);

        Game.Restart();

        Assert.Equal((level + wins, wins), (Helper.CurrentEpisodeID, Passes(level)));
        // Leaves a thousandth of tolerance, so that a rounding difference in the stored gold does
        // not count as a loss.
        Assert.True(Wallet.GetOperationCount(CURRENCY_TYPE_GOLD) >= gold * (OperationData)0.999f);
        MakeHeroSafe();
        // With the win already kept this returns at once; otherwise the level is won now. Either
        // way exactly one pass must result.
        WinUntil(() => Passes(level) > 0, "the win");
        Assert.Equal(1, Passes(level));
    }

    private static (int Level, int Furthest, int Mode) Standing =>
        (Helper.CurrentEpisodeID, Helper.MaxEpisodeIDOfMainType, Helper.CurrentEpisodeMode);

    private static bool IsPaused => Scheduler.Scheduler.GetInstance().IsLevelPaused;

    /// <summary>
    /// Opening the view pauses the level at once, so callers may read IsPaused straight away.
    /// Closing needs half a second of play before the pause is lifted.
    /// </summary>
    private void ShowToys(bool isShown)
    {
        if (isShown)
        {
            UIManager.GetInstance().Open<UIToyView>();
            return;
        }

        UIManager.GetInstance().Close<UIToyView>();
        Game.Play(0.5);
    }

    private static int Passes(int levelID) => Helper.LevelReminder.PassCount(levelID);
}
