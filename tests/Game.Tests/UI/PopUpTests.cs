/*
 * Covers the small windows and notes that appear over the game: toasts, rewards, tips, questions,
 * the curtain, bulk purchases and jumps. Each test triggers them through the helpers, messages or
 * models that the game uses, lets time pass and reads the view's contents. The timing matters
 * throughout, because toasts fade and reward windows ignore taps that come too early. Coins and
 * Offer at the end build the rewards and purchases that many of the tests share.
 */
namespace Game.Tests;

public sealed class PopUpTests : ViewTest
{
    private const int Diamond = GameConstants.CURRENCY_TYPE_DIAMOND;
    private const int Crystal = GameConstants.CURRENCY_TYPE_EXP_CRYSTAL;

    /// <summary>
    /// Reads the view afresh on each use, so assertions see the toasts of that moment.
    /// </summary>
    private static IEnumerable<string> Toasts => Manager.GetPanelView<UITipsView>().Shown;

    [Fact]
    public void ARepeatedToastIsDroppedWithinASecondAndAllEnd()
    {
        // The second "a" directly repeats the first and is dropped, as is the empty text. The last
        // "a" follows "b" and is therefore shown.
        Array.ForEach(["a", "a", "b", "a", ""], UICommonTools.ShowCommonTips);
        Assert.Equal(["a", "b", "a"], Toasts);

        Game.Play(3.2);
        Assert.Empty(Toasts);
    }

    [Fact]
    public void AToastThatOthersReplaceFadesOverTwoSeconds()
    {
        foreach (var text in new[] { "a", "b", "c", "d" })
        {
            UICommonTools.ShowCommonTips(text);
            Game.Play(0.1);
        }

        // The first toast is now 1.8 seconds old, so even that one is still visible.
        Game.Play(1.4);
        Assert.Equal(["a", "b", "c", "d"], Toasts);
        // At 2.5 seconds in all, the three replaced toasts are past their two seconds, while the
        // last, which nothing replaced, remains.
        Game.Play(0.7);
        Assert.Equal(["d"], Toasts);
    }

    [Theory]
    [InlineData(nameof(UIBuyInBulkView))]
    [InlineData(nameof(UILackView))]
    public void AToastLeavesTheSignOfTheWindowInFrontReadable(string name)
    {
        Manager.OpenSample(name);
        UICommonTools.ShowCommonTips("Oops");
        Game.Play(0.6);

        var sign = Manager.GetPanelView(name)!.Root!.GetBelow<Window>()!.Title.WorldRect;
        var toast = Manager.GetPanelView<UITipsView>().Root!.GetAllBelow<Label>().Single(label => label.Text == "Oops").WorldRect;
        // Either the toast ends above the sign or it begins below it; sharing any height counts as
        // covering.
        Assert.True(toast.MaxY < sign.Y || toast.Y > sign.MaxY, $"toast {toast}, sign {sign}");
    }

