/*
 * Follows units from creation through entry, fight and death to their removal, for the role,
 * monsters, civilians and buildings. The constructor subscribes to the messages about dying and
 * removal, and _told collects them in the order they arrive, so tests can check both order and
 * number. Deaths are caused by setting value 100 or by calling Dying, after which the Arena plays
 * long enough for the show to end. Rows that a test needs are added to the sprite table before the
 * unit is generated.
 */
using static Game.Config.GameConstants;

namespace Game.Tests;

public sealed class UnitLifeTests : ArenaTest
{
    /// <summary>
    /// Filled by the listeners in the order of the messages. A test that expects an exact list also
    /// proves that nothing was told twice.
    /// </summary>
    private readonly List<string> _told = [];

    public UnitLifeTests()
    {
        var scope = Stage.Root.Scope;
        MSG_SPRITE_ENTER_DYING_2.Listen(scope, (_, _) => _told.Add("role dying"));
        MSG_SPRITE_ENTER_DYING_1.Listen(scope, seconds => _told.Add($"slow {seconds:0.0}"));
        MSG_SPRITE_ENTER_DYING.Listen(scope, _ => _told.Add("dying"));
        MSG_SPRITE_REMOVED.Listen(scope, (_, _) => _told.Add("removed"));
    }

    private static float Gold => Wallet.GetBalance(CURRENCY_TYPE_GOLD).ToFloat();

    [Fact]
    public void RegistryGroupsUnitsAndRefusesRowsWithoutAKind()
    {
        BaseSprite[] units = [Role, Dummy(), Arena.Add(50021, 5), Arena.Add(Arena.Civilian, 5)];

        Assert.Null(Arena.Sprites.GenerateSprite("nonsense"));
        // The refused row still uses up an id, so the next dummy is 2 above the last unit and not
        // 1. This dummy is also part of the counts that follow.
        Assert.Equal(units[^1].SpriteID + 2, Dummy().SpriteID);
        Assert.Equal((3, 1), (Arena.Sprites.GetCount(SPRITE_TYPE_CAMP_ENEMY), Arena.Sprites.GetCount(SPRITE_TYPE_BIOLOGY_CIVILIAN)));
        // Units are listed from the newest to the oldest. Skip leaves out the dummy that was added
        // after the array was built.
        Assert.Equal(units.Reverse(), Arena.Sprites.GetAllSprites().Skip(1));
        Assert.Same(units[1], Arena.Sprites.GetSprite(units[1].go));
        // A unit is found by its own object but not by that of its picture.
        Assert.Null(Arena.Sprites.GetSprite(units[1].graphic.go));
    }

    [Fact]
    public void ResetReleasesEachUnitOnceThoughListenersRemoveOthers()
    {
        BaseSprite[] units = [Dummy(), Dummy(), Dummy()];
        // Every removal asks for the middle unit to be removed as well, even while that unit is
        // being removed itself. Reset has to cope with a registry that changes under it and still
        // report three removals.
        MSG_SPRITE_REMOVED.Listen(Stage.Root.Scope, (_, _) => Arena.Sprites.RemoveSprite(units[1].SpriteID));

        Arena.Sprites.Reset();
        Arena.Host.Step();

        Assert.Equal(["removed", "removed", "removed"], _told);
        Assert.All(units, unit => Assert.True(unit.go.IsDestroyed));
        Assert.Empty(Arena.Sprites.GetAllSprites());
    }

    [Fact]
    public void BeatenDefenderPaysOnceAndStaysForItsShow()
    {
        TableRows.Add(TABLE_SPRITE, 2, "Type=20 GraphicType=1 ResourcesName=foe-soldier DropGold=2.5 DropGold_power=3 DeadAction=die");
        var before = Gold;
        var soldier = With(Arena.Add(2, 3), "100=0");
        // Setting 100 to 0 has already killed the soldier, so this is a second death. It must
        // bring neither another message nor more gold.
        soldier.Dying();

        Arena.Play(0.7);
        Assert.Equal(["dying"], _told);
        Assert.False(soldier.Border.IsRunning);
        Arena.Play(3);
        Assert.Equal(["dying", "removed"], _told);
        // DropGold_power is a power of ten: 2.5 * 10^3 = 2500.
        Assert.Equal(before + 2500, Gold);
    }

