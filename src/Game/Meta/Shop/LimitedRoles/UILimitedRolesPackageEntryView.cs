namespace Game.Meta;

/// <summary>
/// The pages of the task bar, first the task and then the guest heroes. They take turns by themselves, and pause for a while after the
/// player has paged by hand.
/// </summary>
public sealed class UILimitedRolesPackageEntryView : UIScrollRectSlideWithScale
{
    private const float AutoSeconds = 5.38f;
    private const float IdleSeconds = 5;
    private const float FlickDistance = 40;

    private float _untilStep;
    private (int Page, float Offset) _pressed;
    private bool _hasSnapped;

    public UILimitedRolesPackageEntryView() => (Scales, Interactable) = ([1], false);

    /// <summary>Keeps the task in view, while a hand points at it.</summary>
    public bool IsHeld { get; set; }

    public void OnOpen() => _untilStep = AutoSeconds;

    /// <summary>Takes up a new number of pages; the task alone cannot be moved.</summary>
    public void SetItemViews(int count)
    {
        Interactable = count > 1;
        if (TargetIndex >= count)
        {
            SlideToTarget(0);
        }
    }

    /// <summary>Brings the task into view that has just been met.</summary>
    public void TaskSwitch2Complete()
    {
        Pause();
        SlideToTarget(0);
    }

    public override void OnBeginDrag(PointerEvent pointer)
    {
        base.OnBeginDrag(pointer);
        (_pressed, _hasSnapped) = ((TargetIndex, Offset.X), false);
    }

    // A page that has come wholly into view snaps into place, which ends the drag.
    public override void OnDrag(PointerEvent pointer)
    {
        if (_hasSnapped)
        {
            return;
        }

        base.OnDrag(pointer);
        var pages = Items;
        for (var i = 0; i < pages.Count; i++)
        {
            if (i != TargetIndex && Math.Abs(OffsetCentering(pages[i]).X - Offset.X) * 2 <= Size.X - pages[i].Size.X)
            {
                _hasSnapped = true;
                SlideToTarget(i);
                return;
            }
        }
    }

    public override void OnEndDrag(PointerEvent pointer)
    {
        Pause();
        var moved = Offset.X - _pressed.Offset;
        base.OnEndDrag(pointer);
        if (!_hasSnapped && Math.Abs(moved) > FlickDistance)
        {
            SlideToTarget(_pressed.Page + Math.Sign(moved));
        }
    }

    public override bool OnWheel(PointerEvent pointer)
    {
        Pause();
        return Interactable && base.OnWheel(pointer);
    }

    protected override void Tick(float seconds)
    {
        base.Tick(seconds);
        if (!Interactable || IsHeld || IsDragging)
        {
            return;
        }

        _untilStep -= seconds;
        if (_untilStep <= 0)
        {
            _untilStep = AutoSeconds;
            SlideToTarget((TargetIndex + 1) % Items.Count);
        }
    }

    private void Pause() => _untilStep = IdleSeconds + AutoSeconds;
}
