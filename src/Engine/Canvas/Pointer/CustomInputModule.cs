namespace Engine.Canvas;

/// <summary>
/// Recognizes pinches. While two fingers rest on one widget that handles them, no press, click or drag comes of either.
/// </summary>
public sealed class CustomInputModule
{
    private readonly CanvasRoot _canvas;
    private readonly PinchEventData _pinch = new();
    private readonly bool[] _isRegistered = new bool[2];
    private IPinchHandler? _target;
    private float _startDistance;
    private bool _isPinching;

    internal CustomInputModule(CanvasRoot canvas) => _canvas = canvas;

    /// <summary>By how many design pixels the distance between the fingers must change before it counts as a pinch.</summary>
    public float pinchThreshold { get; set; } = 14;

    /// <summary>The finger whose events go to the widgets: the first one, or the one that a pinch has left down.</summary>
    internal int Single { get; private set; }

    private bool HoldsBack => _isRegistered[0] && _isRegistered[1];

    /// <summary>Answers whether the event is none for the single pointer.</summary>
    internal bool Handle(InputEvent input)
    {
        switch (input.Kind)
        {
            case InputKind.PointerDown:
                Press(input.Finger, input.Position);
                return input.Finger != Single;
            case InputKind.PointerMove:
                return Move(input.Finger, input.Position) || input.Finger != Single;
            case InputKind.PointerUp:
                return Lift(input.Finger);
            case InputKind.PointerCancel:
                Release(0);
                Release(1);
                Single = 0;
                return false;
            default:
                return false;
        }
    }

    private void Press(int finger, Vector2 point)
    {
        Release(finger);
        Node? widget = _canvas.HitTest(point);
        while (widget is not null and not IPinchHandler)
        {
            widget = widget.Parent;
        }

        if (widget is not IPinchHandler handler || (_target != null && _target != handler))
        {
            return;
        }

        (_target, _isRegistered[finger]) = (handler, true);
        _pinch.Place(finger, point);
        _startDistance = _pinch.currentFingerDistance;
        if (HoldsBack)
        {
            _canvas.Pointer.CancelPress();
        }
    }

    private bool Move(int finger, Vector2 point)
    {
        if (!_isRegistered[finger])
        {
            return false;
        }

        _pinch.Place(finger, point);
        if (!HoldsBack)
        {
            return false;
        }

        if (!_isPinching && Math.Abs(_pinch.currentFingerDistance - _startDistance) >= pinchThreshold)
        {
            _isPinching = true;
            Tell(static (target, pinch) => target.OnBeginPinch(pinch));
        }

        if (_isPinching)
        {
            Tell(static (target, pinch) => target.OnPinch(pinch));
        }

        return true;
    }

    // The finger that stays takes over the press, from where it is.
    private bool Lift(int finger)
    {
        var (isSingle, staysDown) = (finger == Single, HoldsBack);
        Release(finger);
        if (!isSingle)
        {
            return true;
        }

        Single = staysDown ? 1 - finger : 0;
        if (staysDown)
        {
            _canvas.Pointer.Current.Position = _pinch.GetCurrentPinchPos(Single);
        }

        return staysDown;
    }

    private void Release(int finger)
    {
        if (_isPinching && _isRegistered[finger])
        {
            _isPinching = false;
            Tell(static (target, pinch) => target.OnEndPinch(pinch));
        }

        _isRegistered[finger] = false;
        _target = _isRegistered[0] || _isRegistered[1] ? _target : null;
    }

    private void Tell(Action<IPinchHandler, PinchEventData> call)
    {
        if (_target is Widget widget && widget.IsAlive())
        {
            Guard.Run(static it => it.Call(it.Target, it.Pinch), (Call: call, Target: _target, Pinch: _pinch), widget);
        }
    }
}
