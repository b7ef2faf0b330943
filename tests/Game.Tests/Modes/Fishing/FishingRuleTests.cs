/*
 * Checks the rules of fishing in a light game by calling systems and proxies directly, without
 * tapping widgets. The constructor seeds the random numbers and starts tasks, orders, ponds and
 * the kernel before a test runs. Fish drives the kernel through time in small steps, while Catch
 * only announces catches so that tasks count them. State lives in singletons, so a test reads its
 * results from the same proxies that the rules write to.
 */
using Game.Modes.Fishing;
using static Game.Modes.Fishing.FishingPhase;
using static Game.Config.GameConstants;

namespace Game.Tests;

public sealed class FishingRuleTests : IDisposable
{
    /// <summary>
    /// These are row ids in the config tables, so the weights, prices and counts expected below
    /// change when those rows do.
    /// </summary>
    private const int Minnow = 2900111;
    private const int BigFish = 2900115;
    private const int BaitedFish = 2900116;
    private const int Boot = 2900903;
    private const int Fly = 2900012;
    private const int SmallFishOrder = 3000001;
    private const int Jelly = 2900114;
    private const int JellyOrder = 3000201;

    private readonly TestGame _game = TestGame.Light();

    public FishingRuleTests()
    {
        // A fixed seed repeats the same draws on each run, which keeps the tests that count random
        // catches stable.
        Rng.Seed(7);
        TaskSystem.GetInstance().Init();
        FishDailyTaskSystem.Init();
        FishPondSystem.Init();
        FisheryProxy.ActiveAllTask();
        // Called for its effect alone: the kernel has to exist before a test posts a message that
        // it should hear.
        GameServer.GetInstance().GetFishingKernelWrapper();
        FishPhysicalAutoIncrease.Update();
    }

    private static FishingKernel Kernel => GameServer.GetInstance().GetFishingKernelWrapper();

    private static FishingResultProxy Result => FishingResultProxy.GetInstance();

    private static FishProxy Boat => FishProxy.GetInstance();

    private static FishPondProxy Ponds => FishPondProxy.GetInstance();

    private static FishRestaurantProxy Larder => FishRestaurantProxy.GetInstance();

    private static FishbowlProxy Tank => FishbowlProxy.GetInstance();

    private static long Pearls => Wallet.GetNumber(CURRENCY_TYPE_FISH_PEARL);

    public void Dispose() => _game.Dispose();

    /// <summary>
    /// An exclamation mark follows a phase that began without success. A kept catch stops at Show,
    /// while a lost one runs through the remaining phases unsuccessfully and returns to Idle. In
    /// the last case BreakFree still succeeds, because the fish gets away only in
    /// BreakFreeViolently.
    /// </summary>
    [Theory]
    [InlineData(Minnow, 0, null, "Wait SetHook BreakFree CatchResult Show")]
    [InlineData(Minnow, 1, null, "Wait SetHook BreakFree BreakFreeViolently CatchResult Show")]
    [InlineData(BigFish, 0, BreakFree, "Wait SetHook! BreakFree! CatchResult! Show! Idle")]
    [InlineData(BigFish, 0, BreakFreeViolently, "Wait SetHook! BreakFree BreakFreeViolently! CatchResult! Show! Idle")]
    public void TheOutcomeOfACastDecidesItsPhases(int item, int tag, FishingPhase? escape, string expected)
    {
        MSG_FISHING_CLICK_MAIN_VIEW.Post();
        // One step as long as the idle phase gets the cast going. The outcome is then overwritten
        // by the test, and the listener is attached afterwards, so the recorded phases start at
        // Wait.
        Kernel.Update(FishingConstant.TIME_ILDE_PHASE);
        Result.CatchItem(item, 1000, tag);
        if (escape != null)
        {
            Result.CatchNothing(escape.Value);
        }

        var phases = new List<string>();
        MSG_FISHING_BEGIN_PHASE.Listen(SingletonManager.UserScope, (phase, success, _) => phases.Add($"{phase}{(success ? "" : "!")}"));

        Fish(seconds: 30);

        Assert.Equal(expected, string.Join(' ', phases));
    }

