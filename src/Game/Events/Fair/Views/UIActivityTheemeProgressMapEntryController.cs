/*
 * Turns the wheel at a constant speed while the figure plays its walk, then lets it idle for a
 * moment before reporting completion. Rotate sets the duration and chains two calls of
 * SwitchAnimation, which keeps at most one pending action.
 */
namespace Game.Events.Fair;

/// <summary>Turns a wheel to an angle while a figure walks on it.</summary>
public sealed class UIActivityTheemeProgressMapEntryController : Component
{
    private const string Idle = "idle";
    private const string Walk = "walk";
    private const float DegreesPerSecond = 15;
    private const float LongestTurn = 3.8f;
    private const float RestSeconds = 0.1f;
    private const float WalkSpeed = 2;

    private readonly Scope _pending = new();
    private bool _isHurrying;

    public Figure Figure { get; set; } = null!;

    public Widget Wheel { get; set; } = null!;

    /// <summary>A long turn is made at twice the speed.</summary>
    public void Rotate(float angle, Action? onComplete = null)
    {
        // From 0 to 90 degrees takes 90 / 15 = 6 seconds; that is over 3.8, so it is halved to 3
        // and the walk clip runs at speed 4 instead of 2. A turn of 45 degrees keeps its 3
        // seconds.
        var seconds = Math.Abs(angle - Wheel.LocalRotation) / DegreesPerSecond;
        _isHurrying = seconds > LongestTurn;
        seconds /= _isHurrying ? 2 : 1;
        Wheel.TweenRotation(angle, seconds).WithEase(Ease.Linear);
        SwitchAnimation(Walk, loop: true, seconds, () => SwitchAnimation(Idle, loop: true, RestSeconds, onComplete));
    }

    /// <summary>Without a duration the action comes at the end of the clip.</summary>
    public void SwitchAnimation(string name, bool loop, float seconds, Action? onComplete)
    {
        if (!Figure.Play(name, loop))
        {
            DebugLog.Error($"@UISceneMap_SpinePlayer: {name}");
            return;
        }

        Figure.Speed = name != Walk ? 1 : _isHurrying ? 2 * WalkSpeed : WalkSpeed;
        // A new clip drops the action still waiting from the one before, so a turn that is
        // interrupted by another does not report completion.
        _pending.Dispose();
        if (onComplete != null)
        {
            var delay = seconds > 0 ? seconds : GetAnimationDuration(name);
            Scope.Add(_pending);
            _pending.After((long)(delay * TimeHelper.MillisecondsPerSecond), onComplete);
        }
    }

    public float GetAnimationDuration(string name) => Figure.ClipLength(name);
}
