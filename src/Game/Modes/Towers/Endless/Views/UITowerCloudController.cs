/*
 * Slides the strip down by a fixed step per climb, while Tick adds clouds on top, at most one per
 * tick, until the strip reaches the view's upper edge again.
 */
namespace Game.Modes.Towers;

/// <summary>A strip of clouds that sinks with every climb, and grows at its top so that it always fills the sky.</summary>
public sealed class UITowerCloudController : Widget
{
    private const float Fall = 215.84f;
    private const float CloudHeight = 520;
    private const float SideReach = 200;
    private const float HeightReach = 200;

    private UITowerCloudControllerComponents Parts => field ??= UITowerCloudControllerComponents.Bind(this);

    public void MoveDown(float delay, float duration) =>
        this.TweenLocalY(LocalPosition.Y + Fall, duration).WithDelay(delay).WithEase(Ease.OutCubic).Unscaled().OwnedBy(Scope);

    protected override void Tick(float seconds)
    {
        // In a view 1000 high, two clouds reach 1040 and suffice; after one climb they reach only
        // 824.16, so a third is added.
        if ((Parts.Clouds.Count * CloudHeight) - LocalPosition.Y < Size.Y)
        {
            CreateCloud();
        }
    }

    private void CreateCloud()
    {
        var cloud = Parts.Clouds.Add();
        // Count already includes the new cloud, so the first sits at 0 and the second at 520.
        cloud.Root.Bottom = (Parts.Clouds.Count - 1) * CloudHeight;
        cloud.Left.LocalPosition = new Vector2(-Rng.Cosmetic.Range(0, SideReach), Rng.Cosmetic.Range(-HeightReach, HeightReach));
        cloud.Right.LocalPosition = new Vector2(Rng.Cosmetic.Range(0, SideReach), Rng.Cosmetic.Range(-HeightReach, HeightReach));
    }
}
