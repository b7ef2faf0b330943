namespace Game.Battle;

/// <summary>Moves the camera along the street, shakes it and fades a new level in.</summary>
public sealed class CameraControl : SingletonObject<CameraControl>
{
    private const float ShortestGlide = 0.1f;

    private readonly CameraEffect _splash = new Node("Splash", Stand).Add<CameraEffect>();
    private readonly CameraDummies _dummies = new(Stand);
    private Tween? _glide;
    private Tween? _shake;
    private Node? _followed;

    public bool IsShaking => _shake is { IsPlaying: true };

    public bool IsVeiled => _splash.IsUp;

    /// <summary>The part of the field that is seen above the dock.</summary>
    public Rect StreetView => Rect.FromCorners(WorldAt(0, StreetLayout.DockLine), WorldAt(StreetLayout.CanvasWidth, 0));

    private static Node Stand => GameCamera.GetInstance().Node;

    /// <summary>Jumps to a point; a running glide ends at once and reports that.</summary>
    public void LookAt(Vector2 position)
    {
        Settle();
        UpdatePosition(position);
    }

    /// <summary>Follows a unit from now on, for as long as it exists.</summary>
    public void LookAt(BaseSprite? unit)
    {
        Settle();
        _followed = unit?.go;
    }

    /// <summary>Glides to a point; an earlier glide is dropped without reporting.</summary>
    public void LookAtSmooth(Vector2 position, float time, Action? done)
    {
        _followed = null;
        Glide(position, time, done);
    }

    /// <summary>Glides to a unit and goes on following it.</summary>
    public void LookAtSmooth(BaseSprite? unit, float time, Action? done)
    {
        _shake?.Complete();
        _followed = unit?.go;
        if (_followed.IsAlive())
        {
            Glide(_followed.Position, time, done);
        }
    }

    /// <summary>Shakes by so many canvas pixels, unless it shakes already, follows a unit or the player has switched that off.</summary>
    public void Shake(float duration, float strength)
    {
        if (!IsShaking && !_followed.IsAlive() && SettingProxy.GetInstance().GetSettingValue_bool(GameConstants.SETTING_TYPE_SCREEN_SHAKE))
        {
            _shake = GameCamera.GetInstance().Camera.Node.Shake(new Vector2(strength / StreetLayout.PixelsPerUnit), duration);
        }
    }

    public void Reset()
    {
        Settle();
        Stand.Position = Vector2.Zero;
    }

    public void SplashScreen(float offTime) => _splash.SplashEffect(offTime);

    /// <summary>The world x of the left and of the right edge of the picture.</summary>
    public Vector2 GetCameraScope() => new(Stand.Position.X - StreetLayout.HalfWidth, Stand.Position.X + StreetLayout.HalfWidth);

    public Node? GetCameraDummy(string name) => _dummies.Find(name);

    public Vector2 GetCameraDummyPos(string name, bool mirror) => _dummies.PositionOf(name, mirror);

    /// <summary>The world point that lies at a point of the canvas just now.</summary>
    public Vector2 WorldAt(float canvasX, float canvasY) => StreetLayout.FromCanvas(canvasX, canvasY) + new Vector2(Stand.Position.X, 0);

    private static void UpdatePosition(Vector2 position) => Stand.Position = Stand.Position with { X = position.X };

    [GameStep(GamePhase.Frame, 20)]
    private void Update()
    {
        if (_followed.IsAlive() && _glide is not { IsPlaying: true })
        {
            UpdatePosition(_followed.Position);
        }
    }

    private void Settle()
    {
        _glide?.Complete();
        _shake?.Complete();
        _followed = null;
    }

    private void Glide(Vector2 target, float time, Action? done)
    {
        _glide?.Kill();
        _shake?.Complete();
        var start = Stand.Position;
        _glide = Tween.Value(0, 1, Math.Max(time, ShortestGlide), Move).WithEase(Ease.Linear).OnComplete(done);

        void Move(float progress)
        {
            target = _followed.IsAlive() ? _followed.Position : target;
            UpdatePosition(Vector2.Lerp(start, target, progress));
        }
    }
}
