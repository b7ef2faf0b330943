/*
 * Runs whole fights with the configured units, skills and behavior trees, and then single
 * behaviors such as stun, rotation, flight and recovery. The broad tests loop over table rows, put
 * a unit and its opponents on the field, run until a condition holds or a time limit ends, and
 * reset the field for the next row. Watch collects the skills seen in release while the arena
 * runs, and the tests compare that set with what a unit should use. Where the outcome is timed,
 * the steps are chosen to fall on either side of the expected moment.
 */
using Game.Events.Holy;
using static Game.Config.GameConstants;

namespace Game.Tests;

/// <summary>The shipped trees and rows at work.</summary>
public sealed class FightTests : ArenaTest
{
    /// <summary>
    /// Grows over a whole test and isn't cleared between units; xUnit creates a new instance, and
    /// so a new set, for the next test.
    /// </summary>
    private readonly HashSet<int> _released = [];

    [Fact]
    public void EveryHeroWinsAFightAndUsesItsSignatureMove()
    {
        foreach (var id in RowsOfType(SPRITE_TYPE_BIOLOGY_ROLE))
        {
            var role = Arena.AddRole(tableId: id);
            Equip(role, RoleTableDatas.GetInstance().GetRoleTableData(id)!.skillTableDatas[0].SkillIDs);
            Arena.Add(Arena.Soldier, 13);
            Arena.Add(Arena.Tank, 14);
            Arena.Add(50021, 14, 13);

            // Watch stands first in the condition so that it samples the skills on each check,
            // even while enemies remain.
            Assert.True(Arena.Host.RunUntil(() => Watch(role) && Arena.Sprites.GetCount(SPRITE_TYPE_CAMP_ENEMY) == 0, 25), $"hero {id}");
            // The signature move's id follows from the hero's row: 101 gives 10111.
            Assert.Contains((id * 100) + 11, _released);
            Arena.Sprites.Reset();
        }

        Assert.Empty(Arena.Errors);
    }

    [Fact]
    public void EveryPartnerAndDefenderUsesAllItsSkills()
    {
        foreach (var id in RowsOfType(SPRITE_TYPE_BIOLOGY_PARTNER, SPRITE_TYPE_BIOLOGY_ENEMY_NOMAL, SPRITE_TYPE_BIOLOGY_PLANE))
        {
            // A sturdy role that doesn't fight outlives the defenders' attacks and leaves the
            // dummy to the unit under test.
            With(Arena.AddRole(fights: false), "102=9000 100=9000");
            Dummy();
            // A target in the air for skills that need one; without its tree it does nothing
            // itself.
            Arena.Add(50022, 8, 13).BtBase!.Release();
            var type = Rows<SpriteRow>.Get(id).Type;
            var height = type == SPRITE_TYPE_BIOLOGY_PLANE ? 13 : 0;
            var unit = type == SPRITE_TYPE_BIOLOGY_PARTNER ? Arena.AddPartner(0, id) : Arena.Add(id, 13, height);

            Assert.True(Arena.Host.RunUntil(() => Watch(unit) && _released.IsSupersetOf(unit.Row.SkillIds), 20), $"unit {id}");
            // Lets whatever the last skills started play out, so that a late error still reaches
            // the log checked at the end.
            Arena.Play(2);
            Arena.Sprites.Reset();
        }

        Assert.Empty(Arena.Errors);
    }

    [Fact]
    public void EverySlotSkillThatAimsAtDefendersHurtsThem()
    {
        var slotSkills = SkillConfig.All.Where(skill => skill.id is > 2000 and < 3000);
        // Restricts the run to the kinds of skill data that can lead to a hit on a defender.
        foreach (var skill in slotSkills.Where(skill => skill.subData is ImpactData or BulletData or SummonerData))
        {
            var role = Arena.AddRole(fights: false);
            // Some skills take their attack from the partners, so one with a little attack has to
            // be present. Its tree is released so that it can't do the damage itself.
            With(Arena.AddPartner(0, 3001), "101=5").BtBase!.Release();
            var dummy = Dummy(3, -1);
            // The role doesn't fight by itself; the skill is equipped and used by hand, so the
            // loss can be put down to it.
            Equip(role, [skill.id]);
            role.skillManager!.UseSkillById(skill.id);

            Assert.True(Arena.Host.RunUntil(() => Lost(dummy) > 0, 4), $"skill {skill.id}");
            Arena.Sprites.Reset();
        }
    }

