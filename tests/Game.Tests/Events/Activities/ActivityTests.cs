/*
 * Exercises the activity calendar and the events it runs: the cookie, fish and dungeon parties,
 * the weekly festival, the parade with its shop and grounds, the repeating time windows and the
 * list sent by the server. A test boots a full game or a light one, then either unlocks a system
 * and lets the calendar open its events or forces one with StartNow. It plays through taps or
 * direct calls, and moves time with Skip while the game runs or Restart while it is closed.
 * Results are read from the wallet, the activity's bundle and the proxies' data.
 */
using Game.Events.Activities;
using Game.Modes.Dungeons;
using Game.Modes.Fishing;
using static Game.Meta.ActivityState;

namespace Game.Tests;

public sealed class ActivityTests
{
    private const int Cookie = ActivityCrazyPartyProxy.Cookie;
    private const int SmallOre = 3200001;

    /// <summary>
    /// Fetched anew on every use, so the tests that restart the game read the party's present
    /// instance and not one from before the restart.
    /// </summary>
    private static ActivityCrazyPartyProxy Party => ActivityCrazyPartyProxy.GetInstance();

    private static ActivityFishPartyProxy Fish => ActivityFishPartyProxy.GetInstance();

    private static ActivitySystem Calendar => ActivitySystem.GetInstance();

    /// <summary>
    /// Follows one party through its whole week: locked, playing, cooling down, and playing again
    /// with its cookies and purchases wiped.
    /// </summary>
    [Fact]
    public void APartyIsReachedByTappingDropsCappedCookiesAndStartsAfreshNextWeek()
    {
        using var game = TestGame.Boot();
        // With the system still locked, the ore must not bring any cookies.
        DropSystem.GetInstance().Drop(SmallOre, CurrencyObtainPass.挖矿);
        Assert.Equal(0, Wallet.GetNumber(Cookie));

        game.Unlock(SystemIds.Activities, SystemIds.ActivityShop);
        DropSystem.GetInstance().Drop(SmallOre, CurrencyObtainPass.挖矿);
        Assert.InRange(Wallet.GetNumber(Cookie), 4, 6);
        // The gain is far over the limit, and the balance stops at 600 instead of growing by 9999.
        // Package 102 then takes 100 of it, which leaves the 500 checked below.
        Wallet.Gain(Cookie, 9999, CurrencyObtainPass.挖矿);
        Assert.Equal(600, Wallet.GetNumber(Cookie));

        game.Tap("UIActivityEntryView");
        game.Play(1);
        game.Tap($"Activity{ActivityIds.CookieParty}/Enter");
        game.Play(1);
        game.Tap("Package102/Take");
        Assert.Equal(500, Wallet.GetNumber(Cookie));

        // After 97 hours the party is in its cooldown, and its window, open until now, must have
        // closed by itself.
        game.Skip(TimeSpan.FromHours(97));
        game.Play(2);
        Assert.Equal(CD, Calendar.GetActivityState(ActivityIds.CookieParty));
        Assert.False(UIManager.GetInstance().PanelIsOpen(nameof(UIActivityCrazyPartyView)));

        game.IsGreeted = true;
        // The 97 hours and these four days make 193 hours, which is past the 168 of a week, so the
        // party found on return is a new run.
        game.Restart(away: TimeSpan.FromDays(4));
        Assert.Equal(PLAY, Calendar.GetActivityState(ActivityIds.CookieParty));
        Assert.Equal(0, Wallet.GetNumber(Cookie));
        Assert.Equal(0, ActivityCrazyPartyProxy.GetInstance().GetPackagePurchaseTimes(102));
        TestGame.PauseFight();
        game.Until(UIManager.GetInstance().PanelIsOpen<UIActivityPopupView>, "the party's pop-up");
    }

