/*
 * Lets seasons, events and weeks run out while a purchase, a screen, a game or a spin that belongs
 * to them is still open. SkipUntil moves the clock by days until a period starts, changes or ends;
 * shorter skips bring a game to the last seconds of its event. The tests then check that screens
 * have closed, that the till and the wallet are unchanged and that the player is back on the
 * street. Two of them find their products and screens by reflection over attributes, so newly
 * marked ones are tested without being listed here.
 */
using System.Reflection;
using Game.Events.PurchaseEvents;
using Game.Events.RiRe;
using Game.Events.Sheep;
using Game.Events.Stomp;
using Game.Modes.BlocWar;
using Game.Modes.Manor;
using static Game.Config.GameConstants;

namespace Game.Tests;

/// <summary>A season, event or week ends while something of it is open: nothing is booked on the next one or paid for nothing.</summary>
public sealed class PeriodEndTests
{
    private const int BlueDiamonds = CURRENCY_TYPE_BLUE_DIAMOND;
    private const int Bangs = MonsterStompServiceLogic.CURRENCY_COST_BANG;

    // They show what has been won, go on after the event, belong to another, too, or lead out of a mode, which is played below.
    private static readonly Type[] Outliving =
    [
        typeof(UIRiReRouletteView), typeof(UIPurchaseEventSheepSuccessedView), typeof(UIPurchaseEventSheepFailView),
        typeof(UISheepSuccessedView), typeof(UISheepMainView), typeof(UIMonsterStompGameMainView),
        typeof(UISheepSelectView), typeof(UISheepFailView), typeof(UISheepPackageView), typeof(UISheepExitView),
        typeof(UISheepAddPropsView), typeof(UISheepHelperView), typeof(UISheepPropsHelperView),
        typeof(UIBlocWarBattleView), typeof(UIBlocWarResultView), typeof(UIManorMainView), typeof(UIManorRunningView),
    ];

    private static PlayMoneyTill Till => PlayMoneyTill.GetInstance();

    private static UIManager Views => UIManager.GetInstance();

    [Fact]
    public void WhateverIsPaidForAfterItsPeriodIsRefunded()
    {
        using var game = TestGame.Boot(PurchaseEventTests.StompWeek);
        SystemManagement.GetInstance().OpenSystemByGM();
        game.Play(3);
        // Takes, for each marked way of acquisition, the first product that isn't on sale all the
        // time; ways without such a product drop out. The manor card is added by its own id. False
        // sorts before true, so the guide pass comes first, before the skips for other products
        // could carry the game past its only run.
        var timed = typeof(SalePeriods).Assembly.GetTypes()
            .SelectMany(type => type.GetMethods(BindingFlags.Static | BindingFlags.Public | BindingFlags.NonPublic))
            .SelectMany(method => method.GetCustomAttributes<SoldDuringAttribute>(), (_, mark) => mark.Method)
            .Where(method => method != Acquisition.SeasonPass) // new players never meet the first pass
            .Select(method => Rows<PaymentProductInfo>.All.FirstOrDefault(row =>
                row.AcquisitionMethod == (int)method && SalePeriods.Of(row) != EventRun.Always))
            .OfType<PaymentProductInfo>()
            .Append(Rows<PaymentProductInfo>.All.Single(row => row.CommodityId == VipManorProxy.Card.Package.paymentID))
            .OrderBy(product => product.AcquisitionMethod != (int)Acquisition.GuidePass) // comes only once
            .ToList();
        var failures = new List<string>();
        foreach (var product in timed)
        {
            SkipUntil(game, () => SalePeriods.Of(product) != EventRun.Over, product.Key);
            // With a full purse, a refusal can't come from a lack of money.
            Till.AddPocketMoney(PlayMoneyTill.MostCents);
            // No answer yet is null, which is neither paid nor refused and counts as a failure
            // below.
            var (isPaid, period) = ((bool?)null, SalePeriods.Of(product));
            PayProxy.GetInstance().PayInReal(product.CommodityId, (success, _) => isPaid = success, null);
            // Ends when the period differs in any way, so a next run that follows without a gap
            // counts as well as the end of sales.
            SkipUntil(game, () => SalePeriods.Of(product) != period, product.Key);

            // Read only now, because days that pass add pocket money. From here on the payment has
            // to leave the balance as it is.
            var cents = Till.Cents;
            Till.Pay();
            if (isPaid != false || Till.Cents != cents)
            {
                // Failures are collected, so that one run names all the products concerned.
                failures.Add(product.Key);
            }
        }

        Assert.Empty(failures);
        Assert.Equal(0, ShopProxy.GetInstance().Data.Till.OpenOrders.Count());
    }

    /// <summary>
    /// A feature is the namespace of the method that carries the mark, and its screens are later
    /// found by the same namespace.
    /// </summary>
    public static TheoryData<string> FeaturesWithRuns =>
        [.. AssemblyIndex.MethodsWith<ShownDuringAttribute>().Select(marked => marked.Method.DeclaringType!.Namespace!)];

