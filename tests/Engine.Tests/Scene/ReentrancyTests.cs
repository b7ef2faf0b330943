/*
 * Makes callbacks interfere with the scene, log, tweens or reset that is running them, then checks
 * that whatever comes next is still served. Hooks turns the enabling, disabling and destroying of
 * a component into delegates, so each test can put its interference at the right moment.
 */
using System.Collections;

namespace Engine.Tests;

/// <summary>Hooks and callbacks that change what is calling them, or come when it is gone.</summary>
public sealed class ReentrancyTests : HostedTest
{
    [Fact]
    public void AChildThatComesToTheFrontWhenShownLeavesNoSiblingBehind()
    {
        var parent = new Node { Active = false };
        // Moving to the end while the parent shows its children makes the sibling slide into the
        // place just visited, where a plain walk by index would pass it over.
        new Node("eager", parent).Add(new Hooks { Shown = it => it.Node.MoveToLast() });
        var sibling = new Node("sibling", parent);
        parent.Active = true;
        Assert.True(sibling.ActiveInTree);
    }

    [Fact]
    public void AComponentThatLeavesWhenHiddenDoesNotKeepTheNextRunning()
    {
        var node = new Node();
        // Destroys itself while the node is switching its components off, which must not make the
        // node skip the next one.
        node.Add(new Hooks { Hidden = it => it.Destroy() });
        var next = node.Add(new Hooks());
        node.Active = false;
        Assert.False(next.IsRunning);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void WhatIsGivenToADestroyedOwnerEndsAtOnce(bool hadScope)
    {
        var (node, signal) = (new Node(), new Signal());
        var component = node.Add(new Hooks());
        // Covers both an owner that already had something running and one that never had.
        if (hadScope)
        {
            node.StartRoutine(Forever());
        }

        node.DestroyNow();

        signal.Add(component.Scope, () => { });

        Assert.Equal((true, 0), (node.StartRoutine(Forever()).IsDone, signal.Count));
    }

    [Fact]
    public void NothingOfTheCanvasOutlivesAReset()
    {
        Show("<Box/>");
        // Puts a new box on the canvas in the middle of the reset, which has to be gone afterwards
        // as well.
        new Node().Add(new Hooks { Destroyed = _ => Show("<Box/>") });
        Translation.Use(key => key.ToUpperInvariant());
        Button.AnyClicked = _ => { };

        Stage.Reset();

        Assert.Equal((true, 0), (CanvasRoot.Main.ActiveInTree, CanvasRoot.Main.Children.Count));
        Assert.Equal(("key", null), (Translation.Of("key"), Button.AnyClicked));
    }

    [Fact]
    public void AFailingListenerOfTheLogDoesNotEndTheFrame()
    {
        var heard = 0;
        // Stands first in line, so the second listener hears the entry only if this failure is
        // caught on its own.
        Log.Written += _ => throw new IOException("The disk is full.");
        Log.Written += _ => heard++;
        Stage.Post(() => throw new InvalidOperationException());
        Host.Step();
        Assert.Equal(1, heard);
    }

    [Fact]
    public void ACallbackMayPutWaitingTweensIntoASequence()
    {
        var done = false;
        Tween[] waiting = [];
        // The callback reads the variable when it runs, not now, so it finds the two timers
        // assigned on the next line.
        Tween.Timer(0, () => Tween.Sequence(waiting));
        // Alone, the second timer would end after 0.1 seconds. In the sequence it waits for the
        // first, so it is still open at 0.5 and done by 1.5.
        waiting = [Tween.Timer(1), Tween.Timer(0.1f, () => done = true)];
        Host.Advance(0.5);
        Assert.False(done);
        Host.Advance(1);
        Assert.True(done);
    }

    [Fact]
    public void AnEndlessMemberOfASequenceKeepsItsPace()
    {
        var node = new Node();
        new Sequence().With(node.Spin(0.8f)).With(Tween.Timer(5));
        Host.Advance(1);
        // One second makes 1.25 turns of 0.8 seconds, 450 degrees, which reads as 90.
        Assert.Equal(90, node.LocalRotation, 0.5);
    }

    [Fact]
    public void AViewWithAMistakeLeavesNoHalfBuiltWidgets()
    {
        // The mistake is in the second box, so the widgets before it must not stay on the canvas.
        Assert.Throws<MarkupException>(() => Show("<Widget><Box/><Box colour='red'/></Widget>"));
        Assert.Empty(CanvasRoot.Main.Children);
    }

    /// <summary>
    /// Never ends by itself, so IsDone can only come from the owner being gone.
    /// </summary>
    private static IEnumerator Forever()
    {
        while (true)
        {
            yield return null;
        }
    }

    private sealed class Hooks : Component
    {
        public Action<Component>? Shown { get; init; }

        public Action<Component>? Hidden { get; init; }

        public Action<Component>? Destroyed { get; init; }

        protected override void OnEnable() => Shown?.Invoke(this);

        protected override void OnDisable() => Hidden?.Invoke(this);

        protected override void OnDestroy() => Destroyed?.Invoke(this);
    }
}
