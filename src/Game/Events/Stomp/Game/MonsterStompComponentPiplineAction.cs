using System.Collections;

namespace Game.Events.Stomp;

/// <summary>A passing effect on the field that can do something after a moment; it may also be a mere delay.</summary>
public sealed class MonsterStompComponentPiplineAction : MonsterStompComponent
{
    private SpriteContainer _sprite = null!;

    /// <summary>The template of the effect; empty for none.</summary>
    public string PrefabAsset { get; set; } = "";

    public Vector2 Position { get; set; }

    /// <summary>The life of the effect in seconds of game time.</summary>
    public float AnimationTime { get; set; } = 2;

    /// <summary>The seconds until the action.</summary>
    public float ActionWait { get; set; }

    public Action? Action { get; set; }

    public override void OnCreate()
    {
        base.OnCreate();
        _sprite = new SpriteContainer(GameLogic);
    }

    public void Run() => Coroutines.PushWithClean(Pipline(), 0);

    protected override void Clear()
    {
        base.Clear();
        _sprite.RecycleSprite();
        (PrefabAsset, AnimationTime, ActionWait, Action) = ("", 2, 0, null);
    }

    private IEnumerator Pipline()
    {
        if (PrefabAsset != "")
        {
            _sprite.ProvideSprite(PrefabAsset, GameLogic.Scene.Effects, Position);
        }

        yield return null;
        for (var wait = ActionWait; wait > 0; wait -= GameLogic.TimeDelta)
        {
            _sprite.Follow();
            yield return null;
        }

        Action?.Invoke();
        for (var rest = AnimationTime - ActionWait; rest > 0; rest -= GameLogic.TimeDelta)
        {
            _sprite.Follow();
            yield return null;
        }

        Pool.RecycleComponent(this);
    }
}
