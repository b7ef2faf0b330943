/*
 * Plays the summon machines and the roulette through the shop's screens, and checks what they
 * cost, give and leave open. Most tests start with VisitGearMachine, which unlocks the shop, sets
 * the diamonds and jumps to the gear machine. They then tap, let the animations run and compare
 * GearSummons with the balance. A large summon gives 35 for 900 diamonds, a small one 11 for 300
 * and a video 5.
 */
using static Game.Config.GameConstants;

namespace Game.Tests;

public sealed class SummonTests : GrowthTest
{
    private static int GearSummons => SummonProxy.GetInstance().GetSummonTotleTimes(PROP_TYPE_EQUIPMENT);

    [Fact]
    public void TheFirstLargeSummonIsFreeAndTheAutomaticOneRunsUntilTheDiamondsAreGone()
    {
        VisitGearMachine(diamonds: 1900);
        Tap("Summon1/Large");
        Game.Play(3);
        Assert.Equal((35, 1900), (GearSummons, Balance(CURRENCY_TYPE_DIAMOND)));
        Assert.All([4001, 4004, 5001, 5004], id => Assert.True(SystemsManager.GetInstance().PropGrowthSystem.OwnOneProp(id)));
        Assert.Equal("2", Game.TextOf("NewLevel"));

        Tap("Auto");
        Game.Play(10);
        // Two paid rounds fit into the diamonds: 1900 - 2 * 900 = 100, and 35 + 2 * 35 = 105
        // summons. The 100 left cannot pay a third, so the automatic summon stops by itself.
        Assert.Equal((105, 100), (GearSummons, Balance(CURRENCY_TYPE_DIAMOND)));
        Assert.False(Game.IsShown("Stop"));

        // 100 diamonds do not pay for a small summon either, so the tap leads from the result to
        // the shelves. The jump below is needed to get back to the machine.
        Tap("UISummonResultView/Small");
        Assert.Equal((false, true), (Views.PanelIsOpen<UISummonResultView>(), Game.IsShown("UIShopView/Shelves")));
        UIManagerExtension.InterfaceJumpFunction(SystemIds.Summon, PROP_TYPE_EQUIPMENT);
        Game.Play(2);
        Game.WatchVideo("Summon1/Video");
        Assert.Equal(110, GearSummons);
    }

    [Fact]
    public void ADoubleTapPaysForOneSummon()
    {
        VisitGearMachine(diamonds: 1900);
        var button = Game.Host.FindWidget("Summon1/Small")!.WorldRect.Center;
        Game.Host.TapHastily(button, taps: 2);
        Game.Play(3);
        // Two summons would have given 22 and left 1300.
        Assert.Equal((11, 1600), (GearSummons, Balance(CURRENCY_TYPE_DIAMOND)));
    }

    [Fact]
    public void TheEscapeKeyEndsTheAutomaticSummonAndClosesNothingBehindIt_AndTheEnterKeyStartsNone()
    {
        VisitGearMachine(diamonds: 5000);
        Tap("Summon1/Large");
        Game.Host.Press(Key.Escape);
        Game.Play(3);
        Game.Host.Press(Key.Enter);
        Game.Play(1);
        Tap("Auto");
        Game.Host.Press(Key.Escape);
        Game.Play(10);
        // The free summon gave 35 and the automatic one had already paid for its first round,
        // which is still finished: 35 + 35 = 70 and 5000 - 900 = 4100. A summon started by the
        // Enter key would show up in both numbers.
        Assert.Equal((70, 4100), (GearSummons, Balance(CURRENCY_TYPE_DIAMOND)));
        Assert.Equal((true, true), (Views.PanelIsOpen<UISummonResultView>(), Views.PanelIsOpen<UIShopView>()));

        Game.Host.Press(Key.Escape);
        Assert.Equal((false, true), (Views.PanelIsOpen<UISummonResultView>(), Views.PanelIsOpen<UIShopView>()));
    }

