using System.Numerics;

namespace Game.Modes.Urban;

/// <summary>The point of the board that is in the middle of the screen, and how large the board is drawn.</summary>
public sealed class CityWarCamera(Rect bound) : IDisposable
{
    private const float PlainSize = 8;
    private const float PinchMin = 6.35f;
    private const float PinchMax = 10;

    // The middle stays so far inside the outermost cells, which keeps the town in view and still clear of the buttons.
    private static readonly Vector2 Margin = new(380, 470);

    private readonly Scope _glide = new();
    private (float Distance, float Size) _pinchStart;
    private float _size = PlainSize;

    public Vector2 Focus { get; private set; }

    public float Zoom => PlainSize / _size;

    public void LookAt(Vector2 point)
    {
        _glide.Dispose();
        Focus = Clamp(point);
    }

    public void MoveCamera(Vector2 delta) => LookAt(Focus - delta / Zoom);

    public void TweenMoveTo(Vector2 point, float seconds)
    {
        _glide.Dispose();
        var (from, to) = (Focus, Clamp(point));
        Tween.Value(0, 1, seconds, share => Focus = Vector2.Lerp(from, to, share)).WithEase(Ease.Linear).Unscaled().OwnedBy(_glide);
    }

    public void OnBeginPinch(float distance) => _pinchStart = (distance, _size);

    public void OnPinch(float distance)
    {
        if (_pinchStart.Distance > 0)
        {
            _size = Math.Clamp(_pinchStart.Size * (2 - distance / _pinchStart.Distance), PinchMin, PinchMax);
            Focus = Clamp(Focus);
        }
    }

    public void Dispose() => _glide.Dispose();

    private Vector2 Clamp(Vector2 point) =>
        Rect.FromCenter(bound.Center, Vector2.Max(Vector2.Zero, bound.Size - 2 * Margin / Zoom)).ClosestPoint(point);
}
