/*
 * Checks tweens and sequences: loops, delays, kills, replays and easing. The constructor sets
 * frames of 0.25 s, which add up without rounding, so the tests can expect exact values at given
 * times. Most use a linear ease to make those values easy to work out.
 */
namespace Engine.Tests;

public sealed class TweenTests : HostedTest
{
    public TweenTests() => Host.FrameSeconds = 0.25;

    /// <summary>
    /// At 1.25 s the second round is a quarter done: Restart is at 2.5 again, Yoyo has come back
    /// from 10 to 7.5, and Incremental has gone on from 10 to 12.5.
    /// </summary>
    [Theory]
    [InlineData(LoopKind.Restart, 1.25, 2.5f, 10)]
    [InlineData(LoopKind.Yoyo, 1.25, 7.5f, 0)]
    [InlineData(LoopKind.Incremental, 1.25, 12.5f, 20)]
    public void LoopsGoOnAsTheirKindSays(LoopKind kind, double seconds, float midway, float end)
    {
        var (value, completions) = (0f, 0);
        Tween.Value(0, 10, 1, it => value = it).WithEase(Ease.Linear).WithLoops(2, kind).OnComplete(() => completions++);
        Host.Advance(seconds);
        Assert.Equal(midway, value, 3);
        Host.Advance(5);
        Assert.Equal((end, 1), (value, completions));
    }

    [Fact]
    public void TheStartValueIsReadAfterTheDelay()
    {
        var node = new Node();
        node.TweenLocalX(20, 1).WithEase(Ease.Linear).WithDelay(1);
        node.LocalPosition = new Vector2(10, 0);
        Host.Advance(1.5);
        // Halfway from 10 to 20. A start value read when the tween was made would give 10 instead.
        Assert.Equal(15, node.LocalPosition.X, 3);
    }

    [Fact]
    public void KillSkipsTheCompletionAndCompleteJumpsToIt()
    {
        var (node, completions) = (new Node(), 0);
        node.TweenAlpha(0, 1).OnComplete(() => completions++).Kill();
        node.TweenScale(3, 1).OnComplete(() => completions++);
        node.KillTweens(complete: true);
        Host.Advance(2);
        // The killed fade leaves alpha at 1 and does not count; the completed one puts the scale
        // at 3 and counts once.
        Assert.Equal((1f, 3f, 1), (node.Alpha, node.LocalScale.X, completions));
    }

    [Fact]
    public void ASequenceLoopsAsAWholeAndEndsWithItsNode()
    {
        var (node, calls) = (new Node(), 0);
        var sequence = Tween.Sequence(node.TweenLocalX(10, 0.5f)).Call(() => calls++).Wait(0.25f).Then(node.TweenLocalX(0, 0.25f))
            .WithLoops(Tween.Forever);
        Host.Advance(2.5);
        // A round lasts 0.5 + 0.25 + 0.25 = 1 s. At 2.5 s the third move to 10 has just ended, and
        // the call has run at 0.5, 1.5 and 2.5 s.
        Assert.Equal((10f, 3), (node.LocalPosition.X, calls));
        node.DestroyNow();
        Host.Step();
        Assert.False(sequence.IsPlaying);
    }

    [Fact]
    public void AReplayStartsFromTheValuesOfItsOwnTime()
    {
        var (node, ends) = (new Node(), new List<float>());
        Tween? kept = null;
        // The variable is declared first because the callback uses the sequence that is still
        // being built.
        kept = Tween.Sequence(node.TweenLocalX(10, 0.5f).WithEase(Ease.Linear)).OnComplete(() =>
        {
            ends.Add(node.LocalPosition.X);
            node.LocalPosition = new Vector2(6, 0);
            if (ends.Count == 1)
            {
                kept!.Replay();
            }
        });
        Host.Advance(0.75);
        // The first run ended at 0.5 s and was replayed from 6. After 0.25 s of the replay, X is
        // halfway from 6 to 10.
        Assert.Equal(8, node.LocalPosition.X, 3);
        Host.Advance(1);
        // The second end moves the node to 6 again but starts no replay.
        Assert.Equal((6f, false), (node.LocalPosition.X, kept.IsPlaying));
        kept.Replay();
        Host.Advance(1);
        Assert.Equal([10, 10, 10], ends);
    }

    [Fact]
    public void NoEaseJumps()
    {
        foreach (var ease in Enum.GetValues<Ease>())
        {
            // An even ease moves 0.001 in each step, so the limit allows slopes up to twenty times
            // as steep but no sudden jump.
            Assert.All(Enumerable.Range(0, 1000), i =>
                Assert.True(Math.Abs(ease.At(i / 1000f) - ease.At((i + 1) / 1000f)) < 0.02f, $"{ease}"));
        }
    }
}
