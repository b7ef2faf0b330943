/*
 * Follows a hit from attack value to lost health: bonuses, rounding, splitting, shields, healing
 * and the raid boss. Attributes are set with With as "id=value" pairs, a skill row is cast, and
 * the test compares Shown, the numbers displayed, with Lost, the health missing from a unit. The
 * two may differ, since some attributes act after the number is shown. Units other than the caster
 * are kept from fighting where their hits would add to Shown.
 */
using static Game.Config.GameConstants;

namespace Game.Tests;

public sealed class DamageTests : ArenaTest
{
    /// <summary>
    /// The target's 126=3 divides just the loss, so 150 is shown and 50 lost, while 122=1 halves
    /// both. 10.2 becomes 11, and a third of a point still costs 1. In the row with 600, 112, 120
    /// and 119 multiply to 100 * 2 * 1.5 * 2; 114 and 116 stay out. With SkillType=1 it is 116 that
    /// counts and 112 that doesn't.
    /// </summary>
    [Theory]
    [InlineData("BaseDamage=1.5", "", "126=3", 150, 50)]
    [InlineData("BaseDamage=1.5", "", "126=3 122=1", 75, 25)]
    [InlineData("BaseDamage=0.102", "", "", 11, 11)]
    [InlineData("BaseDamage=0.01", "", "126=3", 1, 1)]
    [InlineData("BaseDamage=1", "127=0.5", "", 100, 150)]
    [InlineData("BaseDamage=1", "104=1 105=0.5", "", 150, 150)]
    [InlineData("BaseDamage=1", "104=1 105=0.5", "124=1", 100, 100)]
    [InlineData("BaseDamage=1", "112=1 116=9 114=9 120=0.5 119=1", "", 600, 600)]
    [InlineData("BaseDamage=1 SkillType=1", "112=9 116=1", "", 200, 200)]
    public void RoleHitShowsOneNumberAndTakesAnother(string skill, string attacker, string target, float shown, float lost)
    {
        With(Role, "101=100 " + attacker);
        var dummy = With(Dummy(), target);

        Cast(Blow + skill);

        Assert.Equal([shown], Shown);
        Assert.Equal(lost, Lost(dummy));
    }

    [Fact]
    public void WholeAttackValuesSurviveBothRoundings()
    {
        var plain = Dummy().SpriteProperties;
        Assert.All(Enumerable.Range(10, 990), attack =>
        {
            // Multiplying and dividing by 0.3 leaves a tiny error. Loss rounds up, so without the
            // first rounding a value just over 100 would cost 101.
            var hit = DamageFormula.HandleOperationData((OperationData)(float)attack * (OperationData)0.3f / (OperationData)0.3f);
            Assert.Equal(attack, DamageFormula.Loss(hit, plain, plain).ToFloat(), 3);
        });
        // Of 12345.678 just the leading 123 survives, whereas the values up to 999 above lose
        // nothing.
        Assert.Equal(12300, DamageFormula.HandleOperationData(12345.678f).ToFloat(), 1);
    }

    [Fact]
    public void EachSideHasItsOwnBonuses()
    {
        With(Role, "114=0.2");
        var partner = With(Arena.Add(3001, -6), "101=100 120=9 113=1");
        // With its skills unequipped the boss is a target that adds no numbers of its own.
        Arena.Add(Arena.Boss, 5).skillManager!.GetSkills().ToList().ForEach(skill => skill.IsEquiped = false);
        Cast(Blow + "BaseDamage=1 SkillType=1", partner);
        Cast(Blow + "BaseDamage=1 TargetMask=Player", With(Dummy(), "119=9 120=9 112=9 104=1 105=1"));

        // The partner's own 113 and the role's 114 count, but not the partner's 120: 100 * 2 * 1.2
        // = 240. The defender's critical hit doubles its 10, and its 9s add nothing.
        Assert.Equal([240, 20], Shown);
    }

    [Fact]
    public void AttackSpeedSplitsTheDamageAndDodgingMissesEveryHit()
    {
        With(Role, "101=300 106=1.3");
        var dummy = With(Dummy(), "102=9000 100=9000");
        var misses = 0;
        MSG_HUD_MISS.Listen(Stage.Root.Scope, _ => misses++);

        // Two seconds at speed 1.3 are worth 2.6 hits. They are dealt as three of 300 * 2.6 / 3 =
        // 260, so the total stays at 780.
        Cast(Blow + "BaseDamage=1 MultiDamage=1 ReleaseTime=2");
        With(dummy, "109=1");
        Cast(Blow + "BaseDamage=1 MultiDamage=1 ReleaseTime=2");

        Assert.Equal([260, 260, 260], Shown);
        Assert.Equal(3, misses);
    }

