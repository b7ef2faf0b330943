/*
 * Runs one pooled raider as a stack of routines, of which only the top one moves. The caller sets
 * the start position, speed scale and ID and then calls Run, which pushes Escape to enter the
 * field and walk to an aim near the shelter. BeHit, BeDizziness and BeRepel push Die, Dizziness or
 * Repel on top; when a stun or a throw ends, the walk goes on from wherever the raider now stands.
 * Arrival and death both report to GameLogic, call Exit and hand the component back to the pool,
 * and recycling runs Clear.
 */
using System.Collections;

namespace Game.Events.Stomp;

/// <summary>A raider on its way to the shelter. It can be stunned and thrown back, and lies a moment once it is toppled.</summary>
public sealed class MonsterStompComponentEnemy : MonsterStompComponent
{
    public const float BodyRadius = 0.45f;

    private const float REPEL_TIME = 0.25f;
    private const float RepelShare = 0.75f;
    private const float SlideLength = 1.5f;
    private const float SlideSpeed = 6;
    private const float LyingSeconds = 2;

    // What a new routine sweeps away: a death everything, a stun a throw, a throw only another.
    private const int Life = 0;
    /// <summary>
    /// A stun pushed over a throw drops the throw, but a throw pushed over a stun leaves the stun
    /// below to go on afterwards. To give a raider both, stun it first and throw it second.
    /// </summary>
    private const int Stun = 1;
    private const int Throw = 2;

    private static readonly Vector2 UIOffset = new(0, 0.95f);

    private MonsterStompConfig.MonsterItem? _config;
    private MonsterStompUIWorldHealthBar? _ui;
    private SpriteContainer _sprite = null!;
    /// <summary>
    /// Sums up damage, not the number of hits. Hp is worked out from it: with 3 in the config, two
    /// hits of 2 give Max(0, 3 - 4) = 0.
    /// </summary>
    private int _beHitCount;

    public int ID { get; private set; }

    public float SpeedScale { get; set; } = 1;

    public Vector2 InitialPosition { get; set; }

    public Vector2 CurrentPosition => _sprite.Position;

    public int Hp => Math.Max(0, (_config?.Hp ?? 0) - _beHitCount);

    /// <summary>Not in the first two frames on the field, nor once it is toppled or has got in.</summary>
    public bool CanBeHit { get; private set; }

    public override void OnCreate()
    {
        base.OnCreate();
        _sprite = new SpriteContainer(GameLogic);
    }

    /// <summary>
    /// Must come before Run, since Escape reads the config. It also wipes the damage left from an
    /// earlier use of this pooled component.
    /// </summary>
    public void SetID(int id)
    {
        (ID, _beHitCount, _config) = (id, 0, Rows<MonsterStompConfig.MonsterItem>.Find(id));
        if (_config == null)
        {
            DebugLog.Error($" >>>> purchase_event_tread_monster ID[{id}] 不存在");
        }
    }

    /// <summary>From now on the field is not clean, although the raider can only be hit once it walks.</summary>
    public void Run()
    {
        GameLogic.RegisterEnemy(this);
        Coroutines.PushWithClean(Escape(), Life);
    }

    public void BeHit(Vector2 position, int value)
    {
        if (!CanBeHit)
        {
            return;
        }

        _beHitCount += Math.Max(0, value);
        _ui?.SetPoint(Hp);
        if (Hp > 0)
        {
            GameLogic.PlayEffect("MonsterStompHit", CurrentPosition, "punch-medium");
            return;
        }

        // Die does not start until the next update, so the flag drops here to stop another hit in
        // the same frame from pushing a second death.
        CanBeHit = false;
        Coroutines.Push(Die(position), Life);
    }

    public void BeRepel(float size) => Coroutines.Push(Repel(size), Throw);

    public void BeDizziness(float time) => Coroutines.Push(Dizziness(time), Stun);

    /// <summary>
    /// The bar is forgotten once it is returned, so that the next use of this component cannot
    /// write to a bar that may serve another raider.
    /// </summary>
    protected override void Clear()
    {
        Exit();
        base.Clear();
        _sprite.RecycleSprite();
        Pool.RecycleGameObject(_ui);
        _ui = null;
    }

    private void Exit()
    {
        CanBeHit = false;
        GameLogic.UnregisterEnemy(this);
    }