    /// <summary>
    /// With no odds the first attack is drawn, 110=1 makes it the second, and 111=1 beats 110 when
    /// both are certain.
    /// </summary>
    [Theory]
    [InlineData("", 10001)]
    [InlineData("110=1", 10002)]
    [InlineData("110=1 111=1", 10003)]
    public void RoleDrawsItsNormalAttackByItsOddsButAnySkillComesFirst(string odds, int attack)
    {
        var used = new List<int>();
        MSG_SKILL_DAMAGE.Listen(Stage.Root.Scope, (skill, _) => used.Add(skill));
        Dummy();
        var special = Learn(Blow + "BaseDamage=1");
        With(Role, odds).OnBattleBegin();
        Arena.Play(3);

        // Distinct keeps the order of first use, so this also checks that the learned skill came
        // before the normal attack.
        Assert.Equal([special.skillData.id, attack], used.Distinct());
    }

    [Theory]
    [InlineData(false, true)]
    [InlineData(true, false)]
    public void RoleWalksUpToAFarTargetUnlessItMustStandStill(bool standStill, bool walks)
    {
        var dummy = Dummy(8);
        // The stand-still flag is given on appearing, before the battle begins. It may stop the
        // walk but not the damage, which both rows expect.
        Role.OnAppear(Role.go.Position, 0, standStill);
        Role.OnBattleBegin();
        Arena.Play(3);

        Assert.Equal(walks, Role.go.Position.X > Arena.RoleX);
        Assert.True(Lost(dummy) > 0);
    }

    [Fact]
    public void StunHoldsAUnitAndOnlyALongerOneExtendsIt()
    {
        var soldier = Arena.Add(Arena.Soldier, 13);
        // The value is thrown away, but the read isn't idle: getting the property is what matters
        // here.
        _ = Role;
        soldier.AIBlackBoard.AddStun(1);
        Arena.Play(0.5);
        soldier.AIBlackBoard.AddStun(2);
        Arena.Play(0.5);
        // At 1.0 second the stun already lasts until 0.5 + 2 = 2.5, so one ending at 1.2 changes
        // nothing. The unit still stands at 2.4 and has moved by 2.7.
        soldier.AIBlackBoard.AddStun(0.2f);
        Arena.Play(1.4);
        Assert.Equal(13, soldier.go.Position.X);

        Arena.Play(0.3);
        Assert.True(soldier.go.Position.X < 13);
    }

    [Fact]
    public void SpiritsTakeTurnsStartingFromTheOneCastLast()
    {
        Skill[] spirits = [Learn(Blow + "SkillType=3"), Learn(Blow + "SkillType=3"), Learn(Blow + "SkillType=3")];
        var rotation = HolyProxy.GetInstance().SkillCaster;
        rotation.SetSkills([.. spirits.Select(skill => skill.skillData.id)]);
        // Puts the first spirit in the position of the one cast last. The second is then due, and
        // the third must stay usable although it was ready too.
        spirits[0].ChangeState(Skill.State.CD);
        Role.OnBattleBegin();
        Arena.Host.Step(2);

        Assert.Equal([Skill.State.CD, Skill.State.RELEASE, Skill.State.USABLE], spirits.Select(skill => skill.CurState));
        Assert.Equal(1, rotation.Offset);
    }

