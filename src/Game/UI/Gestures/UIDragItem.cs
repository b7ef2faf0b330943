namespace Game.UI;

/// <summary>
/// A button from which something is dragged: its child "DragItem" follows the pointer above everything else. The owner listens to
/// <see cref="Widget.Dragged"/> and decides in <see cref="Dropped"/> what a drop does.
/// </summary>
public sealed class UIDragItem : Button
{
    private bool _isDragging;

    public Signal<Vector2> Dropped { get; } = new();

    /// <summary>Raised when the item is hidden in the middle of a drag.</summary>
    public Signal DragCancelled { get; } = new();

    private Widget Icon => field ??= Require<Widget>("DragItem");

    public override bool TakesDrag(PointerEvent pointer) => Interactable;

    public override void OnBeginDrag(PointerEvent pointer)
    {
        SetDragging(true);
        base.OnBeginDrag(pointer);
    }

    public override void OnDrag(PointerEvent pointer)
    {
        if (_isDragging)
        {
            Icon.Position = pointer.Position;
            base.OnDrag(pointer);
        }
    }

    public override void OnEndDrag(PointerEvent pointer)
    {
        if (_isDragging)
        {
            SetDragging(false);
            Dropped.Raise(pointer.Position);
        }
    }

    protected override void OnBuilt()
    {
        (Icon.Overlay, Icon.PassThrough, Icon.Floating) = (1, true, true);
        SetDragging(false);
    }

    protected override void OnActiveInTreeChanged()
    {
        base.OnActiveInTreeChanged();
        if (_isDragging)
        {
            SetDragging(false);
            DragCancelled.Raise();
        }
    }

    private void SetDragging(bool isDragging) => Icon.Active = _isDragging = isDragging;
}
