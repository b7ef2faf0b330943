namespace Game.UI;

/// <summary>
/// Lets icons burst out where something was gained and curve into the widget that carries this component, which bumps at each.
/// </summary>
public class FlyingBase : Component
{
    private const float IconSize = 58;
    private const float BurstRadius = 90;
    private const float BurstSeconds = 0.25f;
    private const float RestSeconds = 0.12f;
    private const float FlightSeconds = 0.45f;
    private const float SecondsApart = 0.04f;
    private const float GoldenAngle = 2.4f;
    private const int MostIdleIcons = 100;

    // Gains on the field come in crowds, which would hide the fight that they come from.
    private const int MostFromField = 6;

    private readonly ObjectPool<Image> _icons;
    private readonly HashSet<Image> _flying = [];

    public FlyingBase() => _icons = new ObjectPool<Image>
    {
        OnCreate = CreateIcon,
        OnAfterRecycle = icon => icon.Active = false,
        OnDestroy = icon => icon.Destroy(),
        Capacity = MostIdleIcons,
    };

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
        icons = flyingOnUI ? icons : Math.Min(icons, MostFromField - _flying.Count);
        for (var index = 0; index < icons; index++)
        {
            var icon = _icons.Request();
            _flying.Add(icon);
            icon.Show(sprite);
            icon.SetParent(layer);
            icon.MoveToLast();
            icon.Overlay = flyingOnUI ? 1 : 0;
            icon.Active = true;
            Launch(icon, from, BurstPoint(from, index, upwards: !flyingOnUI), index, onLanded);
        }
    }

    private static Image CreateIcon()
    {
        var icon = WidgetBuilder.Create<Image>(CanvasRoot.Main);
        icon.Size = new Vector2(IconSize);
        icon.PassThrough = true;
        return icon;
    }

    // The pattern follows from the place, so that gains at one place burst alike.
    private static Vector2 BurstPoint(Vector2 from, int index, bool upwards)
    {
        var (sin, cos) = MathF.SinCos(MathF.Round(from.X / 10) + MathF.Round(from.Y / 10) + index * GoldenAngle);
        return from + new Vector2(cos, upwards ? -Math.Abs(sin) : sin) * BurstRadius * (0.55f + 0.15f * (index % 4));
    }

    private void Launch(Image icon, Vector2 from, Vector2 burst, int index, Action? onLanded)
    {
        var goal = Node.Position;
        var bend = new Vector2(burst.X + (burst.X - from.X) * 1.5f, float.Lerp(burst.Y, goal.Y, 0.35f));
        icon.Position = from;
        icon.SetScale(0.3f);
        new Sequence()
            .With(icon.TweenPosition(burst, BurstSeconds).WithEase(Ease.OutCubic))
            .With(icon.TweenScale(1, BurstSeconds).WithEase(Ease.OutBack))
            .Wait(RestSeconds + index * SecondsApart)
            .Then(icon.TweenCurve(bend, bend, goal, FlightSeconds).WithEase(Ease.InQuad))
            .OnComplete(() => Land(icon, onLanded)).Unscaled().OwnedBy(Scope);
    }

    private void Land(Image icon, Action? onLanded)
    {
        _flying.Remove(icon);
        _icons.Recycle(icon);
        Node.Bump(1.2f);
        UIManager.GetInstance().PlayOneShot(LandingSound);
        onLanded?.Invoke();
    }
}
