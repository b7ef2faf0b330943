/*
 * Checks what the player sees: effects and their reuse, skins, flashes, lunges, mount points and
 * frame animation. The tests change a unit or ask the effect manager for a copy, play some time
 * and then look at the figure, its position or the identity of the copy returned. Several set the
 * time scale or the frame length first, to tell real time from game time or to force a large step.
 * Others make sure that the look leaves the fight itself alone.
 */
namespace Game.Tests;

public sealed class LookAndEffectTests : ArenaTest
{
    private static EffectManager Manager => EffectManager.GetInstance();

    [Fact]
    public void EffectsEndOnTheRealClockAndAreReusedInTheOrderTheyCameBack()
    {
        // In slowed game time just a tenth of the lifetime would pass below, so the first effect
        // ends only if its clock is the real one.
        Time.Scale = 0.1f;
        var (first, second) = (Manager.AddToWorld("puff", default)!, Manager.AddToWorld("puff", default)!);
        var endless = Manager.AddToWorld("burning", default)!;
        Manager.RemoveFromWorld(second);
        // Removing the same copy twice must return it once; otherwise it could be handed out to
        // two users. The last check below, where a third request gets neither copy, guards this.
        Manager.RemoveFromWorld(second);
        Arena.Play(first.lifeTime + 0.05);

        Assert.False(endless.inPool);
        // The second copy was removed by hand before the first ran out, so it is the first to be
        // used again.
        Assert.Same(second, Manager.AddToWorld("puff", default));
        Assert.Same(first, Manager.AddToWorld("puff", default));
        Assert.DoesNotContain(Manager.AddToWorld("puff", default), new[] { first, second });
    }

    [Fact]
    public void EffectsOutliveTheirUnitButACopyDestroyedWithItsTargetIsNotReused()
    {
        var dummy = Dummy();
        var saved = dummy.AddEffect("burning", DummyConfig.Top)!;
        var target = new Node();
        var lost = Manager.AddToTarget("burning", default, target);
        // The copy goes down with its target before it is returned. The manager must then pass it
        // over and later hand out the one saved from the removed unit.
        target.DestroyNow();
        Manager.RemoveFromTarget(lost);
        Arena.Sprites.RemoveSprite(dummy.SpriteID);
        Arena.Host.Step();

        Assert.Same(saved, Manager.AddToWorld("burning", default));
        Assert.True(saved.transform!.ActiveInTree);
        Assert.Null(dummy.AddEffect("burning", DummyConfig.Top));
    }

    [Fact]
    public void SleepModeShowsNothingButTheFightGoesOn()
    {
        // Set before the units exist, so they are also created without anything being shown.
        GameServer.GetInstance().inSleepMode = true;
        var dummy = Dummy();
        Arena.AddRole(tableId: 101);
        Arena.Play(2);

        Assert.Null(Manager.AddToWorld("puff", default));
        Assert.True(Lost(dummy) > 0);
    }

    [Fact]
    public void HitSkinShowsForASecondAndThenRestsForThree()
    {
        var figure = Role.graphic.Figure!;
        string[] skins = [.. Enumerable.Range(0, 7).Select(_ =>
        {
            Role.OnBeAttack();
            // The skin is read at the moment of the hit, at 0, 0.7, 1.4 and so on up to 4.2. It
            // lasts until 1 and rests until 4, so the hits from 1.4 to 3.5 keep the default and
            // the one at 4.2 shows it again.
            var skin = figure.Skin;
            Arena.Play(0.7);
            return skin;
        })];

        Assert.Equal(["hit", "hit", "default", "default", "default", "default", "hit"], skins);
    }

