/*
 * Models a raider as plain state, without sprite or routines, that its owner moves by calling
 * Update. Each call does one thing, in fixed order: finish a push, lie toppled, sit out a stun, or
 * walk. BeHit and BeRepel start a push and BeDizziness sets the stun, which therefore waits until
 * the push is over. IsGone turns true on arrival or after the lying time.
 */
namespace Game.Events.Stomp;

/// <summary>A raider on its way to the shelter. It can be stunned and thrown back, and lies a moment once it is toppled.</summary>
public sealed class MonsterStompEnemy(MonsterStompConfig.MonsterItem config, Vector2 start, float speedScale)
{
    public const float BodyRadius = 0.45f;

    private const float TargetRadius = 1.2f;
    private const float ArrivedRadius = 1.4f;
    private const float SlideLength = 1.5f;
    private const float SlideSpeed = 6;
    private const float LyingSeconds = 2;
    private const float RepelSeconds = 0.25f;
    private const float RepelShare = 0.75f;

    private readonly Vector2 _target = MonsterStompSpawnPoint.Around(Rng.Range(0, TargetRadius), Rng.Range(0, 360));
    private Vector2 _pushedTo;
    private float _pushSpeed;
    private float _dizzySeconds;

    public MonsterStompConfig.MonsterItem Config => config;

    public Vector2 Position { get; private set; } = start;

    public int Hp { get; private set; } = config.Hp;

    public bool CanBeHit => Hp > 0 && !HasArrived;

    public bool IsDizzy => _dizzySeconds > 0;

    public bool HasArrived { get; private set; }

    /// <summary>
    /// Runs down only after the slide has ended, since a push comes first in Update.
    /// </summary>
    public float SecondsLeftLying { get; private set; } = LyingSeconds;

    public bool IsGone => HasArrived || SecondsLeftLying <= 0;

    public void BeHit(Vector2 from, int damage)
    {
        Hp = Math.Max(0, Hp - Math.Max(0, damage));
        if (Hp == 0)
        {
            Push(Position - from, SlideLength, SlideSpeed);
        }
    }

    public void BeDizziness(float seconds) => _dizzySeconds = seconds;

    public void BeRepel(float radius)
    {
        // The shelter is the origin, so Position gives both the distance and the direction. Radius
        // 4 at distance 2 gives (2 + 1) * 0.75 = 2.25 units within 0.25 seconds.
        var length = (Math.Max(0, radius - Position.Length()) + 1) * RepelShare;
        Push(Position, length, length / RepelSeconds);
    }

    public void Update(float seconds, bool mayWalk)
    {
        if (_pushSpeed > 0)
        {
            MoveStep(_pushedTo, _pushSpeed * seconds);
            // The exact comparison works because MoveStep sets Position to the target itself once
            // it is within one step.
            _pushSpeed = Position == _pushedTo ? 0 : _pushSpeed;
        }
        else if (Hp == 0)
        {
            SecondsLeftLying -= seconds;
        }
        else if (IsDizzy)
        {
            _dizzySeconds -= seconds;
        }
        else if (mayWalk)
        {
            MoveStep(_target, config.Speed * speedScale * seconds);
            // Measured to this raider's own aim, not to the middle of the shelter.
            HasArrived = Vector2.Distance(Position, _target) < ArrivedRadius;
        }
    }

    /// <summary>
    /// A zero direction cannot be normalized, so the target is then the present position and the
    /// push ends at the next Update.
    /// </summary>
    private void Push(Vector2 away, float length, float speed) =>
        (_pushedTo, _pushSpeed) = (away == Vector2.Zero ? Position : Position + (Vector2.Normalize(away) * length), speed);

    private void MoveStep(Vector2 to, float step) =>
        Position = Vector2.Distance(Position, to) <= step ? to : Position + (Vector2.Normalize(to - Position) * step);
}
