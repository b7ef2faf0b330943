namespace Engine.Animation;

/// <summary>Plays clips on its node ("." in a track) and the nodes below it, relative to how they stood when first animated.</summary>
public sealed class ClipPlayer : Component
{
    private readonly Playhead _playhead;
    private readonly Dictionary<Node, Placement> _resting = [];
    private readonly List<(Node Node, Track[] Tracks)> _targets = [];
    private Clip? _clip;

    public ClipPlayer() => _playhead = new Playhead(Event.Raise);

    /// <summary>Raised with the text of each event that the playing clip passes.</summary>
    public Signal<string> Event { get; } = new();

    /// <summary>Raised with the name of a clip that has played to its end and does not loop.</summary>
    public Signal<string> Finished { get; } = new();

    /// <summary>What <see cref="Play(string)"/> plays when given no name.</summary>
    public string DefaultClip { get; set; } = "";

    public bool IsPlaying => _playhead.IsPlaying;

    /// <summary>How far the clip has come, at speed 1.</summary>
    public float Seconds => _playhead.Phase * (_clip?.Length ?? 0);

    public float Speed { get; set; } = 1;

    /// <summary>Whether clips run on real time, whatever the game's time scale.</summary>
    public bool Unscaled { get; set; }

    public static float ClipLength(string name, float fallback = 0) => Effects.FindClip(name)?.Length ?? fallback;

    /// <summary>Starts a clip of the content and shows its first pose at once; false if there is none of that name.</summary>
    public bool Play(string? name = null)
    {
        if (Effects.FindClip(name ?? DefaultClip) is not { } clip)
        {
            return false;
        }

        Play(clip);
        return true;
    }

    public void Play(Clip clip)
    {
        Stop();
        _clip = clip;
        foreach (var tracks in clip.Tracks.GroupBy(track => track.Target))
        {
            if ((tracks.Key == "." ? Node : Node.Find(tracks.Key) ?? Node.Search(tracks.Key)) is not { } node)
            {
                continue;
            }

            _resting.TryAdd(node, new Placement(node.LocalPosition, node.LocalRotation, node.LocalScale, node.Alpha));
            _targets.Add((node, [.. tracks]));
        }

        _playhead.Loop = clip.Ending == ClipEnding.Loop;
        _playhead.Start(clip.Length, clip.Events);
        Apply(0);
    }

    /// <summary>Jumps to a time in the playing clip, without raising the events before it.</summary>
    public void Seek(float seconds)
    {
        if (_clip is not null)
        {
            _playhead.Start(_clip.Length, _clip.Events, Math.Clamp(seconds / _clip.Length, 0, 1));
            Apply(Seconds);
        }
    }

    /// <summary>Ends the clip without its remaining events, and puts what it moved back to rest.</summary>
    public void Stop()
    {
        _playhead.Stop();
        Apply(null);
        _targets.Clear();
        _resting.Clear();
    }

    protected internal override void OnUpdate()
    {
        if (!IsPlaying)
        {
            return;
        }

        var ended = _playhead.Advance((Unscaled ? Time.UnscaledDelta : Time.Delta) * Speed);
        Apply(Seconds);
        if (!ended)
        {
            return;
        }

        if (_clip!.Ending == ClipEnding.Rest)
        {
            Stop();
        }

        Finished.Raise(_clip.Name);
    }

    /// <summary>Writes only the channels that have tracks, so that tweens may move the others; no time means rest.</summary>
    private void Apply(float? time)
    {
        for (var i = 0; i < _targets.Count; i++)
        {
            var (node, tracks) = _targets[i];
            var (rest, pose) = (_resting[node], Pose.Rest);
            foreach (var track in tracks)
            {
                if (time is { } seconds && track.Channel == Channel.Active)
                {
                    node.Active = track.Evaluate(seconds) > 0;
                }
                else if (time is not null)
                {
                    pose.Apply(track.Channel, track.Evaluate(time.Value));
                }
            }

            foreach (var track in tracks)
            {
                Write(node, track.Channel, rest, pose);
            }
        }
    }

    private static void Write(Node node, Channel channel, in Placement rest, in Pose pose)
    {
        var units = node.OnCanvas ? Vector2.One : new Vector2(1, -1) / Visual.PixelsPerUnit;
        switch (channel)
        {
            case Channel.X or Channel.Y:
                node.LocalPosition = rest.Position + pose.Shift * units;
                break;
            case Channel.Turn:
                node.LocalRotation = rest.Rotation + pose.Turn * Math.Sign(units.Y);
                break;
            case Channel.Sx or Channel.Sy or Channel.Scale:
                node.LocalScale = rest.Scale * pose.Scale;
                break;
            case Channel.Alpha:
                node.Alpha = rest.Alpha * pose.Alpha;
                break;
        }
    }

    private readonly record struct Placement(Vector2 Position, float Rotation, Vector2 Scale, float Alpha);
}
