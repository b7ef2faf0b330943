/*
 * Checks the skills of the replayed duel, from release and cooldown to bullets and summoned
 * helpers, and the figures for damage and health. Most skill tests write rows into the skill
 * table, equip them on a fighter and feed UpdateLogic with seconds, since the skills move on by
 * those updates. The shared fighter records released ids in order and counts its actions. The
 * damage tests leave the skills aside and build their sides from attributes through Side.
 */
using Game.Replay.Pvp;
using static Game.Config.GameConstants;
using SkillConfig = Game.Replay.Pvp.SkillConfig;
using State = Game.Replay.Pvp.State;

namespace Game.Tests;

public sealed class PvpSkillTests : IDisposable
{
    private const float Frame = 0.1f;
    private const string SkillTable = "skill_story";
    /// <summary>
    /// RELEASE lasts 0.2 + 1 = 1.2 seconds and CD another 5, so the skill is usable again after
    /// 6.2.
    /// </summary>
    private const string Thrice = "ReleaseType=1 SkillAction=1 ReleaseEmpty=0.2 ReleaseTime=1 ReleaseInterval=0.3 ReleaseLimit=3 CDTime=5";

    private readonly Arena _arena = new();
    private readonly PvpSkillManager _fighter;
    private readonly List<int> _released = [];
    private int _actions;

    public PvpSkillTests()
    {
        _fighter = new PvpSkillManager(new Node("fighter")) { targetPosition = new Vector2(10, 0), ShowsOnSkillBar = true };
        _fighter.Released.Add(skill => _released.Add(skill.id));
        _fighter.Acted.Add(_ => _actions++);
    }

    public void Dispose() => _arena.Dispose();

    [Fact]
    public void EverySkillOfTheStreetCanBeReplayedAndNoneKeepsTheOthersWaiting() => Assert.All(Game.Battle.SkillConfig.All, skill =>
    {
        var shown = SkillConfig.GetSkillData(skill.id);
        // A skill that takes turns needs a cooldown, or it would be ready again at once and hold
        // the others back. An id without replay data fails here too, as null matches neither
        // pattern.
        Assert.True(shown is { releaseType: ReleaseType.PARALLEL or ReleaseType.ATTACH } or { cdTime: > 0 }, $"{skill.id}");
    });

    [Fact]
    public void AFarewellSkillIsSeenOnWhoeverWearsIt() => Assert.All(RoleTableDatas.GetInstance().RoleIDs, roleID =>
    {
        var farewell = RoleTableDatas.GetInstance().GetRoleTableData(roleID)!.deathSkillID;
        _fighter.EquipSkill(farewell, 1);
        _fighter.UseSkill();
        // A role with a negative id has no farewell skill to release; the check then stops before
        // reading the list, which may still be empty.
        Assert.True(farewell < 0 || _released[^1] == farewell, $"{farewell}");
    });

    [Fact]
    public void ASkillGoesRoundAndTellsTheSkillBar()
    {
        List<(State, float)> told = [];
        MSG_SKILL_STATUS_CHANGED.Listen(Stage.Root.Scope, (_, state, seconds) => told.Add(((State)state, seconds)));
        Equip(901, Thrice);
        _fighter.UseSkill();
        Play(1.1f);
        Assert.Equal((3, State.RELEASE), (_actions, _fighter.GetSkill(901)!.CurState));

        Play(5.3f);
        Assert.Equal((3, State.USABLE), (_actions, _fighter.GetSkill(901)!.CurState));

        // Ready and unused, it says so again every ten seconds.
        Play(10);
        // After 16.4 seconds in all, usable has been told twice, at about 6.2 and 16.2.
        Assert.Equal([(State.RELEASE, 1.2f), (State.CD, 5), (State.USABLE, 10), (State.USABLE, 10)], told);
    }

