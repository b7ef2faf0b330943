/*
 * Runs the alternating stomp and sheep events on a booted game whose start date decides which one
 * is on. The tests move the clock, restart, tap or call the event's proxies, and then check
 * records, balances and the entries on the main screen. Boot and ClearStreet prepare that screen
 * and also serve the sheep game tests. Pop-ups have to be cleared after boots, restarts and
 * purchases, because they would cover the next element to tap.
 */
using Game.Events.PurchaseEvents;
using Game.Events.Sheep;
using Game.Events.Stomp;
using static Game.Config.GameConstants;

namespace Game.Tests;

public sealed class PurchaseEventTests
{
    /// <summary>The first noon of a monster stomp; a sheep event follows a week later.</summary>
    public static readonly DateTimeOffset StompWeek = new(2026, 1, 12, 12, 0, 0, TimeSpan.Zero);

    private static MonsterStompEvent Stomp => MonsterStompEvent.Current;

    /// <summary>
    /// Opens the purchase events and clears their first pop-ups. The caller owns the returned game
    /// and must dispose it.
    /// </summary>
    public static TestGame Boot(DateTimeOffset now)
    {
        var game = TestGame.Boot(now);
        SystemManagement.GetInstance().ActiveOpenSystem(SystemIds.PurchaseEvents);
        ClearStreet(game);
        return game;
    }

    /// <summary>Closes the pop-ups, also those that wait their turn.</summary>
    internal static void ClearStreet(TestGame game)
    {
        // Closing one pop-up can bring up the next in the queue, so each pass closes what is open
        // and then gives the next time to appear. Four passes bound the wait; a longer queue would
        // need more.
        for (var i = 0; i < 4; i++)
        {
            UIManagerExtension.CloseAllViewsWithoutDefaultMainViews();
            game.Play(0.6);
        }
    }

    [Fact]
    public void ARankedRunWaitsForItsRewardAndPaysItOnceBeforeTheNextBegins()
    {
        using var game = Boot(StompWeek);
        // Kept as a number, because Stomp.Record moves on to another run later in the test.
        var firstRun = Stomp.Record.Id;
        Assert.Equal((true, true, false), Entries(game));
        Give(Stomp.Terms.Coin, 3);
        // A score is needed for a rank: a run without points ends with no reward to wait for.
        Give(Stomp.Terms.Points, 5000);
        Stomp.WinLevel();
        game.Until(() => Stomp.Record.GroupID != "", "the group");

        // Two weeks lead past the sheep week to the next stomp. The unpaid reward still holds the
        // old run, so its id, rank and level are expected unchanged.
        game.Restart(away: TimeSpan.FromDays(14));
        game.Until(() => Stomp.Ranking.HasReward, "the final rank");
        ClearStreet(game);
        Assert.Equal((firstRun, 1, 2), (Stomp.Record.Id, Stomp.Record.Rank, Stomp.LevelProgressProxy.CurrentLevelID));
        Assert.Equal((true, false, false), Entries(game));

        var blue = Wallet.GetNumber(CURRENCY_TYPE_BLUE_DIAMOND);
        game.Tap(nameof(UIMonsterStompEntryView));
        game.Until(() => game.IsShown(nameof(UIUniversalAwardView)));
        // Restarts while the award view is still open, then asks for the reward again. The balance
        // may rise by 200 only once, and only now is the next run in place, with level, points and
        // coins reset.
        game.Restart();
        Stomp.Ranking.ReceiveReward();

        Assert.Equal(blue + 200, Wallet.GetNumber(CURRENCY_TYPE_BLUE_DIAMOND));
        Assert.Equal((firstRun + 1, 1, 0, false), (Stomp.Record.Id, Stomp.LevelProgressProxy.CurrentLevelID, Stomp.Points, Stomp.HasCoins));
    }

    [Fact]
    public void ARunWithoutAScoreEndsOnTheOpenHubAndMakesWayForTheSheep()
    {
        using var game = Boot(StompWeek);
        game.Tap(nameof(UIMonsterStompEntryView));
        game.Play(1);
        Assert.Single(game.Events, sent => sent.Name == "TreadJoin");
        game.Tap("Ranking");
        game.Play(0.5);
        // Without a score there is no ranking to show, so the tap opens nothing.
        Assert.False(game.IsShown(nameof(UICommonPvpRankView)));

        game.Skip(TimeSpan.FromDays(7));
        game.Until(() => game.IsShown(nameof(UICommonPopupTipsView)));
        ClearStreet(game);
        // A payment that arrives after the end must not count towards the finished run.
        Stomp.Spending.OnRechargeSuccess(999);

        Assert.Equal((PurchaseEvent.None, 0), (Stomp.Record.Id, Stomp.Spending.PayCount));
        Assert.Equal((false, false, true), Entries(game));
    }

    [Fact]
    public void TheChainIsTakenInOrderAndItsPricesCountTowardsTheThankYous()
    {
        using var game = Boot(StompWeek);
        var (offers, chain, firstStep) = (Stomp.Offers, Stomp.Offers.All, Rows<PayReward>.All[0]);
        // Taken out of turn, before chain[0], so it must have no effect.
        offers.Take(chain[1]);
        Assert.False(offers.CanBuyGiftPackage(chain[1].ID));

        foreach (var package in chain[..5])
        {
            // Asked before each of the five packages: the first thank-you must stay locked until
            // the last of them has been counted.
            Assert.Null(Stomp.Spending.ReceiveAward(firstStep));
            offers.Take(package);
            if (!package.IsFree)
            {
                game.Play(0.5);
                PlayMoneyTill.GetInstance().Pay();
            }

            // Awaited after each Take, so that the next package is not tried before this one has
            // gone through.
            game.Until(() => offers.CanBuyGiftPackage(package.ID), $"package {package.ID}");
            ClearStreet(game);
        }

        var coins = Wallet.GetNumber(Stomp.Terms.Coin);
        // Delivers the last package a second time; neither the coins nor the pay count of 5 may
        // change.
        offers.OnSendPackage(chain[4].ID);

        Assert.Equal((coins, 5), (Wallet.GetNumber(Stomp.Terms.Coin), Stomp.Spending.PayCount));
        Assert.NotNull(Stomp.Spending.ReceiveAward(firstStep));
        Assert.Null(Stomp.Spending.ReceiveAward(firstStep));
        Assert.False(Stomp.Spending.OnShowRed());
    }

