/*
 * Pulses the scale of its node between 1 and Multiple. While PlayOnStart is set, OnUpdate starts a
 * new pulse whenever none is running, so clear it before StopZoom to keep the node still.
 */
namespace Game.UI;

/// <summary>Swells and shrinks again, to draw the eye.</summary>
public sealed class ZoomSmallAndLarge : TweenPerformer
{
    public int FloatTimes { get; set; } = Tween.Forever;
    public Ease EaseType { get; set; } = Ease.InQuart;
    public float PeriodTime { get; set; } = 1;
    public float Multiple { get; set; } = 1.2f;

    /// <summary>Keeps it pulsing whenever it is shown.</summary>
    public bool PlayOnStart { get; set; } = true;

    public void StartZoom()
    {
        if (Node.ActiveInTree)
        {
            Node.SetScale(1);
            // Each way takes half of PeriodTime, so a swell and its return fill one period.
            Play(Node.TweenScale(Multiple, PeriodTime / 2).WithEase(EaseType).WithLoops(FloatTimes, LoopKind.Yoyo));
        }
    }

    public void StopZoom()
    {
        if (IsPlaying)
        {
            Stop();
            Node.SetScale(1);
        }
    }

    protected override void OnUpdate()
    {
        if (PlayOnStart && !IsPlaying)
        {
            StartZoom();
        }
    }

    /// <summary>
    /// Replaces the plain Stop of the base, so that the scale also returns to 1.
    /// </summary>
    protected override void OnDisable() => StopZoom();
}