    [Fact]
    public void SkillsTakeTurnsInTheirOrderUnlessTheyAreParallelOrWaitForTheirOwner()
    {
        Equip(901, Thrice);
        Equip(902, Thrice);
        Equip(903, "ReleaseType=2 SkillAction=1 ReleaseTime=1 CDTime=5");
        Equip(904, "ReleaseType=3 SkillAction=1 ReleaseTime=1 CDTime=5");
        // Three seconds cover the 1.2 of 901 and the start of 902, but no cooldown of 5, so no id
        // comes twice.
        for (var step = 0; step < 10; step++)
        {
            _fighter.UseSkill();
            Play(0.3f);
        }

        // 903 is parallel and goes out ahead of the two that queue; 904 waits until it is called
        // by its id.
        Assert.Equal([903, 901, 902], _released);
        _fighter.UseSkillById(904);
        Assert.Equal(904, _released[^1]);

        // Equipping a skill again sets its new level, while 999 is passed over without an error.
        _fighter.EquipSkill(901, 7);
        _fighter.EquipSkill(999, 1);
        Assert.Equal((7, null), (_fighter.GetSkillLevel(901), _fighter.GetSkill(999)));
    }

    /// <summary>
    /// The middles fit a way from height 0 to the given height, which is 2 above targetPosition. A
    /// level way of type 2 rises to 2.5 halfway; one climbing 9 over 10 stays straight, so its
    /// middle is 4.5.
    /// </summary>
    [Theory]
    [InlineData(2, 0, 2.5f)]
    [InlineData(1, 0, 0)]
    [InlineData(2, 9, 4.5f)]
    public void ABulletFliesAnArcOnlyWhenItsWayIsCloseToLevel(int type, float height, float middle)
    {
        var thrower = new PvpSkillManager(new Node("thrower")) { targetPosition = new Vector2(10, height - 2) };
        AddSkill(901, $"ReleaseType=2 SkillAction=2 ReleaseTime=0.1 ReleaseLimit=1 CDTime=9 Param1=10 Param2={type}");
        thrower.EquipSkill(901, 1);
        thrower.UseSkill();
        thrower.UpdateLogic(0);
        thrower.UpdateLogic(Frame);
        var bullet = thrower.proxyManager;
        Assert.Equal(1, bullet.Count);

        // The first update has already moved it.
        var flight = new Vector2(10, height).Length() / 10;
        thrower.UpdateLogic((flight / 2) - Frame);
        Assert.Equal(middle, Stage.Root.Children.Last(node => node.Name.Length == 0).Position.Y, 0.1f);
        thrower.UpdateLogic(flight);
        Assert.Equal(0, bullet.Count);
    }

    [Fact]
    public void ASummonerHasRoomForTwo()
    {
        var graphic = new GraphicManager(Rows<SpriteRow>.Get(Arena.Rumbo), Stage.Root);
        var summoner = new PvpSkillManager(graphic.go, graphic);
        AddSkill(902, "ReleaseType=2 SkillAction=1 ReleaseTime=1 CDTime=9");
        AddSkill(901, "ReleaseType=2 SkillAction=3 ReleaseTime=1 ReleaseLimit=3 ReleaseInterval=0.2 CDTime=9 "
            + "Param0=3 Param2=summoner_1 Param3=902 Param4=partner-zuzu-blue Param5=1");
        summoner.EquipSkill(901, 1);
        summoner.UseSkill();
        summoner.UpdateLogic(0.9f);
        // Three releases 0.2 apart are due by now, but there is room for two.
        Assert.Equal(2, summoner.proxyManager.Count);

        summoner.UpdateLogic(2.5f);
        Assert.Equal(0, summoner.proxyManager.Count);
    }

    [Fact]
    public void AFallenFighterDoesNothingMore()
    {
        AddSkill(901, "ReleaseType=2 SkillAction=1 ReleaseTime=1 CDTime=1");
        var unit = new StoryUnit(new GraphicManager(Rows<SpriteRow>.Get(Arena.Rumbo), Stage.Root), isPlayer: true, 1, () => null);
        unit.Skills.EquipSkill(901, 1);
        unit.Fall();
        unit.UseSkill();

        Assert.True(unit.Skills.GetSkill(901)!.IsUsable);
        Assert.False(unit.Update(2));
    }