    [Fact]
    public void TownsfolkWaitUntilTheRoleIsNearAndThenRunOffThoughSomeTurnBackFirst()
    {
        var townsfolk = Enumerable.Range(0, 20).Select(_ => Arena.Add(Arena.Civilian, 14, endX: 20)).ToList();
        var role = Role;
        Arena.Play(1);
        Assert.All(townsfolk, civilian => Assert.Equal((14, GraphicManager.DIR.LEFT), (civilian.go.Position.X, civilian.graphic.GetDir())));

        role.go.Position = new Vector2(3, 0);
        Arena.Play(2.5);
        // Those that turn back first arrive later, so after 2.5 seconds some but not all are gone.
        // Twenty townsfolk make it very unlikely that chance sends them all the same way.
        Assert.InRange(townsfolk.Count(civilian => civilian.IsReleased), 1, 19);
        Arena.Play(2);
        Assert.All(townsfolk, civilian => Assert.Equal((20, true), (civilian.go.Position.X, civilian.IsReleased)));
    }

    [Fact]
    public void PlanePassesToAndFroOverTheRoleUntilItIsSuspended()
    {
        With(Role, "102=9000 100=9000");
        var plane = (MonsterSprite)Arena.Add(50021, 13, 13);
        // The first wait proves the pass over the role to the far side, the second the way back.
        Assert.True(Arena.Host.RunUntil(() => plane.go.Position.X <= Arena.RoleX - 5, 8));
        Assert.True(Arena.Host.RunUntil(() => plane.go.Position.X >= Arena.RoleX + 5, 3));

        plane.Suspend();
        var place = plane.go.Position;
        Arena.Play(1);
        Assert.Equal(place, plane.go.Position);

        // Suspension stops the flight but must not stop a dying plane from being released.
        plane.Dying();
        Arena.Play(2);
        Assert.True(plane.IsReleased);
    }

    [Fact]
    public void RoleRecoversOnceASecondUpToItsMaximum()
    {
        With(Arena.AddRole(), "102=100 100=75 103=10");
        // Two recoveries of 10 fall into 2.5 seconds and lift 75 to 95. The third would reach 105
        // and is held at 100.
        Arena.Play(2.5);
        Assert.Equal(5, Lost(Role));

        Arena.Play(1);
        Assert.Equal(0, Lost(Role));
    }

    [Fact]
    public void DungeonUnitStillFallsAfterItsAttributesWereReplaced()
    {
        TableRows.Add(TABLE_SPRITE, 2, "Type=20 GraphicType=1 ResourcesName=foe-soldier HP_num=10 DynamicAttribute=3");
        var unit = Arena.Add(2, 3);
        var before = unit.SpriteProperties;

        // A factor of zero is logged as an error, yet the attributes are still replaced by a new
        // object. Setting health to zero afterwards must act through that new object.
        unit.OnPropertiesChangeWithDungeonDifficulty(factor: 0, stage: 1);
        unit.Hp = OperationData.Zero;

        Assert.NotSame(before, unit.SpriteProperties);
        Assert.True(unit.IsDying);
        Assert.Contains(Arena.Errors, error => error.Contains("factor=0, stage=1"));
    }

    private static List<int> RowsOfType(params int[] types) =>
        [.. Rows<SpriteRow>.All.Where(row => types.Contains(row.Type)).Select(row => row.ID)];

    /// <summary>
    /// The manager is reset once all skills are equipped, so the fight starts with the complete
    /// set.
    /// </summary>
    private static void Equip(BaseSprite unit, IEnumerable<int> skillIds)
    {
        skillIds.ToList().ForEach(unit.skillManager!.EquipSkill);
        unit.skillManager.Reset();
    }

    /// <summary>
    /// The release state passes, so it has to be polled while the arena runs. The constant true
    /// lets the call stand in front of &amp;&amp; in a condition; a unit without a skill manager
    /// adds nothing.
    /// </summary>
    private bool Watch(BaseSprite unit)
    {
        var skills = unit.skillManager?.GetSkills() ?? [];
        _released.UnionWith(skills.Where(skill => skill.CurState == Skill.State.RELEASE).Select(skill => skill.skillData.id));
        return true;
    }
}
