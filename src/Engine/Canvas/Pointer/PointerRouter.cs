namespace Engine.Canvas;

/// <summary>
/// Turns input events into presses, clicks, drags and wheel turns on widgets; a release gives up, click, then end of drag.
/// </summary>
public sealed class PointerRouter
{
    private const float DragThreshold = 14;

    private readonly CanvasRoot _canvas;
    private readonly QuickTaps _taps = new();
    private Widget? _pressed;
    private Widget? _dragged;
    private bool _isDown;
    private bool _hasLeft;

    internal PointerRouter(CanvasRoot canvas) => (_canvas, Pinches) = (canvas, new CustomInputModule(canvas));

    public CustomInputModule Pinches { get; }

    /// <summary>Switched off, the canvas takes no new presses.</summary>
    public bool Enabled { get; set; } = true;

    public PointerEvent Current { get; } = new();

    /// <summary>The widget that is being told of an event right now; null between events.</summary>
    public Widget? Target { get; private set; }

    /// <summary>Raised for every press before any widget hears of it.</summary>
    public Signal<PointerEvent> Pressed { get; } = new();

    /// <summary>Raised for every release after the widgets have heard of it.</summary>
    public Signal<PointerEvent> Released { get; } = new();

    internal void Handle(InputEvent input)
    {
        if ((Enabled || input.Kind != InputKind.PointerDown) && Pinches.Handle(input))
        {
            // After a pinch the finger goes on from where it is.
            Current.Position = input.Finger == Pinches.Single ? input.Position : Current.Position;
            return;
        }

        switch (input.Kind)
        {
            case InputKind.PointerDown when Enabled && input.Finger == 0:
                Press(input.Position);
                break;
            case InputKind.PointerDown when input.Finger == 0 && _taps.GoOnAt(input.Position):
                _taps.Renew();
                break;
            case InputKind.PointerMove when _isDown:
                Move(input.Position);
                break;
            case InputKind.PointerUp when _isDown:
                Move(input.Position);
                Release();
                break;
            case InputKind.PointerCancel:
                Cancel();
                break;
            case InputKind.Wheel when Enabled:
                Turn(input);
                break;
        }
    }

    /// <summary>Keeps the present press from counting as a click.</summary>
    internal void CancelPress()
    {
        Current.EligibleForClick = false;
        Call(_pressed, static (widget, pointer) => widget.OnPointerExit(pointer));
    }

    /// <summary>The widget that a press at this point would go to.</summary>
    public Widget? PressTargetAt(Vector2 point) => TakerAt(point, out var isDeaf) is { } taker && !isDeaf ? taker : null;

    /// <summary>
    /// Whether a tap at this point would do nothing, as the rest of a double tap on what was there before, or only stop a list.
    /// </summary>
    public bool IsSpent(Vector2 point)
    {
        var target = TakerAt(point, out _);
        return FindStopped(target) is not null || _taps.Miss(target, point);
    }

    /// <summary>Whether a dialogue or an input mask has opened over a pressed widget since the press.</summary>
    public bool IsCovered(Widget pressed) =>
        pressed.Contains(Current.PressPosition) && PressTargetAt(Current.PressPosition)?.IsBelow(pressed) != true;

    /// <summary>Clicks a widget for a key, which counts as a tap, unless something keeps the pointer from it.</summary>
    public void ClickByKey(Widget widget)
    {
        if (!Enabled)
        {
            _taps.Renew();
        }
        else if (!_isDown && PressTargetAt(widget.WorldRect.Center) == widget && _taps.Admit(widget, point: null))
        {
            Current.Position = Current.PressPosition = widget.WorldRect.Center;
            Call(widget, static (widget, pointer) => widget.OnClick(pointer));
        }
    }

    /// <summary>Whether a grave control has come up under the finger just now, and takes no tap yet.</summary>
    internal bool LetsRest(Button button) => _taps.LetsRest(button);

    private Widget? TakerAt(Vector2 point, out bool isDeaf)
    {
        var widget = _canvas.HitTest(point, out var deaf);
        isDeaf = deaf is not null;
        while (widget is { TakesPress: false, Blocks: false })
        {
            widget = widget.Parent as Widget;
        }

        return widget;
    }

