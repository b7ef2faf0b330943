namespace Engine.Canvas;

/// <summary>Where the two fingers of a pinch are.</summary>
public sealed class PinchEventData
{
    private readonly Vector2[] _fingers = new Vector2[2];

    public float currentFingerDistance => Vector2.Distance(_fingers[0], _fingers[1]);

    public Vector2 GetCurrentPinchPos(int finger) => _fingers[finger];

    internal void Place(int finger, Vector2 point) => _fingers[finger] = point;
}
