/*
 * Tests what surrounds a level fight: double speed, the clock, drops, boxes, the defeat window
 * with its advice, and level records. Each test brings the game singletons into a state, by direct
 * calls or by posting messages, then lets time pass with Game.Play, Game.Until or Game.Skip before
 * it reads state or screen text. Recorders hear only what is sent after they are set up, so they
 * come before the step under test. Constants such as First and moves such as StandOn and FightIn
 * come from LevelTest.
 */
using static Game.Config.GameConstants;

namespace Game.Tests;

public sealed class LevelExtrasTests : LevelTest
{
    private static DoubleSpeedCombatSystem Speed => DoubleSpeedCombatSystem.GetInstance();

    [Fact]
    public void DoubleSpeedOutlastsARestartYieldsToShowsAndEndsOnTime()
    {
        Assert.True(Speed.EnableAdvertiseDouble());
        var duration = Speed.EffectiveDuration;
        Game.Play(1);

        // The time away counts against the duration. One second was played and all but 100 were
        // spent away, so about 99 are left, which the Skip of 100 below uses up.
        Game.Restart(away: TimeSpan.FromSeconds(duration - 100));
        Assert.Equal(DoubleTimeScale, Time.Scale);

        Speed.AddAnnihilationScale();
        Assert.Equal(1, Time.Scale);
        Speed.RemoveAnnihilationScale();
        // Counting starts after the annihilation scale is gone, so the 2 expected below covers
        // only what is sent from the start of the effect until it is over.
        var changes = 0;
        MSG_DOUBLE_SPEED_COMBAT_ENTER.Listen(SingletonManager.GameScope, () => changes++);
        // A scale of 0 is asked for, yet 0.05 is read back, so time still creeps on and the effect
        // can run out.
        Speed.AddEffectScale(0, null, 1);
        Assert.Equal(0.05f, Time.Scale);
        Game.Play(2);
        Assert.Equal((DoubleTimeScale, 2), (Time.Scale, changes));

        var left = Record<int>((scope, add) => MSG_DOUBLE_SPEED_COMBAT_TIMER.Listen(scope, seconds => add(seconds)));
        Game.Skip(TimeSpan.FromSeconds(100));
        Assert.Equal((1, 0), (Time.Scale, left[^1]));
    }

    [Fact]
    public void TheSpeedButtonSpendsTheFreeOfferAndDoesNothingWhileTheSpeedRuns()
    {
        var store = DoubleSpeedCombatProxy.GetInstance();
        TestGame.PauseFight();
        SystemManagement.Report(SystemConditionType.LEVEL_COMPLETE, First + 13);
        Game.Play(2);

        Game.Tap(nameof(UIDoubleSpeedEntryView));
        Game.Play(0.4);
        Game.Tap("UIVideoPopupView/Free");
        var start = store.InForceTime;
        // These seconds make a restart visible: if the second tap started the speed anew,
        // InForceTime would move away from the value kept in start.
        Game.Play(3);
        Game.Tap(nameof(UIDoubleSpeedEntryView));

        // Spending the free offer leaves FreeTimes at -1, not at 0. The play count of 0 below
        // shows that no video was charged for it.
        Assert.Equal((DoubleTimeScale, -1, start), (Time.Scale, store.FreeTimes, store.InForceTime));
        Assert.Equal(0, AdProxy.GetInstance().AllPlayTimes);
    }

    [Fact]
    public void TheClockShowsWhicheverLimitEndsFirst()
    {
        StandOn(First + 5);
        MSG_LEVEL_LAUNCH_CHALLENGE.Post();
        Game.Until(() => Game.IsShown("UILevelMsgView/ClockText"), "the boss's own time");

        // The level has 9.5 seconds left, less than the boss's own time, and the text rounds this
        // down to 09S. A single step follows, so that hardly any time passes before the text is
        // read.
        MSG_LEVEL_CD_TIMER.Post(9.5f, 75);
        Game.Host.Step();
        Assert.Equal("09S", Game.TextOf("UILevelMsgView/ClockText"));

        // Now the level has 60 seconds left and the boss's own time ends first. A text that starts
        // with 2 cannot come from the 60 just posted.
        MSG_LEVEL_CD_TIMER.Post(60, 75);
        Game.Play(0.2);
        Assert.StartsWith("2", Game.TextOf("UILevelMsgView/ClockText"));
    }