    [Theory]
    [InlineData(0, false, "Large")]
    [InlineData(900, true, "Large")]
    [InlineData(300, true, "Small")]
    [InlineData(0, true, "Video")]
    public void TheHandPointsAtTheLargestSummonThatThePlayerCanHave(int diamonds, bool hadTheFreeOne, string button)
    {
        if (hadTheFreeOne)
        {
            // 35 earlier summons count as the free one already taken, so from here on the diamonds
            // decide.
            SummonProxy.GetInstance().AddSummonTimes(PROP_TYPE_EQUIPMENT, 35);
        }

        VisitGearMachine(diamonds);
        Assert.True(Game.IsShown($"Summon1/{button}/Hand"));

        Tap($"Summon1/{button}");
        Assert.False(Game.IsShown("Summon1/Hand"));
    }

    [Fact]
    public void TheShopOpensAtTheMachineThatWasAskedForAndDoesNotMoveUnderTheFinger()
    {
        Unlock(SystemIds.ShopTab, SystemIds.Summon, SystemIds.SummonToy, SystemIds.Toys);
        UIManagerExtension.InterfaceJumpFunction(SystemIds.Summon, SPECIAL_PROP_TYPE_TOY);
        Game.Play(0.1);
        var list = Game.Host.Require<ScrollView>("UIShopView/Summons");
        var offset = list.Offset;
        Game.Play(3);
        // The list has to stand at the machine after 0.1 seconds already; a later scroll would
        // move a button away from under a tap.
        Assert.Equal((true, offset), (offset.Y > 0, list.Offset));
    }

    [Fact]
    public void AFullToyBoxOffersNoVideo()
    {
        Unlock(SystemIds.ShopTab, SystemIds.Summon, SystemIds.SummonToy, SystemIds.Toys);
        UIManagerExtension.InterfaceJumpFunction(SystemIds.Summon, SPECIAL_PROP_TYPE_TOY);
        Game.Play(2);
        // Filled to the brim, so that there is no room for a single toy from a video.
        while (ToyProxy.GetInstance().ToyCount < ToySystem.BagCapacity)
        {
            ToyProxy.GetInstance().AddToy(Rows<ToyTemplate>.All[0].ID, 1);
        }

        Tap("Summon4/Video");
        Assert.False(Views.PanelIsOpen<UIVideoSummonPopupView>());
        Assert.Contains(Localization.Format("tips文字key08"), Toasts);
    }

    [Fact]
    public void TheWheelPaysOnceEvenIfTheGameEndsInMidSpinAndRestsAfterAVideo()
    {
        Unlock(SystemIds.Roulette);
        Tap(nameof(UIRouletteEntryView), "Free");
        // The slot is noted as unpaid as soon as the wheel turns. It is read before the restart,
        // because paying clears it.
        var prize = Rows<RouletteTableData>.Get(RouletteProxy.GetInstance().Data.UnpaidSlot);
        var expected = Balance(prize.awardID) + prize.awardNum;
        // The first restart has to pay the prize that the broken spin still owes, and the second
        // must not pay it again.
        Restart(0);
        Restart(0);
        Assert.Equal(expected, Balance(prize.awardID));

        var wheel = RouletteSystem.GetInstance();
        Game.Play(1.5);
        Tap(nameof(UIRouletteEntryView));
        Game.WatchVideo("Video");
        Game.Play(3.5);
        Tap("Award");
        // The unpaid slot is back at 0 once the award is taken, so a restart would find nothing to
        // pay.
        Assert.Equal((3, true, 0), (wheel.GetRemainingCount(), wheel.InCDing(), RouletteProxy.GetInstance().Data.UnpaidSlot));

        Sleep(13);
        Assert.True(wheel.IsFreeReolette() && wheel.EnableTurn());
    }

    private void VisitGearMachine(int diamonds)
    {
        Unlock(SystemIds.ShopTab, SystemIds.Summon, SystemIds.SummonEquipment);
        // Gives just the difference, so the balance is exactly the wanted one whatever the player
        // owned before. This comes after Unlock, so diamonds gained by unlocking are counted in.
        Give(CURRENCY_TYPE_DIAMOND, diamonds - Balance(CURRENCY_TYPE_DIAMOND));
        UIManagerExtension.InterfaceJumpFunction(SystemIds.Summon, PROP_TYPE_EQUIPMENT);
        Game.Play(2);
    }
}
