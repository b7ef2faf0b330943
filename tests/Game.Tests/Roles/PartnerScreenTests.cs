/*
 * Taps through the partner screen and compares what it shows with the state of the partner system.
 * The constructor gives one copy of three partners and then opens the view, so a test starts with
 * partners owned but no place unlocked. Placed reads the first two slots from the system, not from
 * the screen, with 0 for an empty one.
 */
namespace Game.Tests;

public sealed class PartnerScreenTests : RoleScreenTest
{
    private const int Nib = 3001;
    private const int Zuzu = 3002;
    private const int Dollop = 3003;

    public PartnerScreenTests()
    {
        Array.ForEach([Nib, Zuzu, Dollop], id => Partners.PropGrowthSystem.AddProp(id, 1));
        Open<UIPartnerView>();
    }

    private static PartnerSystem Partners => SystemsManager.GetInstance().Partner;

    private static IEnumerable<int> Placed => Partners.presences.Take(2).Select(member => member.id);

    [Fact]
    public void WithoutAnOpenPlaceNothingHappensButTheUnlockTip()
    {
        Tap($"{Nib}/Toggle", "place1");

        Assert.Equal([0, 0], Placed);
        Assert.False(Game.IsShown("Exchange"));
        Assert.Equal([UnlockTip(SystemIds.PartnerSlot2)], Toasts);
    }

    [Fact]
    public void ANewcomerToAFullTeamReplacesWhoeverIsTapped_OrNobody()
    {
        Unlock(SystemIds.PartnerSlot1, SystemIds.PartnerSlot2);
        // Two partners fill both places, so the third tap places nobody and asks, with a hand on
        // the places, who should leave.
        Tap($"{Nib}/Toggle", $"{Zuzu}/Toggle", $"{Dollop}/Toggle");
        Assert.True(Game.IsShown("place1/Hand"));

        Tap("Exchange");
        Assert.Equal([Nib, Zuzu], Placed);
        Assert.False(Game.IsShown("place1/Hand"));

        Tap(Dollop, "Present", "place1");
        Assert.Equal([Nib, Dollop], Placed);

        // Recalling Nib leaves a 0 behind; Dollop stays in the second place and does not move up.
        Tap("place0", "Present");
        Assert.Equal([0, Dollop], Placed);
        Assert.False(Game.IsShown("Exchange"));
    }

    [Fact]
    public void OneOrAllAreUpgradedWhileCopiesLast()
    {
        var view = Views.GetPanelView<UIPartnerView>();
        Assert.False(view.Ui.Intensify.Interactable);
        // Together with the copy from the constructor this adds up to updateCount, enough for one
        // upgrade of either partner.
        Array.ForEach([Nib, Zuzu], id => Partners.PropGrowthSystem.AddProp(id, Partners.Find(id)!.updateCount - 1));
        var bonus = view.Ui.Bonus.Text;

        Tap(Nib, "UIPartnerDetailView/Intensify");
        Assert.Equal((2, 1), (Partners.Find(Nib)!.level, Partners.Find(Zuzu)!.level));

        Views.Close<UIIntensifyView>();
        Game.Play(0.5);
        Tap("UIPartnerDetailView/Close", "UIPartnerView/Intensify");
        Assert.Equal((2, false), (Partners.Find(Zuzu)!.level, view.Ui.Intensify.Interactable));
        Assert.NotEqual(bonus, view.Ui.Bonus.Text);
    }

    [Fact]
    public void TipsHaveNoButtons_AndAGuideAllowsThePopUpOnlyAtItsOwnStep()
    {
        UITipsHelper.DisplayTips(UITipsType.PropTips, 3020);
        Game.Play(0.6);
        Assert.False(Game.IsShown("Present"));
        Tap("UIPartnerDetailView/Close");

        // The step that refuses comes first, because a pop-up opened by step 1406 would still be
        // there to spoil the other check.
        foreach (var (step, opens) in new[] { (1405, false), (1406, true) })
        {
            (Views.InTutorial, Views.TutorialStepID) = (true, step);
            Tap(Nib);
            Assert.Equal(opens, Views.PanelIsOpen<UIPartnerDetailView>());
        }
    }
}
