/*
 * Exercises a button that carries a price, through real taps on built markup and on sample
 * screens. The button can merely report a tap, refuse it by its own rule, or send a short player
 * to the window for missing currency. Timing tests then tap in bursts, to pin down when a tap that
 * follows a purchase counts as a new one. The last test opens whole screens with an emptied purse
 * and compares what the player is told. Counters raised in the click handlers tell the outcomes
 * apart.
 */
namespace Game.Tests;

public sealed class CostButtonTests : ViewTest
{
    private const int Diamond = GameConstants.CURRENCY_TYPE_DIAMOND;

    /// <summary>
    /// Null while the window is closed, so a single comparison covers both whether it opened and
    /// which currency it names.
    /// </summary>
    private static int? LackShown => Manager.PanelIsOpen<UILackView>() ? Manager.GetPanelView<UILackView>().Model.currencyID : null;

    [Fact]
    public void AShortPlayerIsRefusedByTheRuleOrShownWaysToMoreOrFindsTheButtonOff()
    {
        var (clicks, refusals) = (0, 0);
        var plain = Build<CostButton>("<CostButton />");
        plain.Clicked.Add(() => clicks++);
        plain.Show(Diamond, 10);
        Settle();
        Game.Host.Tap(plain);
        // Without needsMoney, Clicked is raised even though 10 diamonds are missing, and no window
        // opens.
        Assert.Equal((1, null), (clicks, LackShown));

        var strict = Build<CostButton>("""<CostButton needsMoney="true" />""");
        strict.Clicked.Add(() => clicks++);
        strict.Refused.Add(() => refusals++);
        strict.Show(Diamond, 10);
        Settle();
        Game.Host.Tap(strict);
        // The first number is still the plain button's click: the strict one raised Refused
        // instead of Clicked.
        Assert.Equal((1, 1, null), (clicks, refusals, LackShown));

        // Adding 10 shows which handler ran. The short tap must leave 1 and the paid one must give
        // 11, so the earlier handler that adds 1 takes part in neither.
        plain.Buys(() => clicks += 10);
        // Switched off before the diamonds arrive, so the final check covers a button that was
        // inactive while the balance changed.
        strict.Active = false;
        Game.Host.Tap(plain);
        Assert.Equal((1, Diamond), (clicks, LackShown));

        Manager.CloseAll();
        Give(Diamond, 10);
        Game.Host.Tap(plain);
        Assert.Equal(11, clicks);
        Assert.True(strict.Interactable);
    }

    [Theory]
    [InlineData(8, 0.12)]
    [InlineData(2, 0.8)]
    public void TapsThatBeganOnSomethingFreeCostNoDiamonds(int taps, double interval)
    {
        var bought = 0;
        var button = Build<CostButton>("<CostButton />");
        Give(Diamond, 100);
        button.ShowText("Free");
        // Runs before the counting handler: the first tap gets the free thing and puts a price of
        // 10 under the finger, where the rest of the burst lands.
        button.Clicked.Add(() => button.Show(Diamond, 10));
        button.Clicked.Add(() => bought++);
        Settle();
        Game.Host.TapHastily(button.WorldRect.Center, taps, interval);
        Assert.Equal(1, bought);

        // A separate tap buys again (2), and then each of three quick taps counts (5), because the
        // price was there before they began.
        Game.Host.Tap(button);
        Game.Host.TapHastily(button.WorldRect.Center, taps: 3);
        Assert.Equal(5, bought);
    }

