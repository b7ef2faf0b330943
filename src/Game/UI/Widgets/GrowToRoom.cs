namespace Game.UI;

/// <summary>Enlarges its widget as far as the room around it allows, which is more on a tall screen.</summary>
public sealed class GrowToRoom : Component
{
    public float Most { get; set; } = 1.3f;

    protected override void OnEnable() => Fit();

    protected override void OnLateUpdate() => Fit();

    private void Fit()
    {
        if (Node is Widget { Parent: Widget room, Size: { X: > 0, Y: > 0 } own } widget)
        {
            var factors = room.Size / own;
            widget.SetScale(Math.Clamp(Math.Min(factors.X, factors.Y), 1, Most));
        }
    }
}
