/*
 * Tests the growth panel, built by itself on the main layer, and the pop-up that celebrates
 * changes of power. The constructor prepares systems, UI manager and panel, and xUnit runs it anew
 * for each test. Tests pay in gold with Fund, tap widgets named after the attribute's ID, and read
 * the outcome from the screen or from the growth system. Attack is row 101, Health 102 and
 * CritRate 104.
 */
using static Game.Config.GameConstants;

namespace Game.Tests;

public sealed class GrowthScreenTests : ProgressTest
{
    private const int CritRate = COMBAT_ATTRIBUTE_CRIT_RATE;

    private readonly UIMainGrowthPanel _panel;

    public GrowthScreenTests()
    {
        Start();
        // Build needs a parent from the manager's main layer, so Init has to run before it.
        UIManager.GetInstance().Init();
        _panel =
            (UIMainGrowthPanel)ViewFiles.Build(nameof(UIMainGrowthPanel), UIManager.GetInstance().GetPanelLayerTrans(UIPanelLayer.Main));
        _panel.Show(Systems);
        Host.Step();
    }

    private static AttributeGrowthSystem Growth => Systems.AttributeGrowthSystem;

    [Fact]
    public void ATapBuysOneLevelOnceItIsAffordable()
    {
        // Nothing has been funded yet, so this tap must leave the level at 1.
        Host.Tap("Growth101/Buy");
        Assert.Equal("Lv.1", Host.TextOf("Growth101/Level"));

        Fund(Growth.GetCurrentIntensifyPrice(Attack));
        Host.Tap("Growth101/Buy");

        Assert.Equal(("Lv.2", "11"), (Host.TextOf("Growth101/Level"), Host.TextOf("Growth101/Value")));
        // Exactly one price was funded, so nothing is left for level 3 and the button goes dead.
        Assert.False(Host.Require<Button>("Growth101/Buy").Interactable);
    }

    [Fact]
    public void AGuideHearsOnceThatItsLevelIsReached()
    {
        var (row, heard) = (_panel.Rows.First(row => row.attributeID == Attack), 0);
        row.CareGuide_Click(() => heard++, targetLevel: 3);
        Fund(OperationData.Create(1, 12));

        Host.Tap("Growth101/Buy");
        Assert.Equal((true, 0), (row.GuideEvent_Processing, heard));

        // From level 1 the first tap reached 2, short of the target. This one reaches 3 and calls
        // back, and the next buys on without a second call.
        Host.Tap("Growth101/Buy");
        Host.Tap("Growth101/Buy");
        Assert.Equal((false, 1), (row.GuideEvent_Processing, heard));
    }

    [Fact]
    public void HoldingBuysALevelPerFrameAndThenSpeedsUp()
    {
        Fund(OperationData.Create(1, 12));
        Host.Hold(Host.Require<Button>("Growth101/Buy"), 1.5);
        Host.Hold(Host.Require<Button>("Growth102/Buy"), 3.5);

        // Scaled up, 35 levels in 1.5 seconds make about 82 in 3.5, so a floor of 140 for the
        // longer hold proves that buying speeds up.
        Assert.InRange(Growth.GetCurrentLv(Attack), 25, 35);
        Assert.InRange(Growth.GetCurrentLv(Health), 140, 180);
    }

    [Fact]
    public void TheSelectorOffersWhatIsAffordableAndOnlyOneIsOpen()
    {
        // Gold for 60 levels covers the +50 option but not +100, and buying 50 from level 1 ends
        // at 51.
        Fund(Growth.GetCurrentIntensifyPriceWithScale(Attack, 60, OperationData.Zero, 1).Price);
        Unfold(Health);
        Unfold(Attack);

        Assert.Equal([Attack], _panel.Rows.Where(row => !row.Selector.Fold).Select(row => row.attributeID));
        Assert.Null(Host.FindWidget("Growth101/+100"));
        Host.Tap("Growth101/+50");
        Assert.Equal(51, Growth.GetCurrentLv(Attack));

        // A purchase on another row also folds the open selector.
        Host.Tap("Growth103/Buy");
        Assert.DoesNotContain(_panel.Rows, row => !row.Selector.Fold);
    }

