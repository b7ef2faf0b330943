/// <summary>What moves a unit's picture away from where the unit stands: lunges, flinches, hops and the fall of the beaten.</summary>
/// <remarks>It works in the look's own space, where the unit faces left.</remarks>
public sealed class UnitMotion(UnitBuild build, Node stand, Node body, Node? shadow)
{
    private const float Gravity = 50;
    private const float LungeHold = 0.1f;
    private const float LungeReturn = 0.28f;
    private const float FlinchSeconds = 0.16f;
    private const float FlinchPause = 0.4f;
    private const float ThrowSeconds = 0.85f;
    private const float FlyerSinking = 0.3f;

    private readonly Vector2 _rest = body.LocalPosition;
    private float _frozenFor;
    private (Vector2 Way, float Seconds) _lunge;
    private float _sinceLunge = float.MaxValue;
    private float _push;
    private float _sinceFlinch = float.MaxValue;
    private Vector2 _flight;
    private Vector2 _velocity;
    private float _gravity;
    private float _spin;
    private bool _isBeaten;
    private bool _isMoving;

    public UnitBuild Build => build;

    public bool IsFrozen { get; private set; }

    /// <summary>The middle of the picture in the world.</summary>
    public Vector2 Center => body.Position;

    /// <summary>The time that <see cref="Defeat"/> needs at least.</summary>
    public float DefeatSeconds => build == UnitBuild.Soldier ? ThrowSeconds : 0;

    /// <summary>Holds the picture still for a moment, which gives a blow its weight.</summary>
    public void Freeze(float seconds)
    {
        _frozenFor = Math.Max(_frozenFor, seconds);
        _isMoving = true;
    }

    /// <summary>Darts so far ahead and so far up within the given time, and comes back.</summary>
    public void Lunge(Vector2 way, float seconds)
    {
        (_lunge, _sinceLunge) = ((way, Math.Max(seconds, 0.05f)), 0);
        _isMoving = true;
    }

    /// <summary>Gives way to a blow, unless it has just done so.</summary>
    public void Flinch(float distance)
    {
        if (_sinceFlinch >= FlinchPause)
        {
            (_push, _sinceFlinch) = (distance, 0);
            _isMoving = true;
        }
    }

    public void Hop(float height)
    {
        if (!_isBeaten && _flight.Y <= 0 && build is not (UnitBuild.Giant or UnitBuild.Flyer))
        {
            Launch(new Vector2(0, MathF.Sqrt(2 * Gravity * height)), Gravity);
        }
    }

    /// <summary>Turns the picture without end, clockwise as seen in the street or the other way.</summary>
    public void Spin(float secondsPerTurn, bool clockwise)
    {
        _spin = (clockwise ? -360 : 360) / secondsPerTurn * Math.Sign(stand.WorldMatrix.M11);
        _isMoving = true;
    }

    public void Defeat()
    {
        _isBeaten = true;
        var chance = Rng.Cosmetic;
        switch (build)
        {
            case UnitBuild.Soldier:
                Launch(new Vector2(chance.Range(6, 12), chance.Range(20, 27)), Gravity);
                _spin = -chance.Range(420, 660);
                break;
            case UnitBuild.Vehicle:
                Launch(new Vector2(chance.Range(2, 4), 10), Gravity);
                break;
            case UnitBuild.Flyer:
                Launch(new Vector2(2, 0), Gravity * FlyerSinking);
                break;
        }
    }

    public void Update(float delta)
    {
        IsFrozen = _frozenFor > 0;
        if (IsFrozen)
        {
            _frozenFor -= delta;
            return;
        }

        if (!_isMoving)
        {
            return;
        }

        _sinceLunge += delta;
        _sinceFlinch += delta;
        Fly(delta);
        Place(delta);
        _isMoving = _gravity > 0 || _spin != 0 || _sinceFlinch < FlinchPause || _sinceLunge < _lunge.Seconds + LungeHold + LungeReturn;
    }

    private void Launch(Vector2 velocity, float gravity) => (_velocity, _gravity, _isMoving) = (velocity, gravity, true);

    private void Fly(float delta)
    {
        _velocity.Y -= _gravity * delta;
        _flight += _velocity * delta;
        if (_flight.Y <= 0 && build != UnitBuild.Flyer)
        {
            (_flight.Y, _velocity, _gravity) = (0, Vector2.Zero, 0);
        }
    }

    private void Place(float delta)
    {
        var lunge = LungeShare();
        var flinch = _sinceFlinch < FlinchSeconds ? 1 - (_sinceFlinch / FlinchSeconds) : 0;
        var ground = new Vector2(_flight.X + (_push * flinch) - (_lunge.Way.X * lunge), 0);

        // A long way is covered in a leap.
        var leap = (MathF.Sin(lunge * MathF.PI) * _lunge.Way.X * 0.12f) + (_lunge.Way.Y * lunge);
        stand.LocalPosition = ground;
        body.LocalPosition = _rest + new Vector2(0, _flight.Y + leap);
        body.LocalRotation = _spin != 0 ? body.LocalRotation + (_spin * delta) : -_push * flinch * 12;
        shadow?.LocalPosition = ground;
        shadow?.SetScale(1 / (1 + ((_flight.Y + leap) * 0.2f)));
    }

    // Slow off the mark and fast into the blow; a rest; then back.
    private float LungeShare()
    {
        if (_sinceLunge < _lunge.Seconds)
        {
            var progress = _sinceLunge / _lunge.Seconds;
            return progress * progress;
        }

        var back = Math.Clamp((_sinceLunge - _lunge.Seconds - LungeHold) / LungeReturn, 0, 1);
        return 1 - (back * back * (3 - (2 * back)));
    }
}
