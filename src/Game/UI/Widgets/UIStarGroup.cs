/*
 * Builds its star images once, then shows a count by swapping their sprites. The tween variant
 * sets the sprites first and then animates the same images. Both index children made while
 * building, so Stars must not be raised afterwards.
 */
namespace Game.UI;

/// <summary>A row of stars. Once all are lit, further ones turn them red, and after that into gems.</summary>
public sealed class UIStarGroup : Row
{
    private const float SecondsApart = 0.28f;
    private const float DropHeight = 400;

    private static readonly string[] Tiers = ["icon-star-off", "icon-star", "icon-star-red", "icon-star-gem"];

    public int Stars { get; set; } = 5;
    public float StarSize { get; set; } = 44;
    public float AppearanceTweenTime { get; set; } = 0.6f;

    public void SetStarNum(int count)
    {
        // With 5 stars, a count of 7 gives tier 1 and higher 2: two red stars, three plain. The
        // clamp caps it at 15, where higher is 0, so tier + 1 never overruns Tiers.
        var (tier, higher) = Math.DivRem(Math.Clamp(count, 0, Stars * (Tiers.Length - 1)), Stars);
        for (var i = 0; i < Stars; i++)
        {
            ((Image)Children[i]).Show(Tiers[i < higher ? tier + 1 : tier]);
        }
    }

    /// <summary>Lets the stars drop into place one after the other.</summary>
    public void SetStarNumWithEnterTween(int count)
    {
        SetStarNum(count);
        foreach (var (index, star) in Children.Index())
        {
            // Stops a drop still running from an earlier call, which would compete with the new
            // one.
            star.KillTweens();
            (star.LocalPosition, star.Alpha) = (new Vector2(0, -DropHeight), 0);
            star.TweenLocalY(0, AppearanceTweenTime).WithEase(Ease.OutBounce).WithDelay(index * SecondsApart).Unscaled()
                .OnComplete(() => star.Bump());
            star.TweenAlpha(1, SecondsApart).WithDelay(index * SecondsApart).Unscaled();
        }
    }

    protected override void OnBuilt()
    {
        for (var i = 0; i < Stars; i++)
        {
            WidgetBuilder.Create<Image>(this).Size = new Vector2(StarSize);
        }

        SetStarNum(0);
    }
}
