/*
 * Checks figures built of bones: their clips, events, mounts, skins and the rig scripts that
 * describe their movement. The constructor makes one hero and records its events and clip ends in
 * _heard, in the order they come. The rig tests work on models directly and sample poses at a
 * phase from 0 to 1, without the host's clock.
 */
namespace Engine.Tests;

public sealed class FigureTests : HostedTest
{
    private readonly Figure _hero;
    private readonly List<string> _heard = [];

    public FigureTests()
    {
        _hero = new Node().Add(new Figure("hero-rumbo"));
        _hero.Event.Add(_heard.Add);
        _hero.Finished.Add(clip => _heard.Add($"end of {clip}"));
    }

    [Fact]
    public void AClipRaisesItsEventsInTimeAndEndsOnce()
    {
        _hero.Play("attack");
        // Stops just short of the strike, so an event raised too early would already be in the
        // list.
        Host.Advance(_hero.EventTime("attack", "strike") - 0.05);
        Assert.Empty(_heard);
        Host.Advance(2);
        Assert.Equal(["strike", "end of attack"], _heard);
        Assert.False(_hero.IsPlaying);
    }

    [Fact]
    public void ALoopLosesNoEventInLongStepsAndIsNotRestarted()
    {
        _hero.Play("walk");
        // The number of steps heard depends on where the loop begins, so the start is fixed here.
        _hero.Seek(0);
        _hero.Speed = 10;
        Host.FrameSeconds = 0.27;
        _hero.Play("walk");
        // One frame of 0.27 s at speed 10 covers 2.7 s of the clip, and all six steps within it
        // must be raised.
        Host.Step();
        Assert.Equal(Enumerable.Repeat("step", 6), _heard);
    }

    [Fact]
    public void AListenerMayStartAnotherClip()
    {
        _hero.Event.Add(_ => _hero.Play("hit"));
        _hero.Play("attack");
        _hero.Speed = 100;
        Host.Step(2);
        // The strike starts hit in the middle of the attack's update, so the attack is replaced
        // and its end is never reported.
        Assert.Equal(["strike", "end of hit"], _heard);
    }

    [Fact]
    public void MountsFollowThePoseTheFacingAndTheNode()
    {
        _hero.Node.Position = new Vector2(10, 2);
        var resting = _hero.MountPosition("hand-back");
        var follower = _hero.Follow("hand-back");
        _hero.Play("attack");
        Host.Advance(0.25);
        var striking = _hero.MountPosition("hand-back");
        Assert.True(striking.X > resting.X + 1 && striking.Y > resting.Y);
        Assert.True(Vector2.Distance(striking, follower.Position) < 0.001f);

        (_hero.Speed, _hero.Facing) = (0, Facing.Left);
        Host.Step(5);
        // Speed 0 freezes the pose, so only the facing changes. The node stands at X 10, and a
        // mount at 10 + d is mirrored to 10 - d, which is 20 minus the old X.
        Assert.Equal(20 - striking.X, _hero.MountPosition("hand-back").X, 0.001f);
        Assert.Equal(2 + _hero.Size.Y / Visual.PixelsPerUnit, _hero.MountPosition("top").Y, 0.3f);
    }

    [Fact]
    public void SkinsAndSplittingChangeOnlyWhatTheyShould()
    {
        new Node().Add<Camera>();
        // A still figure makes the photos comparable: any difference at the cheek comes from
        // splitting or the skin.
        _hero.Speed = 0;
        var cheek = new Vector2(470, 690);
        var coral = Photo.Take().At(cheek);
        var front = _hero.Split("head");
        // Splitting alone must not change the picture; hiding the front part then shows that the
        // head is drawn there.
        Assert.Equal(coral, Photo.Take().At(cheek));
        front.Enabled = false;
        Assert.NotEqual(coral, Photo.Take().At(cheek));

        _hero.IsSplit = false;
        // An unknown skin is refused with false.
        Assert.False(_hero.SetSkin("tartan"));
        Assert.True(_hero.SetSkin("frost"));
        Assert.True(coral.R > coral.B && Photo.Take().At(cheek) is { R: < 0.7f, B: > 0.7f });
    }

    [Fact]
    public void EveryFighterMovesInEveryClipABattleAsksFor()
    {
        string[] clips = ["idle", "walk", "attack", "kick", "skill4", "skill5", "skill6", "hit", "die", "cheer"];
        foreach (var name in Art.Names.Where(name => RigBlock.Matches("hero-*|partner-*|boss-*|foe-*", name)))
        {
            var model = Figures.Find(name)!;
            // A missing clip fails here with the same message as one that stands still.
            Assert.All(clips, clip => Assert.True(Moves(model, model.FindClip(clip)), $"{name} stands still in '{clip}'"));
        }
    }

    [Fact]
    public void ACloserPatternOverridesTracksAndStretchesTheRest()
    {
        // Both patterns match foe-tank, and the one with its full name wins for the clip's length
        // and the turret. The body track and the event come from foe-*, whose 1000 ms are
        // stretched to 2000.
        var rig = RigBlock.Parse(ScriptLine.Split("test.rig", """
            figure foe-tank
              clip nod 2000
                turret turn 1000:5
            figure foe-*
              faces left
              clip nod 1000
                event 250 low
                turret|body turn 500:20
            """));
        var model = new FigureModel(Art.FindDrawing("foe-tank")!, rig);
        var clip = model.FindClip("nod")!;
        var poses = Sample(model, clip, 0.5f);
        // Each key lies at half of its own clip, 1000 of 2000 and 500 of 1000, so phase 0.5 meets
        // both. The signs are turned because the figure faces left.
        Assert.Equal(-5, poses[model.Drawing.IndexOf("turret")].Turn, 0.01f);
        Assert.Equal(-20, poses[model.Drawing.IndexOf("body")].Turn, 0.01f);
        // The event keeps its share of the clip: 250 of 1000 is 0.25, although the clip now lasts
        // 2 s.
        Assert.Equal((2, 0.25f), (clip.Length, clip.Events[0].Phase));
    }

    [Theory]
    [InlineData("arm twist 100:5", "'twist' is not one of")]
    [InlineData("arm turn 200:5 100:6", "must come later")]
    [InlineData("arm turn 100:5 lag", "not a number")]
    [InlineData("event 900 late", "outside its clip")]
    public void AFaultInARigNamesItsLine(string track, string problem)
    {
        var lines = ScriptLine.Split("test.rig", $"figure x\n\n  clip nod 500\n    {track}");
        var error = Assert.Throws<ScriptException>(() => RigBlock.Parse(lines));
        Assert.StartsWith("test.rig(4)", error.Message);
        Assert.Contains(problem, error.Message);
    }

    /// <summary>
    /// Compares the poses at two phases, so a clip counts as moving if any bone differs between
    /// them.
    /// </summary>
    private static bool Moves(FigureModel model, FigureClip? clip) =>
        clip is not null && !Sample(model, clip, 0.2f).SequenceEqual(Sample(model, clip, 0.45f));

    private static Pose[] Sample(FigureModel model, FigureClip clip, float phase)
    {
        // The clip fills one pose for each bone, in the order that IndexOf of the drawing gives.
        var poses = new Pose[model.Bones.Count];
        clip.Sample(phase, poses);
        return poses;
    }
}
