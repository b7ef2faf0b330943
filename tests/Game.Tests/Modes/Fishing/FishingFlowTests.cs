/*
 * Plays the fishing mode through its widgets in a fully booted game. xunit builds a new instance
 * for each test, so each one boots its own TestGame, opens the fishing system and disposes the
 * game at the end. Sail takes a new player to the pond, and Taps waits for a widget before
 * touching it. Where chance would decide a catch or an order, the tests write straight to the
 * singleton proxies and let the game play on from there.
 */
using Game.Modes.Fishing;
using static Game.Config.GameConstants;

namespace Game.Tests;

public sealed class FishingFlowTests : IDisposable
{
    private readonly TestGame _game = TestGame.Boot();

    public FishingFlowTests() => SystemManagement.GetInstance().ActiveOpenSystem(SystemIds.Fishing);

    private static FishProxy Boat => FishProxy.GetInstance();

    private static FishingResultProxy Result => FishingResultProxy.GetInstance();

    public void Dispose() => _game.Dispose();

    [Fact]
    public void ACatchSurvivesARestartAndEndsAsPearls()
    {
        Sail();
        _game.Tap("Pond");
        // The catch is set only once the kernel has reached Cast, so the chosen item lands in a
        // cast that is under way.
        _game.Until(() => GameServer.GetInstance().GetFishingKernelWrapper().Phase == FishingPhase.Cast);
        var item = Rows<FishingItemTableData>.All[0];
        Result.CatchItem(item.ID, item.LengthMedian, 0);
        // The orders are replaced by the group of the caught fish, so that Fill finds a fish that
        // fits and Feed can pay for it.
        FishRestaurantProxy.GetInstance().Data.OrderFishTypeList.Clear();
        FishRestaurantProxy.GetInstance().Data.OrderFishTypeList.Add((int)item.Group);
        _game.Play(1);

        _game.Restart();
        FishingScene.EnterFish();
        Taps("Pond", "Keep", "Home", "UIFishBack2RestaurantView/Sail", "Unload", "Fill", "Feed");
        _game.Until(() => Wallet.GetNumber(CURRENCY_TYPE_FISH_PEARL) > 0);
        Assert.Empty(FishRestaurantProxy.GetInstance().Fishes);

        Taps("Leave");
        _game.UntilState(GAME_STATE_LEVEL);
        Assert.False(_game.IsShown(nameof(UIFishRestaurantView)));
    }

    [Fact]
    public void AFilmRestsOnlyATiredAngler()
    {
        Sail();
        _game.Play(1.1);
        Assert.False(_game.IsShown("Bread"));

        // Recovery is stamped with the present time before the energy is spent. Time that passed
        // earlier then adds nothing, and the exact 10 awaited below comes from the film.
        Wallet.SetCoinAutoRecoveryTimeStamp(CURRENCY_TYPE_FISH_PHYSICAL, TimeHelper.GetTimeStamp());
        Wallet.TrySpend(CURRENCY_TYPE_FISH_PHYSICAL, Wallet.GetNumber(CURRENCY_TYPE_FISH_PHYSICAL), CurrencyObtainPass.GM);
        Taps("Bread", "UIVideoPopupView/Video");
        _game.Until(() => Wallet.GetNumber(CURRENCY_TYPE_FISH_PHYSICAL) == 10, "the energy");
    }

    [Fact]
    public void AFullHoldLeavesOnlyTheWayHome()
    {
        Sail();
        while (!Boat.BoatMax)
        {
            Boat.AddFish(new CaughtFish(Rows<FishingItemTableData>.All[0].ID, 10));
        }

        _game.Play(1);
        // Escape must not open a way round the question: with a full hold it shows no Close, only
        // Sail.
        _game.Host.Press(Key.Escape);
        _game.Play(1);
        Assert.False(_game.IsShown("UIFishBack2RestaurantView/Close"));

        Taps("UIFishBack2RestaurantView/Sail", "Unload");
        Assert.True(Boat.InHome);
    }

