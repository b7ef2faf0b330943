namespace Game.UI;

/// <summary>Runs the width of its widget down from the greatest to the least, over and over.</summary>
public sealed class UIFlowingProgress : TweenPerformer
{
    public float Max { get; set; } = 200;
    public float Min { get; set; }
    public float Speed { get; set; } = 100;

    protected override void OnEnable() =>
        Play(Tween.Value(Max, Min, (Max - Min) / Speed, width => ((Widget)Node).Width = width).WithEase(Ease.Linear)
            .WithLoops(Tween.Forever));
}
