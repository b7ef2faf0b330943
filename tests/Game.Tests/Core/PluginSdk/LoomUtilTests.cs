/*
 * Covers LoomUtil, which brings actions, tasks and routines to the main thread. Most tests queue
 * named notes, let Host run frames and then compare the order in Calls, so the sequence of
 * queueing and stepping is the actual test input. Failing actions are mixed in to show that their
 * neighbours still run. The remaining tests look at how tasks finish, what happens when the
 * dispatcher is disabled, and which thread counts as the main one.
 */
using System.Collections;
using VURUD.Util;

namespace Game.Tests;

public sealed class LoomUtilTests : StageTest
{
    [Fact]
    public void WaitingActionsKeepTheirOrderAndOutlastAFailure()
    {
        // With nothing waiting, a call on the main thread runs the action before it returns, so no
        // Step is needed here.
        LoomUtil.QueueOnMainThread(Note("at once"));
        Assert.Equal(["at once"], Calls);

        FromAnotherThread(() =>
        {
            LoomUtil.QueueOnMainThread(Fail);
            LoomUtil.RunOnUI(Note("from a worker"));
        });
        // The worker's two actions are still waiting, so this one lines up behind them, whereas
        // RunOnUI on the main thread runs at once and passes the queue.
        LoomUtil.QueueOnMainThread(Note("behind it"));
        LoomUtil.RunOnUI(Note("ahead of all"));
        Host.Step();

        Assert.Equal(["at once", "ahead of all", "from a worker", "behind it"], Calls);
        Assert.Single(Host.Exceptions);
    }

    [Fact]
    public void DelayedActionsNeverRunEarlyAndNoneIsLostToAFailure()
    {
        // Four frames of 0.1 s reach 0.4 s, just short of the delays of 0.41, 0.42 and 0.45; the
        // fifth makes all three due together. They then run in the order they were queued, so
        // "second" at 0.45 precedes "third" at 0.42. The negative delay counts as due straight
        // away.
        Host.FrameSeconds = 0.1;
        LoomUtil.QueueOnMainThread(Note("second"), 0.45f);
        LoomUtil.QueueOnMainThread(Fail, 0.41f);
        LoomUtil.QueueOnMainThread(Note("third"), 0.42f);
        LoomUtil.QueueOnMainThread(Note("first"), -1);
        foreach (var name in new[] { "frame 1", "frame 2" })
        {
            LoomUtil.AddFrameQueue(Note(name));
        }

        Host.Step(4);
        Assert.Equal(["first", "frame 1", "frame 2"], Calls);
        LoomUtil.AddFrameQueue(Note("frame 5"));
        Host.Step();
        Assert.Equal(["second", "third", "frame 5"], Calls[3..]);
    }

    [Fact]
    public async Task TasksEndAsTheirWorkDoes()
    {
        LoomUtil.RunAsync(null);
        Assert.True(LoomUtil.RunTask(null).IsCanceled);

        // An await would free this very thread for the work.
        var isOnWorker = false;
        var work = LoomUtil.RunTask(() => isOnWorker = !LoomUtil.IsMainThread);
        Assert.True(SpinWait.SpinUntil(() => work.IsCompleted, TimeSpan.FromSeconds(30)) && isOnWorker);

        await Assert.ThrowsAsync<NotSupportedException>(() => LoomUtil.RunTask(Fail));
        // The failure of a worker task reaches the awaiting caller and is also logged once, with
        // the name of the method that threw.
        Assert.Contains(nameof(Fail), Assert.Single(Errors));
        await Assert.ThrowsAsync<NotSupportedException>(() => LoomUtil.RunUITask(Fail));
    }

    [Fact]
    public void ARoutinesTaskEndsWithTheRoutineOrWithAFailureInANestedOne()
    {
        // The first routine waits a second, so it is still open at 0.9 s and done at 1.2 s. The
        // second fails two levels down, which faults its task and keeps both enclosing routines
        // from going on; hence the single "went on".
        var whole = LoomUtil.RunUITask(Steps(Wait.Seconds(1)));
        var broken = LoomUtil.RunUITask(Steps(Steps(Failing())));

        Host.Advance(0.9);
        Assert.Equal((false, true), (whole.IsCompleted, broken.IsFaulted));
        Host.Advance(0.3);
        Assert.True(whole.IsCompletedSuccessfully);
        Assert.Equal(["went on"], Calls);

        IEnumerator Steps(object step)
        {
            yield return step;
            Calls.Add("went on");
        }

        static IEnumerator Failing()
        {
            yield return null;
            Fail();
        }
    }

    [Fact]
    public void ANewDispatcherTakesOverFromADisabledOne()
    {
        var first = LoomUtil.Current;
        first.Enabled = false;
        // Queued while the only dispatcher is disabled, so the action can run only if a second one
        // is made. The first stays in the tree, which is why two nodes are counted below.
        LoomUtil.QueueOnMainThread(Note("served"), 0.1f);
        Host.Advance(0.2);

        Assert.NotSame(first, LoomUtil.Current);
        Assert.Equal(2, Stage.Root.Children.Count(node => node.Name == "HXLoom"));
        Assert.Equal(["served"], Calls);
    }

    [Fact]
    public void TheMainThreadIsTheOneThatRunsTheFrames()
    {
        // The thread that initializes has already ended and does not become the main thread for
        // it; the first frame decides.
        var opening = new Thread(LoomUtil.Initialize);
        opening.Start();
        opening.Join();
        Assert.False(LoomUtil.IsMainThread);
        Host.Step();
        Assert.True(LoomUtil.IsMainThread);
    }

    private static void Fail() => throw new NotSupportedException("No.");

    /// <summary>
    /// Initialize runs on the test's own thread before the worker starts, and Join lets the worker
    /// finish queueing before the test goes on. Without the Join the order of the queue would be
    /// left to chance.
    /// </summary>
    private static void FromAnotherThread(Action action)
    {
        var thread = new Thread(() => action());
        LoomUtil.Initialize();
        thread.Start();
        thread.Join();
    }

    private Action Note(string name) => () => Calls.Add(name);
}
