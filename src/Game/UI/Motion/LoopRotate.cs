namespace Game.UI;

/// <summary>Turns at a constant pace while it is shown, unless the player wants less motion.</summary>
public sealed class LoopRotate : TweenPerformer
{
    /// <summary>The seconds of half a turn.</summary>
    public float Duration { get; set; } = 1.6f;

    public bool Clockwise { get; set; }

    protected override void OnEnable()
    {
        Node.LocalRotation = 0;
        if (Comfort.ReducedMotion)
        {
            return;
        }

        var halfTurn = Clockwise == Node.OnCanvas ? 180 : -180;
        Play(Node.TweenRotation(halfTurn, Duration).WithEase(Ease.Linear).WithLoops(Tween.Forever, LoopKind.Incremental));
    }
}
