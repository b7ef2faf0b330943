public sealed class PopUpTests : ViewTest
{
    private const int Diamond = GameConstants.CURRENCY_TYPE_DIAMOND;
    private const int Crystal = GameConstants.CURRENCY_TYPE_EXP_CRYSTAL;

    private static IEnumerable<string> Toasts => Manager.GetPanelView<UITipsView>().Shown;

    [Fact]
    public void ARepeatedToastIsDroppedWithinASecondAndAllEnd()
    {
        Array.ForEach(["a", "a", "b", "a", ""], UICommonTools.ShowCommonTips);
        Assert.Equal(["a", "b", "a"], Toasts);

        Game.Play(3.2);
        Assert.Empty(Toasts);
    }

    [Fact]
    public void TheRewardPopUpUnpacksContainersGuardsAgainstEarlyTapsAndCanReopenItself()
    {
        var container = Coins(GameConstants.CURRENTY_TYPE_GOD_WEAPON_RANDOM, 1);
        container.Items = [Coins(1069, 2), Coins(1070, 3)];
        var contents =
            new DropResult([container, Coins(GameConstants.CURRENCY_TYPE_BLOCWAR_GROUP_RECOVERYITEM_COIN, 9), Coins(Diamond, 1)]);
        var closes = 0;
        UICommonTools.ShowRewards(contents, () => UICommonTools.ShowRewards(new DropResult([Coins(Crystal, 4)]), () => closes++));
        var view = Manager.GetPanelView<UIInfoDropRewardView>();
        Assert.Equal(["1", "2", "3"], view.Ui.Showcase.Cards.Select(card => card.Count.Text));
        Assert.DoesNotContain(container, contents.Items);

        Game.Play(0.2);
        Game.Host.Tap(Screen.Size / 2);
        Game.Play(0.6);
        Assert.Same(contents, view.Model.Contents);

        Game.Host.Tap(Screen.Size / 2);
        Game.Play(1);
        Assert.Equal(["4"], view.Ui.Showcase.Cards.Select(card => card.Count.Text));

        Game.Host.Tap(Vector2.One);
        Settle();
        Assert.Equal((1, false), (closes, view.IsOpen));
    }

    [Theory]
    [InlineData(DropContentItemType.HookCurrency, 1000, 59, "59m")]
    [InlineData(DropContentItemType.HookCurrency, 1000, 150, "2h")]
    [InlineData(DropContentItemType.Currency, 1001, 1, "1")]
    [InlineData(DropContentItemType.Currency, 1001, 5_000_000_000, "5C")]
    [InlineData(DropContentItemType.Item, 4001, 1, "")]
    [InlineData(DropContentItemType.Item, 1, 5, "")]
    public void ACardShowsItsCountAndNothingOfWhatItShowedBefore(DropContentItemType type, int id, long count, string text)
    {
        var card = ItemCardComponents.Create(CanvasRoot.Main);
        card.Root.Show(DropContentItemType.Role, 100, 1);

        card.Root.Show(type, id, count);

        Assert.Equal((text, false), (card.Count.Text, card.Figure.Active));
    }

    [Theory]
    [InlineData(10, 900, true)]
    [InlineData(1070, 60, false)]
    public void ABubbleStaysOnScreenAndOffItsTarget(float x, float y, bool above)
    {
        UICommonTools.ClickDropItem(Coins(Diamond, 1), new Vector2(x, y));
        Settle();

        var area = Manager.GetPanelView<UITipsBubbleView>().Ui.Bubble.WorldRect;
        Assert.Equal(area, area.Intersect(new Rect(Vector2.Zero, Screen.Size)));
        Assert.True(above ? area.MaxY < y : area.Y > y);
    }

    [Theory]
    [InlineData(95, 10, 5, 5)]
    [InlineData(95, 10, -1, 9)]
    [InlineData(95, 0, -1, 0)]
    [InlineData(long.MaxValue / 2, int.MaxValue, -1, 9999)]
    public void ABulkOrderIsLimitedByWalletAndQuota(long balance, int price, int limit, int most)
    {
        Wallet.Gain(Diamond, balance, CurrencyObtainPass.Default);
        var order = new BulkOrder(Offer(price, limit));

        order.Choose(int.MaxValue);

        Assert.Equal((most, most > 0), (order.MaxCount, order.Pay()));
        Assert.Equal(balance - (long)most * price, Wallet.GetNumber(Diamond));
    }

    [Theory]
    [InlineData(0, true, 70, 6)]
    [InlineData(987654, false, 100, 0)]
    public void BuyingInBulkPaysOnceAndGrantsEveryUnitOrDoesNeither(int dropId, bool succeeds, long diamonds, long crystals)
    {
        Wallet.Gain(Diamond, 100, CurrencyObtainPass.Default);
        var offer = Offer(10, -1, dropId);
        (bool, int)? heard = null;
        offer.onPurchasedCallback = (success, count, _) => heard = (success, count);
        Open<UIBuyInBulkView>(offer);

        Array.ForEach(["Plus", "Plus", "Buy"], Game.Tap);

        Assert.Equal((succeeds, 3), heard);
        Assert.Equal((diamonds, crystals), (Wallet.GetNumber(Diamond), Wallet.GetNumber(Crystal)));
    }

    [Fact]
    public void ARankRewardIsGrantedOnceHoweverOftenItIsTapped()
    {
        var view =
            Open<UIUniversalAwardView>(new UIUniversalAwardModel(10000, new DropResult([Coins(Diamond, 5)]), CurrencyObtainPass.Default));
        Assert.Equal("50+", view.Ui.Rank.Text);

        view.Ui.Collect.Clicked.Raise();
        view.Ui.Collect.Clicked.Raise();

        Assert.Equal(5, Wallet.GetNumber(Diamond));
    }

    [Fact]
    public void AnUnlockRewardCanBeCollectedOnceItsSystemIsOpen()
    {
        var unlocks = SystemManagement.GetInstance();
        FakeFeatures.Add(SystemIds.IdleReward);
        unlocks.ActiveOpenSystem(SystemIds.IdleReward);
        Open<UISystemOpenView>();

        Game.Tap("Get");

        Assert.Equal((30, false, false), (Wallet.GetNumber(Diamond), unlocks.HasSystemRewardGet(), Game.IsShown("Get")));
    }

    [Fact]
    public void ACostButtonOffersHelpInsteadOfClickingUntilThePlayerCanPay()
    {
        var button = Build<CostButton>("<CostButton />");
        var clicks = 0;
        button.Clicked.Add(() => clicks++);
        button.Show(Diamond, 10);

        Game.Host.Tap(button);
        Assert.Equal((0, Diamond), (clicks, Manager.GetPanelView<UILackView>().Model.currencyID));
        Assert.Single(Manager.GetPanelView<UILackView>().Ui.Ways);

        Manager.CloseAll();
        Wallet.Gain(Diamond, 10, CurrencyObtainPass.Default);
        Game.Host.Tap(button);
        Assert.Equal(1, clicks);
    }

    [Fact]
    public void ALockedJumpSaysWhyAndOnlyTheLastOfAFrameIsTaken()
    {
        FakeFeatures.Add(SystemIds.ShopDiamonds);
        var tabs = new List<(int, object?)>();
        MSG_UI_SWITCH_MAIN_TOGGLE.Listen(SingletonManager.GameScope, (tab, argument) => tabs.Add((tab, argument)));
        UIManagerExtension.InterfaceJumpFunction(SystemIds.ShopDiamonds);
        Assert.StartsWith("Clear stage", Toasts.Single());

        SystemManagement.GetInstance().OpenSystemByGM();
        UIManagerExtension.InterfaceJumpFunction(SystemIds.PartnerTab);
        UIManagerExtension.InterfaceJumpFunction(SystemIds.ShopDiamonds);
        Assert.Empty(tabs);

        Game.Host.Step(2);
        Assert.Equal([(4, (-1, 2, true))], tabs);
    }

    private static DropResultItem Coins(int id, long count) => new(DropContentItemType.Currency, id, count);

    private static UIBuyInBulkModel Offer(int price, int limit, int dropId = 0) =>
        new(Diamond, price, dropId, limit, "", CurrencyObtainPass.Default) { dropResult = new DropResult([Coins(Crystal, 2)]) };
}