    [Fact]
    public void BossFallsInSlowMotionAndSaysForHowLong()
    {
        Arena.Add(Arena.Boss, 5).Dying();
        Arena.Play(1.5);

        // 1.1 / 0.6 is about 1.83 and is told as 1.8, the length after slowing down. This message
        // has to come before the one about dying.
        Assert.Equal([$"slow {1.1f / 0.6f:0.0}", "dying"], _told);
    }

    [Fact]
    public void RoleStandsAtZeroAndFallsBelowItHandingItsCoolDownsToTheQueue()
    {
        Arena.TeamQueueIndex = 0;
        var role = With(Arena.AddRole(), "100=0");
        Assert.False(role.IsDying);

        // Unlike the soldier, the role survives at exactly 0 and falls at -1. The further drop to
        // -2 must not start a second death.
        With(role, "100=-1 100=-2");
        Arena.Play(1.1);

        Assert.Equal(["role dying", "dying", "removed"], _told);
        Assert.Single(Arena.ExtendedCoolDowns);
    }

    [Fact]
    public void RoleThatAnotherMemberTakesOverIsHealedAndAnnouncedAgain()
    {
        var role = Role;
        // An answer of false calls the death off, so no message about dying is expected. The role
        // gets its full health back instead.
        BattleHooks.GetInstance().OnRoleWillDying = _ => false;
        MSG_SPRITE_CREATED.Listen(Stage.Root.Scope, (_, _) => _told.Add("created"));

        With(role, "100=-1");

        Assert.Equal(["created"], _told);
        Assert.Equal(0, Lost(role));
    }

    /// <summary>
    /// The time is cut to whole seconds. 1500 counts as 1 second, so half the way is done after
    /// 0.5. 2000 counts as 2, which gives a quarter, and 999 counts as 0, which puts the role at
    /// its goal at once.
    /// </summary>
    [Theory]
    [InlineData(1500, 0.5f)]
    [InlineData(2000, 0.25f)]
    [InlineData(999, 1)]
    public void TeamWalksInForWholeSecondsAndIsPutInPlaceWhenTheFightBegins(long milliseconds, float shareAfterHalfASecond)
    {
        Arena.IsBossArea = true;
        var role = With(Arena.AddRole(0, fights: false), "100=1");
        role.OnAppear(new Vector2(8, 0), milliseconds, standStill: false);
        Arena.Play(0.5);
        Assert.Equal(8 * shareAfterHalfASecond, role.go.Position.X, 2);

        // In the first two rows the role is still on its way. The start of the fight puts it at 8
        // and makes up for the health that was set to 1.
        role.OnBattleBegin();
        Arena.Host.Step();
        Assert.Equal((8, 0), (role.go.Position.X, Lost(role)));
    }

    [Fact]
    public void GodWeaponSwapsTheNormalAttacksAndCopiesUseThoseOfTheirRole()
    {
        var weapon = Define(Blow);
        var role = Role;
        BattleHooks.GetInstance().GodWeaponNormalAttacks = () => [weapon];
        role.SwitchNormalAttackSkill(null);

        Assert.Equal([weapon], Equipped(role));
        // The hook is still set here, yet the copy gets the three normal attacks of its role and
        // not the weapon.
        Assert.Equal([10001, 10002, 10003], Equipped(Arena.Add(Arena.Rumbo + CopyRoleSprite.IdOffset, 0)));

        static IEnumerable<int> Equipped(BaseSprite unit) =>
            unit.skillManager!.GetSkills().Where(skill => skill.IsEquiped).Select(skill => skill.skillData.id);
    }

