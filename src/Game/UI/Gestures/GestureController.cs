/*
 * Turns pointer events into clicks, double clicks, long presses and pinches, raised as signals. A
 * press stores the pointer and restarts a timer that Tick counts on; release, exit or the long
 * press itself forgets the pointer. Finger pinches pass straight on, while a wheel turn is raised
 * as a whole pinch at once, so listeners such as SceneCamera need one path for both.
 */
namespace Game.UI;

/// <summary>The surface over a map. It turns fingers into gestures at points of the canvas; for a mouse the wheel pinches.</summary>
public sealed class GestureController : Widget, IPinchHandler
{
    private const float LongPressSeconds = 1;
    private const float WheelFingerDistance = 100;
    private const float WheelStep = 0.1f;

    private PointerEvent? _held;
    private float _heldSeconds;
    /// <summary>
    /// Negative infinity means that no first click is waiting, as the gap to it exceeds every
    /// interval.
    /// </summary>
    private double _firstClickTime = double.NegativeInfinity;

    public float DoubleClickInterval { get; set; } = 0.3f;

    public Signal<Vector2> onClick { get; } = new();
    public Signal<Vector2> onDoubleClick { get; } = new();

    /// <summary>Raised after a second's press without a drag; no click follows.</summary>
    public Signal<Vector2> onLongPress { get; } = new();

    /// <summary>The three steps of a pinch, each with the distance between the fingers.</summary>
    public Signal<float> onBeginPinch { get; } = new();

    public Signal<float> onPinch { get; } = new();
    public Signal<float> onEndPinch { get; } = new();

    public override bool TakesPress => true;

    public override bool TakesDrag(PointerEvent pointer) => true;

    public override void OnPointerDown(PointerEvent pointer)
    {
        (_held, _heldSeconds) = (pointer, 0);
        base.OnPointerDown(pointer);
    }

    public override void OnPointerUp(PointerEvent pointer)
    {
        _held = null;
        base.OnPointerUp(pointer);
    }

    public override void OnClick(PointerEvent pointer)
    {
        var isSecond = Time.RealTime - _firstClickTime <= DoubleClickInterval;
        // A second click uses up the pair: clicks at 0, 0.2 and 0.4 seconds give one double click,
        // and the third starts anew. Both clicks of a pair also raise onClick.
        _firstClickTime = isSecond ? double.NegativeInfinity : Time.RealTime;
        onClick.Raise(pointer.Position);
        if (isSecond)
        {
            onDoubleClick.Raise(pointer.Position);
        }
    }

    public override void OnPointerExit(PointerEvent pointer)
    {
        _held = null;
        base.OnPointerExit(pointer);
    }

    public void OnBeginPinch(PinchEventData pinch) => onBeginPinch.Raise(pinch.currentFingerDistance);

    public void OnPinch(PinchEventData pinch) => onPinch.Raise(pinch.currentFingerDistance);

    public void OnEndPinch(PinchEventData pinch) => onEndPinch.Raise(pinch.currentFingerDistance);

    public override bool OnWheel(PointerEvent pointer)
    {
        // One step up gives 110 against a start of 100, which takes a SceneCamera from size 8 to 8
        // * (2 - 1.1) = 7.2.
        var distance = WheelFingerDistance * (1 + WheelStep * pointer.Wheel);
        onBeginPinch.Raise(WheelFingerDistance);
        onPinch.Raise(distance);
        onEndPinch.Raise(distance);
        return true;
    }

    protected override void Tick(float seconds)
    {
        _heldSeconds += seconds;
        if (_held is { IsDragging: false } pointer && _heldSeconds > LongPressSeconds)
        {
            // Forgotten at once, or the next Tick would raise the same long press again.
            _held = null;
            pointer.EligibleForClick = false;
            onLongPress.Raise(pointer.Position);
        }
    }
}
