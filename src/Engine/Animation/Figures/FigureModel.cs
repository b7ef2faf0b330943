namespace Engine.Animation;

/// <summary>A drawing joined with the rig blocks that match it: the bones, clips and mounts that all figures of one name share.</summary>
public sealed class FigureModel
{
    private readonly Dictionary<string, FigureClip> _clips = [];
    private readonly Dictionary<string, BoundTrack[]> _overlays;
    private readonly Dictionary<string, (int Bone, Vector2 Point)> _mounts = [];

    public FigureModel(VectorDrawing drawing, IEnumerable<RigBlock> rigs)
    {
        Drawing = drawing;
        var blocks = RigBlock.For(drawing.Original, rigs);
        Scale = blocks.LastOrDefault(block => block.Scale != null)?.Scale ?? 1;
        Faces = blocks.LastOrDefault(block => block.Faces != null)?.Faces ?? Facing.Right;
        Lids = blocks.LastOrDefault(block => block.Lids != null)?.Lids ?? Color.White;
        var root = drawing.IndexOf("root");
        Foot = root >= 0 ? Bones[root].Pivot : drawing.Size * new Vector2(0.5f, 1);
        Extent = drawing.BoundsOf(0);
        _overlays = blocks.SelectMany(block => block.Overlays).GroupBy(clip => clip.Name).ToDictionary(same => same.Key, Bind);
        AddLooseBones(blocks);
        AddClips(blocks);
        AddMounts(blocks, Math.Max(root, 0));
    }

    public VectorDrawing Drawing { get; }

    public string Name => Drawing.Name;

    public IReadOnlyList<DrawingGroup> Bones => Drawing.Groups;

    /// <summary>Design pixels for each unit of the drawing.</summary>
    public float Scale { get; }

    public Facing Faces { get; }

    /// <summary>The tint that turns an eye squeezed flat into the line of a shut lid.</summary>
    public Color Lids { get; }

    /// <summary>The point of the drawing that stands on the figure's node.</summary>
    public Vector2 Foot { get; }

    /// <summary>What the figure covers at rest, in the drawing's units.</summary>
    public Rect Extent { get; }

    /// <summary>Width and height at rest, in design pixels.</summary>
    public Vector2 Size => Extent.Size * Scale;

    /// <summary>The room the figure needs at rest when its foot point is centred, in design pixels.</summary>
    public Vector2 StandingRoom => new Vector2(2 * Math.Max(Foot.X - Extent.X, Extent.MaxX - Foot.X), Extent.Height) * Scale;

    /// <summary>How far the figure reaches below its foot point, in design pixels.</summary>
    public float Overhang => (Extent.MaxY - Foot.Y) * Scale;

    public IEnumerable<FigureClip> Clips => _clips.Values.Distinct();

    internal SortedDictionary<int, RigBlock.LooseBones> LooseBones { get; } = [];

    public FigureClip? FindClip(string name) => _clips.GetValueOrDefault(name);

    internal BoundTrack[]? FindOverlay(string name) => _overlays.GetValueOrDefault(name);

    internal bool TryFindMount(string name, out (int Bone, Vector2 Point) mount) => _mounts.TryGetValue(name, out mount);

    /// <summary>Turns poses into matrices that move points of the drawing.</summary>
    internal void Solve(ReadOnlySpan<Pose> poses, Span<Matrix3x2> matrices)
    {
        var bones = Drawing.Groups;
        matrices[0] = Matrix3x2.Identity;
        for (var i = 1; i < bones.Length; i++)
        {
            matrices[i] = poses[i].About(bones[i].Pivot) * matrices[bones[i].Parent];
        }
    }

    private IEnumerable<int> Matching(string pattern) =>
        Enumerable.Range(1, Bones.Count - 1).Where(bone => RigBlock.Matches(pattern, Bones[bone].Name));

    private void AddLooseBones(List<RigBlock> blocks)
    {
        foreach (var loose in blocks.SelectMany(block => block.Loose))
        {
            foreach (var bone in Matching(loose.Bones))
            {
                LooseBones[bone] = loose;
            }
        }
    }

    private void AddClips(List<RigBlock> blocks)
    {
        foreach (var same in blocks.SelectMany(block => block.Clips).GroupBy(clip => clip.Name))
        {
            List<Clip> layers = [.. same];
            layers.RemoveRange(0, Math.Max(0, layers.FindLastIndex(clip => clip.StartsAfresh)));
            var events = layers.FindLast(clip => clip.Events.Count > 0)?.Events ?? [];
            _clips[same.Key] = new FigureClip(this, layers[^1], Bind(layers), events);
        }

        foreach ((var alias, var name) in blocks.SelectMany(block => block.Aliases))
        {
            if (FindClip(alias)?.Name != alias && FindClip(name) is { } clip)
            {
                _clips[alias] = clip;
            }
        }
    }

    /// <summary>Ties tracks to bones; of two tracks for the same channel of a bone the later one holds.</summary>
    private BoundTrack[] Bind(IEnumerable<Clip> layers)
    {
        Dictionary<(int, Channel), BoundTrack> bound = [];
        float mirror = Faces == Facing.Left ? -1 : 1;
        foreach (var track in layers.SelectMany(clip => clip.Tracks))
        {
            foreach (var bone in Matching(track.Target))
            {
                var swing = Bones[bone].Swing;
                bound[(bone, track.Channel)] = new BoundTrack(bone, track, track.Channel switch
                {
                    Channel.Turn => swing * mirror,
                    Channel.X => Math.Abs(swing) * mirror,
                    Channel.Y => Math.Abs(swing),
                    _ => 1,
                });
            }
        }

        return [.. bound.Values];
    }

    private void AddMounts(List<RigBlock> blocks, int root)
    {
        for (var bone = 1; bone < Bones.Count; bone++)
        {
            _mounts[Bones[bone].Name] = (bone, Bones[bone].Pivot);
        }

        _mounts["foot"] = (0, Foot);
        _mounts["top"] = (0, Foot with { Y = Extent.Y });
        _mounts["crown"] = (root, Foot with { Y = Extent.Y });
        _mounts["center"] = (root, Foot with { Y = Extent.Center.Y });
        foreach (var mount in blocks.SelectMany(block => block.Mounts))
        {
            foreach (var bone in Matching(mount.Bone))
            {
                _mounts[mount.Name] = (bone, mount.Point ?? Drawing.BoundsOf(bone).Center);
            }
        }
    }
}