    [Fact]
    public void TheSpeedButtonRestsOnceTheDaysVideosAreUsedUp()
    {
        SystemManagement.Report(SystemConditionType.LEVEL_COMPLETE, First + 13);
        // The free offer has to go first, because it needs no video and would keep the button
        // usable after the videos are used up.
        DoubleSpeedCombatProxy.GetInstance().UseFreeTime();
        while (!AdProxy.GetInstance().ReachUpperLimit_TodayPlayTimes(DoubleSpeedCombatSystem.AdID))
        {
            AdProxy.GetInstance().PlayAdOnceTime(DoubleSpeedCombatSystem.AdID);
        }

        Game.Play(2);
        Assert.False(Game.Host.Require<EntranceButton>(nameof(UIDoubleSpeedEntryView)).Face.Interactable);
    }

    [Fact]
    public void OnlyTheGoldOfBeatenDefendersIsReportedForALevel()
    {
        TestGame.PauseFight();
        // This gold comes from the shop while the fight is paused, so entering the level again
        // below must not report it.
        Wallet.Gain(CURRENCY_TYPE_GOLD, (OperationData)5000f, CurrencyObtainPass.商店);
        StandOn(First);
        Assert.DoesNotContain(Game.Events, sent => sent.Name == "LevelGold");

        UntilNextLevel(winning: true);

        // Single also fails if the level is reported twice. The event carries the level that was
        // won, not the one that has begun since.
        Assert.Equal(First, Game.Events.Single(sent => sent.Name == "LevelGold").Parameters["levelgold_level"]);
    }

    /// <summary>
    /// Each buff adds half of the plain attack and lasts more than 100 but at most 200 seconds.
    /// Drops at 0 and 100 seconds give 1 + 0.5 + 0.5 = 2 (multiplying would give 2.25), then 1.5 at
    /// 200 seconds, when only the second is left, and the plain value at 300.
    /// </summary>
    [Fact]
    public void DropBuffsAddUpAndEndOneByOne()
    {
        var plain = Attack;
        var buff = new DropResultItem(DropContentItemType.Buff, 1, 1);
        // In loop mode the level repeats its street, so the 300 seconds pass without a move to
        // another level.
        StandOn(First, LEVEL_MODEL_LOOP);

        DropSystem.GetInstance().DropItem(buff, CurrencyObtainPass.GM);
        Game.Play(100);
        DropSystem.GetInstance().DropItem(buff, CurrencyObtainPass.GM);
        Assert.Equal(2, (Attack / plain).ToFloat(), 2);
        Game.Play(100);
        Assert.Equal(1.5, (Attack / plain).ToFloat(), 2);
        Game.Play(100);
        Assert.Equal(plain, Attack);
    }

    [Fact]
    public void BoxesAreCountedWhenClaimedAndStopAtTheDailyLimit()
    {
        var boxes = FloatageSystem.GetInstance();
        TestGame.PauseFight();
        SystemManagement.Report(SystemConditionType.LEVEL_COMPLETE, First + 24);
        var box = UIManager.GetInstance().GetPanelView<UIFloatageView>().Ui.Box;
        // Leaves room for exactly one more claim today, so the single video below reaches the
        // limit.
        boxes.Data.RewardCount = BaseConfig.Int(32) - 1;

        Game.Until(() => box.IsPresent, "a box", 200);
        Game.Until(() => !box.IsPresent, "the box to leave");
        Game.Until(() => box.IsPresent, "another box", 200);
        // The first box left unclaimed and the second has only just come, so neither is counted
        // yet.
        Assert.Equal(0, boxes.GetHistoryCount());
        Game.Play(1.5);
        Game.WatchVideo("UIFloatageView/Box");
        Assert.Equal((1, false), (boxes.GetHistoryCount(), boxes.HaveCount()));
        // RunUntil answers false when the time is up, where Until would fail the test. The limit
        // is the same 200 that was enough for a box in the waits above.
        Assert.False(Game.Host.RunUntil(() => box.IsPresent, 200));

        Game.Skip(TimeSpan.FromDays(1));
        Game.Until(() => box.IsPresent, "a box on the next day", 200);
    }

    [Fact]
    public void ABoxPaysTheAmountThatItsOfferShows() => Assert.All(Rows<FloatageEntity>.All, box =>
    {
        Assert.NotNull(box.DescribeAmount());
        // Fifty calls must agree: an amount drawn at random on each call would let the offer show
        // one number and the box pay another.
        Assert.Single(Enumerable.Range(0, 50).Select(_ => box.DescribeAmount()).Distinct());
    });

