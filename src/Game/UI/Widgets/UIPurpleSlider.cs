namespace Game.UI;

/// <summary>The marker in a tab bar, which slides to the chosen tab. Until it is there, the bar is deaf to taps.</summary>
public sealed class UIPurpleSlider : Box
{
    private const float Speed = 1600;

    private bool _isPlaced;

    /// <summary>The chosen tab of a bar that is no <see cref="UIToggleGroup"/>.</summary>
    public Widget? Chosen { get; set; }

    private Widget? Tab => Parent is UIToggleGroup group ? group.Toggles.ElementAtOrDefault(group.Selected) : Chosen;

    protected override void OnActiveInTreeChanged()
    {
        base.OnActiveInTreeChanged();
        _isPlaced = false;
    }

    protected override void Tick(float seconds)
    {
        if (Parent is not Widget bar || Tab is not { } tab)
        {
            return;
        }

        var way = tab.Bounds.Center.X - Bounds.Center.X - LocalPosition.X;
        var step = _isPlaced ? Math.Clamp(way, -Speed * seconds, Speed * seconds) : way;
        LocalPosition += new Vector2(step, 0);
        (_isPlaced, bar.PassThrough) = (true, step != way);
    }
}
