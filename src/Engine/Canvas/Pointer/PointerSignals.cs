namespace Engine.Canvas;

/// <summary>A widget's pointer events, made only for the widgets that somebody listens to.</summary>
internal sealed class PointerSignals
{
    public Signal<PointerEvent> Down { get; } = new();

    public Signal<PointerEvent> Up { get; } = new();

    public Signal<PointerEvent> Exit { get; } = new();

    public Signal Clicked { get; } = new();

    public Signal<PointerEvent> DragBegan { get; } = new();

    public Signal<PointerEvent> Dragged { get; } = new();

    public Signal<PointerEvent> DragEnded { get; } = new();

    public bool WantsPress => Down.Count + Up.Count + Clicked.Count > 0;

    public bool WantsDrag => DragBegan.Count + Dragged.Count + DragEnded.Count > 0;
}