    [Theory]
    [InlineData(10, 10, 1, 1, 600)]
    [InlineData(10, 1000, 100 / 1.6, 1, 60000)]
    [InlineData(1000, 10, 1, 100 / 1.6, 60000)]
    public void TheWeakerSideIsHelpedAndTheStrongerSetsTheHealth(double own, double theirs, double ownHelp, double theirHelp, double health)
    {
        var (me, other) = (Side(own), Side(theirs));
        // With 10 against 1000 the ratio is 100, so the weaker side gets 100 / 1.6 = 62.5 and the
        // stronger 1. The expected health is 60 times the stronger attack: 60000 for 1000.
        PvpPropertyUtils.RefreshRevisionValue(me, other);

        // Attacks and skills count alike, so the power is twice the attack.
        Assert.Equal(ownHelp, me.AttackRevisionValue.ToDouble(), ownHelp / 1000);
        Assert.Equal(theirHelp, other.AttackRevisionValue.ToDouble(), theirHelp / 1000);
        Assert.Equal((10000, 2 * health), (me.MaxHpRevision.ToDouble(), other.MaxHpRevision.ToDouble()));
    }

    [Fact]
    public void EveryAttributeHasItsPartInTheDamage()
    {
        var side = Side(
            100,
            (COMBAT_ATTRIBUTE_CRIT_RATE, 0.5),
            (COMBAT_ATTRIBUTE_2_COMBOS_RATE, 1),
            (COMBAT_ATTRIBUTE_BASIC_ATTACK_DAMAGE, 1),
            (COMBAT_ATTRIBUTE_SKILL_DAMAGE, 2),
            (COMBAT_ATTRIBUTE_ADVANCED_ATTACK_POWER, 1),
            (COMBAT_ATTRIBUTE_SKILL_COOLDOWN, 2));

        // 1200 fits an attack of 100 doubled by the advanced part and again by the basic attack
        // bonus, times 1.5 for crits and 2 for combos. 900 fits the same 200 times 3 for skills
        // and 1.5 for crits.
        Assert.Equal((2, 1200, 900), (side.MultipleDamage, side.AttackDamage.ToFloat(), side.SkillDamage.ToFloat()));
        Assert.Equal((0, 1), (Side(0).PetAttackValue.ToFloat(), Side(0).AttackConsultValue.ToFloat()));
        // A rate of 7 counts no more than a certain one: three hits.
        Assert.Equal(3, Side(1, (COMBAT_ATTRIBUTE_3_COMBOS_RATE, 7)).MultipleDamage);
    }

    private static PvpPropertyUtils Side(double attack, params (int Id, double Amount)[] others)
    {
        var info = new PlayerInfo();
        foreach (var (id, amount) in others)
        {
            info.Property[$"{id}"] = (OperationData)amount;
        }

        // Written last, so the attack argument wins over one among the others.
        info.Property[$"{COMBAT_ATTRIBUTE_ATTACK_POWER}"] = (OperationData)attack;
        return new BattleTeam(info, isPlayer: true, new StoryStadium()).PropertyUtils;
    }

    private void AddSkill(int id, string cells) => TableRows.Add(SkillTable, id, cells);

    private void Equip(int id, string cells)
    {
        // The row has to be there before the skill is equipped, which looks it up.
        AddSkill(id, cells);
        _fighter.EquipSkill(id, 1);
    }

    private void Play(float seconds)
    {
        // The small margin keeps rounding in the summed time from adding a frame: 1.1 seconds give
        // 11 updates.
        for (var time = 0f; time < seconds - 0.001f; time += Frame)
        {
            _fighter.UpdateLogic(Frame);
        }
    }
}
