namespace Game.UI;

/// <summary>Slides the children of its node in from the side, one after the other, each time it is shown.</summary>
public sealed class UIHelperPopupTween : TweenPerformer
{
    private const float StartX = 50;
    private const float FirstDelay = 0.2f;

    public float TweenTime { get; set; } = 0.32f;
    public float SpaceTime { get; set; } = 0.24f;
    public Action? OnTweenComplete { get; set; }

    public void PlayOpenTween()
    {
        var cascade = new Sequence();
        foreach (var (index, row) in Node.Children.Where(child => child.Active).Index())
        {
            (row.LocalPosition, row.Alpha) = (row.LocalPosition with { X = StartX }, 0);
            cascade.Insert(FirstDelay + index * SpaceTime, row.TweenLocalX(0, TweenTime).WithEase(Ease.OutBack))
                .With(row.TweenAlpha(1, TweenTime).WithEase(Ease.OutQuad));
        }

        Play(cascade.OnComplete(() => OnTweenComplete?.Invoke()));
    }

    protected override void OnEnable() => PlayOpenTween();
}
