namespace Engine.Canvas;

/// <summary>
/// A window onto its first child, which moves with a drag, its own momentum and the wheel. A child that grows is at least as large as the
/// window.
/// </summary>
public class ScrollView : Widget
{
    private const float WheelStep = 150;
    private const float WheelEasing = 18;
    private const float SpringEasing = 14;
    private const float Resistance = 0.4f;
    private const float RestingSpeed = 12;

    // So fast that nobody can aim at what flies past.
    private const float RushingSpeed = 300;

    // So fast that a price may have come under the finger unread.
    private const float DriftingSpeed = 60;

    // How soon, per second, a player takes in that the content has come to rest.
    private const float NoticingPace = 10;

    private Vector2 _offset;
    private Vector2 _offsetLastFrame;
    private Vector2 _pace;
    private float _recentSpeed;
    private Vector2 _pulled;
    private Vector2? _wheelGoal;
    private Tween? _glide;
    private Widget? _arranged;

    public ScrollView()
    {
        Clip = true;
        Blocks = true;
    }

    public bool Horizontal { get; set => SetLayout(ref field, value); }

    public bool Vertical { get; set => SetLayout(ref field, value); } = true;

    /// <summary>Switched off, the player cannot move the content, but code still can.</summary>
    public bool Interactable { get; set; } = true;

    /// <summary>Lets a drag pull the content past its ends, from where it springs back.</summary>
    public bool Elastic { get; set; } = true;

    public bool Inertia { get; set; } = true;

    /// <summary>The share of its speed that the content keeps after gliding for a second.</summary>
    public float Deceleration { get; set; } = 0.05f;

    public Vector2 Velocity { get; set; }

    public bool IsDragging { get; private set; }

    /// <summary>Whether the content runs on from a drag, the wheel or a glide, so fast that a press isn't meant for what it hits.</summary>
    public bool IsRushing =>
        !IsDragging && (_wheelGoal is { } goal ? (goal - _offset) * WheelEasing : IsGliding ? _pace : Velocity).Length() > RushingSpeed;

    /// <summary>Whether the content has run on until just now, if slowly, so that a press may well be meant to stop it.</summary>
    internal bool IsDrifting => !IsDragging && _recentSpeed > DriftingSpeed;

    /// <summary>Whether the content has not run too fast of late to be read.</summary>
    internal bool IsReadable => _recentSpeed < RushingSpeed;

    /// <summary>Whether the content is on its way to where the wheel or the game has sent it.</summary>
    internal bool IsUnderWay => _wheelGoal is { } goal ? goal != _offset : IsGliding;

    private bool IsGliding => _glide is { IsPlaying: true };

    public Signal Scrolled { get; } = new();

    public Widget? Content
    {
        get
        {
            for (var i = 0; i < Children.Count; i++)
            {
                if (FlowChild(i) is { } child)
                {
                    return child;
                }
            }

            return null;
        }
    }

    public override bool HoldsChoice => _offset != Vector2.Zero;

    /// <summary>How far the content has moved left and up.</summary>
    public Vector2 Offset
    {
        get => _offset;
        set
        {
            StopMoving();
            MoveTo(Clamp(value));
            _offsetLastFrame = _offset;
        }
    }

    public Vector2 MaxOffset => Vector2.Max(Vector2.Zero, (Content?.Size ?? Vector2.Zero) + Padding.Size - Size) * Axes;

    /// <summary>The offset as shares of its range: (0, 0) shows the top left.</summary>
    public Vector2 Progress
    {
        get => _offset / Vector2.Max(MaxOffset, Vector2.One);
        set => Offset = value * MaxOffset;
    }

    private Vector2 Axes => new(Horizontal ? 1 : 0, Vertical ? 1 : 0);

    public void StopMoving()
    {
        Velocity = Vector2.Zero;
        _wheelGoal = null;
        _glide?.Kill();
    }

    public Tween GlideTo(Vector2 offset, float seconds)
    {
        StopMoving();
        return _glide = this.TweenValue(it => it._offset, (it, offset) => it.MoveTo(offset), Clamp(offset), seconds).Unscaled();
    }

    /// <summary>The offset at which a widget of the content lies in the middle of the window, as far as the ends allow.</summary>
    public Vector2 OffsetCentering(Widget target) => Clamp(_offset + ToLocal(target.WorldRect.Center) - LocalRect.Center);

