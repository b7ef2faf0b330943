/*
 * Checks the rules of the partner slots, the fighting values of a placed partner and what is
 * saved, without any screen. The constructor starts a player and gives one copy each of Nib and
 * Zuzu; Dollop is left unowned for the refusals. Open unlocks slots by system id, and Slots sums
 * up the result in one array: -1 for locked, 0 for open and empty, otherwise the partner's id.
 */
using static Game.Config.GameConstants;

namespace Game.Tests;

public sealed class PartnerTests : ProgressTest
{
    private const int Nib = 3001;
    private const int Zuzu = 3002;
    private const int Dollop = 3003;

    public PartnerTests()
    {
        Start();
        Systems.PropGrowthSystem.AddProps(PROP_TYPE_PARTNER, [Nib, Zuzu], 1);
    }

    private static PartnerSystem Partners => Systems.Partner;

    private static int[] Slots => [.. Partners.presences.Select(slot => slot.locked ? -1 : slot.id)];

    [Fact]
    public void OwnedPartnersFillTheOpenSlotsInOrder()
    {
        Assert.False(Partners.Present(Nib));
        // 10022 is left out, so slot 1 stays locked and Zuzu, placed second, has to skip it and
        // land in slot 2.
        Open("10021", "10023", "10024", "10019");

        Assert.True(Partners.Present(Nib));
        Assert.False(Partners.Present(Nib));
        Assert.False(Partners.Present(Dollop));
        Assert.True(Partners.Present(Zuzu));
        Assert.Equal([Nib, -1, Zuzu, 0, -1], Slots);
        Assert.Equal(["Present Failed 3001", "Partner already Present 3001", "Partner Not Possess 3003"], Errors);
    }

    [Fact]
    public void ReplacingAndRecallingAreSaved()
    {
        Open("10021", "10022");
        Partners.Present(Nib);
        // The first argument leaves and the second takes its slot, so this fails: Zuzu is not
        // placed yet.
        Assert.False(Partners.Replace(Zuzu, Nib));
        Assert.True(Partners.Replace(Nib, Zuzu));
        Partners.Present(Nib);
        Assert.True(Partners.Recall(Zuzu));
        Reload(PartnerProxy.GetInstance());

        Assert.Equal([0, Nib, -1, -1, -1], Slots);
    }

    [Fact]
    public void APlacedPartnerFightsWithAShareOfTheHerosAttack()
    {
        Open("10021");
        Partners.Present(Nib);
        var nib = Partners.Find(Nib)!;
        var unit = Properties.CreateRoleProterty(Nib, 1);

        // The partner's attack is derived from the hero's, with initial1 plus one increase1 as the
        // share, whereas the attack speed is the partner's own.
        Near(Hero[Attack].ToDouble() * (nib.initial1 + nib.increase1), unit[Attack]);
        Near(nib.atkSpeed, unit[COMBAT_ATTRIBUTE_ATTACK_SPEED]);
    }

    [Fact]
    public void APartnerAtTheTopLevelWhoMergesIntoNobodyAsksForNoUpgrade()
    {
        var props = Systems.PropGrowthSystem;
        // A synthetic target missing from the prop table means that this partner merges into
        // nothing, so at the top level there is no use left for its copies.
        var last = Partners.all.Last(member => !props.tableDatas.tableDatas.ContainsKey(member.Prop!.syntheticTargetID));
        props.AddProps(PROP_TYPE_PARTNER, [last.id], 500);
        Assert.Equal((true, true), (Partners.doesShowIntensifyReddot, last.canGrow));

        props.ProxyLogic.SetPropLevel(last.id, props.tableDatas.GetMaxLevel(PROP_TYPE_PARTNER));
        Assert.Equal((false, false), (Partners.doesShowIntensifyReddot, last.canGrow));
    }

    [Fact]
    public void AnUnknownSavedPartnerShowsAsAnOpenSlotAndStaysSaved()
    {
        // No slot is opened in this test, yet slot 2 reads 0 and not -1: a saved id is enough to
        // make it open, even if no partner has that id.
        Partners.ProxyLogic[2] = 9999;
        Reload(PartnerProxy.GetInstance());

        Assert.Equal([-1, -1, 0, -1, -1], Slots);
        Assert.Equal(9999, Partners.ProxyLogic[2]);
    }

    [Fact]
    public void TheNextAccountInheritsNothing()
    {
        Open("10021");
        Partners.Present(Nib);
        var withPartners = Hero[Attack];
        SingletonManager.ChangeUser();
        Start();

        Assert.DoesNotContain(Partners.all, member => member.present || member.possess);
        // The attack must fall as well, since a bonus left over from the first account would not
        // show in the list of partners.
        Assert.True(Hero[Attack] < withPartners);
    }

    private static void Open(params string[] systemIds) => Array.ForEach(systemIds, SystemManagement.GetInstance().ActiveOpenSystem);
}
