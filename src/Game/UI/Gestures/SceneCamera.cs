namespace Game.UI;

/// <summary>The camera of a map that the player drags and zooms; its view never leaves the border.</summary>
public sealed class SceneCamera
{
    private readonly Rect _border;
    private (float Distance, float Size)? _pinchStart;

    /// <summary>Starts at the top middle of the map.</summary>
    public SceneCamera(Node root, Rect bound, float size = 9)
    {
        _border = bound;
        camera = new Node("camera", root).Add(new Camera { Size = size, Depth = 1, Background = Color.FromBytes(51, 42, 77) });
        ResetCameraPosition();
    }

    public Camera camera { get; }
    public float pinchMin { get; set; } = 4;
    public float pinchMax { get; set; } = 8;

    /// <summary>Where the middle of the view may be. It follows zoom and window; a view larger than the border is centred on it.</summary>
    public Rect moveBound => Rect.FromCenter(_border.Center, Vector2.Max(Vector2.Zero, _border.Size - camera.View.Size));

    /// <summary>Lets the drags and pinches of a surface move this camera until the owner ends.</summary>
    public void Follow(GestureController surface, Scope owner)
    {
        surface.Dragged.Add(owner, pointer => MoveCamera(pointer.Delta));
        surface.onBeginPinch.Add(owner, OnBeginPinch);
        surface.onPinch.Add(owner, OnPinch);
        surface.onEndPinch.Add(owner, OnEndPinch);
    }

    public void ResetCameraPosition() => LookAt(new Vector2(_border.Center.X, _border.MaxY));

    public void LookAt(Vector2 pos) => camera.Node.Position = moveBound.ClosestPoint(pos);

    /// <summary>Moves the map with a drag on the canvas, and answers how far the camera went.</summary>
    public Vector2 MoveCamera(Vector2 delta)
    {
        var from = camera.Node.Position;
        LookAt(from + new Vector2(-delta.X, delta.Y) / camera.PixelsPerUnit);
        return camera.Node.Position - from;
    }

    public Tween TweenMoveTo(Vector2 pos, float duration, Action? onComplete = null, Ease ease = Ease.Linear, float delay = 0) =>
        camera.Node.TweenPosition(moveBound.ClosestPoint(pos), duration).WithEase(ease).WithDelay(delay).OnComplete(onComplete);

    public void OnBeginPinch(float distance) => _pinchStart = distance > 0 ? (distance, camera.Size) : null;

    public void OnPinch(float distance)
    {
        if (_pinchStart is var (startDistance, startSize))
        {
            Zoom(Math.Clamp(startSize * (2 - distance / startDistance), pinchMin, pinchMax));
        }
    }

    public void OnEndPinch(float distance) => _pinchStart = null;

    /// <summary>0 is nearest and 1 is farthest.</summary>
    public void SetPinch(float pinch) => Zoom(float.Lerp(pinchMin, pinchMax, pinch));

    private void Zoom(float size)
    {
        camera.Size = size;
        LookAt(camera.Node.Position);
    }
}
