namespace Game.Battle;

/// <summary>One pooled copy of an effect. A second effect of the name with "-ground" added plays along, below the figures.</summary>
public sealed class EffectEntity
{
    private const string Layer = "Effect";
    private const string GroundSuffix = "-ground";

    private readonly ParticleEmitter[] _emitters = [];
    private double _startTime = Time.RealTime;

    /// <summary>Without an effect of that name the entity shows nothing and ends at the next check.</summary>
    public EffectEntity(string name)
    {
        this.name = name;
        if (Effects.Find(name) is not { } effect)
        {
            DebugLog.Error($" {name} EffectEntity Transform Is Null!");
            return;
        }

        transform = new Node(name);
        loop = effect.Loops;
        _emitters = Effects.Find(name + GroundSuffix) is { } ground
            ? [AddEmitter(effect, Layer), AddEmitter(ground, GraphicManager.ShadowLayer)]
            : [AddEmitter(effect, Layer)];
        lifeTime = loop ? 0 : _emitters.Max(emitter => emitter.Duration);
    }

    public string name { get; }

    public Node? transform { get; }

    /// <summary>A looping effect never ends by itself.</summary>
    public bool loop { get; }

    /// <summary>In real seconds, whatever the game's speed.</summary>
    public float lifeTime { get; }

    public bool inPool { get; internal set; }

    public bool IsDestroyed => transform is { IsDestroyed: true };

    public bool LifeEnd(double now) => !loop && lifeTime <= now - _startTime;

    public void SetWorldPosition(Vector2 position) => transform?.Position = position;

    public void SetLocalPosition(Vector2 position) => transform?.LocalPosition = position;

    public void SetParent(Node? parent) => transform?.SetParent(parent);

    public void SetActive(bool value) => transform?.Active = value;

    public void Play(bool force)
    {
        foreach (var emitter in _emitters)
        {
            if (force || !emitter.IsPlaying)
            {
                emitter.Play();
            }
        }
    }

    public void Stop()
    {
        foreach (var emitter in _emitters)
        {
            emitter.Stop(clear: true);
        }
    }

    /// <summary>Destroys the copy for good.</summary>
    public void Release() => transform?.DestroyNow();

    internal void Reset()
    {
        _startTime = Time.RealTime;
        transform?.SetParent(null);
        transform?.SetScale(1);
        transform?.LocalRotation = 0;
    }

    private ParticleEmitter AddEmitter(ParticleEffect effect, string layer) =>
        transform!.Add(new ParticleEmitter { Effect = effect, SortingLayer = layer, Unscaled = !loop });
}
