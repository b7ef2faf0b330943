namespace Engine.Animation;

/// <summary>A cut-out figure that stands on its node and plays clips, on the field or on the canvas.</summary>
public sealed class Figure : Visual
{
    public const string DefaultSkin = "default";

    private const string IdleClip = "idle";
    private const string AlwaysOverlay = "always";
    private const float BlendSeconds = 0.09f;
    private const float ShutBelow = 0.28f;
    private const float ThinnestLid = 0.15f;

    private readonly Playhead _playhead;
    private readonly List<(Node Node, string Mount)> _followers = [];
    private BoneState[] _bones = [];
    private Pose[] _poses = [];
    private Matrix3x2[] _matrices = [];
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

    /// <summary>Whether the part made by <see cref="Split"/> draws itself; otherwise the figure is drawn in one.</summary>
    public bool IsSplit { get; set; }

    /// <summary>Width and height at rest, in art pixels.</summary>
    public Vector2 Size => Model?.Size ?? Vector2.Zero;

    internal int SplitPiece { get; private set; }

    private Matrix3x2 DrawingToArt => Matrix3x2.CreateTranslation(-Model!.Foot)
        * Matrix3x2.CreateScale((Facing ?? Model.Faces) == Model.Faces ? Model.Scale : -Model.Scale, Model.Scale);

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

    public bool HasMount(string name) => Model?.TryFindMount(name, out _) ?? false;

    /// <summary>Where a mount or a bone's pivot is just now, in world units or canvas pixels; the node's place if there is none.</summary>
    public Vector2 MountPosition(string name) => Node.ToWorld(LocalMount(name, out _));

    /// <summary>A new child node that moves and turns with a mount or bone, for other art to ride on.</summary>
    public Node Follow(string mount)
    {
        var follower = new Node(mount, Node);
        _followers.Add((follower, mount));
        MoveFollowers();
        return follower;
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

    /// <summary>Hands a bone and all that is drawn after it to a second visual, so that something else can be sorted in between.</summary>
    public Visual Split(string firstFrontBone)
    {
        var bone = Model?.Drawing.IndexOf(firstFrontBone) ?? -1;
        SplitPiece = Model?.Drawing.Pieces.TakeWhile(piece => bone < 0 || piece.Group < bone).Count() ?? 0;
        IsSplit = true;
        return Node.Add(new FigureFront(this) { SortingLayer = SortingLayer, Order = Order + 2, SortsByFoot = SortsByFoot });
    }

    public override void Draw(Painter painter) => DrawPieces(painter, 0, IsSplit ? SplitPiece : int.MaxValue);

    internal void DrawPieces(Painter painter, int first, int end)
    {
        if (Model is null)
        {
            return;
        }

        using var shading = Shade(painter);
        EnsurePosed();
        var drawing = _skinDrawing ?? Model.Drawing;
        var color = Tint;
        var toScreen = DrawingToArt * painter.Transform;
        for (var i = first; i < Math.Min(end, drawing.Pieces.Length); i++)
        {
            var bone = drawing.Pieces[i].Group;
            var pose = _poses[bone];
            var squint = Matrix3x2.CreateScale(1, Math.Max(pose.Squint, ThinnestLid), drawing.Groups[bone].Pivot);
            painter.Transform = (pose.Squint == 1 ? _matrices[bone] : squint * _matrices[bone]) * toScreen;
            var tint = (pose.Squint < ShutBelow ? Model.Lids : _bones[bone].Tinted ? color : Color.White).WithAlpha(color.A * pose.Alpha);
            if (tint.A > 0)
            {
                painter.Draw(drawing.PieceSprites[i], new Rect(Vector2.Zero, drawing.Size), tint);
            }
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

    private Vector2 LocalMount(string name, out float turn)
    {
        turn = 0;
        if (Model is null || !Model.TryFindMount(name, out var mount))
        {
            return Vector2.Zero;
        }

        EnsurePosed();
        var matrix = _matrices[mount.Bone] * DrawingToArt;
        turn = float.RadiansToDegrees(MathF.Atan2(-matrix.M21, matrix.M22)) * (Node.OnCanvas ? 1 : -1);
        return ArtToLocal(Vector2.Transform(mount.Point, matrix));
    }

    private void MoveFollowers()
    {
        _followers.RemoveAll(static follower => follower.Node.IsDestroyed);
        foreach (var (node, mount) in _followers)
        {
            node.LocalPosition = LocalMount(mount, out var turn);
            node.LocalRotation = turn;
        }
    }

    // Poses are worked out only when drawn or asked for, so figures cost next to nothing in a game that runs unseen.
    private void EnsurePosed()
    {
        if (_isPosed)
        {
            return;
        }

        _isPosed = true;
        SampleClips();
        ApplyOverlay(Model!.FindOverlay(AlwaysOverlay));
        ApplyOverlay(_skinOverlay);
        for (var i = 1; i < _poses.Length; i++)
        {
            _poses[i].Alpha *= _bones[i].Visible ? _poses[Model.Bones[i].Parent].Alpha : 0;
        }

        Model.Solve(_poses, _matrices);
    }

    private void SampleClips()
    {
        Array.Fill(_poses, Pose.Rest);
        _clip?.Sample(_playhead.Phase, _poses);
        if (_blend >= 1 || _previousClip is null)
        {
            return;
        }

        Span<Pose> previous = stackalloc Pose[_poses.Length];
        _previousClip.Sample(_previousPhase, previous);
        for (var i = 0; i < _poses.Length; i++)
        {
            _poses[i] = Pose.Lerp(previous[i], _poses[i], _blend);
        }
    }

    private void ApplyOverlay(BoundTrack[]? tracks)
    {
        foreach (var track in tracks ?? [])
        {
            track.Apply((float)(_clock % 3600), _poses);
        }
    }

    private record struct BoneState(bool Visible, bool Tinted);
}
