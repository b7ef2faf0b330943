namespace Game.UI;

/// <summary>
/// The marker that something is ready. Markers form a tree: features write the leaves, and a parent is lit when a child is,
/// with the red dot if any lit child shows one and else with the video icon.
/// </summary>
public sealed class RedpointNode : Widget
{
    private const float PulseEvery = 3;
    private const float PulseSeconds = 0.4f;

    private readonly List<RedpointNode> _children = [];
    private RedpointNode? _parent;
    private Action? _check;
    private float _sinceCheck;

    public enum ePointType
    {
        Redpoint,
        VideoIcon,
    }

    public ePointType PointType
    {
        get;
        set
        {
            field = value;
            ShowState();
        }
    }

    /// <summary>Whether the marker is lit; writing it refreshes every marker above.</summary>
    public bool ActiveValue
    {
        get;
        set
        {
            field = value;
            Active = true;
            ShowState();
            _parent?.Refresh();
        }
    }

    private RedpointNodeComponents Parts => field ??= RedpointNodeComponents.Bind(this);

    /// <summary>The red dot for what is ready, the video icon where no more than a video waits, or null.</summary>
    public static ePointType? PointFor(bool isReady, bool hasVideo = false) =>
        isReady ? ePointType.Redpoint : hasVideo ? ePointType.VideoIcon : null;

    public static void Bind(RedpointNode? parent, params IEnumerable<RedpointNode?> children)
    {
        foreach (var child in parent == null ? [] : children.OfType<RedpointNode>())
        {
            child._parent = parent;
            if (!parent!._children.Contains(child))
            {
                parent._children.Add(child);
            }
        }
    }

    public static void Unbind(RedpointNode? parent, params IEnumerable<RedpointNode?> children)
    {
        foreach (var child in parent == null ? [] : children.OfType<RedpointNode>())
        {
            parent!._children.Remove(child);
            child._parent = null;
        }
    }

    /// <summary>Lights the marker with the kind that fits what waits, or puts it out; see <see cref="PointFor"/>.</summary>
    public void Show(ePointType? point)
    {
        PointType = point ?? PointType;
        ActiveValue = point != null;
    }

    /// <summary>Lights the marker by a condition, now and once a second while it is on screen.</summary>
    public void Watch(Func<bool> condition) => CheckAlways(() => ActiveValue = condition());

    /// <summary>The same with the kind of marker that fits what waits.</summary>
    public void Watch(Func<ePointType?> point) => CheckAlways(() => Show(point()));

    /// <summary>Takes the state from the children; a leaf keeps what was written to it.</summary>
    public void Refresh()
    {
        if (_children.Count == 0)
        {
            return;
        }

        _children.RemoveAll(static child => child.IsDestroyed);
        var anyRed = _children.Exists(static child => child is { ActiveValue: true, PointType: ePointType.Redpoint });
        PointType = anyRed ? ePointType.Redpoint : ePointType.VideoIcon;
        ActiveValue = _children.Exists(static child => child.ActiveValue);
    }

    protected override void OnActiveInTreeChanged() => _sinceCheck = 1;

    protected override void Tick(float seconds)
    {
        _sinceCheck += seconds;
        if (_sinceCheck >= 1)
        {
            Check();
        }

        // All markers pulse together, which is calmer than each on its own beat.
        var phase = (float)(Time.RealTime % PulseEvery) / PulseSeconds;
        SetScale(ActiveValue && phase < 1 ? 1 + 0.2f * MathF.Sin(phase * MathF.PI) : 1);
    }

    private void CheckAlways(Action check)
    {
        _check = check;
        Check();
    }

    private void Check()
    {
        _sinceCheck = 0;
        _check?.Invoke();
    }

    private void ShowState()
    {
        Parts.Dot.Active = ActiveValue && PointType == ePointType.Redpoint;
        Parts.Video.Active = ActiveValue && PointType == ePointType.VideoIcon;
    }
}
