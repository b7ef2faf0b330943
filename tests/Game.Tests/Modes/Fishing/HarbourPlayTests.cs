/*
 * Plays the home side of fishing through its views. The constructor unlocks the mode, skips the
 * first visit and waits for the restaurant, so a test starts with that view open. Tests prepare
 * state in the proxies, act by taps, and then compare balances and proxies with what the player
 * should have gained or lost. Where a proxy is changed behind an open view, the view has to be
 * shown again before it is tapped.
 */
using Game.Modes.Fishing;
using Newtonsoft.Json;
using static Game.Config.GameConstants;

namespace Game.Tests;

/// <summary>The harbour at home: its larder, aquarium, orders and cards.</summary>
public sealed class HarbourPlayTests : PlayTest
{
    private const int Jelly = 2900114;

    public HarbourPlayTests()
    {
        Unlock(SystemIds.Fishing);
        // Has to be set before entering, or the first visit would take the place of the restaurant
        // awaited below.
        Player.GetInstance().SetPlayerFlag(Player.PLAYER_FLAG_FISH_FIRST_ENTER, true);
        FishingScene.EnterFish();
        Game.Until(() => Game.IsShown(nameof(UIFishRestaurantView)));
        Game.Play(1);
    }

    private static FishRestaurantProxy Larder => FishRestaurantProxy.GetInstance();

    private static FishbowlProxy Tank => FishbowlProxy.GetInstance();

    [Fact]
    public void AFishMovesFromTheLarderIntoTheAquariumAndIsSwappedForABetterOne()
    {
        BringToAquarium(length: 45);
        Assert.Equal((45, 0), (Tank.Fishes.Single().Length, Larder.Fishes.Count()));

        // The only place is taken now, so the same taps swap the fish: 60 goes in and 45 comes
        // back to the larder.
        BringToAquarium(length: 60);
        Assert.Equal((60, 45), (Tank.Fishes.Single().Length, Larder.Fishes.Single().Length));
    }

    [Fact]
    public void AnAquariumIsFinishedSoonerByAsManyCardsAsThePlayerChooses()
    {
        var card = CURRENCY_TYPE_FISH_ACCELERATOR_CARD;
        Give(card, 3);
        (Tank.Data.Upgrading, Tank.Data.EndTimestamp) = (true, TimeHelper.GetTimeStamp() + 36000);
        // The upgrade was written into the data with 36000 seconds, ten hours, to go, before the
        // view opens and reads it.
        Views.Open<UIFishbowlUpgradeView>();
        Game.Play(0.5);

        // Choosing a number and closing the panel must spend nothing and leave the view behind it
        // open.
        Tap("UIFishbowlUpgradeView/Card", "UIFishbowlUpgradeView/Plus", "CardPanel/Close");
        Assert.Equal((3, true), (Balance(card), Game.IsShown(nameof(UIFishbowlUpgradeView))));

        // The panel starts at one card again, so a single Plus makes two: one of the three is
        // left, and the time drops by at least two cards' worth.
        Tap("UIFishbowlUpgradeView/Card", "UIFishbowlUpgradeView/Plus", "UIFishbowlUpgradeView/UseCards");
        Assert.Equal(1, Balance(card));
        Assert.InRange(Tank.SecondsLeft, 1, 36000 - (2 * FishBaseConfig.Int(FishParameter.AquariumCardSeconds)));
    }

    [Fact]
    public void AnOrderIsSwappedAfterAQuestionThatIsAskedOnceADayAtMost()
    {
        var (store, cards) = (FishDailyTaskProxy.GetInstance().Data, CURRENCY_TYPE_FISH_ORDER_TASK_REFRESH_CARD);
        Give(cards, 2);
        Tap("Orders", "Swap", "UISpendView/Cancel");
        Assert.Equal(2, Balance(cards));

        // Midnight takes the order away while the question is open.
        Tap("Swap");
        // Taking the order out of the pool before the refresh keeps it from being drawn again. The
        // open question is then about an order that is gone, and confirming it must not cost a
        // card.
        store.UnlockedTaskIDs.Remove(store.ActiveTaskIDs[0]);
        MSG_FISHDAILY_REFRESH.Post();
        Tap("UISpendView/Confirm");
        Assert.Equal(2, Balance(cards));

        // Quiet is remembered for the day, so the next Swap takes its card without asking.
        Tap("Swap", "UISpendView/Quiet", "UISpendView/Confirm");
        Assert.Equal((1, true), (Balance(cards), store.NoMoreRemaindersToday_single));

        Tap("Swap");
        Assert.Equal((0, false), (Balance(cards), Game.IsShown(nameof(UISpendView))));
    }