    [Fact]
    public void MonsterWithAnEntryWalkBringsItsWholeBoxIn()
    {
        TableRows.Add(TABLE_SPRITE, 2, "Type=20 GraphicType=1 ResourcesName=foe-tank HP_num=5 BornMove=1");
        BaseSprite[] tanks = [Arena.Add(2, 12), Arena.Add(2, -12), Arena.Add(2, 12)];
        // This tank dies during its walk. The walk must not carry on and put it back into the
        // playing state.
        tanks[2].Dying();
        Arena.Host.Step(2);
        Assert.IsType<SpriteDyingState>(tanks[2].StateMachine.CurrentState);
        Arena.Play(2);

        // The walk ends when the far edge of the box is inside, so it is MaxX that reaches 10 on
        // the right and X that reaches -10 on the left.
        Assert.Equal(10, tanks[0].Border.Bounds.MaxX, 2);
        Assert.Equal(-10, tanks[1].Border.Bounds.X, 2);
        Assert.IsType<SpritePlayingState>(tanks[0].StateMachine.CurrentState);
    }

    [Fact]
    public void HouseIsShownEachHitBeforeItsHpGoAndStaysThroughItsCollapse()
    {
        var house = new FakeHouse();
        Arena.House = house;
        TableRows.Add(TABLE_SPRITE, 2, "Type=22 GraphicType=3 HP_num=20");
        var unit = Arena.Sprites.GenerateSprite(2)!;

        Cast(Blow + "TargetMask=Building BaseDamage=1 ReleaseLimit=2 ReleaseInterval=0.05");
        Arena.Play(3.4);
        // Each hit takes 10 of 20 HP, a weight of 0.5. The residue is the share before the hit, so
        // the first hit shows 1 and the second 0.5.
        Assert.Equal(["0.5 of 1", "0.5 of 0.5", "collapse"], house.Shown);
        Assert.Equal((house.bound, false), (unit.Border.Bounds, unit.IsReleased));
        Arena.Play(0.3);
        Assert.True(unit.IsReleased);
    }

    [Fact]
    public void OnlyTheStompSendsACivilianFlyingAwayFromTheRole()
    {
        var skills = Role.skillManager!;
        BaseSprite[] townsfolk = [Arena.Add(52011, 1), Arena.Add(52011, -7)];
        skills.EquipSkill(2002);
        skills.Reset();
        skills.UseSkillById(2002);
        Arena.Play(1.3);

        // The two start on either side of the role, at 1 and -7, and each has to fly more than 4
        // units outwards.
        Assert.True(townsfolk[0].go.Position.X > 5 && townsfolk[1].go.Position.X < -11);
    }

    [Fact]
    public void ShowKeepsItsFirstAnimationAndItsLongestWait()
    {
        var show = new DyingData();
        show.CraeteTimeWaitting(0.3f);
        show.CreateAnimation("a", 2);
        show.CreateAnimation("b", 5);
        show.CreateJumpingOffBuilding(0);

        // The second animation is refused together with its 5 seconds. Of the waits that remain,
        // 0.3 and 2, the longer one counts.
        Assert.Equal(("a", 2), (show.SingleData[PerformanceEnum.Animation].StringParameter_1, show.Seconds));
        Assert.Equal(0, DyingActHelper.TryCreateDyingAct(Arena.Add(Arena.Boss, 5), show));
    }

    /// <summary>
    /// Stands in for the scenery and records the calls it gets. Its bound starts at 2 and is 6
    /// wide, so the middle of its base is at x = 5.
    /// </summary>
    private sealed class FakeHouse : IBuilding
    {
        public List<string> Shown { get; } = [];

        public Rect bound => new(2, 2, 6, 10);

        public Vector2 centerPositon => bound.Center;

        public Vector2 BottomCenterPositon => new(5, 2);

        public void Drunken(float weight, float residue, bool isCritical) =>
            Shown.Add(FormattableString.Invariant($"{weight} of {residue}"));

        public void Collapse() => Shown.Add("collapse");
    }
}
