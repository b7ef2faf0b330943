namespace Engine.Canvas;

/// <summary>Where the two fingers of a pinch are, and where they were before.</summary>
public sealed class PinchEventData
{
    private readonly Vector2[] _current = new Vector2[2];
    private readonly Vector2[] _last = new Vector2[2];

    public float currentFingerDistance => Vector2.Distance(_current[0], _current[1]);

    public float lastFingerDistance => Vector2.Distance(_last[0], _last[1]);

    public Vector2 GetCurrentPinchPos(int index) => _current[index];

    public Vector2 GetLastPinchPos(int index) => _last[index];

    internal void Place(int finger, Vector2 point) => _last[finger] = _current[finger] = point;

    internal void Move(int finger, Vector2 point) => (_last[finger], _current[finger]) = (_current[finger], point);
}