    [Fact]
    public void ShareOfHpComesAfterTheHitAndSparesTheFallen()
    {
        With(Role, "101=500");
        Dummy();
        Cast(Blow + "BaseDamage=1 DamagePr=0.1");
        Cast(Blow + "BaseDamage=1 DamagePr=0.1");

        // The first hit is followed by its share of 50. The second hit fells the dummy, so no
        // share comes after it.
        Assert.Equal([500, 50, 500], Shown);

        // Where only the damage counts, nobody has a share of an endless health.
        Arena.LevelType = LEVEL_TYPE_UnionBoss;
        Dummy();
        Cast(Blow + "BaseDamage=1 DamagePr=0.1");
        Assert.Equal([500, 50, 500, 500], Shown);
    }

    [Fact]
    public void GrowingHitsGoRoundTheirCycleAndPartnersLendTheirAttack()
    {
        Dummy();
        With(Arena.AddPartner(0, 3001), "101=60").OnBattleEnd();
        With(Arena.AddPartner(3, 3002), "101=40").OnBattleEnd();
        // Releasing the partners' trees keeps them from adding hits of their own to Shown.
        Battlefield.Partners.ToArray().OfType<PartnerSprite>().ToList().ForEach(partner => partner.BtBase!.Release());

        Cast(Blow + "BaseDamage=1 DamageType=2 Param1=3 Param2=0.1 ReleaseLimit=4 ReleaseInterval=0.1 ReleaseTime=1");
        Arena.Play(1);

        // The base of 100 is the partners' 60 + 40. It grows by a tenth per hit and starts over
        // after three, so the fourth shows 100 again.
        Assert.Equal([100, 110, 120, 100], Shown);
    }

    [Fact]
    public void InvincibilityIsSpentBeforeAShieldWhoseLastHitIsTakenWhole()
    {
        With(Role, "102=1000 100=1000");
        Cast(OnSelf + "SkillAction=8 Param0=9 Param1=0.2");
        Cast(OnSelf + "SkillAction=9 Param0=9 Param1=2");
        var absorbed = 0;
        MSG_HUD_ABSORB.Listen(Stage.Root.Scope, _ => absorbed++);

        // Five hits of 150 arrive. Two are spent on the invincibility and two on the shield, which
        // holds 0.2 * 1000 = 200 but takes the second hit whole; the fifth costs 150.
        Cast(Blow + "TargetMask=Player BaseDamage=15 MultiDamage=1 ReleaseTime=5", With(Dummy(), "106=1"));
        Arena.Host.Step();

        Assert.Equal((4, 150), (absorbed, Lost(Role)));
        Assert.Equal(0, Role.skillManager!.proxyManager.Count);
    }

    [Fact]
    public void HealingStopsAtTheMaximum()
    {
        With(Role, "102=1000 100=500");
        Cast(OnSelf + "SkillAction=7 Param1=0.3");
        Assert.Equal(200, Lost(Role));
        // 500 + 300 leaves 200 missing, and the second 300 is cut down to that.
        Cast(OnSelf + "SkillAction=7 Param1=0.3");
        Assert.Equal(0, Lost(Role));
    }

    [Fact]
    public void RaidBossGrowsWithTheTotalAndMayFallToAnEarlierHitOfTheSameImpact()
    {
        Arena.LevelType = LEVEL_TYPE_UnionBoss;
        var total = OperationData.Zero;
        // The hook returns whether the boss falls and how much it grows. The first hit brings the
        // total to exactly 1000, which isn't above the limit; the second brings 2000 and ends it
        // at a scale of 1 + 0.5.
        BattleHooks.GetInstance().AddTotalDamage = hit => ((total += hit) > (OperationData)1000f, 0.5f);
        With(Role, "101=1000");
        var boss = Dummy();

        Cast(Blow + "BaseDamage=1 MultiDamage=1 ReleaseTime=2");

        Assert.Equal((2000, 1.5f, true), (total.ToFloat(), boss.go.LocalScale.X, boss.IsDying));
        Assert.Empty(Arena.Errors);
    }
}
