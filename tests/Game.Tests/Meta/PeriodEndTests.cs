using System.Reflection;
using Game.Events.Stomp;
using static Game.Config.GameConstants;

namespace Game.Tests;

/// <summary>A season, event or week ends while something of it is open: nothing is booked on the next one or paid for nothing.</summary>
public sealed class PeriodEndTests
{
    private const int BlueDiamonds = CURRENCY_TYPE_BLUE_DIAMOND;
    private const int Bangs = MonsterStompServiceLogic.CURRENCY_COST_BANG;

    private static PlayMoneyTill Till => PlayMoneyTill.GetInstance();

    private static UIManager Views => UIManager.GetInstance();

    [Fact]
    public void WhateverIsPaidForAfterItsPeriodIsRefunded()
    {
        using var game = TestGame.Boot(PurchaseEventTests.StompWeek);
        SystemManagement.GetInstance().OpenSystemByGM();
        var timed = typeof(SalePeriods).Assembly.GetTypes()
            .SelectMany(type => type.GetMethods(BindingFlags.Static | BindingFlags.Public | BindingFlags.NonPublic))
            .SelectMany(method => method.GetCustomAttributes<SoldDuringAttribute>(), (_, mark) => mark.Method)
            .Where(method => method != Acquisition.SeasonPass) // new players never meet the first pass
            .Select(method => Rows<PaymentProductInfo>.All.FirstOrDefault(row => row.AcquisitionMethod == (int)method))
            .OfType<PaymentProductInfo>();
        var failures = new List<string>();
        foreach (var product in timed)
        {
            SkipUntil(game, () => SalePeriods.Of(product) != EventRun.Over, product.Key);
            Till.AddPocketMoney(PlayMoneyTill.MostCents);
            var (isPaid, period) = ((bool?)null, SalePeriods.Of(product));
            PayProxy.GetInstance().PayInReal(product.CommodityId, (success, _) => isPaid = success, null);
            SkipUntil(game, () => SalePeriods.Of(product) != period, product.Key);

            var cents = Till.Cents;
            Till.Pay();
            if (isPaid != false || Till.Cents != cents)
            {
                failures.Add(product.Key);
            }
        }

        Assert.Empty(failures);
        Assert.Equal(0, ShopProxy.GetInstance().Data.Till.OpenOrders.Count());
    }

    // The offers, and then the till behind them.
    [Theory]
    [InlineData("Track1/Buy")]
    [InlineData("Track1/Buy", "vip2/Buy")]
    public void TheGalasScreenTakesItsOffersAndItsTillWithIt(params string[] taps)
    {
        using var game = TestGame.Boot();
        Views.OpenSample(nameof(UIGalaPassView));
        game.Play(1);
        game.TapInTurn(taps);
        Assert.True(game.IsShown(taps.Length == 1 ? nameof(UIPassDetailPanel) : nameof(UITillView)));

        game.Skip(TimeSpan.FromSeconds(GalaPassSystem.GetInstance().CurPassBundle!.LeftTime));
        game.Play(2);

        Assert.False(game.IsShown(nameof(UIGalaPassView)) || game.IsShown(nameof(UIPassDetailPanel)) || game.IsShown(nameof(UITillView)));
        Till.Pay();
        Assert.Equal(PlayMoneyTill.StartingCents, Till.Cents - (PlayMoneyTill.DailyCents * (TimeHelper.Today - FirstDay())));
    }

    [Fact]
    public void AStompGameTakesItsOffersWithItAndLeadsToNoDeadEvent()
    {
        using var game = PurchaseEventTests.Boot(PurchaseEventTests.StompWeek);
        game.TapInTurn([nameof(UIMonsterStompEntryView), "Play", "Start"]);
        game.Until(() => PurchaseEventMonsterStompProxy.GetInstance().Game.Logic?.Gaming == true, "the first wave");
        game.Play(0.2);
        Wallet.TrySpend(Bangs, Balance(Bangs), CurrencyObtainPass.Default);
        Give(BlueDiamonds, 100);
        var (blue, offers) = (Balance(BlueDiamonds), MonsterStompEvent.Current.Offers);
        game.Tap("UIMonsterStompGameMainView/Bang");
        game.Play(0.5);
        Assert.True(game.IsShown(nameof(UIInfoConfirmView)));

        game.Skip(TimeSpan.FromSeconds(MonsterStompEvent.Current.SecondsLeft + 1));
        game.Until(() => game.IsShown(nameof(UICommonPopupTipsView)));
        game.Play(1);
        Assert.False(game.IsShown(nameof(UIInfoConfirmView)));
        game.Tap("UICommonPopupTipsView/Confirm");
        game.UntilState(GAME_STATE_LEVEL);
        game.Play(1);
        offers.Take(offers.Next!);

        Assert.Equal(blue, Balance(BlueDiamonds));
        Assert.Empty(MonsterStompEvent.Current.Record.Package.PackageIDs);
        Assert.False(game.IsShown(nameof(UIMonsterStompMainView)) || game.IsShown(nameof(UIMonsterStompSelectView)));
    }

    private static int FirstDay() => TimeHelper.GetDayStamp(TimeProxy.GetInstance().FirstPlayTimeStamp);

    private static void SkipUntil(TestGame game, Func<bool> condition, string what)
    {
        for (var days = 0; !condition(); days++)
        {
            Assert.True(days < 120, $"{what} never changes its period.");
            game.Skip(TimeSpan.FromDays(1));
            game.Play(1.2);
        }
    }
}