    /// <summary>Ends what a drag or the wheel has set going, but not where the game itself glides to.</summary>
    internal void Hold() => (Velocity, _wheelGoal) = (Vector2.Zero, null);

    public override bool TakesDrag(PointerEvent pointer)
    {
        var moved = Vector2.Abs(pointer.Position - pointer.PressPosition);
        return Interactable && (moved.X > moved.Y ? Horizontal : Vertical);
    }

    public override void OnBeginDrag(PointerEvent pointer)
    {
        StopMoving();
        IsDragging = true;
        _pulled = _offsetLastFrame = _offset;
        base.OnBeginDrag(pointer);
    }

    public override void OnDrag(PointerEvent pointer)
    {
        _pulled -= (ToLocal(pointer.Position) - ToLocal(pointer.Position - pointer.Delta)) * Axes;
        MoveTo(Vector2.Lerp(Clamp(_pulled), _pulled, Elastic ? Resistance : 0));
        base.OnDrag(pointer);
    }

    public override void OnEndDrag(PointerEvent pointer)
    {
        (IsDragging, _wheelGoal) = (false, null);
        if (!Inertia)
        {
            Velocity = Vector2.Zero;
        }

        base.OnEndDrag(pointer);
    }

    public override bool OnWheel(PointerEvent pointer)
    {
        if (!Interactable || MaxOffset == Vector2.Zero)
        {
            return base.OnWheel(pointer);
        }

        var goal = (_wheelGoal ?? _offset) - (Vertical ? Vector2.UnitY : Vector2.UnitX) * pointer.Wheel * WheelStep;
        StopMoving();
        _wheelGoal = Clamp(goal);
        return true;
    }

    protected override void Tick(float seconds)
    {
        if (IsDragging)
        {
            NoteSpeed(seconds);
            Velocity = seconds > 0 ? Vector2.Lerp(Velocity, _pace, 0.6f) : Velocity;
            return;
        }

        if (_wheelGoal is { } goal)
        {
            Approach(goal, WheelEasing * seconds);
            _wheelGoal = _offset == goal ? null : goal;
        }
        else if (_offset != Vector2.Zero || Velocity != Vector2.Zero)
        {
            Coast(seconds);
        }

        NoteSpeed(seconds);
    }

    protected override void OnActiveInTreeChanged()
    {
        base.OnActiveInTreeChanged();
        Hold();
        _recentSpeed = 0;
    }

    protected override void ArrangeChildren(Rect area)
    {
        if (Content is not { } content)
        {
            return;
        }

        // A page that takes another's place has missed the scrolling so far.
        if (content != _arranged && _arranged is not null)
        {
            content.LocalPosition = -_offset;
        }

        _arranged = content;
        var given = content.FixedSizeIn(area.Size);
        if (!Horizontal && float.IsNaN(given.X))
        {
            given.X = area.Width;
        }

        if (!Vertical && float.IsNaN(given.Y))
        {
            given.Y = area.Height;
        }

        var size = content.Measure(given, float.PositiveInfinity);
        content.Arrange(new Rect(area.Min, content.Grow > 0 ? Vector2.Max(size, area.Size) : size));
    }

    private void NoteSpeed(float seconds)
    {
        _pace = seconds > 0 ? (_offset - _offsetLastFrame) / seconds : _pace;
        _recentSpeed = Math.Max(_pace.Length(), _recentSpeed * MathF.Exp(-NoticingPace * seconds));
        _offsetLastFrame = _offset;
    }

    private Vector2 Clamp(Vector2 offset) => Vector2.Clamp(offset, Vector2.Zero, MaxOffset);

    private void Coast(float seconds)
    {
        var next = _offset + Velocity * seconds;
        var inside = Clamp(next);
        var kept = next == inside ? MathF.Pow(Deceleration, seconds) : MathF.Exp(-3 * SpringEasing * seconds);
        Velocity = Velocity.Length() < RestingSpeed ? Vector2.Zero : Velocity * kept;
        MoveTo(Elastic ? next : inside);
        Approach(inside, SpringEasing * seconds);
    }

    private void Approach(Vector2 goal, float pace) =>
        MoveTo(Vector2.Distance(_offset, goal) < 0.5f ? goal : Vector2.Lerp(goal, _offset, MathF.Exp(-pace)));

    private void MoveTo(Vector2 offset)
    {
        if (offset == _offset)
        {
            return;
        }

        _offset = offset;
        Content?.LocalPosition = -offset;
        Scrolled.Raise();
    }
}
