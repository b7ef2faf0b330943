/*
 * Checks socket gems: setting the best ones, swapping them, raising them with spare copies and the
 * skills they grant. Copies go in through PropGrowthSystem, SocketGemSystem wears and intensifies
 * them, and the effect is read from Attack, the hero's properties and the granted skills. Attack
 * is measured before the first gem is added where the bonus of owning should count too.
 */
namespace Game.Tests;

public sealed class SocketGemTests : GrowthTest
{
    private const int GlassStar = 6011;
    private const int QuartzStar = 6013;

    private static SocketGemSystem Gems => SystemsManager.GetInstance().socketGemSystem;

    private static IReadOnlyList<int> Granted => SystemsManager.GetInstance().skillmentSystem.ProxyLogic.SystemSkillIds;

    [Fact]
    public void GemsAreSetUpgradedAndSwappedFromTheCastle()
    {
        var attack = Attack;
        Gems.PropGrowthSystem.AddProp(GlassStar, 2);
        Gems.PropGrowthSystem.AddProp(QuartzStar, 1);
        EnterFloor(UICastleItemType.SocketGem, SystemIds.SocketGemScreen);
        Assert.True(UICastleViewRedPointHelper.HasPoint());

        Tap("QuickWear");
        Assert.Equal(1 + 0.04 + 0.12, (Attack / attack).ToDouble(), 3);
        Assert.Contains(1700303, Granted);
        // Nothing better is left, so this second press gives the one toast; the first gave none.
        Tap("QuickWear");
        Assert.Equal(["You have no better gems to set."], Toasts);

        // Two steps back from the worn quartz star, 6013, lead to the glass star, 6011, which is
        // then equipped and raised.
        Tap("socket1", "Previous", "Previous", "Equip", "BatchIntensify");
        Restart(0);
        // A worn glass star gives 0.04 at level 1 and 0.002 more for the next, hence the 0.042 at
        // level 2.
        Assert.Equal(1 + 0.041 + 0.042, (Attack / attack).ToDouble(), 3);
        Assert.DoesNotContain(1700303, Granted);
        // Refused because the glass star is already worn and the gem after the quartz star is not
        // owned.
        Assert.False(Gems.HasRedpoint || Gems.EquipGem(GlassStar) || Gems.EquipGem(QuartzStar + 1));
    }

    [Fact]
    public void AtTheTopLevelAGemGivesItsCompleteValue()
    {
        var top = PropTableDatas.GetInstance().GetMaxLevel(GameConstants.PROP_TYPE_SOCKET_GEM);

        // One level below the top the bonus still grows evenly, by 0.002 for each level after the
        // first; the top level then leaves that line for a fixed 0.096.
        Assert.Equal(0.04 + (0.002 * (top - 2)), Gems.tableDatas.GetWearingBonus(GlassStar, top - 1), 4);
        Assert.Equal(0.096, Gems.tableDatas.GetWearingBonus(GlassStar, top), 4);
    }

    [Fact]
    public void SpareCopiesOfAFullGrownGemTurnIntoTheNextKind()
    {
        var props = Gems.PropGrowthSystem;
        props.AddProp(GlassStar, 7);
        props.SetPropLevel(GlassStar, PropTableDatas.GetInstance().GetMaxLevel(GameConstants.PROP_TYPE_SOCKET_GEM));

        Gems.Intensify();
        // One of the seven copies remains, and the next kind, not owned before, stands at level 2.
        Assert.Equal((1, 2), (props.ProxyLogic.GetPropLevel_CountItem(GlassStar).Item2, props.ProxyLogic.GetPropLevel(GlassStar + 1)));
    }

    [Fact]
    public void AFineGemGivesTwoSkillsAndThreeBonusesOfWhichOneIsNotShown()
    {
        const int diamondStar = 6015;
        Gems.PropGrowthSystem.AddProp(diamondStar, 1);
        // The gem is already owned at this point, so what changes afterwards comes from wearing
        // it.
        var (health, critical) = (Bonus(GameConstants.COMBAT_ATTRIBUTE_HP_MAX), Bonus(GameConstants.COMBAT_ATTRIBUTE_CRITIAL_DAMAGE));

        Assert.True(Gems.EquipGem(diamondStar));
        Assert.Equal([1700305, 1700361], Granted.Where(id => id > 1700300));
        Assert.Equal(1.04, (Bonus(GameConstants.COMBAT_ATTRIBUTE_HP_MAX) / health).ToDouble(), 3);
        // Critical damage is compared by difference and not by ratio, because the gem adds 0.02 to
        // it.
        Assert.Equal(0.02, (Bonus(GameConstants.COMBAT_ATTRIBUTE_CRITIAL_DAMAGE) - critical).ToDouble(), 3);

        static OperationData Bonus(int attribute) => Player.GetInstance().MainRoleProperty![attribute];
    }
}