    /// <summary>
    /// Progress of the festival has to outlive a restart but not the change of week, even when the
    /// same festival comes round again under the same id.
    /// </summary>
    [Fact]
    public void AWeekSurvivesARestartAndTheNextOneHasFreshTasks()
    {
        using var game = TestGame.Boot();
        game.Unlock(SystemIds.ActivityShop);
        var week = Calendar.GetPlayingActivityBundle(ActivityType.WEEKLY)!.activityInfo;
        var task = ActivityWeeklySystem.GetTasks(week).First();
        AllTaskProxy.GetInstance().ExchangeTaskStatus(task.taskModuleEnum, task.taskID, TaskStatusEnum.Completed);
        ActivityWeeklySystem.Collect(task);
        // The second Collect must be refused: the level read after the restart is 10, earned by
        // one task, and it puts exactly one reward within reach.
        ActivityWeeklySystem.Collect(task);
        game.Restart();
        Assert.Equal(10, ActivityWeeklySystem.LevelIn(week));
        Assert.Single(ActivityWeeklySystem.GetRewards(week), reward => ActivityWeeklySystem.CanClaim(week, reward));

        game.Skip(TimeSpan.FromDays(7));
        game.Play(2);

        // The arena and fishing are locked, so the festival follows itself.
        Assert.Equal(week.Id, Calendar.GetPlayingActivityBundle(ActivityType.WEEKLY)!.activityInfo.Id);
        Assert.Equal(0, ActivityWeeklySystem.LevelIn(week));
        // The id has not changed, so a reset that looked only for a new id would leave this task
        // finished; it has to be in progress again.
        Assert.Equal(TaskStatusEnum.Processing, AllTaskProxy.GetInstance().GetTaskStatus(task.taskModuleEnum, task.taskID));
    }

    /// <summary>
    /// The period opened by the unlock is named as the one to point at. Once eleven days away have
    /// ended it, no bundle plays and the name must be empty, not the old one.
    /// </summary>
    [Fact]
    public void OnlyANewlyOpenedPeriodIsTheOneThatAGuidePointsAt()
    {
        using var game = TestGame.Boot();
        game.Unlock(SystemIds.SevenDays);
        Assert.Equal("1", Calendar.TutorialPeriodId);

        game.Restart(away: TimeSpan.FromDays(11));
        Assert.Null(Calendar.GetPlayingActivityBundle(ActivityType.DAY7TASK));
        Assert.Equal("", Calendar.TutorialPeriodId);
    }

    [Fact]
    public void TheShopKeepsItsOfferSellsOnceAndChargesFromTheThirdRefresh()
    {
        using var game = TestGame.Light();
        var bundle = Calendar.StartNow(ActivityIds.Parade);
        // By default this reads the standing offer; only refresh: true asks for a new draw. Two
        // plain reads therefore have to give the same wares.
        string[] Offer(bool refresh = false) => Calendar.RandomWare(bundle, refresh);
        // The ware id is looked up from the present offer, so a purchase names what the slot holds
        // at that moment.
        bool Buy(int slot) => Calendar.BuyWare(bundle, slot, Offer()[slot]);
        Assert.Equal(Offer(), Offer());
        // Refused because no event coins have been given yet.
        Assert.False(Buy(0));

        Give(GameConstants.CURRENCY_TYPE_COIN_IN_ACTIVITY, 1000);
        // Slot 0 sells once and refuses the second attempt, while slot 2 is unaffected by that
        // sale.
        Assert.Equal([true, false, true], new[] { 0, 0, 2 }.Select(Buy));
        for (var i = 0; i < ActivityConfig.SHOP_REFRESH_FREE_COUNT; i++)
        {
            // A refresh takes two steps: RefreshWare admits and counts it, and the read with
            // refresh: true draws the wares. The free ones must succeed without any refresh coins
            // being given.
            Assert.True(Calendar.RefreshWare(bundle));
            Offer(refresh: true);
        }

        Assert.False(Calendar.IsSoldOut(bundle, 0));
        // Slot 2 was bought before the refreshes, and it now offers the second ware on its shelf's
        // list.
        Assert.Equal(ShelvesInfo.Of(ActivityIds.Parade)[2].wareIds[1], Offer()[2]);
        Assert.Equal(ActivityConfig.SHOP_REFRESH_RISE_COST, ActivitySystem.GetRefreshPrice(bundle));
        // Tops the balance up to exactly one price. The first paid refresh then succeeds and the
        // second has nothing left to pay with.
        Give(ActivityConfig.SHOP_REFRESH_COIN_TYPE, ActivityConfig.SHOP_REFRESH_RISE_COST - Balance(ActivityConfig.SHOP_REFRESH_COIN_TYPE));
        Assert.Equal([true, false], new[] { 1, 2 }.Select(_ => Calendar.RefreshWare(bundle)));
    }