    [Theory]
    [MemberData(nameof(FeaturesWithRuns))]
    public void NoScreenOutlivesItsRunOrOpensAfterIt(string feature)
    {
        using var game = TestGame.Boot(PurchaseEventTests.StompWeek);
        SystemManagement.GetInstance().OpenSystemByGM();
        var run = ShownDuringAttribute.RunOf(feature)!;
        // Views of the same namespace, without those that may stay and those that the view manager
        // doesn't know.
        var screens = AssemblyIndex.ClassesBelow(typeof(UIBaseView))
            .Where(type => type.Namespace == feature && !Outliving.Contains(type))
            .Select(type => type.Name)
            .Where(Views.Views.Exists)
            .ToList();
        SkipUntil(game, () => run() > 0, feature);
        PurchaseEventTests.ClearStreet(game);
        screens.ForEach(Views.OpenSample);
        game.Play(1.5);
        // Some screens may refuse to open, so those really open are remembered for the second
        // half, together with the number of the run.
        var (shown, current) = (OpenOnes(), run());

        // Nobody leaves a war before its prizes.
        var war = BlocWarProxy.GetInstance().Data;
        (war.Received, war.ReceivedGroup) = (true, true);
        SkipUntil(game, () => run() != current, feature);
        game.Play(1.5);
        // Some features announce their end in a message, which has to be confirmed before the
        // screens are counted.
        if (game.IsShown(nameof(UICommonPopupTipsView)))
        {
            game.TapInTurn("UICommonPopupTipsView/Confirm");
        }

        Assert.Equal([], OpenOnes());

        // Wars and manors may follow each other without a gap.
        war.Id = -1;
        ManorProxy.CurrentStorageHelper.ClearCurrentActivity();
        // A changed run was enough above, but here there must be none at all, as a following run
        // would rightly let its screens open.
        SkipUntil(game, () => run() == EventRun.Over, feature);
        // Each screen is opened with the model it last had, as a late tap on an old button would
        // do.
        shown.ForEach(name => Views.Open(name, Views.GetPanelLastedOpenModel(name)));
        Assert.Equal([], OpenOnes());

        List<string> OpenOnes() => screens.FindAll(Views.PanelIsOpen);
    }

    /// <summary>
    /// Every event is combined with every number of seconds, which makes eight cases. The 0.3f
    /// makes the whole array float, as the test's parameter requires.
    /// </summary>
    public static IEnumerable<object[]> LateStarts =>
        from purchaseEvent in new[] { "stomp", "sheep" }
        from secondsBefore in new[] { 2, 1, 0.3f, 0 }
        select new object[] { purchaseEvent, secondsBefore };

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
        // One tap leads to the offers, two lead on to the till.
        Assert.True(game.IsShown(taps.Length == 1 ? nameof(UIPassDetailPanel) : nameof(UITillView)));

        game.Skip(TimeSpan.FromSeconds(GalaPassSystem.GetInstance().CurPassBundle!.LeftTime));
        game.Play(2);

