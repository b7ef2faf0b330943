/*
 * Checks the things a skill leaves running after its cast: bullets, buffs and summons, kept by a
 * unit's proxy manager, and the special actions that cast or reset other skills. A test appends
 * keys to a base row, casts it, plays on and then looks at the damage, the attribute or the number
 * of proxies left. Reading the count after the proxies should have ended shows whether they
 * cleaned up after themselves.
 */
using static Game.Config.GameConstants;

namespace Game.Tests;

public sealed class ProxyTests : ArenaTest
{
    /// <summary>
    /// Flies at 5 units a second through Param1. Appended keys override these, which is how the
    /// tests vary the flight.
    /// </summary>
    private const string Shot =
        Aimed + "TargetMask=Enemy SkillAction=2 BaseDamage=1 ScopeDummy=root Param0=3 Param1=5 Param2=1 Param10=0.1 ";
    private const string AttackBuff = OnSelf + "TargetCheck=0 SkillAction=4 Param0=2 Param1=1&101&226 Param4=0.5 ";

    private SkillProxyManager Proxies => Role.skillManager!.proxyManager;

    private float Attack => Role.SpriteProperties[COMBAT_ATTRIBUTE_ATTACK_POWER].ToFloat();

    /// <summary>
    /// With Param1=0 the flight takes Param0 seconds instead: 10 units in 2 seconds also gives 5
    /// after one. The target at (6, 8) is 10 away, so half of the way is (3, 4).
    /// </summary>
    [Theory]
    [InlineData("", 10, 0, 5, 0)]
    [InlineData("Param2=2", 10, 0, 5, 2.5f)]
    [InlineData("Param2=2", 6, 8, 3, 4)]
    [InlineData("Param9=1 Param4=90", 10, 0, 10, 8)]
    [InlineData("Param1=0 Param0=2", 10, 0, 5, 0)]
    public void BulletIsOnItsCurveAfterOneSecond(string flight, float targetX, float targetY, float x, float y)
    {
        Arena.AddRole(0, fights: false);
        var dummy = Dummy(targetX);
        // The bullet aims at the center of its target, so the dummy is shifted until that point,
        // and not its root, lies on the given place.
        dummy.go.Position += new Vector2(targetX, targetY) - dummy.dummyConfig.GetDummpPos(DummyConfig.Center);

        Cast(Shot + flight);
        // 29 steps and not 30, since the cast takes up a frame of that second itself. The position
        // has to be read before the bullet hits and its proxy is gone.
        Arena.Host.Step(29);
        var position = Proxies.GetProxy<Bullet>()!.Position;
        Arena.Play(2);

        Assert.True(Vector2.Distance(new Vector2(x, y), position) < 0.01f, $"{position}");
        Assert.Equal((10, 0), (Lost(dummy), Proxies.Count));
    }

    /// <summary>
    /// Param11=1 pierces the whole row. In the second case three bullets stop at the nearest dummy,
    /// which loses 3 * 10, and in the third each dummy takes one. The seeking bullet hits a single
    /// target.
    /// </summary>
    [Theory]
    [InlineData("TargetCheck=0 Param11=1", new float[] { 10, 10, 10 })]
    [InlineData("ScopeDummy=root ChooseType=0 TargetCount=3", new float[] { 30, 0, 0 })]
    [InlineData("TargetCount=3 Param5=1", new float[] { 10, 10, 10 })]
    [InlineData("Param7=smart Param8=top Param1=40 TargetCheck=0", new float[] { 10, 0, 0 })]
    public void BulletsPierceStopOrSeekAsTheirRowSays(string kind, float[] lost)
    {
        BaseSprite[] row = [Dummy(0), Dummy(4), Dummy(8)];
        Cast(Shot + kind);
        Arena.Play(4);

        Assert.Equal(lost, row.Select(Lost));
    }

    [Fact]
    public void CasterThatIsRemovedByItsOwnBulletsHitLeavesNothingBehind()
    {
        Dummy(0);
        var caster = Role;
        // Clears the field from inside the hit event, so the bullet's caster and target vanish
        // while the hit is still being handled.
        MSG_SKILL_DAMAGE.Listen(Stage.Root.Scope, (_, _) => Arena.Sprites.Reset());
        Cast(Shot + "TargetCheck=0 TargetCount=3");
        Arena.Play(2);

        Assert.True(caster.IsReleased);
        // A bullet returned to the pool twice would be handed out twice, and the four taken here
        // would not be distinct.
        Assert.Equal(4, Enumerable.Range(0, 4).Select(_ => BulletPool.GetInstance().Take(smart: false)).Distinct().Count());
    }