    /// <summary>
    /// Covers what a day of the parade remembers: sold slots and the number of entries bought both
    /// survive a restart, and the entry price falls back to its start on the next day.
    /// </summary>
    [Fact]
    public void ASoldWareStaysSoldAndEachFurtherEntryCostsMoreUntilTheNextDay()
    {
        using var game = TestGame.Boot();
        game.Unlock(SystemIds.ActivityShop);
        var bundle = Calendar.StartNow(ActivityIds.Parade);
        Give(GameConstants.CURRENCY_TYPE_COIN_IN_ACTIVITY, 1000);
        Give(GameConstants.CURRENCY_TYPE_DIAMOND, 10000);
        Assert.True(Calendar.BuyWare(bundle, 0, Calendar.RandomWare(bundle, refresh: false)[0]));
        var (first, rise) = (ActivityConfig.TICKET_COST, ActivityConfig.TICKET_RISE_COST);
        // The array only makes two calls; its numbers are not used.
        Assert.Equal([first, first + rise], new[] { 1, 2 }.Select(_ => PriceOfAnEntry()));

        game.Restart();
        // The bundle is fetched again after the restart, since the one held before belongs to the
        // earlier session.
        bundle = Calendar.GetActivityBundle(ActivityIds.Parade)!;
        Assert.False(Calendar.BuyWare(bundle, 0, Calendar.RandomWare(bundle, refresh: false)[0]));
        // The third entry costs the base price plus two rises, which holds only if the two entries
        // from before the restart are still counted.
        Assert.Equal(first + (2 * rise), PriceOfAnEntry());
        game.Skip(TimeSpan.FromDays(1));
        game.Play(2);
        Assert.Equal(first, PriceOfAnEntry());

        // Buys a ticket and returns the drop in diamonds, so the price is measured from what was
        // really paid. The purchase must succeed, or a zero would pass for a price.
        long PriceOfAnEntry()
        {
            var before = Diamonds;
            Assert.True(Calendar.BuyTicket(bundle));
            return before - Diamonds;
        }
    }

    /// <summary>
    /// A hasty second tap on the refresh button must not use up another refresh, so the saved count
    /// is 1 and not 2.
    /// </summary>
    [Fact]
    public void ADoubleTapRefreshesTheShopOnce()
    {
        using var game = TestGame.Boot();
        var bundle = Calendar.StartNow(ActivityIds.Parade);
        UIManager.GetInstance().Open<UIActivityShopView>(new UIActivityModel(bundle));
        game.Play(1);
        game.Host.TapHastily("UIActivityShopView/Panel/Refresh");
        Assert.Equal(1, bundle.activityData.refreshCount);
    }