    [Fact]
    public void SpinsEarnPointsCompleteATaskAndBringTheWishedJackpot()
    {
        using var game = Boot(StompWeek.AddDays(7));
        var sheep = SheepEvent.Current;
        var (wing, ingot) = (20000005, 17000004);
        // As many spins as the wheel's floor number, so both wished prizes have to be among the
        // winnings whatever the dice say.
        var spins = sheep.RouletteProxy.OnlyOne!.floorsNumber;
        sheep.RouletteProxy.Wish(wing, ingot);
        Wallet.Gain(sheep.Terms.Coin, spins, CurrencyObtainPass.Default);
        List<int> moved = [];
        MSG_COIN_CHANGED.Listen(SingletonManager.UserScope, (currency, _, _, _, _) => moved.Add(currency));

        var won = sheep.RouletteProxy.Turn(spins)!.Value.Rewards.Items.Select(item => item.ID).ToList();
        game.Play(2);
        var task = TaskSystem.GetInstance().data.Of(sheep.Terms.TaskModule).First(task => task.taskID == 4);

        // The coin has to be spent before the points are added. Later changes are cut off, since
        // prizes may move other currencies.
        Assert.Equal([sheep.Terms.Coin, sheep.Terms.Points], moved.Take(2));
        Assert.Contains(ingot, won);
        Assert.Contains(wing, won);
        // Ten points for each spin.
        Assert.Equal((spins * 10, true), (sheep.Points, sheep.Pass.Ladder.HasClaimable));
        Assert.NotEqual("", sheep.Record.GroupID);
        Assert.NotNull(sheep.CollectTask(task));
        Assert.Null(sheep.CollectTask(task));
    }

    // On these two days no other event with a wheel has run since the player came.
    [Fact]
    public void TheFirstWheelComesWithItsWishes()
    {
        using var game = Boot(StompWeek.AddDays(2));
        game.TapInTurn(nameof(UIMonsterStompEntryView), "Roulette");

        var wheel = Stomp.Record.RouletteData;
        Assert.Equal((17000001, 20000001), (wheel.GodWeaponWishPoolID, wheel.WingWishPoolID));
        // A drop for each item shows that the preset wishes leave no place on the wheel empty.
        Assert.All(Stomp.RouletteProxy.Items, item => Assert.True(Stomp.RouletteProxy.DropOf(item) > 0));
    }

    [Theory]
    [InlineData("Wish20000001", "Wish17000001")]
    [InlineData("Wish17000001", "Wish20000001")]
    public void TheWheelOfALaterEventTurnsWhateverIsWishedAndAsksAgainForTheOther(string wish, string other)
    {
        using var game = Boot(StompWeek.AddDays(7));
        // Sets the first day of play back by two weeks, so that this wheel is no longer the
        // player's first and the wishes are asked for.
        TimeProxy.GetInstance().Data.FirstPlayTimeStamp -= 14 * TimeHelper.SecondsPerDay;
        var wheel = SheepEvent.Current.RouletteProxy;

        game.TapInTurn(nameof(UIPurchaseEventSheepEntryView), "Roulette", wish, "UIWishPoolView/Confirm");
        Assert.True(game.IsShown(nameof(UIPurchaseEventSheepRouletteView)));
        // One wish is enough to turn: the place of the open wish must have a drop too.
        Assert.All(wheel.Items, item => Assert.True(wheel.DropOf(item) > 0));

        // On reopening, only the missing wish is asked for; once both are chosen, the wish view
        // stays away.
        game.TapInTurn("UIPurchaseEventSheepRouletteView/Close", "Roulette");
        Assert.False(game.IsShown(wish));
        game.TapInTurn(other, "UIWishPoolView/Confirm", "UIPurchaseEventSheepRouletteView/Close", "Roulette");
        Assert.False(game.IsShown(nameof(UIWishPoolView)));
    }

    [Fact]
    public void TheInvitationComesUnaskedAndLeadsToTheRunningEvent()
    {
        using var game = Boot(StompWeek.AddDays(7));
        game.Skip(TimeSpan.FromMinutes(15));
        ClearStreet(game);
        // Unmuted only after the street is cleared, so that the invitation is not closed along
        // with the other pop-ups.
        StoryTeller.GetInstance().IsMuted = false;

        game.Until(() => game.IsShown(nameof(UIMonsterStompPopUpView)), "the invitation");
        game.Play(0.5);
        game.Tap("UIMonsterStompPopUpView/Go");
        game.Play(0.5);

        // The invitation is the stomp's view, yet its button has to lead to the sheep event, which
        // is the one running.
        Assert.True(game.IsShown(nameof(UIPurchaseEventSheepMainView)));
        Assert.NotEqual(PurchaseEvent.None, SheepEvent.Current.Record.PopUpPackageStamp);
    }

    private static (bool Stomp, bool PayReward, bool Sheep) Entries(TestGame game) =>
        (game.IsShown(nameof(UIMonsterStompEntryView)), game.IsShown(nameof(UIPayRewardEntryView)),
            game.IsShown(nameof(UIPurchaseEventSheepEntryView)));
}
