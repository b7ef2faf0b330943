/*
 * Plays the alchemy floor of the castle: the daily elixir grant, brewing hero pieces, the ware
 * shop, the VIP offer and the list of recipes. Taps go through the views, while AlchemySystem is
 * asked directly for state the screen does not show. Sleep and Restart move the clock by hours,
 * which is how the tests reach a finished brew or the next day.
 */
using static Game.Config.GameConstants;

namespace Game.Tests;

public sealed class AlchemyTests : GrowthTest
{
    private const int Tappi = 107;
    private const int Lumi = 101;
    private const int ThemeHero = 208;

    public AlchemyTests() => EnterFloor(UICastleItemType.Alchemy, SystemIds.Alchemy);

    private static AlchemySystem Alchemy => AlchemySystem.GetInstance();

    private static long Elixir => Balance(CURRENCY_TYPE_ALCHEMY);

    [Fact]
    public void TheDailyElixirBrewsPiecesOfTheChosenHero()
    {
        // Receiving comes first because brewing is paid in elixir; 100 is what remains after both.
        Tap("Receive", "Choose", $"Role{Tappi}", "Make");
        Assert.Equal(100, Elixir);
        // While a brew is running, a second one cannot start and nothing can be collected yet.
        Assert.False(Alchemy.OnMakeSlime() || Alchemy.OnGetSlime() || Alchemy.HasRedPoint);

        Game.WatchVideo("Making/Video");
        // The video must have shortened the brew enough for one more hour to finish it.
        Sleep(1);
        Assert.True(Alchemy.HasRedPoint);
        Tap("Get");
        Assert.Equal((10, 100), (RoleProxy.GetInstance().GetRolePiece(Tappi), Elixir));
        Assert.False(Alchemy.OnGetSlime());
    }

    [Fact]
    public void TheKitchenTellsWhoNeedsNoMorePieces()
    {
        var (heroes, leader) = (SystemsManager.GetInstance().roleSystem, RoleProxy.GetInstance().CurrentRoleID);
        // Raises the leader to the highest promotion, the point from which further pieces are
        // useless.
        heroes.ProxyLogic.AddRolePromotionLevel(leader, heroes.GetMaxPromotionLevel(leader));
        Tap("Choose", $"Role{Tappi}", "Choose");
        Assert.True(IsMarked(leader) && !IsMarked(Tappi));
        Tap($"Role{leader}");
        Assert.Equal("Rumbo needs no more pieces.", Game.TextOf("UIAlchemyView/Owned"));
        Assert.True(Game.Host.Require<ItemCard>("UIAlchemyView/Pieces").Look.IsEnough);

        bool IsMarked(int hero) => Game.Host.Require<ItemCard>($"UIAlchemyRoleView/Role{hero}/Card").Look.IsEnough;
    }

    /// <summary>
    /// 300 is filled up to 360 and the rest of the grant is lost; 400 is already above that and
    /// must not be cut down.
    /// </summary>
    [Theory]
    [InlineData(300, 360)]
    [InlineData(400, 400)]
    public void AGrantThatWouldSpillAsksFirst(long held, long after)
    {
        Give(CURRENCY_TYPE_ALCHEMY, held);
        Tap("Receive");
        // Until the player confirms, neither the balance nor the day's grant may change.
        Assert.Equal((held, false), (Elixir, Alchemy.HasReceived));
        Tap("UIInfoConfirmView/Confirm");
        Assert.Equal((after, true), (Elixir, Alchemy.HasReceived));
    }

    [Fact]
    public void TheShopKeepsItsDayAndTheDayEndsAtMidnightEvenAfterSleep()
    {
        Tap("Receive", "ShopTab");
        // With both arguments false this returns the current wares without drawing new ones, which
        // is why the same list is expected after the restart.
        var (wares, elixir) = (Alchemy.RandomWare(false, false), Elixir);
        Tap("Ware0/Buy");
        Assert.Equal((wares[0].nums, elixir - (long)wares[0].price), (Balance(CURRENCY_TYPE_ORE), Elixir));
        Restart(1);
        Assert.Equal(wares, Alchemy.RandomWare(false, false));
        Assert.True(Alchemy.IsSoldout(0) && !Alchemy.IsSoldout(1));

        // Together with the restart, 17 hours have passed and midnight lies among them; this time
        // the running game must notice by itself.
        Sleep(16);
        Assert.False(Alchemy.IsSoldout(0) || Alchemy.HasReceived);
        Assert.Equal(TimeHelper.GetTimeStamp_Zero() + TimeHelper.SecondsPerDay, Alchemy.Data.RefreshTimestamp);
    }

    [Fact]
    public void AWrongClockNeitherStopsTheKitchenForDaysNorGrantsTwice()
    {
        // Grant and brew are started with the clock ten days ahead. Once it is set back, the grant
        // must still count as taken, and a day later both must be free again instead of waiting
        // for the wrong dates.
        SetClockOff(240);
        Assert.True(Alchemy.OnReceive(force: true, default) && Alchemy.OnMakeSlime());
        SetClockOff(-240);
        Assert.Equal((true, AlchemySystem.SlimeState.MAKING), (Alchemy.HasReceived, Alchemy.GetSlimeState()));

        Sleep(24);
        Assert.Equal((false, AlchemySystem.SlimeState.DONE), (Alchemy.HasReceived, Alchemy.GetSlimeState()));
    }

    [Fact]
    public void TheVipShortensARunningMakeOnceAndOnlyItsOwnRedrawsCount()
    {
        Tap("Receive", "Make", "ShopTab", "Redraw");
        Assert.Equal("Toy$4.99", Game.TextOf("UIAlchemyVipView/Buy"));
        var left = Alchemy.MakeSecondsLeft;
        // Buying twice takes the reduction off the running brew once, while the VIP time adds up
        // to two durations, counted from midnight.
        Alchemy.OnBuyVip();
        Alchemy.OnBuyVip();
        Alchemy.RefreshWareByAds();
        // Of this redraw and the one before it, one raises RefreshCount.
        Alchemy.RandomWare(refresh: true, ad: false);

        Assert.Equal((left - Alchemy._VIPMakeReduceTime, 1, 7), (Alchemy.MakeSecondsLeft, Alchemy.RefreshCount, Alchemy.GetChipNum(100)));
        Assert.Equal(TimeHelper.GetTimeStamp_Zero() + (2 * Alchemy._VIPDurationTime), Alchemy.VipEndTime);
    }

    [Fact]
    public void RecipesComeWithTheirHeroOrWithTime()
    {
        Assert.DoesNotContain(Lumi, Alchemy.GetCouldMakeAlchemyIds());
        RoleProxy.GetInstance().AddOneRole(Lumi, notify: true);
        Assert.Contains(Lumi, Alchemy.GetCouldMakeAlchemyIds());
        // The first restart reaches day nine, when the theme hero's recipe is still missing; 24
        // hours more make ten days and bring it, without the hero being owned.
        Restart(9 * 24);
        Assert.DoesNotContain(ThemeHero, Alchemy.GetCouldMakeAlchemyIds());
        Restart(24);
        Assert.Contains(ThemeHero, Alchemy.GetCouldMakeAlchemyIds());
    }
}