    /// <summary>
    /// Opening the grounds pays every reward that the score has reached. The second visit finds
    /// them already marked in buyBonusCount and must pay nothing more.
    /// </summary>
    [Fact]
    public void ReachedPointsRewardsArePaidOnceWhenTheGroundsOpen()
    {
        using var game = TestGame.Boot();
        var bundle = Calendar.StartNow(ActivityIds.Parade);
        Give(GameConstants.CURRENCY_TYPE_SCORE_IN_ACTIVITY, 12);
        for (var visit = 0; visit < 2; visit++)
        {
            UIManager.GetInstance().Open<UIActivityPlayView>(new UIActivityModel(bundle));
            game.Play(2);
            UIManager.GetInstance().Close<UIActivityPlayView>();
        }

        // Twelve points reach the first two of the five rewards, and together those bring 50
        // coins; a second payment would show as a 2 here or as 100 coins.
        Assert.Equal([1, 1, 0, 0, 0], bundle.activityData.buyBonusCount);
        Assert.Equal(50, Wallet.GetNumber(GameConstants.CURRENCY_TYPE_COIN_IN_ACTIVITY));
    }

    [Fact]
    public void TheGroundsStopChargingWhenTheDaysKeysArrive()
    {
        using var game = TestGame.Boot();
        var bundle = Calendar.StartNow(ActivityIds.Parade);
        var keys = Calendar.GetTicketId(bundle);
        // Spends every key the event has given, so that the entry is charged in coins when the
        // view opens.
        Wallet.TrySpend(keys, Wallet.GetKeyCount(keys), CurrencyObtainPass.Default);
        UIManager.GetInstance().Open<UIActivityPlayView>(new UIActivityModel(bundle));
        game.Play(1);
        Assert.True(game.IsShown("UIActivityPlayView/Coin"));

        game.Skip(TimeSpan.FromDays(1));
        // The view stays open over the change of day, and has to swap the coin price for the key
        // without being reopened.
        game.Play(2);
        Assert.Equal((true, false), (game.IsShown("UIActivityPlayView/Key"), game.IsShown("UIActivityPlayView/Coin")));
    }

    /// <summary>
    /// The value runs from 0 to 1. It stays at 0 for the low scores, 3 and 6, lies between rewards
    /// at 24 and is full at 40; results are compared to three decimals.
    /// </summary>
    [Theory]
    [InlineData(3, 0)]
    [InlineData(6, 0)]
    [InlineData(24, 0.583)]
    [InlineData(40, 1)]
    public void TheTrackFillsFromRewardToReward(long score, float expected)
    {
        using var game = TestGame.Light();
        Assert.Equal(expected, UIActivityPlayView.TrackValue(BonusInfo.Of(ActivityIds.Parade), score), 3);
    }

    /// <summary>
    /// Dungeon drops stop at each coin's own limit, and a fish reward can be claimed once.
    /// </summary>
    [Fact]
    public void DungeonCoinsAreCappedAndFishRewardsArePaidOnce()
    {
        using var game = TestGame.Boot();
        var (dungeons, fish) = (ActivityCopyPartyProxy.GetInstance(), ActivityFishPartyProxy.GetInstance());
        // Before the party starts, a dungeon adds no items of its own.
        Assert.Empty(dungeons.DropFor(GameConstants.LEVEL_TYPE_DIAMOND).Items);
        Calendar.StartNow(ActivityIds.BalloonParty);
        Calendar.StartNow(ActivityIds.FishParty);

        // Forty rounds are meant to pass every coin limit, so each balance can be compared with
        // its limit exactly. The same loop adds five fish of type 1 and thirty-five of type 2.
        for (var i = 0; i < 40; i++)
        {
            dungeons.DropFor(GameConstants.LEVEL_TYPE_DIAMOND);
            fish.AddFish(i < 5 ? 1 : 2);
        }

        Assert.All(dungeons.CoinLimitDic, coin => Assert.Equal(coin.Value, Wallet.GetNumber(coin.Key)));
        // The first claim of 1 succeeds, its repeat is refused, and 2 is refused although nothing
        // has been claimed there.
        Assert.Equal([true, false, false], new[] { 1, 1, 2 }.Select(fish.ReceiveReward));
    }

