namespace Game.Battle;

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
    private const float LiftRate = 9;
    private const float CloseEnough = 0.05f;

    private readonly Vector2 _rest = body.LocalPosition;
    private float _frozenFor;
    private (Vector2 Way, float Seconds, float Stay) _lunge;
    private float _sinceLunge = float.MaxValue;
    private (float Ahead, float Length, float Seconds) _lap;
    private float _sinceLap = float.MaxValue;
    private (float Way, float Seconds) _arrival;
    private float _sinceArrival = float.MaxValue;
    private float _push;
    private float _sinceFlinch = float.MaxValue;
    private Vector2 _flight;
    private Vector2 _velocity;
    private float _gravity;
    private float _spin;
    private float _ground;
    private float _height;
    private float _tilt;
    private float _lift;
    private bool _isBeaten;
    private bool _isMoving;

    public UnitBuild Build => build;

    public bool IsFrozen { get; private set; }

    /// <summary>How high the picture is held while the unit stands on the road.</summary>
    public float HeldAt
    {
        get;
        set => (field, _isMoving) = (value, true);
    }

    /// <summary>How far the picture is from its place at rest, in the world.</summary>
    public Vector2 Offset => body.Position - stand.Parent!.ToWorld(_rest);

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

    /// <summary>Darts so far ahead and so far up within the given time, stays, and comes back.</summary>
    public void Lunge(Vector2 way, float seconds, float stay)
    {
        (_lunge, _sinceLunge) = ((way, Math.Max(seconds, 0.05f), LungeHold + stay), 0);
        _isMoving = true;
    }

    /// <summary>Runs a lap of that length; <paramref name="ahead"/> is where the picture leaves it to come in again from behind.</summary>
    public void Lap(float ahead, float length, float seconds)
    {
        (_lap, _sinceLap) = ((ahead, length, seconds), 0);
        _isMoving = true;
    }

    /// <summary>Starts that far behind the unit and catches up with it.</summary>
    public void Arrive(float way, float seconds)
    {
        (_arrival, _sinceArrival, _isMoving) = ((way, seconds), 0, true);
        Pose(0);
    }

    /// <summary>Puts the picture where another unit's is.</summary>
    public void Mimic(UnitMotion original) => Place(original._ground, original._height, original._tilt);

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

    /// <summary>Turns the picture upside down.</summary>
    public void TurnOver() => body.LocalScale *= new Vector2(1, -1);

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
        _sinceLap += delta;
        _sinceArrival += delta;
        _sinceFlinch += delta;
        _lift = Math.Abs(HeldAt - _lift) < CloseEnough ? HeldAt : float.Lerp(HeldAt, _lift, MathF.Exp(-LiftRate * delta));
        Fly(delta);
        Pose(delta);
        _isMoving = _gravity > 0 || _lift != HeldAt || _spin != 0 || _sinceFlinch < FlinchPause || _sinceLap < _lap.Seconds
            || _sinceArrival < _arrival.Seconds || _sinceLunge < _lunge.Seconds + _lunge.Stay + LungeReturn;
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

    private void Pose(float delta)
    {
        var lunge = LungeShare();
        var flinch = _sinceFlinch < FlinchSeconds ? 1 - (_sinceFlinch / FlinchSeconds) : 0;

        // A long way is covered in a leap.
        var leap = (MathF.Sin(lunge * MathF.PI) * _lunge.Way.X * 0.12f) + (_lunge.Way.Y * lunge);
        Place(
            ground: _flight.X + (_push * flinch) - (_lunge.Way.X * lunge) - LapWay() + ArrivalWay(),
            height: _flight.Y + leap + _lift,
            tilt: _spin != 0 ? _tilt + (_spin * delta) : -_push * flinch * 12);
    }

    private void Place(float ground, float height, float tilt)
    {
        (_ground, _height, _tilt) = (ground, height, tilt);
        stand.LocalPosition = new Vector2(ground, 0);
        body.LocalPosition = _rest + new Vector2(0, height);
        body.LocalRotation = tilt;
        shadow?.LocalPosition = new Vector2(ground, 0);
        shadow?.SetScale(1 / (1 + (height * 0.2f)));
    }

    // Slow off the mark and fast into the blow; a rest; then back.
    private float LungeShare()
    {
        if (_sinceLunge < _lunge.Seconds)
        {
            var progress = _sinceLunge / _lunge.Seconds;
            return progress * progress;
        }

        return 1 - Smooth(Math.Clamp((_sinceLunge - _lunge.Seconds - _lunge.Stay) / LungeReturn, 0, 1));
    }

    private float LapWay()
    {
        var run = _sinceLap < _lap.Seconds ? Smooth(_sinceLap / _lap.Seconds) * _lap.Length : 0;
        return run <= _lap.Ahead ? run : run - _lap.Length;
    }

    private float ArrivalWay() => _sinceArrival < _arrival.Seconds ? _arrival.Way * (1 - (_sinceArrival / _arrival.Seconds)) : 0;

    private static float Smooth(float share) => share * share * (3 - (2 * share));
}