    [Fact]
    public void BuffReplacesItsOwnKindStacksWithOthersAndLeavesNoTrace()
    {
        var before = Attack;
        var skill = Cast(AttackBuff);
        // The second release of the same skill replaces its buff: the factor stays at 1.5 and
        // doesn't become 2.
        skill.Release();
        Arena.Host.Step();
        Assert.Equal(before * 1.5f, Attack, 3);

        Cast(AttackBuff + "Param4=0.1 Param2=1");
        // Shares of different skills add up to 1 + 0.5 + 0.1; multiplying them would give 1.65.
        Assert.Equal(before * 1.6f, Attack, 3);
        Arena.Play(3);
        Assert.Equal(before * 1.1f, Attack, 3);
        Role.skillManager!.Reset();
        // Compared without tolerance, because removing the buffs must not leave a rounding error
        // behind.
        Assert.Equal(before, Attack);
    }

    [Theory]
    [InlineData(0, true)]
    [InlineData(1, false)]
    public void PowerTypeDecidesWhetherABuffCountsForTheFightingCapacity(int powerType, bool counts)
    {
        // Taken before the cast, because the buff raises the attack in both rows and just one of
        // them may raise this value.
        var before = Battlefield.Systems.FightingCapacity.GetFCV();
        Cast(AttackBuff + $"SkillPowerType={powerType}");

        Assert.Equal(counts, Battlefield.Systems.FightingCapacity.GetFCV() > before);
    }

    [Theory]
    [InlineData("Param2=summoner_1 Param5=1", 2)]
    [InlineData("Param2=top&head", 3)]
    [InlineData("Param2=", 0)]
    public void SummonsTakeFreePointsCastOnceAndGo(string places, int summons)
    {
        Dummy();
        // Defined first, as its id is written into the summoning row as the skill to cast.
        var inner = Define(Blow + "BaseDamage=1 ReleaseTime=0.1");
        Cast(OnSelf + $"TargetCheck=0 SkillAction=3 Param0=1 Param1=3 Param3={inner} Param4=partner-nib " + places);
        Assert.Equal(summons, Proxies.Count);
        Arena.Play(1.1);

        // One number per summon proves a single cast each. After 1.1 seconds they are gone and the
        // first summon point is free again.
        Assert.Equal((summons, 0), (Shown.Count, Proxies.Count));
        Assert.Equal(DummyConfig.FirstSummoner, Role.dummyConfig.GetUsableSummonDummyName());
    }

    [Fact]
    public void SummonOnATargetEndsWithThatTarget()
    {
        var dummy = Dummy();
        var inner = Define(Blow + "BaseDamage=1 ReleaseEmpty=0.5 ReleaseTime=0.1");
        Cast(Blow + $"SkillAction=3 Param0=9 Param1=1 Param2=center Param3={inner} Param4=burning Param5=1");
        // The summon is kept by the target's proxy manager and not by the caster's, which ties its
        // life to the target.
        var summon = dummy.skillManager!.proxyManager.GetProxy<Summoner>()!;

        dummy.Dying();
        // Gives the delayed cast a fresh target, so an empty Shown means that the summon ended and
        // not that it found nobody to hit.
        Dummy();
        Arena.Play(1);

        Assert.True(summon.instanceGo.IsDestroyed);
        Assert.Empty(Shown);
    }

    [Fact]
    public void SpecialActionsCastABorrowedSkillAndEndCoolDowns()
    {
        Dummy();
        var slot = Cast(Blow + "SystemEnum=2 LevelRelevantId=4001 BaseDamage=1");
        Cast(OnSelf + $"SkillAction=6 Param0=2 Param1={Define(Blow + "BaseDamage=3 ReleaseTime=0.1")}");
        Cast(OnSelf + "SkillAction=6 Param0=3 Param1=99");
        Arena.Play(0.5);
        Assert.Equal([10, 30], Shown);
        // The two special casts so far must leave the slot skill cooling down; just the one with
        // Param0=1 below makes it usable again.
        Assert.False(slot.IsUsable);

        Cast(OnSelf + "SkillAction=6 Param0=1");
        Assert.True(slot.IsUsable);
    }
}