    [Fact]
    public void TheClubsCardPaysAtOnceAndThenEveryDay()
    {
        var club = FishVipProxy.GetInstance().ProxyClub;
        club.Card.Buy(static () => { });
        PlayMoneyTill.GetInstance().Pay();
        Game.Play(1);
        Views.Close<UIInfoDropRewardView>();

        Assert.Equal((true, 10), (club.HasBuff(), Balance(CURRENCY_TYPE_FISH_ACCELERATOR_CARD)));
        Game.Skip(TimeSpan.FromDays(2));
        // The day of purchase counts too: two days later, three receipts are due.
        Assert.Equal(3, club.GetReceiveTimes());
        var days = FishVipProxy.GetInstance().Data;
        (days.Day28_VaildDay, days.Day28_ReceivedDay) = (0, 0);
        // With both day fields at zero the count must still come to 3, so it may not rest on them
        // alone.
        Assert.Equal(3, club.GetReceiveTimes());

        Views.Open<UIFishVipView>();
        Game.Play(1);
        Tap("UIFishVipView/Receive");
        // One tap collects all three days at once, 120 pearls for each.
        Assert.Equal((360, 0), (Balance(CURRENCY_TYPE_FISH_PEARL), club.GetReceiveTimes()));
        Assert.Equal(0, FishVipProxy.GetInstance().ProxyAutoFish.GetReceiveTimes());
    }

    [Fact]
    public void AnAnglerOfWhomNothingIsKnownIsShownAllTheSame()
    {
        var info = JsonConvert.DeserializeObject<FisherInfoModel>("""{ "Uid": "7", "Fishery": null, "FishBowl": null }""");
        // The view is opened with no info at all and then refreshed with info whose lists are
        // null; both have to be borne.
        Views.Open<UIFisherInfoView>(new UIFisherInfoModel(null));
        Game.Play(1);
        MSG_FISHER_INFO_REFRESH.Post(new UIFisherInfoModel(info));
        Assert.True(Game.IsShown("UIFisherInfoView/Empty"));
    }

    [Fact]
    public void ThePermitIsOfferedOnceThePlayerIsThereToSeeIt()
    {
        var ponds = FishPondProxy.GetInstance();
        // Puts the count of casts at the value where the offer is due, so the next AddFishingTimes
        // decides.
        ponds.Data.FishPondFishingTimes[ponds.CurrentFishPondID] = FishBaseConfig.Int(FishParameter.PondVipOfferCasts);
        Tap("Leave");
        Game.UntilState(GAME_STATE_LEVEL);
        // In the street the offer is held back but not used up: it still comes with the next cast
        // after the return, and then not a second time.
        ponds.AddFishingTimes();
        Assert.False(Game.IsShown(nameof(UIFishPondVipView)));

        FishingScene.EnterFish();
        Game.Until(() => Game.IsShown(nameof(UIFishRestaurantView)));
        ponds.AddFishingTimes();
        Assert.True(Game.IsShown(nameof(UIFishPondVipView)));

        Views.Close<UIFishPondVipView>();
        Game.Play(1);
        ponds.AddFishingTimes();
        Assert.False(Game.IsShown(nameof(UIFishPondVipView)));
    }

    [Fact]
    public void AGuestWhoIsServedOverMidnightPaysTheBill()
    {
        Larder.Data.OrderFishTypeList.Clear();
        Larder.Data.OrderFishTypeList.Add((int)FishingGroup.AquaticOrganisms);
        Larder.Push2Store(new CaughtFish(Jelly, 45));
        // Opened anew so that the view takes up the order and the fish just written to the proxy.
        Views.Close<UIFishRestaurantView>();
        Views.Open<UIFishRestaurantView>();
        Game.Play(1);
        Tap("UIFishRestaurantView/Fill");
        Game.Play(2);
        // The bill is read from the screen before serving, because the player must get what was
        // promised there.
        var (pearls, bill) = (Balance(CURRENCY_TYPE_FISH_PEARL), int.Parse(Game.TextOf("UIFishRestaurantView/Pearls")));
        // Stops half a second before midnight, so that the day changes while the guest is being
        // served.
        Game.Skip(TimeSpan.FromSeconds(TimeHelper.SecondsToNewDay - 0.5));
        Tap("UIFishRestaurantView/Feed");
        Game.Play(5);

        Assert.True(bill > 0);
        Assert.Equal((pearls + bill, 0), (Balance(CURRENCY_TYPE_FISH_PEARL), Larder.Fishes.Count()));
    }

    // A small aquarium has a single place for a jelly, the last of all.
    private void BringToAquarium(float length)
    {
        Larder.Push2Store(new CaughtFish(Jelly, length));
        // The fish was stored without the view's knowledge, so the larder is shown again to get a
        // card that can be tapped.
        Views.GetPanelView<UIFishRestaurantView>().ShowLarder();
        Game.Play(0.5);
        Tap("Larder/Card", "UIFishRestaurantFishDetailView/Aquarium", "UIFishbowlDetailView/Act", "UIFishbowlDetailView/Close");
    }
}
