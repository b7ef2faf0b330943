/*
 * Follows a hero's promotion on the screen: the payment, the show, the result view, and the
 * exchange of jokers for missing pieces. The constructor owns Rumbo at level 20 and collects the
 * heroes named by the promotion message in _done. A test then calls Afford to fill the wallet and
 * OpenPromotion to open the view. Payment and new star are stored as soon as the button is tapped,
 * but the message follows only when the show ends, so tests play time between the two checks.
 */
namespace Game.Tests;

public sealed class PromotionScreenTests : RoleScreenTest
{
    private readonly List<int> _done = [];

    public PromotionScreenTests()
    {
        Own(Rumbo, level: 20);
        MSG_ROLE_PROMOTE_DONE.Listen(SingletonManager.GameScope, _done.Add);
    }

    /// <summary>
    /// Looked up again at each read, so a test that needs the price it paid must keep the numbers
    /// before it promotes.
    /// </summary>
    private static RolePromotionTableData Price => Roles.PromotionOf(Rumbo)!;

    /// <summary>
    /// As floats, 0.53, 0.59 and 0.072 lie just below their decimal values; 0.53f is about
    /// 0.52999997. Cutting off the digits would show 52%, 58% and 7.1%.
    /// </summary>
    [Theory]
    [InlineData(0.53f, "+53%")]
    [InlineData(0.59f, "+59%")]
    [InlineData(0.072f, "+7.2%")]
    [InlineData(-0.05f, "-5%")]
    public void BonusesAreRoundedNotCut(float share, string text) => Assert.Equal(text, RoleTexts.SignedPercent(share));

    [Fact]
    public void APromotionIsPaidOnce_PlaysItsShowAndEndsInTheResult()
    {
        Own(Rumbo, level: 30);
        var (crystals, pieces) = (Price.requiredBreakCrystal, Price.requiredPieceCount);
        Afford(times: 100);
        var view = OpenPromotion();

        Game.Tap("UIRolePromoteView/Promote");
        // Raising the event reaches the handler without a tap, even if something covers the button
        // by now. Neither this second click nor Escape may pay again or end the show: of 100
        // payments 99 must be left.
        view.Ui.Promote.Clicked.Raise();
        Game.Host.Press(Key.Escape);
        Game.Play(1);
        Assert.Equal(1, Store.GetRolePormotionLevel(Rumbo));
        Assert.Equal((99L * crystals, 99 * pieces), (Balance(BreakCrystals), Store.GetRolePiece(Rumbo)));
        Assert.Empty(_done);

        Game.Until(Views.PanelIsOpen<UIRolePromotionView>, "the result", limitSeconds: 4);
        Assert.Equal([Rumbo], _done);
        Assert.Equal("Big Swing", Game.TextOf("UIRolePromotionView/Text"));
        var attack = Views.GetPanelView<UIRolePromotionView>().Ui.Attributes[0];
        var bonus = Roles.tableDatas.GetRolePromotionAttributeBonusList(Rumbo, 1)[0].After;
        Assert.Equal(("+0%", RoleTexts.SignedPercent(bonus)), (attack.Before.Text, attack.After.Text));
        Assert.Single(Game.Events, sent => sent.Name == "Promotion");
    }

    [Fact]
    public void ThePowerPopUpKeepsClearOfThePromotedHero()
    {
        MSG_LEVEL_STAGE_UPDATE.Post(0, GameConstants.LEVEL_ARE_STAGE_COMMENCES);
        Own(Rumbo, level: 30);
        Afford(times: 1);
        OpenPromotion();
        Game.Tap("UIRolePromoteView/Promote");
        Game.Until(Views.PanelIsOpen<UIRolePromotionView>, "the result", limitSeconds: 5);
        Game.Play(0.5);

        var popUp = Views.GetPanelView<UIIntensifyFCView>().Ui.Item;
        Assert.Equal(1, popUp.Alpha);
        // The pop-up has to end, by its largest Y, before the hero's rectangle begins. The alpha
        // is checked first, so that the rectangle belongs to a pop-up in full view.
        Assert.True(popUp.WorldRect.MaxY <= Game.Host.Require<FigureView>("UIRolePromotionView/Hero").WorldRect.Y);
    }

