using System.Numerics;

/// <summary>Moves the camera along the street, shakes it and fades a new level in.</summary>
public sealed class CameraControl : SingletonObject<CameraControl>
{
    private const float ShortestGlide = 0.1f;

    private readonly CameraEffect _splash = new Node("Splash", Stand).Add<CameraEffect>();
    private readonly CameraDummies _dummies = new(Stand);
    private Tween? _glide;
    private Tween? _shake;

    /// <summary>The part of the field that is seen above the dock.</summary>
    public Rect StreetView => Rect.FromCorners(WorldAt(0, StreetLayout.DockLine), WorldAt(StreetLayout.CanvasWidth, 0));

    private static Node Stand => GameCamera.GetInstance().Node;

    /// <summary>Jumps to a point; a running glide ends at once and reports that.</summary>
    public void LookAt(Vector2 position)
    {
        _glide?.Complete();
        _shake?.Complete();
        Stand.Position = Stand.Position with { X = position.X };
    }

    public void LookAtSmooth(Vector2 position, float time, Action? done)
    {
        _glide?.Kill();
        _shake?.Complete();
        _glide = Stand.TweenLocalX(position.X, Math.Max(time, ShortestGlide)).WithEase(Ease.InOutSine).OnComplete(done);
    }

    /// <summary>Shakes by <paramref name="strength"/> canvas pixels, unless a shake is running.</summary>
    public void Shake(float duration, float strength)
    {
        if (_shake is not { IsPlaying: true })
        {
            _shake = GameCamera.GetInstance().Camera.Node.Shake(new Vector2(strength / StreetLayout.PixelsPerUnit), duration, vibrato: 24);
        }
    }

    public void SplashScreen(float onTime, float waitTime, float offTime) => _splash.SplashEffect(onTime + waitTime, offTime);

    /// <summary>The world x of the left and of the right edge of the picture.</summary>
    public Vector2 GetCameraScope() => new(Stand.Position.X - StreetLayout.HalfWidth, Stand.Position.X + StreetLayout.HalfWidth);

    public Node? GetCameraDummy(string name) => _dummies.Find(name);

    public Vector2 GetCameraDummyPos(string name, bool mirror) => _dummies.PositionOf(name, mirror);

    /// <summary>The world point that lies at a point of the canvas just now.</summary>
    public Vector2 WorldAt(float canvasX, float canvasY) => StreetLayout.FromCanvas(canvasX, canvasY) + new Vector2(Stand.Position.X, 0);
}
