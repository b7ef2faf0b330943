/*
 * Checks how an Animator picks the clip of the Figure on its node from flags and triggers.
 * AssertPlays steps the host once before it looks, since a change takes effect with a frame.
 */
namespace Engine.Tests;

public sealed class AnimatorTests : HostedTest
{
    [Fact]
    public void ATriggerPlaysOnceBetweenTheLoopsThatFlagsChoose()
    {
        var figure = new Node().Add(new Figure("hero-rumbo"));
        var animator = figure.Node.Add<Animator>();
        animator.SetFloat("speed", 2);
        animator.SetBool("walk", true);
        AssertPlays("walk");

        animator.SetTrigger("hit");
        animator.ResetTrigger("hit");
        AssertPlays("walk");

        animator.SetTrigger("attack");
        AssertPlays("attack");
        // At speed 2 the attack takes half its length; the extra 0.05 s carries the figure safely
        // past the end.
        Host.Advance(0.05 + (figure.ClipLength("attack") / 2));
        AssertPlays("walk");

        animator.SetBool("walk", false);
        AssertPlays("idle");

        void AssertPlays(string clip)
        {
            Host.Step();
            Assert.Equal(clip, figure.ClipName);
        }
    }
}