    private void Press(Vector2 point)
    {
        // The release of the last press may have got lost.
        Cancel();
        (_isDown, _hasLeft) = (true, false);
        Current.Position = Current.PressPosition = point;
        Current.Delta = Vector2.Zero;
        Current.Hit = _canvas.HitTest(point);
        var target = TakerAt(point, out var isDeaf);
        var stopped = FindStopped(target);
        var taker = stopped ?? target;

        // Who stops a list clicks on nothing, not even where a tap on the list closes its window.
        Current.EligibleForClick = stopped is null;
        var isHeard = _taps.Admit(taker, point) && !isDeaf;

        // Who goes on holding what costs something has seen it come to rest.
        _pressed = !isHeard ? null : stopped is { IsRushing: false } && target is Button { IsGrave: false } ? target : taker;
        HoldLists(target);
        Pressed.Raise(Current);
        Call(_pressed, static (widget, pointer) => widget.OnPointerDown(pointer));
    }

    // The list that a press only stops: one so fast that it can't have been meant for what flew past, or one that still runs under a price
    // or under nothing but itself.
    private static ScrollView? FindStopped(Widget? target)
    {
        var isForStopping = target is ScrollView or Button { Costs: true };
        ScrollView? stopped = null;
        for (var widget = target; widget is not null; widget = widget.Parent as Widget)
        {
            stopped = widget is ScrollView list && (list.IsRushing || (isForStopping && list.IsDrifting)) ? list : stopped;
        }

        return stopped;
    }

    // Lists lie still under the finger.
    private static void HoldLists(Widget? target)
    {
        for (var widget = target; widget is not null; widget = widget.Parent as Widget)
        {
            (widget as ScrollView)?.Hold();
        }
    }

    private void Move(Vector2 point)
    {
        if (point == Current.Position)
        {
            return;
        }

        Current.Delta = point - Current.Position;
        Current.Position = point;
        if (_dragged is null && Vector2.Distance(point, Current.PressPosition) >= DragThreshold)
        {
            BeginDrag();
        }

        Call(_dragged, static (widget, pointer) => widget.OnDrag(pointer));
        var outside = _pressed is not null && !_pressed.Contains(point, _pressed.TapMargin);
        if (outside && !_hasLeft)
        {
            Call(_pressed, static (widget, pointer) => widget.OnPointerExit(pointer));
        }

        _hasLeft = outside;
    }

    private void Cancel()
    {
        if (_isDown)
        {
            Current.EligibleForClick = false;
            Release();
        }
    }

    private void BeginDrag()
    {
        _dragged = Current.Hit;
        while (_dragged is not null && (_dragged.IsDeaf || !_dragged.TakesDrag(Current)))
        {
            _dragged = _dragged.Parent as Widget;
        }

        if (_dragged is null)
        {
            return;
        }

        Current.IsDragging = true;
        Current.EligibleForClick = false;
        if (_dragged != _pressed)
        {
            Call(_pressed, static (widget, pointer) => widget.OnPointerUp(pointer));
            _pressed = null;
        }

        Call(_dragged, static (widget, pointer) => widget.OnBeginDrag(pointer));
    }

    private void Release()
    {
        var (pressed, dragged) = (_pressed, _dragged);
        (_pressed, _dragged, _isDown) = (null, null, false);
        _taps.EndPress(Current.IsDragging);
        Call(pressed, static (widget, pointer) => widget.OnPointerUp(pointer));
        if (Enabled && Current.EligibleForClick && IsStillOn(pressed))
        {
            Call(pressed, static (widget, pointer) => widget.OnClick(pointer));
        }

        Call(dragged, static (widget, pointer) => widget.OnEndDrag(pointer));
        Released.Raise(Current);
        Current.IsDragging = false;
    }

    // A button shrinks while pressed, which must not cost a click on its very edge.
    private bool IsStillOn(Widget? pressed) =>
        pressed is { ActiveInTree: true }
        && (PressTargetAt(Current.Position) == pressed
            || (Vector2.Distance(Current.Position, Current.PressPosition) < DragThreshold && !IsCovered(pressed)));

    private void Turn(InputEvent input)
    {
        Current.Wheel = input.Wheel;
        if (!_isDown)
        {
            Current.Position = input.Position;
        }

        var widget = _canvas.HitTest(input.Position);
        while (widget is not null && !widget.OnWheel(Current))
        {
            widget = widget.Parent as Widget;
        }

        if (widget is null or ScrollView { IsUnderWay: false })
        {
            return;
        }

        // What the press was meant for moves away.
        CancelPress();
        if (widget is ScrollView list)
        {
            _taps.TurnTo(list);
        }
    }

    private void Call(Widget? widget, Action<Widget, PointerEvent> call)
    {
        if (widget.IsAlive())
        {
            Target = widget;
            Guard.Run(static it => it.Call(it.Widget, it.Pointer), (Call: call, Widget: widget, Pointer: Current), widget);
            Target = null;
        }
    }
}
