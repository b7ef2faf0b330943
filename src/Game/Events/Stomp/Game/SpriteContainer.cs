namespace Game.Events.Stomp;

/// <summary>One pooled sprite on the field of the stomp game, with its figure and effects. Places are in field units.</summary>
public sealed class SpriteContainer(MonsterStompServiceLogic game)
{
    private readonly List<EffectView> _effects = [];
    private Widget? _sprite;
    private FigureView? _figure;

    public bool Valid => _sprite != null;

    public float TimeScale { get; private set; } = 1;

    public Vector2 Position
    {
        get;
        set
        {
            field = value;
            _sprite?.LocalPosition = MonsterStompScene.ToPixels(value);
        }
    }

    public Facing Facing { set => _figure?.Facing = value; }

    public float Alpha { set => _sprite?.Alpha = value; }

    /// <summary>Shows a sprite of the template in a layer of the field.</summary>
    public void ProvideSprite(string name, Widget layer, Vector2 position, float size = 1)
    {
        RecycleSprite();
        if (game.Pool.ProvideGameObject(name) is not Widget sprite)
        {
            Log.Error($" >>>> Sprite[{name}] Load Error");
            return;
        }

        (_sprite, _figure) = (sprite, sprite.GetBelow<FigureView>(includeInactive: true));
        sprite.SetParent(layer);
        sprite.SetScale(size);
        sprite.CollectBelow(_effects, includeInactive: true);
        (Position, Alpha, sprite.Active) = (position, 1, true);
        _effects.ForEach(static effect => effect.Play());
        Follow();
    }

    public void RecycleSprite()
    {
        game.Pool.RecycleGameObject(_sprite);
        _effects.Clear();
        (_sprite, _figure) = (null, null);
    }

    /// <summary>Goes on with a clip that plays already.</summary>
    public void PlayAnimation(string name)
    {
        if (_figure != null && _figure.Motion != name)
        {
            _figure.Motion = name;
        }
    }

    public void Shake() => _sprite?.Refuse();

    /// <summary>Keeps figure and effects in step with the game's clock.</summary>
    public void Follow()
    {
        TimeScale = game.Pause ? 0 : game.TimeScale;
        _figure?.Actor.Speed = TimeScale;
        foreach (var effect in _effects)
        {
            effect.Emitter.Speed = TimeScale;
        }
    }
}