    [Fact]
    public void TheBonusesArriveEvenWhenTheShowIsCutShort()
    {
        Afford(times: 1);
        OpenPromotion();

        Tap("UIRolePromoteView/Promote");
        // Closing the views takes the show away in the middle, after the payment. The message must
        // still arrive, and only once, or the hero would be paid for without its bonuses.
        UIManagerExtension.CloseAllViewsWithoutDefaultMainViews();
        Game.Play(4);

        Assert.Equal([Rumbo], _done);
        Assert.Equal((0L, 0), (Balance(BreakCrystals), Store.GetRolePiece(Rumbo)));
    }

    [Fact]
    public void MissingPiecesCostNothing_AndCanBeMadeFromJokers()
    {
        Afford(times: 1);
        Store.ConsumeRolePiece(Rumbo, 3);
        Give(Jokers, 10);
        OpenPromotion();

        Tap("UIRolePromoteView/Promote");
        Assert.Equal(Price.requiredBreakCrystal, Balance(BreakCrystals));
        Assert.Equal("Not enough hero pieces", Game.TextOf("UILackView/Missing"));

        Game.Play(2);
        // The last way listed in the pop-up leads to the exchange of jokers.
        Game.Host.Tap(Views.GetPanelView<UILackView>().Ui.Ways[^1].Root.Require<Button>("Go").WorldRect.Center);
        Game.Play(0.5);
        Tap("Convert");
        // No amount was entered, so the exchange proposes the 3 missing pieces by itself: 10
        // jokers become 7, one for each piece.
        Assert.Equal((7, true), (Balance(Jokers), Roles.CanPromote(Rumbo)));
        Assert.True(Views.PanelIsOpen<UIInfoDropRewardView>());
        Assert.DoesNotContain(Game.Host.Logged, entry => entry.Level >= LogLevel.Error);
    }

    [Fact]
    public void TheAmountToConvertStaysWithinWhatIsHeld()
    {
        Give(Jokers, 6);
        var view = Open<UIRoleConvertFragmentsView>(new UIRoleConvertFragmentsModel(Lumi, needFragments: 0));

        // The amount starts at 0 here; converting it spends nothing, and Minus does not take it
        // below zero.
        Tap("Convert", "Minus");
        Assert.Equal((0, 6), (view.CurrentCount, Balance(Jokers)));
        Game.Host.Hold(view.Ui.Plus, 3);
        Assert.Equal(6, view.CurrentCount);

        // The order matters, as "many" is no number and keeps the 4 typed before it. A typed 0 is
        // raised to 1, 70 is cut to the 6 jokers held, and the full-width digit counts as a 5.
        foreach (var (typed, amount) in new[] { ("0", 1), ("4", 4), ("many", 4), ("５", 5), ("70", 6) })
        {
            Game.Host.Tap(view.Ui.Amount);
            Game.Host.Type(typed);
            Assert.Equal(amount, view.CurrentCount);
        }
    }

    [Theory]
    [InlineData(30, "You have 6, and Rumbo needs 30 more for all the stars.")]
    [InlineData(0, "Rumbo needs no more pieces.")]
    public void TheExchangeSaysHowManyPiecesTheHeroCanStillUse(int useful, string words)
    {
        Give(Jokers, 6);
        // Gives all the pieces the hero can use except the wanted rest. If 200 were of use and 30
        // should remain, 170 would be added.
        Store.AddRolePiece(Rumbo, Roles.PiecesOfUse(Rumbo) - useful);
        Open<UIRoleConvertFragmentsView>(new UIRoleConvertFragmentsModel(Rumbo, needFragments: 0));
        Assert.EndsWith(words, Game.TextOf("UIRoleConvertFragmentsView/Description"));
    }

    /// <summary>
    /// Multiplies the price as it stands at the time of the call, so after one promotion with times
    /// 1 no crystals or pieces are left.
    /// </summary>
    private static void Afford(int times)
    {
        Wallet.Gain(Gold, Price.requiredGoldNum * times, CurrencyObtainPass.Default);
        Give(BreakCrystals, Price.requiredBreakCrystal * times);
        Store.AddRolePiece(Rumbo, Price.requiredPieceCount * times);
    }

    private UIRolePromoteView OpenPromotion() => Open<UIRolePromoteView>(new UIRolePromoteModel(Rumbo, Roles));
}