        Assert.False(game.IsShown(nameof(UIGalaPassView)) || game.IsShown(nameof(UIPassDetailPanel)) || game.IsShown(nameof(UITillView)));
        // Paying at a till that has closed must charge nothing. The pocket money of the days
        // skipped is taken off before comparing: after seven days, seven times DailyCents.
        Till.Pay();
        Assert.Equal(PlayMoneyTill.StartingCents, Till.Cents - (PlayMoneyTill.DailyCents * (TimeHelper.Today - FirstDay())));
    }

    [Fact]
    public void ScreensLeaveWithTheirPeriodAlsoAfterAnotherLogin()
    {
        using var game = TestGame.Boot();
        // Logs out and in again within the same running game, so whatever closes screens at the
        // end of a period has to work for the second login too.
        MSG_GAMESTATE_TRANS_2_LOGOUT.Post();
        game.UntilState(GAME_STATE_LOGIN);
        game.LogIn();
        Views.OpenSample(nameof(UIGalaPassView));
        game.Play(1);
        Assert.True(game.IsShown(nameof(UIGalaPassView)));

        game.Skip(TimeSpan.FromSeconds(GalaPassSystem.GetInstance().CurPassBundle!.LeftTime));
        game.Play(2);
        Assert.False(game.IsShown(nameof(UIGalaPassView)));
    }

    [Fact]
    public void AStompGameTakesItsOffersWithItAndLeadsToNoDeadEvent()
    {
        using var game = PurchaseEventTests.Boot(PurchaseEventTests.StompWeek);
        game.TapInTurn([nameof(UIMonsterStompEntryView), "Play", "Start"]);
        game.Until(() => PurchaseEventMonsterStompProxy.GetInstance().Game.Logic?.Gaming == true, "the first wave");
        game.Play(0.2);
        // Without any bangs left, the tap on the button below asks whether to buy some instead of
        // using one.
        Wallet.TrySpend(Bangs, Balance(Bangs), CurrencyObtainPass.Default);
        Give(BlueDiamonds, 100);
        // The offers are kept from the running event, so that they can be taken after its end,
        // when they must neither cost anything nor be recorded.
        var (blue, offers) = (Balance(BlueDiamonds), MonsterStompEvent.Current.Offers);
        game.Tap("UIMonsterStompGameMainView/Bang");
        game.Play(0.5);
        Assert.True(game.IsShown(nameof(UIInfoConfirmView)));

        game.Skip(TimeSpan.FromSeconds(MonsterStompEvent.Current.SecondsLeft + 1));
        // The end of the event is announced over the game, and the question about buying must have
        // gone by then.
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

    [Theory]
    [InlineData("stomp")]
    [InlineData("rire")]
    public void ASpinThatOutlastsItsEventShowsWhatItHasWon(string wheel)
    {
        using var game = TestGame.Boot(PurchaseEventTests.StompWeek);
        SystemManagement.GetInstance().OpenSystemByGM();
        // Both wheels are reduced to a number for their run: positive while it lasts,
        // EventRun.Over afterwards.
        Func<long> run = wheel == "rire" ? RiReProxy.Run : () => MonsterStompEvent.Current.SalePeriod;
        SkipUntil(game, () => run() > 0, wheel);
        PurchaseEventTests.ClearStreet(game);
        RiReProxy.GetInstance().Data.WishPoolID = RiReProxy.FirstWish;
        Give(wheel == "rire" ? CURRENTY_TYPE_RIRE_Point : MonsterStompEvent.Current.Terms.Coin, 100);
        Views.Open(wheel == "rire" ? nameof(UIRiReRouletteView) : nameof(UIMonsterStompRouletteView));
        game.Play(1);
        Views.Close<UIWishPoolView>();
        game.Play(1);

        game.Tap("Ten");
        // The spin has only just been started when the days are skipped, so its prizes are shown
        // after the event is over.
        SkipUntil(game, () => run() == EventRun.Over, wheel);
        game.Until(Views.PanelIsOpen<UIInfoDropRewardView>, "the prizes");

        // The one wheel is among the screens that may outlive their event; the other has to close,
        // although its prizes are still shown.
        Assert.Equal(wheel == "rire", Views.PanelIsOpen<UIRiReRouletteView>());
        Assert.False(Views.PanelIsOpen<UIMonsterStompRouletteView>());
    }

    [Theory]
    [MemberData(nameof(LateStarts))]
    public void AGameStartedAtTheEndOfItsEventLeadsBackToTheStreet(string purchaseEvent, float secondsBefore)
    {
        var isSheep = purchaseEvent == "sheep";
        // The sheep event runs in the week after the stomp event.
        using var game = PurchaseEventTests.Boot(PurchaseEventTests.StompWeek.AddDays(isSheep ? 7 : 0));
        PurchaseEvent running = isSheep ? SheepEvent.Current : MonsterStompEvent.Current;
        game.TapInTurn(isSheep ? nameof(UIPurchaseEventSheepEntryView) : nameof(UIMonsterStompEntryView), "Play");
        // Stops about four seconds before the end, waits until three are left, and plays the rest
        // in fractions: for 0.3 it plays 2.7 seconds.
        game.Skip(TimeSpan.FromSeconds(running.SecondsLeft - 4));
        game.Until(() => running.SecondsLeft == 3, "the last seconds");
        game.Play(3 - secondsBefore);

        // If the event has already announced its end, there is nothing left to start.
        if (!game.IsShown(nameof(UICommonPopupTipsView)))
        {
            game.Tap("Start");
        }

        game.Play(6);
        if (game.IsShown(nameof(UICommonPopupTipsView)))
        {
            game.TapInTurn("UICommonPopupTipsView/Confirm");
        }

        game.Play(2);
        Assert.Equal(GAME_STATE_LEVEL, game.StateId);
        // Only the street's own views and the top bar may be left. Both lists are sorted because
        // the order of opening doesn't matter.
        Assert.Equal(UIManagerExtension.DefaultMainViewsNameList.Append(nameof(UITopBarView)).Order(),
            Views.ActiveViews.Select(view => view.UIName).Order());
        Assert.Empty(running.Record.LevelProgressData.CompletedLevelIDs);
    }

    private static int FirstDay() => TimeHelper.GetDayStamp(TimeProxy.GetInstance().FirstPlayTimeStamp);

    /// <summary>
    /// Tests the condition before the first skip, so a period that already fits costs no time. Each
    /// day is followed by a little play, in which the game notices the change. After 120 days it
    /// fails with the name given, instead of looping for ever.
    /// </summary>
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
