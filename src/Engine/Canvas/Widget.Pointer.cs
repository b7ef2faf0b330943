namespace Engine.Canvas;

public partial class Widget
{
    private PointerSignals? _signals;

    /// <summary>Stops the pointer, so that nothing beneath gets it; controls and widgets with listeners do so by themselves.</summary>
    public bool Blocks { get; set; }

    /// <summary>Lets the pointer pass through this and all below.</summary>
    public bool PassThrough { get; set; }

    /// <summary>Keeps the pointer, wherever this or anything below would take it, but does nothing with it.</summary>
    public bool IsDeaf { get; set; }

    /// <summary>
    /// Tells apart the things that the widget stands for in turn. Once it changes, this and all below are other controls to a player who
    /// goes on tapping.
    /// </summary>
    public virtual int Meaning { get; private set; }

    /// <summary>
    /// Makes this and all below one control to a player who taps fast, as on grounds where that is the game. What comes up there takes no
    /// taps until the player pauses.
    /// </summary>
    public bool TakesQuickTaps { get; set; }

    /// <summary>How far the area that takes the pointer reaches beyond the rectangle.</summary>
    public float TapMargin { get; set; }

    public Signal<PointerEvent> PointerDown => Signals.Down;

    /// <summary>
    /// Raised when a press that began here ends, wherever the pointer is and also when it turns into another widget's drag.
    /// </summary>
    public Signal<PointerEvent> PointerUp => Signals.Up;

    /// <summary>Raised when the pointer leaves the widget during a press.</summary>
    public Signal<PointerEvent> PointerExit => Signals.Exit;

    public Signal Clicked => Signals.Clicked;

    public Signal<PointerEvent> DragBegan => Signals.DragBegan;

    public Signal<PointerEvent> Dragged => Signals.Dragged;

    public Signal<PointerEvent> DragEnded => Signals.DragEnded;

    /// <summary>Whether presses and clicks end here instead of going on to the parent.</summary>
    public virtual bool TakesPress => HearsPresses;

    internal bool TakesPointer => Blocks || TakesPress || _signals is { WantsDrag: true };

    /// <summary>Whether somebody listens for presses or clicks.</summary>
    protected bool HearsPresses => _signals is { WantsPress: true };

    private PointerSignals Signals => _signals ??= new PointerSignals();

    public virtual bool TakesDrag(PointerEvent pointer) => _signals is { WantsDrag: true };

    public virtual void OnPointerDown(PointerEvent pointer) => _signals?.Down.Raise(pointer);

    public virtual void OnPointerUp(PointerEvent pointer) => _signals?.Up.Raise(pointer);

    public virtual void OnPointerExit(PointerEvent pointer) => _signals?.Exit.Raise(pointer);

    public virtual void OnClick(PointerEvent pointer) => _signals?.Clicked.Raise();

    public virtual void OnBeginDrag(PointerEvent pointer) => _signals?.DragBegan.Raise(pointer);

    public virtual void OnDrag(PointerEvent pointer) => _signals?.Dragged.Raise(pointer);

    public virtual void OnEndDrag(PointerEvent pointer) => _signals?.DragEnded.Raise(pointer);

    /// <summary>Makes the widget stand for a value, as a row of a list does.</summary>
    public void Means<T>(T value) => Meaning = value?.GetHashCode() ?? 0;

    /// <summary>Returns whether the turn was used; if not, it goes on to the parent.</summary>
    public virtual bool OnWheel(PointerEvent pointer) => false;

    /// <summary>Whether a point of the canvas lies in the widget's rectangle, grown by a margin.</summary>
    public bool Contains(Vector2 point, float margin = 0) =>
        Matrix3x2.Invert(WorldMatrix, out var toLocal) && LocalRect.Inflate(margin).Contains(Vector2.Transform(point, toLocal));
}