    [Fact]
    public void WhoeverTapsOnAtAnOptionThatCanNoLongerBePaidSpendsNothing()
    {
        Fund(Growth.GetCurrentIntensifyPriceWithScale(Attack, 75, OperationData.Zero, 1).Price);
        Unfold(Attack);
        // Gold for 75 levels pays for the first 50 only. The second tap finds the option still on
        // screen, and the level must stay at 51 instead of reaching 101.
        Host.TapHastily("Growth101/+50", taps: 2, interval: 0.6);
        Assert.Equal(51, Growth.GetCurrentLv(Attack));

        Host.Tap("Growth101/Toggle");
        Host.Advance(0.3);
        // Unfolding again works the options out afresh, so +50 is gone now.
        Unfold(Attack);
        Assert.Null(Host.FindWidget("Growth101/+50"));
    }

    [Fact]
    public void ARowAtItsMaximumMovesToTheEndAndOpensTheNext()
    {
        Assert.NotNull(Host.FindWidget("Growth105/Lock"));
        Fund(OperationData.Create(1, 30));
        // Row 105 stays locked until row 104, the critical rate, has reached its maximum.
        Growth.IntifyAttribute(CritRate, scale: AttributeGrowthTableData.ScaleMax);
        Host.Advance(0.2);

        Assert.Equal("Growth104", _panel.Rows[0].Parent!.Children[^1].Name);
        Assert.Null(Host.FindWidget("Growth104/Buy"));
        Assert.Null(Host.FindWidget("Growth105/Lock"));
    }

    /// <summary>
    /// Neither a fixed amount nor a fixed share fits these cases: a change of 1 shows at 100 while
    /// 9 is hidden at 10000, and 0.5 percent is hidden at 100 while 0.1 percent shows at 10000. A
    /// loss counts like a gain.
    /// </summary>
    [Theory]
    [InlineData(100, 101, true)]
    [InlineData(100, 99, true)]
    [InlineData(100, 100.5, false)]
    [InlineData(10000, 10009, false)]
    [InlineData(10000, 10010, true)]
    public void OnlyNoticeableChangesOfPowerAreCelebrated(double before, double after, bool shown) =>
        Assert.Equal(shown, UIIntensifyFCView.IsNoticeable(new UIIntensifyFCItemModel(before, after)));

    [Fact]
    public void AFloodOfPowerChangesEndsSoonOnTheNewest()
    {
        MSG_MAIN_GAME_STATUS_CHANGED.Post(false);
        MSG_FCV_CHANGED.Post(new UIIntensifyFCItemModel(50, 100));
        Assert.False(UIManager.GetInstance().PanelIsOpen<UIIntensifyFCView>(), "nobody is there to see it");

        MSG_MAIN_GAME_STATUS_CHANGED.Post(true);
        MSG_FCV_CHANGED.Post(new UIIntensifyFCItemModel(50, 100));
        Assert.False(UIManager.GetInstance().PanelIsOpen<UIIntensifyFCView>(), "the team only takes its places");

        Host.Advance(0.2);
        // Posts 80 changes without a frame between them, the last from 890 to 900.
        for (var power = 100; power < 900; power += 10)
        {
            MSG_FCV_CHANGED.Post(new UIIntensifyFCItemModel(power, power + 10));
        }

        // Sixty updates of a thirtieth make two seconds, by which time the pop-up must show 900
        // and have faded out.
        for (var frame = 0; frame < 60; frame++)
        {
            UIManager.GetInstance().Update(1 / 30f);
        }

        var popup = UIManager.GetInstance().GetPanelView<UIIntensifyFCView>().Ui;
        Assert.Equal(("900", 0f), (popup.Total.Text, popup.Item.Alpha));
    }

    private void Fund(OperationData gold)
    {
        Give(CURRENCY_TYPE_GOLD, gold);
        // Time passes after the gift so that the buttons can follow the new balance before a test
        // taps them.
        Host.Advance(0.2);
    }

    private void Unfold(int attributeID)
    {
        // The toggle works both ways, so calling this for an open row would fold it.
        Host.Tap($"Growth{attributeID}/Toggle");
        Host.Advance(0.3);
    }
}
