namespace Engine.Animation;

/// <summary>A cut-out figure that stands on its node and plays clips, on the field or on the canvas.</summary>
public sealed partial class Figure : Visual
{
    public const string DefaultSkin = "default";

    private const string IdleClip = "idle";
    private const float BlendSeconds = 0.09f;

    private readonly Playhead _playhead;
    private BoneState[] _bones = [];
    private Pose[] _poses = [];
    private FigureClip? _clip;
    private FigureClip? _previousClip;
    private float _previousPhase;
    private float _blend = 1;
    private double _clock = Rng.Cosmetic.NextSingle() * 60;
    private bool _isPosed;
    private BoundTrack[]? _skinOverlay;
    private VectorDrawing? _skinDrawing;

    public Figure() => _playhead = new Playhead(Event.Raise);

    /// <summary>Makes a figure from the name of its drawing, such as "hero-rumbo", and starts its idle clip.</summary>
    public Figure(string name) : this() => Load(name);

    /// <summary>Raised with the text of each event that the playing clip passes, such as "strike" or "step".</summary>
    public Signal<string> Event { get; } = new();

    /// <summary>Raised with the name of a clip that has played to its end and does not loop.</summary>
    public Signal<string> Finished { get; } = new();

    public FigureModel? Model { get; private set; }

    /// <summary>The name last given to <see cref="Play"/>, also once that clip has ended.</summary>
    public string? ClipName { get; private set; }

    public bool IsPlaying => _playhead.IsPlaying;

    public bool Loop
    {
        get => _playhead.Loop;
        set => _playhead.Loop = value;
    }

    /// <summary>A factor on time; 0 freezes the figure.</summary>
    public float Speed { get; set; } = 1;

    /// <summary>The side it looks to before the node's scale is applied; unset, as it was drawn.</summary>
    public Facing? Facing { get; set; }

    public string Skin { get; private set; } = DefaultSkin;

    /// <summary>Width and height at rest, in art pixels.</summary>
    public Vector2 Size => Model?.Size ?? Vector2.Zero;

    /// <summary>Becomes another figure, idling; a name without a drawing is logged and shows nothing.</summary>
    public bool Load(string name)
    {
        Model = Figures.Find(name);
        if (Model is null)
        {
            Log.ErrorOnce($"There is no figure '{name}'.");
        }

        _bones = [.. (Model?.Bones ?? []).Select(bone => new BoneState(!bone.Hidden, Tinted: true))];
        _poses = new Pose[_bones.Length];
        _matrices = new Matrix3x2[_bones.Length];
        (_clip, _previousClip, ClipName, IsSplit) = (null, null, null, false);
        _playhead.Stop();
        SetSkin(DefaultSkin);
        Play(IdleClip);
        return Model is not null;
    }

    public bool HasClip(string name) => Model?.FindClip(name) is not null;

    /// <summary>The length of a clip in seconds, at speed 1.</summary>
    public float ClipLength(string name, float fallback = 0) => Model?.FindClip(name)?.Length ?? fallback;

    /// <summary>Seconds from the start of a clip to its first event of that text, at speed 1.</summary>
    public float EventTime(string clipName, string text, float fallback = 0) =>
        Model?.FindClip(clipName) is { } clip && clip.Events.FindIndex(it => it.Text == text) is >= 0 and var index
            ? clip.Events[index].Phase * clip.Length
            : fallback;

    /// <summary>Blends into a clip from its start; a loop that plays already goes on. False if the figure has no such clip.</summary>
    public bool Play(string name, bool? loop = null)
    {
        if (Model?.FindClip(name) is not { } clip)
        {
            return false;
        }

        (ClipName, Loop) = (name, loop ?? clip.Loops);
        if (clip == _clip && Loop && IsPlaying)
        {
            return true;
        }

        (_previousClip, _previousPhase, _blend) = (_clip, _playhead.Phase, _clip is null ? 1 : 0);
        (_clip, _isPosed) = (clip, false);

        // No two figures breathe or march in step.
        _playhead.Start(clip.Length, clip.Events, Loop && clip.Loops ? Rng.Cosmetic.NextSingle() : 0);
        return true;
    }

    /// <summary>Jumps to a time in the current clip, without blending and without raising the events before it.</summary>
    public void Seek(float seconds)
    {
        if (_clip is not null)
        {
            _playhead.Start(_clip.Length, _clip.Events, Math.Clamp(seconds / _clip.Length, 0, 1));
        }

        (_blend, _isPosed) = (1, false);
    }

    public bool HasSkin(string name) => name == DefaultSkin || Model?.FindOverlay(name) is not null || FindRecolouring(name) is not null;

    /// <summary>Shows a skin: an overlay of the rig, such as "hit", or a recoloured copy of the drawing named "figure-skin".</summary>
    public bool SetSkin(string name)
    {
        if (!HasSkin(name))
        {
            return false;
        }

        (Skin, _skinOverlay, _isPosed) = (name, Model?.FindOverlay(name), false);
        _skinDrawing = name == DefaultSkin || _skinOverlay is not null ? null : FindRecolouring(name);
        return true;
    }

    /// <summary>Shows or hides a bone with its children, such as a house's "cracks".</summary>
    public void SetVisible(string bone, bool visible)
    {
        if (Model?.Drawing.IndexOf(bone) is int index and > 0)
        {
            (_bones[index].Visible, _isPosed) = (visible, false);
        }
    }

    /// <summary>Exempts the bones matching a pattern from the tint, as "lit-*" does for windows at night.</summary>
    public void KeepColors(string pattern)
    {
        for (var i = 1; i < _bones.Length; i++)
        {
            _bones[i].Tinted &= !RigBlock.Matches(pattern, Model!.Bones[i].Name);
        }
    }

    protected internal override void OnUpdate()
    {
        // A faster battle must not make the figures of a menu fidget.
        var seconds = (Node.OnCanvas ? Time.UnscaledDelta : Time.Delta) * Speed;
        if (seconds > 0)
        {
            _clock += seconds;
            _blend = Math.Min(1, _blend + seconds / BlendSeconds);
            _isPosed = false;
        }

        if (_playhead.Advance(seconds))
        {
            Finished.Raise(ClipName!);
        }

        MoveFollowers();
    }

    private VectorDrawing? FindRecolouring(string skin) =>
        Art.FindDrawing($"{Model?.Name}-{skin}") is { } copy && copy.Original == Model?.Drawing.Original ? copy : null;

    private record struct BoneState(bool Visible, bool Tinted);
}