    [Fact]
    public void TheDefeatWindowNamesWhatWasLeftOfTheBossAndCanOnlyBeClosedOnceRead()
    {
        FightIn(Helper.CurrentRealAreaCount);
        var boss = Units.GetMonsters().Single(unit => unit.IsBoss);
        // The verdict is worked out from Hp over HpMax, so 0.18 of the maximum has to read as 18%
        // below.
        boss.Hp = boss.HpMax * (OperationData)0.18f;
        Assert.True(Wallet.TrySpend(CURRENCY_TYPE_GOLD, Wallet.GetOperationCount(CURRENCY_TYPE_GOLD), CurrencyObtainPass.GM));

        FellHero();
        Game.Until(() => Game.IsShown("UIChallengeFailedView"));
        var close = UIManager.GetInstance().GetPanelView<UIChallengeFailedView>().Ui.Frame.CloseButton;

        Assert.Equal("So close! The Landlord had 18% left.", Game.TextOf("Verdict"));
        Assert.Empty(UIManager.GetInstance().GetPanelView<UITipsView>().Shown);
        // The close button is locked when the window appears and works after the 3.5 seconds
        // played below.
        Assert.False(close.Interactable);
        Game.Play(3.5);
        Game.Tap("UIChallengeFailedView/Close");
        Game.Play(0.5);
        Assert.False(Game.IsShown("UIChallengeFailedView"));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void ADefeatInTheStreetIsToldOnlyToWhoeverWatches(bool looksElsewhere)
    {
        FightIn(1);
        if (looksElsewhere)
        {
            UIManager.GetInstance().Open<UISettingView>();
            Game.Play(1);
        }

        var toasts = Record<string>((scope, add) => MSG_UI_TIPSBAR_SHOW.Listen(scope, text => add(text)));
        FellHero();
        Game.Play(3);
        // The sense is turned round: with the settings open the toast must be missing, and without
        // them it must have been heard.
        Assert.Equal(looksElsewhere, !toasts.Contains("Knocked flat!"));
    }

    [Fact]
    public void TheAdviceToGrowPointsAtARowUntilItIsBought()
    {
        TestGame.PauseFight();
        TestWallet.Wallet.TrySpend(CURRENCY_TYPE_GOLD, TestWallet.Wallet.GetBalance(CURRENCY_TYPE_GOLD), CurrencyObtainPass.Default);
        Assert.Equal(0, DefeatAdvice.FindGrowth(SystemsManager.GetInstance().AttributeGrowthSystem));

        // Enough for other attributes, but for none of those that the advice names.
        var growth = SystemsManager.GetInstance().AttributeGrowthSystem;
        int[] named = [COMBAT_ATTRIBUTE_ATTACK_POWER, COMBAT_ATTRIBUTE_HP_MAX, COMBAT_ATTRIBUTE_HP_RECOVERY_SPEED];
        // Sixty more levels make the three named attributes cost more than the 55 gold given next,
        // while others stay affordable.
        Array.ForEach(named, id => growth.ProxyLogic.AddAttributeLVOriginalData(id, 60));
        TestWallet.Give(CURRENCY_TYPE_GOLD, 55);
        // Guards the premise: if nothing else were affordable, the 0 below would only mean that
        // the player is poor, not that the advice ignores other attributes.
        Assert.Contains(growth.AttributeIDs.Except(named), id => growth.GetCurrentIntensifyPrice(id) <= growth.Funds);
        Assert.Equal(0, DefeatAdvice.FindGrowth(growth));

        TestWallet.Give(CURRENCY_TYPE_GOLD, 100000);
        UIChallengeFailedView.Show(LEVEL_TYPE_MAIN);
        Game.Until(() => Game.IsShown("UIChallengeFailedView"));
        Game.Play(1);

        Game.Tap("UIChallengeFailedView/Go");
        Game.Play(1);
        Assert.True(Game.IsShown("Growth101/Hand"));

        Game.Tap("Growth101/Buy");
        Game.Play(0.5);
        Assert.False(Game.IsShown("Growth101/Hand"));
    }

    [Fact]
    public void AdviceIsReadyOnlyWhileItCanBeFollowed()
    {
        var (roles, blessings) = (SystemsManager.GetInstance().roleSystem, SystemsManager.GetInstance().BlessingBuffSystem);
        var (hero, blessing) = (Rows<DefeatAdvice>.Get(202), Rows<DefeatAdvice>.Get(106));
        TestWallet.Give(roles.CurrencyType_Intensify, 10_000);
        Assert.True(hero.IsReady && blessing.IsReady);

        // The work happens in the condition: each call feeds the role once, and the first refusal
        // ends the loop and leaves the hero advice with nothing to offer.
        while (roles.FeedCrystal(roles.ProxyLogic.CurrentRoleID))
        {
        }

        Array.ForEach(blessings.tableDatas.BuffTypes, type => blessings.CollectBuff(type));
        Assert.False(hero.IsReady || blessing.IsReady);

        // Collecting put the blessings on their cooldown. Once it has passed the advice is ready
        // again, until the videos of every blessing type are used up below.
        Game.Skip(TimeSpan.FromSeconds(BlessingBuffSystem.BlessingBuffCD));
        Assert.True(blessing.IsReady);
        foreach (var ad in blessings.tableDatas.BuffTypes.Select(BlessingBuffSystem.GetAdID))
        {
            while (!AdProxy.GetInstance().ReachUpperLimit_TodayPlayTimes(ad))
            {
                AdProxy.GetInstance().PlayAdOnceTime(ad);
            }
        }

        Assert.False(blessing.IsReady);
    }

    /// <summary>
    /// Shelf 11 is for players with fewer than four roles, 12 for those who lack mystics, and 13
    /// for the rest. A sold-out shelf gives way to the next that fits: with 3 roles and 11 sold
    /// out, 12 comes first. Shelf 10 is the default and comes last; when nothing else fits it
    /// stands alone. A soldOut of 0 matches no shelf.
    /// </summary>
    [Theory]
    [InlineData(3, true, 0, 11)]
    [InlineData(3, true, 11, 12)]
    [InlineData(4, true, 0, 12)]
    [InlineData(4, false, 0, 13)]
    [InlineData(4, false, 13, null)]
    public void TheFirstShelfThatFitsThePlayerComesBeforeTheDefaultOne(int roles, bool lacksMystics, int soldOut, int? first)
    {
        TableDatas.LoadCsv(
            "level_defeatwindow",
            "ID,Defeat,DefeatShop,ConditionShelves1,ConditionShelves2,ConditionShelves3,limint_num\n1,101&&999&199,10,11,12,13,2");
        // Adds one role fewer than the number asked for, as the player already owns one: 3 adds
        // 101 and 102.
        for (var role = 101; role < 100 + roles; role++)
        {
            RoleProxy.GetInstance().AddOneRole(role, notify: false);
        }

        var shelves = Enumerable.Range(10, 4).Select(id => $"{id},shop_gift,{(id == soldOut ? 0 : 1400001)}");
        TableDatas.LoadCsv("shop_shelves", "ID,ShopShelvesName,PackageIDs\n" + string.Join('\n', shelves));
        var model = new UIChallengeFailedModel(LEVEL_TYPE_MAIN) { LacksMystics = lacksMystics };

        Assert.Equal(first is { } shelf ? [shelf, 10] : [10], model.FindShelves());
        // The row lists 101&&999&199. The empty entry and 999 yield no advice, and the order of
        // the rest is kept.
        Assert.Equal([101, 199], model.FindAdvice().Select(advice => advice.ID));
    }

    [Fact]
    public void LandsBehindThePlayerCountAsPassedAndOnlyTheLastRunOfALevelIsKept()
    {
        LevelData.GetInstance().AdvanceTo(First + 79);
        LevelRecordProxy.GetInstance().SetLevelRecord(50001, 9, OperationData.Create(5, 9));
        // Both values are lower than in the first record, so finding them after the restart proves
        // that the last run replaces the better one.
        LevelRecordProxy.GetInstance().SetLevelRecord(50001, 2, OperationData.Create(3, 4));

        Game.Restart();

        // First + 39 was never won here, yet counts as passed once because the player stands in a
        // later land. First + 79 is the level the player stands on and counts as not passed.
        Assert.Equal((1, 0), (Helper.LevelReminder.PassCount(First + 39), Helper.LevelReminder.PassCount(First + 79)));
        var record = LevelRecordProxy.GetInstance().GetLevelRecord(50001)!;
        Assert.Equal((2, 4), (record.TreasureCount, record.Record.Power));
    }

    private static OperationData Attack => Player.GetInstance().MainRoleProperty![COMBAT_ATTRIBUTE_ATTACK_POWER];
}