    [Fact]
    public void BossesUnderConstantFireTogetherFlashNoMoreThanThreeTimesASecond()
    {
        // Faster game time must not raise the flash rate, which is a limit per real second.
        Time.Scale = 1.5f;
        BaseSprite[] bosses = [Arena.Add(Arena.Boss, 2, 0), Arena.Add(Arena.Boss, 6, 0)];
        List<int> whites = [];
        for (var (frame, before) = (0, 0f); frame < 90; frame++)
        {
            // Switches boss every two frames, so a limit kept for each boss alone would let too
            // many flashes through.
            bosses[frame / 2 % 2].graphic.Flicking();
            Arena.Host.Step();
            var brightest = bosses.Max(boss => boss.graphic.Figure!.Flash);
            // A flash counts when the brightness jumps up; the fading frames after it don't.
            if (brightest > before + 0.1f)
            {
                whites.Add(frame);
            }

            before = brightest;
        }

        // At 30 frames a second the run lasts three seconds, so three flashes a second allow nine
        // at most, each more than ten frames after the one before.
        Assert.InRange(whites.Count, 6, 9);
        Assert.All(whites.Zip(whites.Skip(1)), pair => Assert.True(pair.Second - pair.First > 10));
    }

    [Fact]
    public void LungeMovesThePictureButNotTheBoxAndComesBack()
    {
        Dummy(6);
        // Taken before the cast, as both the shift of 4 and the exact return are measured from
        // here.
        var (box, rest) = (Role.Border.Bounds, Role.graphic.Motion!.Center);
        Cast(Blow + "BaseDamage=1 Lunge=4 ReleaseEmpty=0.3");
        Arena.Play(0.3);
        Assert.Equal(rest.X + 4, Role.graphic.Motion.Center.X, 1);
        Assert.Equal(box, Role.Border.Bounds);

        Arena.Play(1);
        Assert.Equal(rest, Role.graphic.Motion.Center);
    }

    [Fact]
    public void MountPointsTurnWithTheUnitAndFallBackToCameraOrRoot()
    {
        var mounts = Role.dummyConfig;
        Assert.True(mounts.GetDummpPos(DummyConfig.Mouth).X > Arena.RoleX);
        // A tiny step to the left turns the unit while hardly moving it, so the mouth changes
        // sides of the same x.
        Role.Move(new Vector2(-0.01f, 0));

        Assert.True(mounts.GetDummpPos(DummyConfig.Mouth).X < Arena.RoleX);
        Assert.Equal(Role.go.Position, mounts.GetDummpPos("nowhere"));
        Assert.Equal(new Vector2(-7, 7), mounts.GetDummpPos("camera_center", mirror: true));
    }

    /// <summary>
    /// Both rows send the same event; the flag alone decides whether the figure comes back
    /// together.
    /// </summary>
    [Theory]
    [InlineData(false, true)]
    [InlineData(true, false)]
    public void OnlyAProfessionalFigureLetsItsClipsEndTheSplit(bool professional, bool staysSplit)
    {
        var node = new Node("robot");
        var figure = node.Add(new Figure("hero-rumbo"));
        var motor = node.Add(new RobotMotorFunctions(figure) { Professional = professional });

        motor.HandleSpineEvent("event_back");

        Assert.Equal(staysSplit, figure.IsSplit);
    }

    [Fact]
    public void FrameAnimationNeverSkipsAPicture()
    {
        Sprite[] frames = [Art.Get("fx-dot")!, Art.Get("fx-bit")!, Art.Get("fx-hit")!];
        var renderer = new Node().Add<SpriteRenderer>();
        renderer.Node.Add(new SpriteRendererAnim(frames) { fps = 10 });
        // At 10 pictures a second one step of 0.3 is worth three, a full round of this animation.
        // Jumping by time would show the same picture again and again, so each step may advance by
        // one.
        Arena.Host.FrameSeconds = 0.3;

        Assert.Equal([1, 2, 0], Enumerable.Range(0, 3).Select(_ =>
        {
            Arena.Host.Step();
            return Array.IndexOf(frames, renderer.Sprite);
        }).ToList());
    }
}
