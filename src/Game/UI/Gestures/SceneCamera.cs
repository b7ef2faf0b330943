namespace Game.UI;

/// <summary>
/// Looks at a map that is larger than the screen. The player drags and pinches it, and its view never leaves the border.
/// </summary>
public sealed class SceneCamera : IDisposable
{
    /// <summary>The size at which a map is drawn as large as designed; a greater one shows more of it.</summary>
    public const float PlainSize = 8;

    private readonly Rect _border;
    private readonly Scope _glide = new();
    private (float Distance, float Size)? _pinchStart;

    /// <summary>Starts at the top middle of the map. The border is in the map's own pixels.</summary>
    public SceneCamera(Rect bound, float size = PlainSize)
    {
        (_border, Size) = (bound, size);
        ResetCameraPosition();
    }

    /// <summary>The point of the map in the middle of the view.</summary>
    public Vector2 Position { get; private set; }

    public float Size { get; private set; }
    public float Zoom => PlainSize / Size;
    public float pinchMin { get; set; } = 4;
    public float pinchMax { get; set; } = 8;

    /// <summary>Where the middle of the view may be. It follows zoom and window; a view larger than the border is centred on it.</summary>
    public Rect moveBound => Rect.FromCenter(_border.Center, Vector2.Max(Vector2.Zero, _border.Size - (Screen.Size / Zoom)));

    /// <summary>Lets the drags and pinches of a surface move this camera until the owner ends.</summary>
    public void Follow(GestureController surface, Scope owner)
    {
        surface.Dragged.Add(owner, pointer => MoveCamera(pointer.Delta));
        surface.onBeginPinch.Add(owner, OnBeginPinch);
        surface.onPinch.Add(owner, OnPinch);
        surface.onEndPinch.Add(owner, OnEndPinch);
    }

    /// <summary>Places a map, whose widget is centred on the screen, as this camera sees it.</summary>
    public void Show(Widget map)
    {
        // The window may have grown since.
        Position = moveBound.ClosestPoint(Position);
        map.SetScale(Zoom);
        map.LocalPosition = -Position * Zoom;
    }

    public void ResetCameraPosition() => LookAt(new Vector2(_border.Center.X, _border.Y));

    public void LookAt(Vector2 pos)
    {
        _glide.Dispose();
        Position = moveBound.ClosestPoint(pos);
    }

    /// <summary>Moves the map with a drag on the canvas.</summary>
    public void MoveCamera(Vector2 delta) => LookAt(Position - (delta / Zoom));

    public void TweenMoveTo(Vector2 pos, float duration, Action? onComplete = null, Ease ease = Ease.Linear, float delay = 0)
    {
        _glide.Dispose();
        var (from, to) = (Position, moveBound.ClosestPoint(pos));
        Tween.Value(0, 1, duration, share => Position = Vector2.Lerp(from, to, share)).WithEase(ease).WithDelay(delay)
            .OnComplete(onComplete).Unscaled().OwnedBy(_glide);
    }

    public void OnBeginPinch(float distance) => _pinchStart = distance > 0 ? (distance, Size) : null;

    public void OnPinch(float distance)
    {
        if (_pinchStart is var (startDistance, startSize))
        {
            Resize(Math.Clamp(startSize * (2 - (distance / startDistance)), pinchMin, pinchMax));
        }
    }

    public void OnEndPinch(float distance) => _pinchStart = null;

    /// <summary>0 is nearest and 1 is farthest.</summary>
    public void SetPinch(float pinch) => Resize(float.Lerp(pinchMin, pinchMax, pinch));

    public void Dispose() => _glide.Dispose();

    private void Resize(float size)
    {
        Size = size;
        LookAt(Position);
    }
}
