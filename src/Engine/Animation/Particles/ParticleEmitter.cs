namespace Engine.Animation;

/// <summary>Plays a particle effect around its node, on the field or on the canvas; the particles move with the node.</summary>
public sealed class ParticleEmitter : Visual
{
    private double _time;
    private double _stopTime;
    private int _seed;

    public ParticleEmitter()
    {
    }

    /// <summary>Makes an emitter for an effect of the content; it waits for <see cref="Play"/>.</summary>
    public ParticleEmitter(string effect) => Load(effect);

    public ParticleEffect? Effect { get; set; }

    /// <summary>Raised when the last particle is gone.</summary>
    public Signal Finished { get; } = new();

    public bool IsPlaying { get; private set; }

    public bool Loops => Effect?.Loops ?? false;

    /// <summary>Seconds from the start until the last particle is gone, unless it loops.</summary>
    public float Duration => Effect?.Duration ?? 0;

    public float Speed { get; set; } = 1;

    /// <summary>Whether it runs on real time, whatever the game's time scale.</summary>
    public bool Unscaled { get; set; }

    /// <summary>Plays an effect once on a node of its own, which is destroyed afterwards.</summary>
    public static ParticleEmitter Spawn(string effect, Vector2 localPosition, Node? parent = null, float scale = 1)
    {
        var node = new Node(effect, parent) { LocalPosition = localPosition, LocalScale = new Vector2(scale) };
        var emitter = node.Add(new ParticleEmitter(effect));
        emitter.Finished.Add(node.Destroy);
        emitter.Play();
        return emitter;
    }

    /// <summary>Changes to another effect; a name that the content lacks is logged and shows nothing.</summary>
    public bool Load(string effect)
    {
        Effect = Effects.Find(effect);
        if (Effect is null)
        {
            Log.ErrorOnce($"There is no effect '{effect}'.");
        }

        return Effect is not null;
    }

    /// <summary>Starts from the beginning, or so many seconds into the effect.</summary>
    public void Play(float from = 0) => (IsPlaying, _time, _stopTime, _seed) = (true, from, double.MaxValue, Rng.Cosmetic.Next());

    /// <summary>Makes no more particles; those in the air live on unless cleared.</summary>
    public void Stop(bool clear = false)
    {
        _stopTime = Math.Min(_stopTime, _time);
        IsPlaying &= !clear;
    }

    public override void Draw(Painter painter)
    {
        if (!IsPlaying || Effect is null)
        {
            return;
        }

        using var shading = Shade(painter);
        var tint = Tint;
        for (var i = 0; i < Effect.Layers.Count; i++)
        {
            Effect.Layers[i].Draw(painter, _time, _stopTime, Effect.Loops, _seed + i * 1299709, tint);
        }
    }

    protected internal override void OnUpdate()
    {
        if (!IsPlaying)
        {
            return;
        }

        _time += (Unscaled ? Time.UnscaledDelta : Time.Delta) * Speed;
        if (_time - (Loops ? _stopTime : 0) < Duration)
        {
            return;
        }

        IsPlaying = false;
        Finished.Raise();
    }
}
