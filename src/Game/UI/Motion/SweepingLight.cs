namespace Game.UI;

/// <summary>Lets a gleam run over the letters of the label that carries it, again and again, unless the player wants less motion.</summary>
public sealed class SweepingLight : TweenPerformer
{
    private const float Start = -0.2f;

    // Most of the way lies beyond the text, which is the pause between two gleams.
    private const float End = 4;
    private const float Seconds = 3;

    protected override void OnEnable()
    {
        if (Node is Label label && !Comfort.ReducedMotion)
        {
            label.Block.Gleam = Start;
            Play(label.TweenValue(it => it.Block.Gleam, (it, value) => it.Block.Gleam = value, End, Seconds)
                .WithEase(Ease.Linear).WithLoops(Tween.Forever, LoopKind.Restart));
        }
    }

    protected override void OnDisable()
    {
        base.OnDisable();
        (Node as Label)?.Block.Gleam = -1;
    }
}