    /// <summary>
    /// A catch may end in a task, the tank, the place of another fish, or the store. Each route
    /// must count it for the party once and leave the hook empty.
    /// </summary>
    [Fact]
    public void AFishCountsForThePartyOnceWhereverItGoes()
    {
        const int Minnow = 2900111;
        const int MinnowOrder = 3000001;
        using var game = TestGame.Boot();
        Calendar.StartNow(ActivityIds.FishParty);
        // The order has to be open and the list refreshed before the first catch, which is handed
        // in for it.
        FishDailyTaskProxy.GetInstance().UnlockTask(MinnowOrder);
        MSG_FISHDAILY_REFRESH.Post();
        var (tank, larder) = (FishbowlSystem.Current, FishRestaurantProxy.GetInstance());

        Catch(FishDailyTaskSystem.SubmitFish);
        Catch(() => tank.AddFromHook(null));
        // The tank holds just the fish from the catch before, and that one is passed along with
        // the new catch.
        Catch(() => tank.AddFromHook(FishbowlProxy.GetInstance().Fishes.Single()));
        Catch(() => FishingItemHelper.StowOrSell());
        Assert.Equal((4, false), (Fish.Data.Count, FishingResultProxy.GetInstance().IsItemOnHook));

        FishProxy.GetInstance().AddFishes2RestaurantStore();
        // Moves a fish that has been counted already from the store to the tank, so the party's
        // count must stay at 4.
        tank.AddFromStore(larder.Fishes.Single(), FishbowlProxy.GetInstance().Fishes.Single());
        Assert.Equal(4, Fish.Data.Count);

        // Puts a minnow on the hook and runs the given way of disposing of it at once, so no catch
        // is left over for the next.
        static void Catch(Action dispose)
        {
            FishingResultProxy.GetInstance().CatchItem(Minnow, 900, FishingConstant.FISHING_FISH_TAG_NONE);
            dispose();
        }
    }

    [Fact]
    public void AGateShowsEveryCoinThatThePartyAdds()
    {
        using var game = TestGame.Boot();
        Calendar.StartNow(ActivityIds.BalloonParty);
        DungeonSettlementHelper.GM_Test(GameConstants.LEVEL_TYPE_DIAMOND);
        game.Until(UIManager.GetInstance().PanelIsOpen<UIInfoRewardView>, "the reward");

        var shown = game.Host.Require<Widget>(nameof(UIInfoRewardView)).GetAllBelow<ItemCard>().ConvertAll(card => card.Item!);
        // The first card is not one of the party's coins, so it is skipped; the rest must match
        // the party's list in content and order.
        Assert.Equal([.. ActivityCopyPartyProxy.GetInstance().CoinLimitDic.Keys], shown.Skip(1).Select(item => item.ID));
        // What the window shows has to equal what the wallet received. The comparison with the
        // whole balance works because this game held none of these items before.
        Assert.All(shown, item => Assert.Equal(item.Amount, Wallet.GetBalance(item.ID)));
    }

    /// <summary>
    /// Package 101 is daily and 102 is not. The day may change while the game is closed or while it
    /// runs, and both ways have to reset the first and keep the second.
    /// </summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void APartysDailyPackageComesAgainOnTheNextDayAndTheOthersDoNot(bool isClosed)
    {
        using var game = TestGame.Boot();
        game.Unlock(SystemIds.Activities);
        Calendar.StartNow(ActivityIds.CookieParty);
        Array.ForEach([101, 102], Party.SendPackage);
        if (isClosed)
        {
            game.Restart(TimeSpan.FromDays(1));
        }
        else
        {
            game.Skip(TimeSpan.FromDays(1));
        }

        game.Play(2);
        Assert.Equal((0, 1), (Party.GetPackagePurchaseTimes(101), Party.GetPackagePurchaseTimes(102)));
    }