    [Fact]
    public void AutoFishingFillsTheHoldAndStops()
    {
        // The first voyage is instant, so the boat is at the pond at once and auto fishing can
        // fill its hold.
        Boat.Start(Ponds.Current);
        MSG_FISHING_AUTO_PLAY_SWITCH.Post(true);

        Fish(seconds: 600);

        // Auto fishing has to switch itself off when the hold is full, with no further fish left
        // waiting on the hook.
        Assert.Equal((FishProxy.GetBoatLimitCount(), false, false), (Boat.Hold.Count, Result.IsAutoPlay, Result.IsItemOnHook));
        Assert.All(Boat.Hold, fish => Assert.InRange(fish.Length, fish.Item.Shortest, fish.Item.Longest));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void AutoFishingLeavesWhatItWasAskedToStopForOnTheHook(bool isChosen)
    {
        var choices = FishingAutoPlayProxy.GetInstance();
        // The two cases stop for different reasons: either for an item that is new to the book,
        // or, with that switched off, for any fish of the pond because all of them are chosen.
        choices.Data.IsConcernIllustration = !isChosen;
        Array.ForEach(isChosen ? Ponds.Current.Fishes : [], choices.ChangeItemID);
        MSG_FISHING_AUTO_PLAY_SWITCH.Post(true);

        Fish(seconds: 120);

        // The kernel rests in Show with the fish unclaimed, yet the book already lists it.
        Assert.Equal((Show, false), (Kernel.Phase, Result.IsAutoPlay));
        Assert.True(FishingIllustrationProxy.GetInstance().HasItem(Result.Item.ID));
    }

    [Fact]
    public void TheRarestFishNeedsItsBaitWhichRunsOut()
    {
        var bait = FishBaitProxy.GetInstance();
        // If the fish could bite at all, 300 draws would be expected to show it; without bait none
        // of them may.
        bool Bites() => Enumerable.Range(0, 300).Any(_ => CatchDecision.RandomItem().ID == BaitedFish);
        // The player owns none of this bait yet, so switching to it must not bring the fish.
        FishBaitSystem.SwitchFishBait(Rows<FishBaitTableData>.Get(Fly));
        Assert.False(Bites());

        bait.AddFishBaitCount(Fly, 1);
        FishBaitSystem.SwitchFishBait(Rows<FishBaitTableData>.Get(Fly));
        // Measured while the bait is on, so that the difference below is the bait's own share of
        // 0.15.
        var skill = FishingAttributeFormula.GetAdjustBigFishRate();
        Assert.True(Bites());

        // Using up the only piece puts the default bait back on, and the bonus goes with it.
        FishBaitSystem.ConsumeFishBait(1);
        Assert.True(bait.Current.IsDefault);
        Assert.Equal(skill - 0.15f, FishingAttributeFormula.GetAdjustBigFishRate(), precision: 4);
    }

    /// <summary>
    /// The cases sit on the edges of the bands: a minnow weighs 260 up to 29 casts, 200 from 30 to
    /// 100 inclusive, and 180 from 101.
    /// </summary>
    [Theory]
    [InlineData(Minnow, 29, 260)]
    [InlineData(Minnow, 30, 200)]
    [InlineData(Minnow, 100, 200)]
    [InlineData(Minnow, 101, 180)]
    [InlineData(Boot, 50, 36)]
    public void TheWeightOfAnItemFollowsTheCastsMade(int item, int casts, int weight) =>
        Assert.Equal(weight, CatchDecision.WeightOf(FishingItemTableData.Get(item), casts));

    [Fact]
    public void CastsGoOnUntilAnotherPlayerLogsIn()
    {
        var casts = Kernel;
        // Kernel asks the server anew on each read, so this shows that one kernel is kept for the
        // player until ChangeUser.
        Assert.Same(casts, Kernel);
        SingletonManager.ChangeUser();
        Assert.NotSame(casts, Kernel);
    }

    /// <summary>
    /// The middle of the range is a share of 0.32. For 1000 draws the standard deviation is then
    /// about 15, so 50 to either side leaves room for chance but not for a wrong weight.
    /// </summary>
    [Fact]
    public void ItemsBiteByTheirWeights() =>
        Assert.InRange(Enumerable.Range(0, 1000).Count(_ => CatchDecision.RandomItem().ID == Minnow), 270, 370);

    [Fact]
    public void OnlyTheFirstVoyageIsInstantAndNoFishIsLostBetweenTwo()
    {
        Assert.False(Boat.Start(DataCenter.FishingLevelsConfigData.Data[2]));
        Boat.Start(Ponds.Current);
        Assert.True(Boat.IsAtPond);
        Boat.AddFish(new CaughtFish(Minnow, 10));
        Boat.GoHome();

        Boat.Start(Ponds.Current);

        // The second voyage takes 45 seconds, and SkipTime is refused because the 15 blue diamonds
        // are only given afterwards. The fish of the first voyage is already in the larder.
        Assert.Equal((45, 15, false), (Boat.SecondsLeft, Boat.GetSkipCost(), Boat.SkipTime()));
        Assert.Single(Larder.Fishes);
        Give(CURRENCY_TYPE_BLUE_DIAMOND, 15);
        Assert.True(Boat.SkipTime() && Boat.IsAtPond);

        Boat.GoHome();
        Boat.Start(Ponds.Current);
        (Boat.Data.StartTime, Boat.Data.ArrivalTime) = (long.MaxValue / 2, long.MaxValue / 2);
        // With departure and arrival both far in the future, as after a clock that was put back,
        // the boat must count as arrived instead of sailing without end.
        Assert.True(Boat.IsAtPond);
    }

    [Fact]
    public void APondOpensWhenItsLastTaskIsDoneHoweverLongAfterTheFirst()
    {
        Catch(Minnow, times: 20);
        // Starting the pond system again between the two tasks must neither open the pond early
        // nor forget the task that is done.
        FishPondSystem.Init();
        Assert.False(Ponds.IsUnlocked(2));

        Catch(BigFish, times: 2);

        Assert.Equal((true, false), (Ponds.IsUnlocked(2), Ponds.IsUnlocked(3)));
    }

    [Fact]
    public void TackleClimbsItsLevelsAndNeedsItsTaskForTheNextTier()
    {
        var rod = TackleEntity.Of(TackleType.Rod);
        Assert.False(rod.Upgrade());
        Give(CURRENCY_TYPE_FISH_PEARL, 10_000);
        // Twelve tries give nine climbs. Pearls remain for the purchases below, so it is the top
        // of the tier that stops the rod.
        Assert.Equal(9, Enumerable.Range(0, 12).Count(_ => rod.Upgrade()));
        // Pearls alone do not open the next tier: the task is still undone. BreakThrough returns
        // false, so Reforge is really called as well.
        Assert.False(rod.BreakThrough() || rod.Reforge());

        Catch(Minnow, times: 20);
        var pearls = Balance(CURRENCY_TYPE_FISH_PEARL);
        Assert.True(rod.BreakThrough());
        // The new tier starts again at level 1 and costs 150 pearls.
        Assert.Equal((2, 1, 150), (rod.Table.Quality, rod.Level, pearls - Balance(CURRENCY_TYPE_FISH_PEARL)));

        // Four climbs take the rod from level 1 to 5, where the reforge that was refused in the
        // first tier is accepted.
        Assert.Equal(4, Enumerable.Range(0, 4).Count(_ => rod.Upgrade()));
        var plain = rod.Bonuses.ToList();
        pearls = Balance(CURRENCY_TYPE_FISH_PEARL);
        Assert.True(rod.Reforge());
        Assert.Equal(60, pearls - Balance(CURRENCY_TYPE_FISH_PEARL));
        // Rolled bonuses wait here without effect until ReplaceReforge adds them behind the plain
        // ones and empties the list.
        var rolled = rod.PendingReforges;
        Assert.Equal(plain, rod.Bonuses);
        Assert.True(rod.ReplaceReforge());
        Assert.Equal([.. plain, .. rolled], rod.Bonuses);
        Assert.Empty(rod.PendingReforges);
    }

    [Fact]
    public void AMealTakesTheBestFishAndPaysOnce()
    {
        Array.ForEach([8f, 16f, 15f], length => Larder.Push2Store(new CaughtFish(Minnow, length)));
        List<FishPlate> plates = [new(FishingGroup.SmallFish), new(FishingGroup.SmallFish)];

        var sold = 0;
        // Adds up the pearls named in the sale messages, to be compared with what the wallet
        // really received.
        MSG_FISHING_SELL_ITEM.Listen(SingletonManager.GameScope, (_, _, pearls) => sold += pearls);

        FishRestaurantSystem.AutoLoad(plates);

        // The tuple is evaluated from left to right: the first feeding pays 29, the second finds
        // the same plates already paid and gives 0, and only then is the wallet read. The fish of
        // 16 and 15 are gone and the one of 8 stays.
        Assert.Equal((29, 0, 29), (FishRestaurantSystem.Feeding(plates), FishRestaurantSystem.Feeding(plates), Pearls));
        Assert.Equal(Pearls, sold);
        Assert.Equal(8, Assert.Single(Larder.Fishes).Length);
    }

    [Fact]
    public void AnOrderWithoutOddsAsksForTwoPlates()
    {
        // An order row whose odds are all zero gives the draw nothing to choose from, and the
        // result must still be two plates.
        TableRows.Add("fish_order", 99, "Number=99 Fish_min=0 Fish1=0 Fish2=0 Fish3=0 Fish4=0");

        Assert.Equal(2, FishRestaurantSystem.CheckOrder().Count);
    }

    [Fact]
    public void TheAquariumGivesByLengthAndSwapsWithoutTouchingOtherFish()
    {
        var (tank, bonus) = (FishbowlSystem.Current, FishingItemTableData.Get(BigFish).Attributes[0]);
        Larder.Push2Store(new CaughtFish(BigFish, 70));
        // CatchItem takes hundredths of the length that a CaughtFish carries: 14000 here is the
        // 140 found in the larder at the end.
        Result.CatchItem(BigFish, 14000, FishingConstant.FISHING_FISH_TAG_KING);

        tank.AddFromHook(null);
        Assert.Equal($"{bonus.Number * 300:F2}%", FishbowlSystem.GetTotalAttribute()[0].Value);
        Assert.NotNull(tank.GetAttributeFormulaParameters(bonus.Mark.Key.RoleType, bonus.Mark.Key.AttributeID, null));

        // This minnow stays on the hook to the end, to show that moves between larder and aquarium
        // leave it alone.
        Result.CatchItem(Minnow, 900, 0);
        // With no fish named for replacement and no place free, the king must stay where it is.
        tank.AddFromStore(Larder.Fishes.Single(), replaced: null);
        Assert.True(Tank.Fishes.Single().Read().IsKing);

        tank.AddFromStore(Larder.Fishes.Single(), Tank.Fishes.Single());
        Assert.Equal((70, 140, true), (Tank.Fishes.Single().Length, Larder.Fishes.Single().Length, Result.IsItemOnHook));
    }

    [Fact]
    public void APageOfTheBookGivesItsBonusOnceItIsFull()
    {
        var page = DataCenter.FishingIllustrationsConfigData.Illustrations.First();
        bool IsGiven() => FishbowlSystem.Current.ParametersDic.ContainsKey(page.Attributes[0].Mark.Key);
        // Adds the whole page except its first item, so that the bonus hangs on one missing entry.
        Array.ForEach(page.ItemIDs[1..], id => FishingIllustrationProxy.GetInstance().AddItem(id));
        Assert.False(IsGiven());

        FishingIllustrationProxy.GetInstance().AddItem(page.ItemIDs[0]);

        Assert.True(IsGiven());
    }

    [Fact]
    public void TheAquariumGrowsAfterItsStepsAndItsTime()
    {
        Give(CURRENCY_TYPE_FISH_PEARL, 1000);
        FishbowlSystem.Upgrade();
        // The upgrade asked for above, before a step was bought, must not have started: the steps
        // can still be bought, and of nine tries only as many succeed as the level requires.
        Assert.Equal(Tank.Level.Strengthen, Enumerable.Range(0, 9).Count(_ => FishbowlSystem.BuyProgress()));

        FishbowlSystem.Upgrade();
        FishbowlSystem.UpdateTime();
        // The steps are paid but the time is not over, so the aquarium is still at level 1 and
        // finishing it now would cost 5.
        Assert.Equal((1, 5), (Tank.Level.ID, Tank.GetSkipCost()));

        Give(CURRENCY_TYPE_FISH_ACCELERATOR_CARD, 5);
        // Three cards are offered but one covers the time left, so only one of the five is taken.
        FishbowlSystem.ReduceByTicket(3);
        Assert.Equal(4, Balance(CURRENCY_TYPE_FISH_ACCELERATOR_CARD));
        FishbowlSystem.UpdateTime();
        Assert.Equal((2, 0, false), (Tank.Level.ID, Tank.Data.Progress, Tank.Data.Upgrading));
    }

    [Fact]
    public void SnacksAddUpTheirTimeAndEndTogether()
    {
        var food = FishingFoodProxy.GetInstance();
        food.AddBuff();
        food.AddBuff();
        Assert.Equal((2400, 2), (food.SecondsLeft, food.Bonuses.Count()));

        // Skips the whole added time. Both bonuses end together, and the next snack begins again
        // with the first one instead of adding a third.
        _game.Skip(TimeSpan.FromSeconds(2400));
        food.AddBuff();

        Assert.Equal(FishingAttribute.FISH_KING, Assert.Single(food.Bonuses).Key);
    }

    [Fact]
    public void OrdersAreDistinctAndSwappedForACard()
    {
        var slots = FishDailyTaskProxy.GetInstance().Data.ActiveTaskIDs;
        Assert.Equal(3, FishDailyTaskSystem.Orders.Distinct().Count());
        var first = slots[0];

        Assert.False(FishDailyTaskSystem.ResetSingle(0));
        Give(CURRENCY_TYPE_FISH_ORDER_TASK_REFRESH_CARD, 1);
        Assert.True(FishDailyTaskSystem.ResetSingle(0));

        // The slots are read from the live store, so this sees the new order; the one given away
        // must not turn up in another slot either.
        Assert.False(slots.ContainsValue(first));
    }

    [Fact]
    public void NoCardIsTakenWhileNoOtherOrderCanBeDrawn()
    {
        const int Unknown = 1;
        var store = FishDailyTaskProxy.GetInstance().Data;
        // Leaves one real order and an id that must not count as a choice, so there is nothing to
        // swap to.
        store.UnlockedTaskIDs.Clear();
        store.UnlockedTaskIDs.Add(SmallFishOrder);
        store.UnlockedTaskIDs.Add(Unknown);
        MSG_FISHDAILY_REFRESH.Post();
        Give(CURRENCY_TYPE_FISH_ORDER_TASK_REFRESH_CARD, 1);
        Give(CURRENCY_TYPE_FISH_ORDER_TASK_RESET_CARD, 1);

        Assert.False(FishDailyTaskSystem.ResetSingle(0));
        // ResetAll is meant for finished orders, so the order is marked as collected first. The
        // refusal then comes from the lack of another order, and both cards are kept.
        AllTaskProxy.GetInstance().ExchangeTaskStatus(FishDailyTaskSystem.Module, SmallFishOrder, TaskStatusEnum.Collected);
        Assert.True(FishDailyTaskSystem.AllActivedTaskIsCompleted());
        Assert.False(FishDailyTaskSystem.ResetAll());

        Assert.Equal(
            (1, 1),
            (Wallet.GetNumber(CURRENCY_TYPE_FISH_ORDER_TASK_REFRESH_CARD), Wallet.GetNumber(CURRENCY_TYPE_FISH_ORDER_TASK_RESET_CARD)));
    }

    [Fact]
    public void ANewDayBringsOrdersThatTakeACatchAtOnce()
    {
        var store = FishDailyTaskProxy.GetInstance().Data;
        store.UnlockedTaskIDs.Clear();
        store.UnlockedTaskIDs.Add(SmallFishOrder);
        store.NoMoreRemaindersToday_all = true;

        MSG_FISHDAILY_REFRESH.Post();

        // The refresh only empties the slots and clears the flag. The check for the minnow
        // therefore has to draw the orders itself before it can answer.
        Assert.Equal((0, false), (store.ActiveTaskIDs.Count(), store.NoMoreRemaindersToday_all));
        Assert.True(FishDailyTaskSystem.IsEnableSubmitFish(FishingItemTableData.Get(Minnow)));
    }

    [Fact]
    public void AnOrderForOneKindTakesNoOther()
    {
        var store = FishDailyTaskProxy.GetInstance().Data;
        store.UnlockedTaskIDs.Clear();
        store.UnlockedTaskIDs.Add(JellyOrder);
        MSG_FISHDAILY_REFRESH.Post();

        // The minnow goes first and stays on the hook; the jelly then takes its place there and is
        // accepted.
        Assert.Equal((false, true), (HandIn(Minnow), HandIn(Jelly)));

        static bool HandIn(int item)
        {
            FishingResultProxy.GetInstance().CatchItem(item, 2000, FishingConstant.FISHING_FISH_TAG_NONE);
            FishDailyTaskSystem.SubmitFish();
            // A catch counts as handed in only if it has left the hook and has also fulfilled the
            // order.
            return !FishingResultProxy.GetInstance().IsItemOnHook
                && TaskSystem.GetInstance().TaskCheckFunction.Check(JellyOrder, FishDailyTaskSystem.Module);
        }
    }

    private static void Fish(int seconds)
    {
        // Steps of 0.1 seconds, so 30 seconds are 300 updates and the phases can follow one
        // another as they do in play.
        for (var step = 0; step < seconds * 10; step++)
        {
            Kernel.Update(0.1f);
        }
    }

    private static void Catch(int item, int times)
    {
        for (var count = 0; count < times; count++)
        {
            // Only the message is sent: hook and hold stay as they are, and just the listeners,
            // such as the tasks, learn of the catch.
            MSG_FISHING_GET_ITEM.Post(item, 10, 0, 1);
        }

        // Gives the tasks a turn to take in the catches before the caller looks at what they
        // unlocked.
        TaskSystem.GetInstance().Update(deltaTime: 1);
    }
}
