/*
 * Checks how passive auras change the role and how triggers decide when a passive skill fires. A
 * skill is written as a row of text and given to the role with Learn; the arena then runs and the
 * test reads the numbers shown or the role's dodge. The later tests also talk to the trigger
 * singleton directly: an event or count is added, a check answers, and AfterUpdate closes the
 * frame, so a check belongs between the other two.
 */
using static Game.Config.GameConstants;

namespace Game.Tests;

public sealed class AuraAndTriggerTests : ArenaTest
{
    /// <summary>
    /// A key given again later in the row wins, so a test can append BaseDamage=2 or TriggerPr=0 to
    /// override these defaults.
    /// </summary>
    private const string Passive = Blow + "BaseDamage=1 UseType=2 ReleaseType=2 TriggerPr=1 CDTime=0 ReleaseTime=0.01 ";
    private const string DodgeAura = "SkillAction=5 Param0=2 Param1=1&109&301 Param2=0.1 Param3=0.1 ";

    private static SkillTriggerAnalyze Triggers => SkillTriggerAnalyze.GetInstance();

    /// <summary>
    /// Rounded to four places so that float noise from adding and removing bonuses can't upset the
    /// exact comparisons.
    /// </summary>
    private float Dodge => MathF.Round(Role.SpriteProperties[COMBAT_ATTRIBUTE_DODGE_RATE].ToFloat(), 4);

    [Fact]
    public void StrengthenAurasAddUpForTheirOneSkill()
    {
        Dummy();
        var skill = Learn(Blow + "BaseDamage=1");
        // Both auras name the first skill by id and their shares add up: 10 * (1 + 0.1 + 0.2) =
        // 13. The same row cast as a separate skill still shows 10.
        Learn($"SkillAction=5 Param0=1 Param1={skill.skillData.id} Param2=3 Param3=0.1 Param4=0");
        Learn($"SkillAction=5 Param0=1 Param1={skill.skillData.id} Param2=3 Param3=0.2 Param4=0");
        skill.Release();
        Cast(Blow + "BaseDamage=1");

        Assert.Equal([13, 10], Shown);
    }

    [Fact]
    public void PropertyAuraFollowsItsTriggerAndLevelAndGoesWithItsSkill()
    {
        var level = 2;
        // The lambda reads the captured variable, so assigning level further down reaches the aura
        // without registering again.
        SkillLevels.GetInstance().Register(SystemEnum.TOY, _ => level);
        var aura = Learn(DodgeAura + "SystemEnum=8 TriggerType=7 TriggerData=2");
        // 1.9 seconds fall short of the trigger's 2, and 2.1 are past it.
        Arena.Play(1.9);
        Assert.Equal(0, Dodge);
        Arena.Play(0.2);
        Assert.Equal(0.2f, Dodge);

        level = 3;
        Arena.Host.Step();
        Assert.Equal(0.3f, Dodge);
        Role.skillManager!.UnequipSkill(aura.skillData.id);
        Assert.Equal(0, Dodge);
    }

    /// <summary>
    /// With calcType 1 just the part above one is passed on, so 1.25 gives 0.25 and 0.8 gives
    /// nothing; with 2 the whole 0.8 goes through.
    /// </summary>
    [Theory]
    [InlineData(1, 1.25f, 0.25f)]
    [InlineData(1, 0.8f, 0)]
    [InlineData(2, 0.8f, 0.8f)]
    public void TransferAuraPassesOnTheValueOrWhatAFactorHasAboveOne(int calcType, float source, float passed)
    {
        Learn($"SkillAction=5 Param0=3 Param1={calcType} Param2=106 Param3=1&109&301");
        Arena.Host.Step();
        // The source changes after the aura has already run a step, so the following step must
        // pick up the new value.
        Role.SpriteProperties[COMBAT_ATTRIBUTE_ATTACK_SPEED] = source;
        Arena.Host.Step();
        Assert.Equal(passed, Dodge);

        SkillAuraManager.GetInstance().Release();
        Assert.Equal(0, Dodge);
    }

    [Fact]
    public void OneHitOnTheRoleSetsOffEveryPassiveThatWaitsForItOnce()
    {
        Learn(Passive + "TriggerType=5");
        Learn(Passive + "TriggerType=5 BaseDamage=2");
        Learn(Passive + "TriggerType=5 BaseDamage=3 TriggerPr=0");
        Arena.Host.Step();

        // The half hit shows 5, then the passives answer with 10 and 20 in the order they were
        // learned. The third has no chance to fire, so a 30 must not appear.
        Cast(Blow + "TargetMask=Player BaseDamage=0.5", Dummy());
        Arena.Play(1);

        Assert.Equal([5, 10, 20], Shown);
    }

    [Fact]
    public void AnEventHasOneRollHoweverManyFramesFollowIt()
    {
        var skill = Learn(Passive + "TriggerType=5 TriggerPr=0.3");
        var fired = 0;
        for (var frame = 0; frame < 2000; frame++)
        {
            if (frame % 10 == 0)
            {
                Triggers.AddPlayerAttacked();
            }

            fired += skill.CheckTrigger() ? 1 : 0;
            Triggers.AfterUpdate();
        }

        // 200 events with a chance of 0.3 fire about 60 times. Rolling again on each of the ten
        // frames until one succeeds would give about 194.
        Assert.InRange(fired, 30, 90);
    }

    [Fact]
    public void CountersAreKeptByKeyUntilACheckUsesThem()
    {
        var fiveHits = new TriggerData(203, 5);
        // The fifth hit for key 203 meets the count of five and that check uses the counter up, so
        // the sixth answers false. Key 204 isn't checked in the loop and still holds its six.
        bool[] answers = [.. Enumerable.Range(0, 6).Select(_ =>
        {
            Triggers.AddPartnerAttackCount(203);
            Triggers.AddPartnerAttackCount(204);
            var holds = Triggers.Check(TriggerType.PARTNER_TAG_ATTACK, fiveHits);
            Triggers.AfterUpdate();
            return holds;
        })];
        Triggers.AddUsedTargetItemSkill(7);

        Assert.Equal([false, false, false, false, true, false], answers);
        Assert.True(Triggers.Check(TriggerType.PARTNER_TAG_ATTACK, new TriggerData(204, 6)));
        Assert.False(Triggers.Check(TriggerType.USE_TARGET_ITEM_SKILL, new TriggerData(8)));
        Assert.True(Triggers.Check(TriggerType.USE_TARGET_ITEM_SKILL, new TriggerData(7)));
    }

    [Theory]
    [InlineData(TriggerType.HP_LESS_THAN, new[] { 3000 }, true)]
    [InlineData(TriggerType.HP_LESS_THAN, new[] { 2800 }, false)]
    [InlineData(TriggerType.PARTNER_TAG_COUNT, new[] { 201, 2 }, true)]
    [InlineData(TriggerType.PARTNER_TAG_COUNT, new[] { 202, 1 }, false)]
    [InlineData(TriggerType.PARTNER_TAG_COUNT, new[] { 201 }, false)]
    [InlineData(TriggerType.TIME_AFTER_RESET, new int[0], false)]
    public void StandingTriggersLookAtTheFieldAndNeverHoldWithoutTheirNumbers(TriggerType type, int[] data, bool holds)
    {
        // 290 of 1000 health is 2900 in ten-thousandths, which lies below 3000 but not below 2800.
        With(Role, "102=1000 100=290");
        Arena.AddPartner(0, 3001);
        Arena.AddPartner(4, 3002);

        Assert.Equal(holds, Triggers.Check(type, new TriggerData(data)));
    }
}