    /// <summary>
    /// After a short restart a party goes on with its purchases and catches; after an absence
    /// longer than the run, its data must be cleared down to an id of 0.
    /// </summary>
    [Fact]
    public void APartyThatPlaysOnIsResumedAndOneThatEndedWhileAwayIsForgotten()
    {
        using var game = TestGame.Boot();
        game.Unlock(SystemIds.ActivityShop);
        Calendar.StartNow(ActivityIds.FishParty);
        Party.SendPackage(102);
        game.Expect("SendPackage(9)");
        Party.SendPackage(9);
        Fish.AddFish(Fish.UpFishType);
        game.Restart();
        Assert.Equal((1, 1), (Party.GetPackagePurchaseTimes(102), Fish.Data.Count));
        Assert.Equal((int.Parse(ActivityIds.CookieParty), int.Parse(ActivityIds.FishParty)), (Party.Data.Id, Fish.Data.Id));

        // After 100 hours the cookie party is no longer playing, so the id, the purchase count and
        // the cookies obtained are all gone.
        game.Restart(away: TimeSpan.FromHours(100));
        Assert.Equal((0, 0, 0), (Party.Data.Id, Party.GetPackagePurchaseTimes(102), Party.Data.ObtainCookieNumDic.Count()));
    }

    [Fact]
    public void WindowsRepeatAndABlocWarShowsItsResultsBeforeTheNext()
    {
        // The clock is set to a Sunday noon, when the war is over but its results are still on
        // show.
        using var game = TestGame.Light(new DateTimeOffset(2024, 1, 14, 12, 0, 0, TimeSpan.Zero));
        var windows = ActivityTimeProxy.GetInstance();
        const ActivityTimeProxy.ActivityType War = ActivityTimeProxy.ActivityType.BlocWar;

        // With useCloseTime the search also accepts a window whose play has ended but whose
        // closing time has not; without it, the same moment has no current war.
        var ended = windows.GetCurrentActivity(War, useCloseTime: true)!;

        Assert.True(ended.IsInEndCloseTime());
        Assert.Null(windows.GetCurrentActivity(War));
        // The next war starts at the very moment the last one closes, with no gap or overlap.
        Assert.Equal(ended.closeTime, windows.GetNextActivityData(War)!.startTime);
        Assert.Null(windows.GetCurrentActivity(ActivityTimeProxy.ActivityType.Sheep));
        Assert.True(windows.IsActivityInTime(windows.GetCurrentActivity(ActivityTimeProxy.ActivityType.Purchase)!.id));
    }

    /// <summary>
    /// The list arrives over the network, so the test first waits until activity 1 plays, and only
    /// then interferes with the replies.
    /// </summary>
    [Fact]
    public void TheServerSchedulesItsEventAndReportsAnEndedRunOnce()
    {
        using var game = TestGame.Boot(new DateTimeOffset(2024, 1, 3, 0, 0, 0, TimeSpan.Zero));
        var list = ServerActivitySystem.GetInstance();
        game.Until(() => list.GetActivityState(1) == PLAY, "the server's list");
        var cleared = new List<int>();
        MSG_SERVER_ACTIVITY_CLEAR_DATA.Listen(SingletonManager.UserScope, cleared.Add);

        // An empty reply must not wipe the schedule already held: the activity has to play on.
        game.Network.Overrides["activeinfo"] = TestNetwork.Reply("{}");
        list.RequestData();
        game.Play(1);
        Assert.Equal(PLAY, list.GetActivityState(1));

        game.Network.Overrides.Clear();
        game.Skip(TimeSpan.FromDays(7));
        // Asks twice after the run has ended. The clear message must come once, for id 1, and the
        // following run is already playing.
        for (var i = 0; i < 2; i++)
        {
            list.RequestData();
            game.Play(3);
        }

        Assert.Equal([1], cleared);
        Assert.Equal(PLAY, list.GetActivityState(1));
    }
}
