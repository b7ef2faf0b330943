/*
 * Checks that a stun, a dart or a clip acts on a unit's picture while the unit itself may stay
 * where it is. The picture's place is read from graphic.Motion and the unit's from go.Position,
 * and the tests compare the two or follow one of them over time. RenderSprite is a second picture
 * that takes over the motion and clip of its unit when its Update is called.
 */
using static Game.Config.GameConstants;

namespace Game.Tests;

/// <summary>What a unit's picture does apart from the unit.</summary>
public sealed class StunLookTests : ArenaTest
{
    private const string Tap = Blow + "BaseDamage=0.1 ";
    private const string Stun = "EffectType=1 EffectPr=1 EffectTime=1 ";

    [Theory]
    [InlineData(Arena.Tank, "afloat", 1.5f, "float")]
    [InlineData(Arena.Boss, "afloat", 0, "stun")]
    public void StunLookHoldsThePictureForAsLongAsTheStunLasts(int row, string look, float heldAt, string clip)
    {
        var target = Arena.Add(row, 6);
        Arena.Play(2);
        // The picture can have an offset of its own at rest, so the height is measured against
        // this value and not against 0.
        var atRest = target.graphic.Motion!.Offset.Y;
        Cast(Tap + Stun + $"StunLook={look}");
        Arena.Play(0.9);
        Assert.Equal(heldAt, target.graphic.Motion.Offset.Y - atRest, tolerance: 0.1f);
        // The unit's position stays at 0 while its picture is held up at 1.5.
        Assert.Equal((0, clip), (target.go.Position.Y, target.graphic.GetAnimName()));

        Arena.Play(1.2);
        Assert.Equal(atRest, target.graphic.Motion.Offset.Y, precision: 3);
    }

    [Fact]
    public void RoleDoesNotCarryItsStarsToTheNextStreetCorner()
    {
        Arena.AddRole().AIBlackBoard.AddStun(5);
        Arena.Host.Step(2);
        Assert.NotNull(Role.go.Find(UnitEffects.Stun));

        // The stun of 5 has hardly begun, so the stars can't have run out by themselves.
        Role.OnBattleEnd();
        Arena.Host.Step();
        Assert.Null(Role.go.Find(UnitEffects.Stun));
    }

    [Fact]
    public void RenderCopyRepeatsEveryBlowAndDartOfItsUnit()
    {
        Dummy(5);
        var copy = new RenderSprite(Role.SpriteID, 101);
        for (var blow = 0; blow < 2; blow++)
        {
            Cast(Tap + "AnimationName=attack Lunge=4 ReleaseEmpty=0.2");
            Arena.Play(0.2);
            // The copy is brought up to date after the role has moved, or the two centers would
            // belong to different moments. In the second round the clip has to start anew under an
            // unchanged name.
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
            var clips = row.SkillIds.Concat(RoleTableDatas.GetInstance().GetRoleTableData(row.ID)?.skillTableDatas[0].SkillIDs ?? [])
                .Select(id => SkillConfig.GetSkillData(id)!.animationName);
            // Skills without a clip are left out. The message names the figure and the clip, since
            // one test covers a whole table.
            Assert.All(clips.Where(clip => clip.Length > 0), clip => Assert.True(figure.HasClip(clip), $"{row.ResourcesName}: {clip}"));
        }
    }
}