    [Fact]
    public void ACatchThatFillsTheHoldOnTheWayHomeDoesNotAskForTheWayHomeAgain()
    {
        Sail();
        var item = Rows<FishingItemTableData>.All[0];
        // Leaves exactly one free place, so that the fish still on the hook is the one that fills
        // the hold on the way home.
        while (Boat.Hold.Count < FishProxy.GetBoatLimitCount() - 1)
        {
            Boat.AddFish(new CaughtFish(item.ID, 10));
        }

        Result.CatchItem(item.ID, item.LengthMedian, 0);
        Taps("Home", "UIFishBack2RestaurantView/Sail");

        Assert.Equal((true, true), (Boat.BoatMax, _game.IsShown(nameof(UIFishPutInRestaurantView))));
        Assert.False(_game.IsShown(nameof(UIFishBack2RestaurantView)));
    }

    [Fact]
    public void ACrateOfBaitWaitsUntilItsFilmIsAnswered()
    {
        Sail();
        _game.Until(() => _game.IsShown("Crate"), "the crate", 120);
        _game.Play(2);
        _game.Tap("Crate");
        // A minute goes by with the film's question unanswered, and the crate must still be there
        // afterwards.
        _game.Play(60);
        Assert.True(_game.IsShown("Crate"));

        Taps("UIVideoPopupView/Video");
        // Which bait the crate holds is left open: one bait of this set with a count of exactly 1
        // is enough.
        _game.Until(() => FishBaitTableData.Of(1).Exists(bait => FishBaitProxy.GetInstance().GetFishBaitCount(bait.ID) == 1), "the bait");
    }

    [Fact]
    public void TheDeckhandFishesOnWhileThePlayerIsInTheStreet()
    {
        Sail();
        var card = FishVipProxy.GetInstance().ProxyAutoFish;
        // Drops the goods of the card's package directly, so that the card is owned without a
        // payment.
        DropSystem.GetInstance().Drop(card.Card.Package.goodsID, CurrencyObtainPass.商店);
        Assert.Equal(1, card.GetReceiveTimes());
        UIManager.GetInstance().Close<UIInfoDropRewardView>();
        Taps("Auto", "Begin", "Leave");
        _game.UntilState(GAME_STATE_LEVEL);

        _game.Until(() => Boat.Hold.Count > 0, "a fish in the hold");

        GlobalBuffProxy.GetInstance().RemoveBuff(card.buffType);
        Assert.False(Result.IsAutoPlay);
    }

    [Fact]
    public void TheServerShowsAnAnglersBookTackleAndAquarium()
    {
        var item = Rows<FishingItemTableData>.All[0];
        FishingIllustrationProxy.GetInstance().AddItem(item.ID);
        Result.CatchItem(item.ID, item.LengthMin, 0);
        FishbowlSystem.Current.AddFromHook(null);
        Give(CURRENCY_TYPE_FISH_PEARL, 100);
        _game.Play(1);
        RTSManager.GetInstance().SaveToServer();
        // The rod is upgraded after the explicit save, so the level 2 expected below has to reach
        // the server during the five seconds played next.
        TackleEntity.Of(TackleType.Rod).Upgrade();
        _game.Play(5);

        var uid = ServerRank.GetMyInfo().Uid!;
        new FishRankBoard().ShowPlayer(uid);
        Assert.True(_game.IsShown(nameof(UIFisherInfoView)));
        _game.Until(() => FisherInfo.Known(uid) != null, "the answer");

        var info = FisherInfo.Known(uid)!;
        Assert.Equal((1, 2, item.ID), (info.Count, info.Fishery[0].PropLevel, info.FishBowl.Single().PropId));

        _game.Skip(TimeSpan.FromDays(1));
        _game.Play(1);
        Assert.Equal(info.NickName, _game.TextOf("UIFisherInfoView/Angler"));
    }

    /// <summary>
    /// Works only for a player who is new to the mode, because Taps waits for Understood first.
    /// After a restart a test calls EnterFish itself.
    /// </summary>
    private void Sail()
    {
        FishingScene.EnterFish();
        Taps("Understood", "Sail", "Area1", "Go");
        Assert.True(Boat.IsAtPond);
    }

    private void Taps(params string[] widgets)
    {
        foreach (var widget in widgets)
        {
            _game.Until(() => _game.IsShown(widget), widget);
            // The pause lets a widget that has just appeared settle before it is tapped.
            _game.Play(1.5);
            _game.Tap(widget);
        }

        _game.Play(1);
    }
}
