/*
 * Steps a headless scene frame by frame and compares what happened with the expected order. Host
 * comes from HostedTest; component hooks, routines and signal listeners append words to the shared
 * _calls list, which the tests then read. The nested Probe turns each hook into such a word, or
 * throws from its update when a test needs a component that fails.
 */
using System.Collections;

namespace Engine.Tests;

public sealed class SceneTests : HostedTest
{
    private readonly List<string> _calls = [];

    [Fact]
    public void HooksFollowTheTreeAndDestructionWaitsForTheEndOfTheFrame()
    {
        var parent = new Node("parent");
        var child = new Node("child", parent);
        child.Add(new Probe(_calls));
        Host.Step();
        // Only the parent is switched, so "disable" and "enable" in the trace show that the state
        // reaches a component one level down.
        parent.Active = false;
        Host.Step();
        parent.Active = true;
        // The node has just been activated again, so the next step still gives "update" before
        // "disable destroy". "start" is not repeated, as it belongs to the first activation.
        parent.Destroy();
        Assert.True(child.IsAlive());
        Host.Step();

        Assert.Equal("create enable start update disable enable update disable destroy", string.Join(' ', _calls));
        Assert.False(child.IsAlive());
        Assert.Empty(Stage.Root.Children);
    }

    [Fact]
    public void AFailingComponentIsLoggedOnceAndOthersGoOn()
    {
        // The failing probe gets its own list, so the updates counted below come from the sound
        // one alone.
        new Node("broken").Add(new Probe([]) { Fails = true });
        new Node("sound").Add(new Probe(_calls));
        Host.Step(3);

        Assert.Contains("Probe on 'broken'", Assert.Single(Host.Exceptions).Text);
        Assert.Equal(3, _calls.Count(call => call == "update"));
    }

    [Fact]
    public void ReparentingKeepsTheWorldPlacementEvenUnderAMirror()
    {
        var mirror = new Node { LocalPosition = new Vector2(10, 0), LocalScale = new Vector2(-2, 2), LocalRotation = 30 };
        var node = new Node { LocalPosition = new Vector2(3, 4), LocalRotation = 45 };
        // A point off both axes is compared, so a wrong rotation or scale can show up as well as a
        // wrong position.
        var tip = node.ToWorld(Vector2.One);
        node.SetParent(mirror, keepWorld: true);

        Assert.True(Vector2.Distance(tip, node.ToWorld(Vector2.One)) < 1e-4f);
        // The mirror is the node's parent by now, so this move would close a loop.
        Assert.Throws<InvalidOperationException>(() => mirror.SetParent(node));
    }

    [Fact]
    public void ARoutineWaitsInScaledTimeOutlivesInactivityAndEndsWithItsNode()
    {
        var node = new Node { Active = false };
        // At scale 2 a wait of 1 lasts 0.5 of host time: 0.4 gives 0.8 and is too short, 0.2 more
        // gives 1.2.
        Time.Scale = 2;
        node.StartRoutine(Steps());
        Assert.Equal(["first"], _calls);
        Host.Advance(0.4);
        Assert.Single(_calls);
        Host.Advance(0.2);
        Assert.Equal(["first", "second"], _calls);
        node.DestroyNow();
        Host.Advance(2);
        Assert.Equal(2, _calls.Count);

        IEnumerator Steps()
        {
            _calls.Add("first");
            yield return Wait.Seconds(1);
            _calls.Add("second");
            yield return Wait.Seconds(1);
            _calls.Add("third");
        }
    }

    [Fact]
    public void ASignalSurvivesListenersThatFailOrLeave()
    {
        var signal = new Signal();
        var scope = new Scope();
        signal.Add(() => throw new InvalidOperationException());
        // This listener removes itself while the signal is being raised. The two others stay, so
        // "heard" comes twice and the count ends at 2.
        signal.Add(scope, scope.Dispose);
        signal.Add(() => _calls.Add("heard"));
        signal.Raise();
        signal.Raise();

        Assert.Equal(2, _calls.Count);
        Assert.Equal(2, signal.Count);
    }

    private sealed class Probe(List<string> calls) : Component
    {
        public bool Fails { get; init; }

        /// <summary>
        /// The throw happens while the argument is evaluated, so a failing probe adds nothing to
        /// the list.
        /// </summary>
        protected internal override void OnUpdate() => calls.Add(Fails ? throw new InvalidOperationException("broken") : "update");

        protected override void OnCreate() => calls.Add("create");

        protected override void OnStart() => calls.Add("start");

        protected override void OnEnable() => calls.Add("enable");

        protected override void OnDisable() => calls.Add("disable");

        protected override void OnDestroy() => calls.Add("destroy");
    }
}
