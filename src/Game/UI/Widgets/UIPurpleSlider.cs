namespace Game.UI;

/// <summary>The marker in a tab bar, which slides to the toggle that is on. Until it is there, the bar is deaf to taps.</summary>
public sealed class UIPurpleSlider : Box
{
    private const float Speed = 1600;

    private bool _isPlaced;

    protected override void OnActiveInTreeChanged()
    {
        base.OnActiveInTreeChanged();
        _isPlaced = false;
    }

    protected override void Tick(float seconds)
    {
        if (Parent is not UIToggleGroup { Selected: >= 0 } bar)
        {
            return;
        }

        var way = bar.Toggles[bar.Selected].Bounds.Center.X - Bounds.Center.X - LocalPosition.X;
        var step = _isPlaced ? Math.Clamp(way, -Speed * seconds, Speed * seconds) : way;
        LocalPosition += new Vector2(step, 0);
        (_isPlaced, bar.PassThrough) = (true, step != way);
    }
}
