namespace Game.UI;

/// <summary>A stock motion of the node that carries it, on the canvas or on the field. Markup adds one as a child tag.</summary>
public abstract class TweenPerformer : Component
{
    private Tween? _motion;

    public bool IsPlaying => _motion?.IsPlaying == true;

    /// <summary>The direction that is up on the screen.</summary>
    protected Vector2 Up => Node.OnCanvas ? -Vector2.UnitY : Vector2.UnitY;

    /// <summary>Replaces the running motion. On the canvas it keeps real time, on the field the battle's.</summary>
    protected void Play(Tween motion)
    {
        Stop();
        _motion = (Node.OnCanvas ? motion.Unscaled() : motion).OwnedBy(Scope);
    }

    /// <summary>The same for a motion of the node that the performer keeps.</summary>
    protected void Replay(Tween motion)
    {
        Stop();
        _motion = Node.OnCanvas ? motion.Unscaled() : motion;
        motion.Replay();
    }

    protected void Stop() => _motion?.Kill();

    // A hidden node must cost nothing.
    protected override void OnDisable() => Stop();
}
