namespace Game.Modes.Towers;

/// <summary>The body of the tower, which sinks by a layer when the player climbs.</summary>
public sealed class UITowerTowerController : Widget
{
    public const float LayerHeight = 568;

    public void FallToNextLevel(float delay, float duration, Action onFallen) =>
        this.TweenLocalY(LayerHeight, duration).WithDelay(delay).WithEase(Ease.OutCubic).Unscaled().OwnedBy(Scope).OnComplete(onFallen);
}