    private IEnumerator Escape()
    {
        if (_config == null)
        {
            DebugLog.Error($" >>>> MonsterStompComponentEnemy [{ID}] Config 异常");
        }

        if (_config == null || Hp == 0)
        {
            Pool.RecycleComponent(this);
            yield break;
        }

        // The aim is drawn once per run and kept, so a raider that was thrown back heads for the
        // same spot again.
        var shelter = GameLogic.Shelter;
        var target = GetShelterPosition(shelter);
        Enter();
        yield return null;
        yield return null;
        while (true)
        {
            CanBeHit = true;
            _sprite.PlayAnimation(GameLogic.Lose ? "cheer" : "walk");
            // Gaming holds back only the walk. The animation above is still chosen on each step,
            // which lets the raiders cheer once the game is lost.
            if (GameLogic.Gaming && Walk(target, _config.Speed * SpeedScale, reverse: false, shelter.ArrivedRadius))
            {
                GameLogic.Miss();
                Exit();
                GameLogic.PlayEffect("MonsterStompEntrance", target);
                Pool.RecycleComponent(this);
                yield break;
            }

            Follow();
            yield return null;
        }
    }

    private void Enter()
    {
        GameLogic.PlayEffect("MonsterStompEntrance", InitialPosition);
        _sprite.ProvideSprite(_config!.Mod, GameLogic.Scene.Standing, InitialPosition, _config.Size);
        _sprite.PlayAnimation("walk");
        _ui = Pool.ProvideGameObject(nameof(MonsterStompUIWorldHealthBar)) as MonsterStompUIWorldHealthBar;
        _ui?.SetParent(GameLogic.Scene.Labels);
        _ui?.Active = true;
        _ui?.SetPoint(Hp);
        Follow();
    }

    // It lies there after its slide, and fades during the last second.
    private IEnumerator Die(Vector2 position)
    {
        GameLogic.Kill();
        // Leaves the list of enemies before the slide, so a body that is still sliding or lying no
        // longer counts as a raider on the field.
        Exit();
        GameLogic.PlayEffect("MonsterStompTopple", CurrentPosition, "foe-pop");
        var target = CurrentPosition + (Away(position) * SlideLength);
        yield return null;
        _sprite.PlayAnimation("die");
        while (!Walk(target, SlideSpeed, reverse: true))
        {
            Follow();
            yield return null;
        }

        for (var rest = LyingSeconds; rest > 0; rest -= GameLogic.TimeDelta)
        {
            // Alpha stays at 1 while more than a second is left, then equals the rest: 1.5 seconds
            // give 1, 0.4 seconds give 0.4.
            _sprite.Alpha = Math.Min(1, rest);
            Follow();
            yield return null;
        }

        Pool.RecycleComponent(this);
    }

    private IEnumerator Repel(float size)
    {
        var shelter = GameLogic.Shelter.Position;
        // The closer to the shelter, the longer the throw: with size 5 at distance 3 it is (2 + 1)
        // * 0.75 = 2.25 units at speed 9. Beyond the size it is still 0.75, so the speed is never
        // zero.
        var length = (Math.Max(0, size - Vector2.Distance(CurrentPosition, shelter)) + 1) * RepelShare;
        var target = CurrentPosition + (Away(shelter) * length);
        yield return null;
        while (!Walk(target, length / REPEL_TIME, reverse: true))
        {
            _sprite.PlayAnimation("die");
            Follow();
            yield return null;
        }
    }

    private IEnumerator Dizziness(float time)
    {
        for (; time > 0; time -= GameLogic.TimeDelta)
        {
            _sprite.PlayAnimation("stun");
            Follow();
            yield return null;
        }
    }

    private static Vector2 GetShelterPosition(MonsterStompComponentShelter shelter) =>
        shelter.Position + MonsterStompUtils.Around(Rng.Range(0, shelter.TargetRadius), Rng.Range(0, 360));

    /// <summary>
    /// Normalizing a zero vector gives NaN, so a raider standing exactly on the point gets no
    /// direction and stays where it is.
    /// </summary>
    private Vector2 Away(Vector2 from) => CurrentPosition == from ? Vector2.Zero : Vector2.Normalize(CurrentPosition - from);

    private bool Walk(Vector2 target, float speed, bool reverse, float deviation = 0.01f) =>
        MonsterStompUtils.MoveStep(_sprite, target, speed, GameLogic.TimeDelta, reverse, deviation);

    private void Follow()
    {
        _sprite.Follow();
        _ui?.LocalPosition = MonsterStompScene.ToPixels(CurrentPosition + (UIOffset * (_config?.Size ?? 1)));
    }
}