    // The prize is put away half a second after each purchase, and the next tap follows after as long.
    [Theory]
    [InlineData("", 2)]
    [InlineData("price", 1)]
    [InlineData("ware", 1)]
    [InlineData("place", 1)]
    [InlineData("pause", 1)]
    public void OnlyTheVerySamePurchaseNeedsNoRestAfterEachPrize(string changes, int purchases)
    {
        var view = Build<Widget>("""
            <Widget><Widget name="ware" rect="0 0 400 200"><CostButton name="buy" /></Widget><Button name="prize" active="false" /></Widget>
            """);
        var (ware, buy, prize) = (view.Require<Widget>("ware"), view.Require<CostButton>("buy"), view.Require<Button>("prize"));
        var bought = 0;
        Give(Diamond, 100);
        buy.Show(Diamond, 10);
        // A purchase brings up the prize, and only a tap on the prize shows the offer again. With
        // four taps, the first and third can buy and the others put prizes away, so 2 is the most.
        buy.Clicked.Add(() => (bought, prize.Active) = (bought + 1, true));
        prize.Clicked.Add(() =>
        {
            prize.Active = false;
            buy.Show(Diamond, changes == "price" ? 20 : 10);
            // One thing differs per case: bought is 1 here after the first purchase, so the ware
            // then means 1 instead of 0.
            ware.Means(changes == "ware" ? bought : 0);
            ware.LocalPosition += new Vector2(changes == "place" ? 600 : 0, 0);
        });
        Settle();
        var finger = buy.WorldRect.Center;
        for (var tap = 0; tap < 4; tap++)
        {
            // In the "place" case the finger moves along from the second tap on, so the third one
            // meets the button where the ware has gone.
            Game.Host.TapHastily(finger + new Vector2(changes == "place" && tap > 0 ? 600 : 0, 0));
            Game.Play(changes == "pause" && tap == 0 ? 5 : 0.5);
        }

        Assert.Equal(purchases, bought);
    }

    [Fact]
    public void AWordInPlaceOfThePriceLeavesTheButtonAsItsScreenSetIt()
    {
        var button = Build<CostButton>("<CostButton />");
        button.Interactable = false;
        button.ShowText("00:05");
        Settle();
        Assert.False(button.Interactable);

        // No diamonds were given, so this also shows that a price out of reach doesn't switch off
        // a button without needsMoney.
        button.Interactable = true;
        button.Show(Diamond, 10);
        Settle();
        Assert.True(button.Interactable);
    }

    // Each screen's own words for an empty purse; null where the button is off, and names the currency itself.
    [Theory]
    [InlineData(nameof(UITraitView), "Roll", GameConstants.CURRENCY_TYPE_PECULIARITY)]
    [InlineData(nameof(UIResearchView), "Finish", Diamond)]
    [InlineData("UIArenaLotteryView", "Ten", 1035)]
    [InlineData("UISheepAddPropsView", "Token", Diamond)]
    [InlineData(nameof(UIGodWeaponView), "UpLevel", 1069)]
    [InlineData(nameof(UIAlchemyView), "Make", "神秘药剂不足提示文字")]
    [InlineData(nameof(UISacrificeView), "Unlock", "祭祀钻石不足系统飘字")]
    [InlineData(nameof(UIToyView), "LvUp", "tips文字key11")]
    [InlineData("UIFishbowlUpgradeView", "Step", "强化水族箱鱼币不足系统飘字")]
    [InlineData("UIMonsterStompUpgradeView", "Raise", "庄园界面文字key29")]
    [InlineData(nameof(UIRingView), "Intensify", null)]
    [InlineData(nameof(UIRemainView), "Draw", null)]
    [InlineData("UIFishTackleView", "Upgrade", null)]
    public void EachScreenRefusesAnEmptyPurseInItsOwnWay(string view, string name, object? answer)
    {
        Manager.OpenSample(view);
        Settle();
        var button = (CostButton)Game.Host.FindWidget(name)!;
        // Spends the whole balance of whatever currency the button asks for, since the sample may
        // have filled it.
        CoinProxy.GetInstance().TrySpend(button.Currency, CoinProxy.GetInstance().GetBalance(button.Currency), CurrencyObtainPass.Default);
        Settle();

        Game.Host.Tap(button);
        Settle();

        // A text or null answer becomes null here, which means that the window must stay closed.
        Assert.Equal(answer as int?, LackShown);
        var shortage = Localization.Format("lack_title", Localization.Format(CurrencyHelper.GetCurrencyNameKey(button.Currency)));
        // A number expects the window and no toast, a text expects its own localized toast, and
        // null expects the general sentence built from the currency's name.
        Assert.Equal(
            answer is int ? [] : [answer is string key ? Localization.Format(key) : shortage], Manager.GetPanelView<UITipsView>().Shown);
        Assert.Equal(answer != null, button.Interactable);
    }
}
