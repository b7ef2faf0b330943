/*
 * Checks particle emitters and scripted clips as the host's clock moves on. Spawned emitters are
 * watched until they stop or take their node away, and a ClipPlayer moves child nodes that its
 * script names by path.
 */
namespace Engine.Tests;

public sealed class EffectTests : HostedTest
{
    [Fact]
    public void ASpawnedEffectShowsAndThenTakesItsNodeAway()
    {
        new Node().Add<Camera>();
        var emitter = ParticleEmitter.Spawn("hit", Vector2.Zero);
        Host.Step();
        // A colour other than the backdrop shows that particles were really drawn.
        Assert.NotEqual(Screen.Backdrop, Photo.Take().At(new Vector2(540, 960)));
        Host.Advance(emitter.Duration);
        Assert.True(emitter.Node.IsDestroyed);
    }

    [Fact]
    public void AStoppedLoopLetsItsLastParticlesLive()
    {
        var emitter = ParticleEmitter.Spawn("smoke", Vector2.Zero);
        Host.Advance(10);
        emitter.Stop();
        Host.Step();
        // Stop ends the emission only, so the emitter still plays until the particles already in
        // the air have run out.
        Assert.True(emitter.IsPlaying);
        Host.Advance(emitter.Duration);
        Assert.False(emitter.IsPlaying);
    }

    [Fact]
    public void AnUnknownEffectIsLoggedAndLeavesNothingBehind()
    {
        var emitter = ParticleEmitter.Spawn("no-such-effect", Vector2.Zero);
        Host.Step();
        Assert.True(emitter.Node.IsDestroyed);
        Assert.Single(Host.Logged);
    }

    [Fact]
    public void AClipMovesNamedChildrenFromWhereTheyStoodAndStoppingPutsThemBack()
    {
        var player = new Node().Add<ClipPlayer>();
        var lid = new Node("Lid", new Node("Box", player.Node)) { LocalPosition = new Vector2(1, 1) };
        var light = new Node("Light", player.Node);
        List<string> heard = [];
        player.Event.Add(heard.Add);
        player.Finished.Add(heard.Add);
        // Times are in milliseconds and y counts pixels downwards, so minus PixelsPerUnit lifts
        // the lid by one unit, from (1, 1) to (1, 2). Missing names no child and must do no harm.
        player.Play(Clip.Parse(ScriptLine.Split("test.clips", $"""
            clip open 400 hold
              event 200 creak
              Box/Lid y 400:-{Visual.PixelsPerUnit}
              Light active 0:0 300:1
              Missing alpha 100:0
            """))[0]);
        // The key at time 0 applies within Play, before any frame has passed.
        Assert.False(light.Active);

        Host.Advance(1);
        Assert.Equal(["creak", "open"], heard);
        // The clip ended after 0.4 s, yet hold keeps its last pose until Stop.
        Assert.Equal((new Vector2(1, 2), true), (lid.LocalPosition, light.Active));

        player.Stop();
        Assert.Equal(new Vector2(1, 1), lid.LocalPosition);
    }
}
