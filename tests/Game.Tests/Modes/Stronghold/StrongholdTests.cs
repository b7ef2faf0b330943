/*
 * Sends heroes to altars and checks what they gather, through the stronghold's screens and
 * directly on the runtime's entities. The constructor adds the second hero, unlocks the mode and
 * enters its floor, so a test starts on the main view. Expected amounts are read from the altar
 * before the tap that changes them.
 */
using Game.Modes.Stronghold;
using static Game.Config.GameConstants;

namespace Game.Tests;

public sealed class StrongholdTests : LevelTest
{
    private const int Rumbo = 100;
    private const int Lumi = 101;

    public StrongholdTests()
    {
        RoleProxy.GetInstance().AddOneRole(Lumi, false);
        Unlock(SystemIds.Stronghold);
        new StrongholdFloor().Enter();
        Game.Play(1);
    }

    private static StrongholdRuntime Altars => StrongholdProxy.GetInstance().runtime;

    private static OperationData Stars => Wallet.GetBalance(CURRENCY_TYPE_SILVER_STAR);

    [Fact]
    public void AHeroSentToAnAltarGathersStarsThatRaiseIt_AndTheWayBackLeadsToTheCastle()
    {
        Tap("hud_1/Add", $"{Rumbo}/Card", "Recall");
        var altar = Altars.GetFirstEntity();
        Assert.Equal((Rumbo, true), (altar.troopId, altar.HaveBuff_E()));

        // Two days are more than the altar needs to fill, so the held amount is its rounded
        // capacity and not a figure that depends on the exact time.
        Game.Skip(TimeSpan.FromDays(2));
        Game.Play(1);
        var (before, held) = (Stars, altar.GetCoinValue());
        Assert.Equal((true, altar.GetCapacity().Round()), (altar.IsFull(), held));
        var collect = Game.Host.Require<Button>("UIStrongholdMainView/Collect");
        Assert.True(collect.Interactable);
        Tap("hud_1");
        Assert.Equal((before + held, OperationData.Zero), (Stars, altar.GetCoinValue()));
        Game.Play(1);
        Views.Close<UIInfoDropRewardView>();
        Game.Play(1);
        // The same button as before, now without anything to collect.
        Assert.False(collect.Interactable);
        Tap("altar1/Pedestal");
        // The altar already has a hero, so its pedestal must not offer the selection.
        Assert.False(Views.PanelIsOpen<UIStrongholdSelectView>());

        // The level is set before the price is read, since the price belongs to the step from 1 to
        // 2.
        altar.SetLevel(1);
        var (price, stars) = (altar.GetLevelUpPrice(), Stars);
        Tap("UIStrongholdInfoView/LevelUp", "UIStrongholdInfoView/Close", "UIStrongholdMainView/Close");
        Assert.Equal((2, stars - price), (altar.level, Stars));
        Assert.True(Views.PanelIsOpen<UICastleView>());
    }

    [Fact]
    public void AHeroServesOneAltarAtATime_AndYieldsByLevelAndElement()
    {
        var (first, second) = (Altars.GetEntity(1), Altars.GetEntity(2));
        first.SetTroop(Lumi);
        var stranger = first.GetDeltaValue().ToFloat();
        first.SetTroop(Rumbo);
        // Both heroes are measured on the same altar at their starting level, so the factor of 1.5
        // comes from the hero's element alone.
        Assert.Equal((stranger * 1.5f, true), (first.GetDeltaValue().ToFloat(), first.HaveDebuff()));

        Views.Open<UIStrongholdSelectView>(new UIStrongholdModel(second));
        Game.Play(1);
        Tap($"{Rumbo}/Card", "Recall");
        // Rumbo still serves the first altar, so the first tap on the button only frees him. The
        // next tap sends him to the second.
        Assert.Equal((0, 0), (first.troopId, second.troopId));
        Tap("Recall");
        Assert.Equal((0, Rumbo), (first.troopId, second.troopId));

        first.SetTroop(Rumbo);
        RoleProxy.GetInstance().AddRoleExp(Rumbo, 1_000_000);
        // The experience doubles his yield, which together with the element's 1.5 makes 3 times
        // Lumi's.
        Assert.Equal(stranger * 3, first.GetDeltaValue().ToFloat(), 3);
    }

    [Fact]
    public void EvenTheLeastHeroYieldsAWholeStarAStepOnEveryAltar() => Assert.All(Rows<AltarRow>.All, row =>
    {
        // Altars are unlocked by hand so that the whole table is covered. A yield that rounds to 0
        // would leave a hero gathering nothing.
        var altar = Altars.GetEntity(row.ID);
        altar.unlocked = true;
        altar.SetTroop(Lumi);
        Assert.True(altar.HaveDebuff() && altar.GetDeltaValue().Round() >= 1);
    });

    [Fact]
    public void TheSecondTabLeadsToTheSacrificesAndBack()
    {
        Tap("UIStrongholdMainView/Close");
        MSG_GAMESTATE_TRANS_2_HUNT.Post(UIStrongholdMainModel.SacrificeTab);
        Game.Play(1);
        Tap("UISacrificeView/Close", "sacrifice", "altars");
        Assert.False(Views.PanelIsOpen<UISacrificeView>());
        Tap("sacrifice", "UISacrificeView/Close");
        // Closing the sacrifices with their own button must also move the tab selection back, or
        // the tabs would disagree with the view beneath.
        Assert.Equal(UIStrongholdMainModel.AltarsTab, Game.Host.Require<UIToggleGroup>("Tabs").Selected);
    }

    [Fact]
    public void AVideoMakesRoomOnEveryAltarForAWhile()
    {
        var altar = Altars.GetEntity(2);
        altar.SetTroop(Lumi);
        var capacity = altar.GetCapacity();
        Tap("Open");
        Game.WatchVideo("UIStrongholdStrengthView/Video");
        Assert.Equal(capacity * 2, altar.GetCapacity());
        // Two hours outlast the boost, so the capacity falls back to the value taken before the
        // video.
        Game.Skip(TimeSpan.FromHours(2));
        Assert.Equal(capacity, altar.GetCapacity());
    }
}