    [Fact]
    public void TheRewardPopUpUnpacksContainersGuardsAgainstEarlyTapsAndCanReopenItself()
    {
        var container = Coins(GameConstants.CURRENTY_TYPE_GOD_WEAPON_RANDOM, 1);
        // A reward that holds others: the pop-up must show the 2 and the 3 inside it and not the
        // container's own card.
        container.Items = [Coins(1069, 2), Coins(1070, 3)];
        var contents =
            new DropResult([container, Coins(GameConstants.CURRENCY_TYPE_BLOCWAR_GROUP_RECOVERYITEM_COIN, 9), Coins(Diamond, 1)]);
        var closes = 0;
        // The callback opens a second reward while the first is closing, so the same view must
        // accept new contents at that moment.
        UICommonTools.ShowRewards(contents, () => UICommonTools.ShowRewards(new DropResult([Coins(Crystal, 4)]), () => closes++));
        var view = Manager.GetPanelView<UIInfoDropRewardView>();
        // The diamond comes first, then the unpacked contents; the 9 recovery coins get no card.
        Assert.Equal(["1", "2", "3"], view.Ui.Showcase.Cards.Select(card => card.Count.Text));
        // The unpacking changes the very DropResult that was passed in, not just the cards.
        Assert.DoesNotContain(container, contents.Items);

        Game.Play(0.2);
        Game.Host.Tap(Screen.Size / 2);
        Game.Play(0.6);
        // The tap after 0.2 seconds was ignored, for the first contents are still there at 0.8.
        // The next tap is late enough to close them.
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
    [InlineData(DropContentItemType.Buff, 1, 1, "90min")]
    [InlineData(DropContentItemType.Currency, 1001, 1, "x1")]
    [InlineData(DropContentItemType.Currency, 1001, 5_000_000_000, "x5000000000")]
    [InlineData(DropContentItemType.Item, 4001, 1, "x1")]
    [InlineData(DropContentItemType.Item, 1, 5, "")]
    public void ACardShowsItsCountAndNothingOfWhatItShowedBefore(DropContentItemType type, int id, long count, string text)
    {
        // The buff lasts 5400 seconds, which the card gives as 90 minutes. Hook rewards are
        // counted in minutes: 59 stays "59m", while 150 is cut down to whole hours, "2h".
        TableDatas.LoadCsv("buff_fly", "ID,NameKey,Icon,Parameters3\n1,,icon-potion,5400");
        var card = ItemCardComponents.Create(CanvasRoot.Main);
        // Shows a role first, so that a figure left over from it would be noticed after the second
        // call.
        card.Root.Show(DropContentItemType.Role, 100, 1);

        card.Root.Show(type, id, count);

        Assert.Equal((text, false), (card.Count.Text, card.Figure.Active));
    }

    [Fact]
    public void RewardsThatComeWhileOthersAreShownReplaceNoneOfThem()
    {
        var closed = new List<int>();
        foreach (var count in new[] { 1, 2, 4 })
        {
            UICommonTools.ShowRewards(new DropResult([Coins(Diamond, count)]), () => closed.Add(count));
        }

        var shown = new List<string>();
        // Goes on until no reward is left. The half second before each tap gets past the guard
        // against early taps.
        while (Manager.PanelIsOpen<UIInfoDropRewardView>())
        {
            shown.AddRange(Manager.GetPanelView<UIInfoDropRewardView>().Ui.Showcase.Cards.Select(card => card.Count.Text));
            Game.Play(0.5);
            Game.Host.Tap(Screen.Size / 2);
            Game.Play(0.5);
        }

        // The latest reward takes the screen, while the earlier ones wait and are merged: 1 + 2 =
        // 3. Their callbacks both run when the merged window closes.
        Assert.Equal(["4", "3"], shown);
        Assert.Equal([4, 1, 2], closed);
    }

    [Fact]
    public void OnlyAPropThatThePlayerDidNotHaveIsMarkedAsNew()
    {
        // The stock already includes the reward when the window opens. Of 4001, 5 - 2 = 3 were
        // there before, so it isn't new; of 4002, 2 - 2 = 0. The two cards of 4003 must be added
        // up, 3 - (1 + 2) = 0, so both are new.
        PropProxy.GetInstance().AddPropCount(4001, 5);
        PropProxy.GetInstance().AddPropCount(4002, 2);
        PropProxy.GetInstance().AddPropCount(4003, 3);

        UICommonTools.ShowRewards(new DropResult(
        [
            new(DropContentItemType.Item, 4001, 2), new(DropContentItemType.Item, 4002, 2),
            new(DropContentItemType.Item, 4003, 1), new(DropContentItemType.Item, 4003, 2),
        ]));

        var cards = Manager.GetPanelView<UIInfoDropRewardView>().Ui.Showcase.Cards;
        Assert.Equal([false, true, true, true], cards.Select(card => card.Root.IsNew));
    }

    [Fact]
    public void AnOpenedBoxExplainsItsCardsAndHidesOnATap()
    {
        var box = Build<UIOpenBoxPopUpPanel>("<UIOpenBoxPopUpPanel />");
        // Fills eight cards first, so that the second call has to get rid of the surplus ones.
        box.DisplayAndRefresh_Prop(Enumerable.Range(4001, 8).ToDictionary(id => id, _ => 1));

        box.DisplayAndRefresh_Prop(new Dictionary<(int, int), (int, int)>
        {
            [(4001, 999)] = (5, 0),
            [(1, 999)] = (1, 0),
            [(100, UIOpenBoxPopUpPanel.RolePieceKind)] = (3, 0),
            [(Diamond, 100)] = (1, 0),
        });
        Settle();
        // Four entries make three cards, as the one with id 1 gets none.
        Assert.Equal(["5", "3", "1"], box.Cards.Select(card => card.Count.Text));

        Game.Host.Tap(box.Cards[2].Root);
        // A tap on a card explains it and must not count as the tap that hides the box.
        Assert.Equal(("icon-diamond", true), (Manager.GetPanelView<UITipsBubbleView>().Model.IconName, box.Active));
        Manager.CloseAll();
        // Brings the box back to the front, so that the next tap in the corner reaches it.
        box.MoveToLast();
        Game.Host.Tap(Vector2.One);
        Assert.False(box.Active);

        box.Display([], [(1, 4)]);
        // Switching the parent off and on must leave the box hidden, even though it was on display
        // before.
        box.Parent!.Active = false;
        box.Parent.Active = true;
        Assert.False(box.Active);
    }

    [Theory]
    [InlineData(UITipsType.PropTips, 4001, nameof(UIEquipmentTipsView))]
    [InlineData(UITipsType.PropTips, 6001, nameof(UISocketGemOperationView))]
    [InlineData(UITipsType.SpecialProductTips, 1, nameof(UIMultiItemTipsView))]
    [InlineData(UITipsType.SpecialProductTips, 2, nameof(UITipsBubbleView))]
    [InlineData(UITipsType.SpecialProductTips, 4, null)]
    [InlineData(UITipsType.SpecialProductTips, 9, null)]
    public void EachKindOfThingOpensItsOwnTips(UITipsType type, int id, string? view)
    {
        // Row 9 has the word "bag" where row 1 has a number, so its tips can't be opened and the
        // problem is only logged.
        TableDatas.LoadCsv("shop_specialproducts", """
            ID,SpecialProductType,SpecialProductIcon,SpecialProductName,SpecialProductDescribe,Parameter1,Parameter2
            1,1,icon-gift,,,60001,0
            2,2,icon-gift,,,0,0
            4,4,icon-gift,,,0,0
            9,1,icon-gift,,,bag,0
            """);
        SystemsManager.GetInstance().Init();
        // Announces the expected log entry for the bad parameter.
        Game.Allow("value[bag]");

        UITipsHelper.DisplayTips(type, id, Screen.Size / 2);

        // Null stands for no view at all, and a second open view would make the lookup throw.
        Assert.Equal(view, Manager.ActiveViews.SingleOrDefault()?.UIName);
    }

    [Theory]
    [InlineData(3, 9999, "3")]
    [InlineData(150, 9999, "150")]
    [InlineData(150, 100, "100+")]
    [InlineData(60, 50, "60")]
    public void ARankBeyondItsLeaderboardIsShownAsSuch(int rank, int maxRank, string text)
    {
        // Being beyond the maximum isn't enough for the plus sign: 150 of 100 gives "100+", but 60
        // of 50 stays "60".
        var view = Open<UIUniversalAwardView>(new UIUniversalAwardModel(rank, null, CurrencyObtainPass.Default) { MaxRank = maxRank });

        Assert.Equal(text, view.Ui.Rank.Text);
    }

    [Theory]
    [InlineData(true, "Confirm", "yes", false)]
    [InlineData(true, "Cancel", "no", false)]
    [InlineData(false, "Confirm Confirm", "yes yes", true)]
    public void AQuestionIsAnsweredOnlyByItsButtons(bool closesOnConfirm, string taps, string answers, bool staysOpen)
    {
        var heard = new List<string>();
        var view = Open<UIInfoConfirmView>(new UIInfoConfirmModel
        {
            IsCloseUIByConfirmOnclick = closesOnConfirm,
            OnClickConfirm = () => heard.Add("yes"),
            OnClickCancel = () => heard.Add("no"),
        });

        // A tap beside the window must neither answer nor close it; any answer heard from it would
        // show up in the list below.
        Game.Host.Tap(Vector2.One);
        // If confirming doesn't close the window, the button can be tapped again, and each tap
        // answers anew.
        Array.ForEach(taps.Split(), Game.Tap);
        Settle();

        Assert.Equal((answers, staysOpen), (string.Join(' ', heard), view.IsOpen));
    }

    [Fact]
    public void GainTipsCarryTheirSignAndAreReusedOnceFaded()
    {
        void Gain(long count) => MSG_FLYING_COIN_NUMBER.Post(Diamond, false, count, OperationData.Zero, Screen.Size / 2);
        Array.ForEach([5L, 0, -3], Gain);
        var gains = Manager.GetPanelView<UITopTipShowingView>().Ui.Gains;
        Assert.Equal(["+5", "0", "-3"], gains.Select(gain => gain.Amount.Text));

        Game.Play(2);
        // After two seconds the earlier notes have faded, so the first is written over and the
        // count stays at 3.
        Gain(7);
        Assert.Equal((3, "+7"), (gains.Count, gains[0].Amount.Text));
    }

    [Fact]
    public void TheCurtainCallsBackOnceWhenItCoversAndOnceWhenItIsGone()
    {
        var calls = new List<string>();
        Open<UICutSceneView>(new UICutSceneModel(() => calls.Add("covered"), () => calls.Add("uncovered")));
        // Closing the other views must spare the curtain; "uncovered" is heard only once it is
        // closed by name.
        UIManagerExtension.CloseAllViewsWithoutDefaultMainViews();
        Settle();
        Assert.Equal(["covered"], calls);

        Manager.Close<UICutSceneView>();
        Settle();
        Assert.Equal(["covered", "uncovered"], calls);
    }

    [Theory]
    [InlineData(10, 900, true)]
    [InlineData(1070, 60, false)]
    public void ABubbleStaysOnScreenAndOffItsTarget(float x, float y, bool above)
    {
        UICommonTools.ClickDropItem(Coins(Diamond, 1), new Vector2(x, y));
        Settle();

        var area = Manager.GetPanelView<UITipsBubbleView>().Ui.Bubble.WorldRect;
        // Cutting the bubble to the screen changes nothing only if it lies wholly inside.
        Assert.Equal(area, area.Intersect(new Rect(Vector2.Zero, Screen.Size)));
        // Near the bottom the bubble goes above its target, near the top below it.
        Assert.True(above ? area.MaxY < y : area.Y > y);
    }

    /// <summary>
    /// A limit of -1 means no quota, so 95 diamonds at 10 each allow 9. A price of 0 allows none
    /// and Pay returns false, and the huge balance stops at 9999 units.
    /// </summary>
    [Theory]
    [InlineData(95, 10, 5, 5)]
    [InlineData(95, 10, -1, 9)]
    [InlineData(95, 0, -1, 0)]
    [InlineData(long.MaxValue / 2, int.MaxValue, -1, 9999)]
    public void ABulkOrderIsLimitedByWalletAndQuota(long balance, int price, int limit, int most)
    {
        Wallet.Gain(Diamond, balance, CurrencyObtainPass.Default);
        var order = new BulkOrder(Offer(price, limit));

        // Asks for far more than allowed; Choose has to cut this down to MaxCount, as the balance
        // below shows.
        order.Choose(int.MaxValue);

        Assert.Equal((most, most > 0), (order.MaxCount, order.Pay()));
        // The cast comes before the product because 9999 times the largest int doesn't fit in an
        // int.
        Assert.Equal(balance - (long)most * price, Wallet.GetNumber(Diamond));
    }

    [Theory]
    [InlineData(0, true, 70, 6)]
    [InlineData(987654, false, 100, 0)]
    public void BuyingInBulkPaysOnceAndGrantsEveryUnitOrDoesNeither(int dropId, bool succeeds, long diamonds, long crystals)
    {
        Give(Diamond, 100);
        // The unknown drop id is logged as an error, which is expected here.
        Game.Allow("错误的掉落id");
        var offer = Offer(10, -1, dropId);
        (bool, int)? heard = null;
        offer.onPurchasedCallback = (success, count, _) => heard = (success, count);
        Open<UIBuyInBulkView>(offer);

        // The quantity starts at 1, so two taps on Plus make 3: 30 diamonds paid and 3 * 2
        // crystals granted. If the drop is unknown, the callback still hears 3, but nothing
        // changes hands.
        Array.ForEach(["Plus", "Plus", "Buy"], Game.Tap);

        Assert.Equal((succeeds, 3), heard);
        Assert.Equal((diamonds, crystals), (Wallet.GetNumber(Diamond), Wallet.GetNumber(Crystal)));
    }

    [Fact]
    public void ATypedQuantityStaysWhateverTheWalletGainsMeanwhile()
    {
        Give(Diamond, 100);
        var view = Open<UIBuyInBulkView>(Offer(10, -1));
        view.Ui.Quantity.Focus();
        view.Ui.Quantity.Value = "";
        // A full-width digit, which the field must turn into a plain "9".
        Game.Host.Type("９");
        Give(Crystal, 5);
        // The wallet messages refresh the window while a number is typed in; neither the 9 nor its
        // price of 90 may be reset.
        Give(Diamond, 5);
        Assert.Equal(("9", "x90"), (view.Ui.Quantity.Value, view.Ui.Price.Text));
    }

    [Theory]
    [InlineData("2", "2", "225")]
    [InlineData("２", "x2", "225")]
    public void ATypedQuantityCanBeCorrectedInItsMiddle(string first, string second, string quantity)
    {
        Give(Diamond, 10_000);
        var view = Open<UIBuyInBulkView>(Offer(10, -1));
        Game.Host.Tap(view.Ui.Quantity);
        Game.Host.Type("35");
        // The caret goes between 3 and 5, and Backspace removes the 3. Typing then goes on before
        // the 5: "25", then "225". The "x" of the second case is discarded without moving the
        // caret.
        Game.Host.Press(Key.Left);
        Game.Host.Press(Key.Backspace);
        Game.Host.Type(first);
        Game.Host.Type(second);
        Assert.Equal(quantity, view.Ui.Quantity.Value);
    }

    [Fact]
    public void ARankRewardIsGrantedOnceHoweverOftenItIsTapped()
    {
        var view =
            Open<UIUniversalAwardView>(new UIUniversalAwardModel(10000, new DropResult([Coins(Diamond, 5)]), CurrencyObtainPass.Default));
        Assert.Equal("50+", view.Ui.Rank.Text);

        // Raised directly and twice in a row, so that no guard against hasty taps can hide a
        // double grant.
        view.Ui.Collect.Clicked.Raise();
        view.Ui.Collect.Clicked.Raise();

        Assert.Equal(5, Wallet.GetNumber(Diamond));
    }

    [Fact]
    public void AnUnlockRewardCanBeCollectedOnceItsSystemIsOpen()
    {
        var unlocks = SystemManagement.GetInstance();
        unlocks.ActiveOpenSystem(SystemIds.IdleReward);
        Open<UISystemOpenView>();

        Game.Tap("Get");

        Assert.Equal((30, false, false), (Wallet.GetNumber(Diamond), unlocks.HasSystemRewardGet(), Game.IsShown("Get")));
    }

    [Fact]
    public void ALockedJumpSaysWhyAndOnlyTheLastOfAFrameIsTaken()
    {
        var tabs = new List<(int, object?)>();
        MSG_UI_SWITCH_MAIN_TOGGLE.Listen(SingletonManager.GameScope, (tab, argument) => tabs.Add((tab, argument)));
        UIManagerExtension.InterfaceJumpFunction(SystemIds.ShopDiamonds);
        // A closed system answers at once with its unlock condition and switches no tab.
        Assert.StartsWith("Clear street", Toasts.Single());

        SystemManagement.GetInstance().OpenSystemByGM();
        UIManagerExtension.InterfaceJumpFunction(SystemIds.PartnerTab);
        UIManagerExtension.InterfaceJumpFunction(SystemIds.ShopDiamonds);
        // Jumps don't switch tabs in the call itself, which leaves room for a later one in the
        // same frame to replace the first.
        Assert.Empty(tabs);

        Game.Host.Step(2);
        // Only the jump to the diamond shop arrives; the one to the partner tab was overtaken.
        Assert.Equal([(4, (-1, 2, true))], tabs);
    }

    private static DropResultItem Coins(int id, long count) => new(DropContentItemType.Currency, id, count);

    /// <summary>
    /// One unit grants 2 crystals. The limit follows the rule that -1 sets no quota, and a dropId
    /// of 0 adds no drop to look up.
    /// </summary>
    private static UIBuyInBulkModel Offer(int price, int limit, int dropId = 0) =>
        new(Diamond, price, dropId, limit, "", CurrencyObtainPass.Default) { dropResult = new DropResult([Coins(Crystal, 2)]) };
}
