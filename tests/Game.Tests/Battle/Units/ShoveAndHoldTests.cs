/*
 * Tests skills whose main result is movement, a held pose, passengers let out or a hazard removed,
 * run against units in the shared Arena. A test places units, has a skill cast from a string of
 * table cells, lets the Arena play on and then compares positions, clips or lost health. Tap keeps
 * the damage small so that a target outlives the blow and its movement can be measured. Times
 * count from the cast, so the lengths given to Play have to fit the durations written in the
 * cells.
 */
using static Game.Config.GameConstants;

namespace Game.Tests;

/// <summary>Skills that move, hold, unload or put out more than they hurt.</summary>
public sealed class ShoveAndHoldTests : ArenaTest
{
    private const int Bus = 50014;
    private const int Roller = 50016;
    private const int Balloon = 50022;
    private const string Tap = Blow + "BaseDamage=0.1 ";
    private const string Stun = "EffectType=1 EffectPr=1 EffectTime=1 ";

    /// <summary>
    /// The target starts at 3, so a shove of 3 ends at 6 and one of -2 at 1. A shove of 30 would
    /// end at 33 but stops at 10.25, the limit of the view. The Roller and the boss stay at 3
    /// whatever the shove.
    /// </summary>
    [Theory]
    [InlineData(DummyRow, 3, 6)]
    [InlineData(DummyRow, -2, 1)]
    [InlineData(DummyRow, 30, 10.25f)]
    [InlineData(Roller, 3, 3)]
    [InlineData(Arena.Boss, 3, 3)]
    public void ShoveMovesTheTargetWithinTheViewUnlessItIsSteadfast(int row, float shove, float endX)
    {
        var target = Arena.Add(row, 3);
        target.BtBase!.Release();
        Cast(Tap + $"Shove={shove}");
        Arena.Play(1);

        Assert.Equal(endX, target.go.Position.X, precision: 2);
    }

    [Fact]
    public void PullEndsAtTheCasterAndAMissShovesNobody()
    {
        var dummy = With(Dummy(8), "109=1");
        Cast(Tap + "Shove=-30");
        Arena.Play(1);
        Assert.Equal(8, dummy.go.Position.X);

        // The same pull now lands, because 109 is back at 0. Thirty units would drag the dummy far
        // past the caster, so the left edge of its box has to stop at the right edge of the role's
        // box.
        With(dummy, "109=0");
        Cast(Tap + "Shove=-30");
        Arena.Play(1);
        Assert.Equal(Role.Border.Bounds.MaxX, dummy.Border.Bounds.X, precision: 2);
    }

    [Fact]
    public void RoleIsShovedOnlySoFarAndWorksItsWayBack()
    {
        var role = Role;
        Cast(Tap + "TargetMask=Player Shove=2 ReleaseLimit=3 ReleaseInterval=0.1 ReleaseTime=0.4", Dummy());
        Arena.Play(0.55);
        // Three hits of 2 would add up to 6 if nothing held the role. The lower bound of 2.2 shows
        // that more than one hit counted, and the upper one that the sum is capped.
        Assert.InRange(Arena.RoleX - role.go.Position.X, 2.2f, Displacement.FarthestStray);

        Arena.Play(4);
        Assert.Equal(Arena.RoleX, role.go.Position.X, precision: 2);
    }

    [Theory]
    [InlineData(Arena.Tank, 0, "afloat", 4.5f, "float")]
    [InlineData(Roller, 0, "afloat", 0, "stun")]
    [InlineData(Balloon, 13, "lassoed", 0, "stun")]
    public void StunLookHoldsAUnitForAsLongAsTheStunLasts(int row, float y, string look, float heldAt, string clip)
    {
        var target = Arena.Add(row, 6, y);
        Arena.Host.Step();
        Cast(Tap + Stun + $"TargetMask=Enemy&Plane StunLook={look}");
        // The stun lasts 1 second, so 0.9 is still inside it. The 1.2 played later bring the total
        // to 2.1, which leaves about a second for the way back to the starting height.
        Arena.Play(0.9);
        Assert.Equal(heldAt, target.Border.Bounds.Y, tolerance: 0.4f);
        Assert.Equal(clip, target.graphic.GetAnimName());

        Arena.Play(1.2);
        Assert.Equal(y, target.go.Position.Y, precision: 3);
    }

