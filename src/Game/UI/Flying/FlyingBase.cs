namespace Game.UI;

/// <summary>
/// Lets icons burst out where something was gained and fly into the widget that carries this component, which shakes at each.
/// </summary>
public class FlyingBase : Component
{
    /// <summary>Flights are measured in units of so many design pixels.</summary>
    internal const float PixelsPerUnit = 144;

    private const float IconSize = 58;
    private const float ShortestDelay = 0.05f;
    private const float LongestDelay = 0.3f;
    private const int MostIdleIcons = 100;

    // Gains on the field come in crowds, which would hide the fight that they come from.
    private const int MostFromField = 6;

    private readonly Flying_Logic flying_Logic = new();
    private readonly ObjectPool<Image> _icons;
    private readonly HashSet<Image> _flying = [];

    public FlyingBase() => _icons = new ObjectPool<Image>
    {
        OnCreate = CreateIcon,
        OnAfterRecycle = icon => icon.Active = false,
        OnDestroy = icon => icon.Destroy(),
        Capacity = MostIdleIcons,
    };

    /// <summary>Units a second.</summary>
    public float Speed { get; set; } = 11;

    /// <summary>By so many seconds each icon sets out after the one before, beside a delay by chance.</summary>
    public float DelaySpace { get; set; } = 0.02f;

    public string LandingSound { get; set; } = "";

    public int IconsInFlight => _flying.Count;

    protected override void OnDestroy()
    {
        _icons.Clear();
        foreach (var icon in _flying)
        {
            icon.Destroy();
        }
    }

    /// <summary>From the canvas they fly over everything, from the field upwards and under all screens but the main one.</summary>
    protected void Fly(string? sprite, Vector2 start, int icons, bool flyingOnUI, Action? onLanded)
    {
        var from = flyingOnUI ? start : Camera.Main?.WorldToScreen(start) ?? Screen.Size / 2;
        var layer = UIManager.GetInstance().GetPanelLayerTrans(flyingOnUI ? UIPanelLayer.TopTip : UIPanelLayer.Main);
        icons = flyingOnUI ? icons : Math.Clamp(MostFromField - _flying.Count, 0, icons);
        foreach (var (index, point) in flying_Logic.GetStartPosArray(from, icons).Index())
        {
            var icon = _icons.Request();
            _flying.Add(icon);
            icon.Show(sprite);
            icon.SetParent(layer);
            icon.MoveToLast();
            icon.Overlay = flyingOnUI ? 1 : 0;
            icon.Active = true;
            Launch(icon, flyingOnUI ? point : point with { Y = from.Y - Math.Abs(point.Y - from.Y) }, index, flyingOnUI, onLanded);
        }
    }

    private static Image CreateIcon()
    {
        var icon = WidgetBuilder.Create<Image>(CanvasRoot.Main);
        icon.Size = new Vector2(IconSize);
        icon.PassThrough = true;
        return icon;
    }

    private void Launch(Image icon, Vector2 from, int index, bool flyingOnUI, Action? onLanded)
    {
        icon.Position = from;
        var goal = Node.Position;
        var delay = Rng.Cosmetic.Range(ShortestDelay, LongestDelay) + (DelaySpace * index);
        icon.TweenPosition(goal, Vector2.Distance(from, goal) / (Speed * PixelsPerUnit)).WithEase(Ease.InQuad).WithDelay(delay)
            .OnComplete(() => Land(icon, flyingOnUI, onLanded)).Unscaled().OwnedBy(Scope);
    }

    private void Land(Image icon, bool flyingOnUI, Action? onLanded)
    {
        _flying.Remove(icon);
        _icons.Recycle(icon);
        Node.GetOrAdd<IconFlyingShake>().Shake();
        SoundManager.GetInstance().PlayOneshotSound(LandingSound, isOnField: !flyingOnUI);
        onLanded?.Invoke();
    }
}
