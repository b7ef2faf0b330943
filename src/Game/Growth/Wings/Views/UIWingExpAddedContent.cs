/*
 * Takes a label from the idle queue, or creates one when none is idle, animates it in unscaled
 * time and queues it again once the sequence completes. The labels therefore number no more than
 * were ever in flight at once.
 */
namespace Game.Growth;

/// <summary>Lets every gain of experience float up as a number of its own, so that quick steps show several at once.</summary>
public sealed class UIWingExpAddedContent : Widget
{
    private const int LargeGain = 5;

    private static readonly float[] EndHeights = [80, 110, 140];

    private readonly Queue<Label> _idle = [];

    private UIWingExpAddedContentComponents Parts => field ??= UIWingExpAddedContentComponents.Bind(this);

    public void ShowAddedExp(long exp)
    {
        var item = GetItem();
        // A gain of 5 takes the first colour, a gain of 4 the second.
        item.Text = exp >= LargeGain ? $"<color=#FF3971>+{exp}</color>" : $"<color=#39F4FF>+{exp}</color>";
        (item.Alpha, item.LocalPosition) = (0, Vector2.Zero);
        var height = EndHeights[Rng.Cosmetic.Next(EndHeights.Length)];
        // The fade-out begins at 0.5 as the rise ends, so the label is idle again after 0.6.
        new Sequence()
            .Insert(0, item.TweenAlpha(1, 0.2f))
            .Insert(0, item.TweenLocalY(-height, 0.5f).WithEase(Ease.OutCubic))
            .Insert(0.5f, item.TweenAlpha(0, 0.1f))
            .Unscaled()
            .OnComplete(() => _idle.Enqueue(item));
    }

    private Label GetItem() =>
        _idle.TryDequeue(out var idle) ? idle : UIWingExpAddedContentComponents.Text.Create(Parts.Texts.Parent).Root;
}