    [Fact]
    public void RoleDoesNotCarryItsStarsToTheNextStreetCorner()
    {
        Arena.AddRole().AIBlackBoard.AddStun(5);
        Arena.Host.Step(2);
        // The stars must be there first, or their absence later would prove nothing. A stun of 5
        // is far from over after these few steps, so it is OnBattleEnd that takes them away.
        Assert.NotNull(Role.go.Find(UnitEffects.Stun));

        Role.OnBattleEnd();
        Arena.Host.Step();
        Assert.Null(Role.go.Find(UnitEffects.Stun));
    }

    [Theory]
    [InlineData(0, 0)]
    [InlineData(6, 3)]
    public void BusLetsItsSoldiersOutOnceWhenItStopsOrBreaks(double secondsToDrive, int outBeforeItBreaks)
    {
        With(Role, "102=9000 100=9000");
        var bus = Arena.Add(Bus, 13);
        Arena.Play(secondsToDrive);
        Assert.Equal(outBeforeItBreaks, Soldiers());

        // Breaking lets out what is still inside. After 0 seconds that is all 3 soldiers, after 6
        // seconds they are out already, and the count has to stay at 3 rather than rise to 6.
        bus.Dying();
        Assert.Equal(3, Soldiers());

        int Soldiers() => Arena.Sprites.GetMonsters().Count(unit => unit.TableId == Arena.Soldier);
    }

    /// <summary>
    /// The first row is the one that works, and each of the others changes one condition: another
    /// kind of hazard, water from the flame's own side, or a scope of 2 by 9 around the hose that
    /// does not reach the flame.
    /// </summary>
    [Theory]
    [InlineData(Hazard.Flame, false, "ScopeType=1", true)]
    [InlineData(Hazard.Trap, false, "ScopeType=1", false)]
    [InlineData(Hazard.Flame, true, "ScopeType=1", false)]
    [InlineData(Hazard.Flame, false, "ScopeType=0 ScopeSizeX=2 ScopeSizeY=9", false)]
    public void WaterPutsOutTheOtherSidesFlamesWithinItsScope(Hazard kind, bool byTheTeam, string scope, bool isPutOut)
    {
        var (victim, hose) = (Dummy(), Dummy(9));
        // ReleaseEmpty=1 holds the burn back for a second. The water is cast right after the flame
        // and so comes before the first damage, which lets a loss of exactly 0 stand for a flame
        // that was put out.
        var burn = Define(Blow + "BaseDamage=1 ReleaseEmpty=1 ReleaseTime=0.1");
        Cast(Blow + $"SkillAction=3 Param0=3 Param1=1 Param2=center Param3={burn} Param5=1 Param6={(int)Hazard.Flame}");
        Cast($"ReleaseZero=1 ReleaseLimit=1 SkillAction=6 Param0=5 Param1={(int)kind} {scope}", byTheTeam ? Role : hose);
        Arena.Play(2);

        Assert.Equal(isPutOut, Lost(victim) == 0);
    }

    [Fact]
    public void RenderCopyRepeatsEveryBlowAndDartOfItsUnit()
    {
        Dummy(5);
        var copy = new RenderSprite(Role.SpriteID, 101);
        // The second round uses the same clip name as the first. A copy that compared names alone
        // would see no change and stay on the finished clip, so IsPlaying would be false.
        for (var blow = 0; blow < 2; blow++)
        {
            Cast(Tap + "AnimationName=attack Lunge=4 ReleaseEmpty=0.2");
            Arena.Play(0.2);
            copy.Update();
            Assert.Equal(Role.graphic.Motion!.Center.X, copy.graphic.Motion!.Center.X, precision: 2);
            Assert.True(copy.graphic.Figure is { ClipName: "attack", Loop: false, IsPlaying: true });
            Arena.Play(0.25);
        }

        Assert.False(copy.graphic.Collider.Enabled);
    }

    [Fact]
    public void EverySkillOfAHeroOrPartnerNamesAClipThatItsFigureHas()
    {
        foreach (var row in Rows<SpriteRow>.All.Where(row => row.Type is SPRITE_TYPE_BIOLOGY_ROLE or SPRITE_TYPE_BIOLOGY_PARTNER))
        {
            var figure = Arena.Add(row.ID, 0).graphic.Figure!;
            // A unit without role data adds nothing to the ids of its row. An id without skill
            // data ends the test with a null reference, while an empty clip name is allowed and
            // filtered out below.
            var clips = row.SkillIds.Concat(RoleTableDatas.GetInstance().GetRoleTableData(row.ID)?.skillTableDatas[0].SkillIDs ?? [])
                .Select(id => SkillConfig.GetSkillData(id)!.animationName);
            Assert.All(clips.Where(clip => clip.Length > 0), clip => Assert.True(figure.HasClip(clip), $"{row.ResourcesName}: {clip}"));
        }
    }
}
