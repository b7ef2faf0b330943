/*
 * Announces a rise in summon level with the old level, the new one and the best quality now
 * drawable, then hides itself 3.3 seconds later, after a wait and a short fade.
 */
namespace Game.Meta;

/// <summary>The plate that announces a risen summon level, and then fades.</summary>
public sealed class UIShop_SummonUpgradeTips : Image
{
    private const float ShowSeconds = 3;

    private UIShop_SummonUpgradeTipsComponents Parts => field ??= UIShop_SummonUpgradeTipsComponents.Bind(this);

    public void Refresh(int propType, int oldLevel, int newLevel)
    {
        Parts.OldLevel.Text = $"{oldLevel}";
        Parts.NewLevel.Text = $"{newLevel}";
        Parts.Best.Text = SummonLevelBar.UpgradeText(propType, newLevel);
        // A fade left from an earlier announcement would otherwise go on and hide the new one.
        this.KillTweens();
        (Active, Alpha) = (true, 1);
        this.PopIn(from: 0.4f);
        this.TweenAlpha(0, 0.3f).WithDelay(ShowSeconds).Unscaled().OnComplete(() => Active = false);
        Parts.Confetti.Play();
    }
}
