/*
 * Lets a guardian fade out over the length of its death clip, and brings the same figure back for
 * another layer.
 */
namespace Game.Modes.Towers;

/// <summary>The guardian of a layer.</summary>
public sealed class UITowerBossSpineController : FigureView
{
    private const string Die = "die";

    public float GetDieDuration() => Actor.ClipLength(Die);

    public void ToDie()
    {
        Motion = Die;
        this.TweenAlpha(0, GetDieDuration()).WithEase(Ease.InCubic).Unscaled().OwnedBy(Scope);
    }

    public void Revive()
    {
        // A fade still running would pull Alpha down again after the reset.
        this.KillTweens();
        (Motion, Alpha) = ("idle", 1);
    }
}
