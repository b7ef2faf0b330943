/*
 * Holds the settings of one kind of particle and works out its particles afresh at each draw. Read
 * fills the fields line by line; Draw finds the birth, round and seed for each particle number,
 * and DrawParticle derives place, size, turn and colour from the age and from dice rolled in a
 * fixed order. The same time and seed therefore give the same picture, which lets an effect be
 * frozen at any moment. Adding, removing or reordering rolls changes how existing effects look.
 */
namespace Engine.Animation;

/// <summary>Particles of one kind. Each one follows from its number and age alone, so nothing is stored or stepped.</summary>
public sealed class ParticleLayer(ScriptLine source)
{
    /// <summary>
    /// The share of speed kept at the bounce, both upwards and sideways.
    /// </summary>
    private const float Bounciness = 0.4f;

    private static readonly Curve Constant = new(new Curve.Key(0, 1));

    private Sprite?[]? _sprites;
    private Color[] _colors = [Color.White];
    private Curve _grow = Constant, _growX = Constant, _growY = Constant, _alpha = Constant;
    private Spread _life = new(0.5f, 0.5f), _size = new(1, 1), _angle = new(0, 360), _speed, _turn, _spin, _x, _y, _floor;
    private Vector2 _pivot = new(0.5f), _orbit;
    private float _delay, _over, _gravity, _drag, _sway, _flutter, _orbitSpeed, _flat = 1;
    private int _count = 1;
    private bool _additive, _aims, _glares;

    /// <summary>The "emit" line, which names the sprites to choose from.</summary>
    public ScriptLine Source => source;

    /// <summary>
    /// An upper bound: the last birth comes before the end of 'over', and its life may be shorter
    /// than the longest.
    /// </summary>
    public float Duration => _delay + _over + _life.Max;

    internal void Read(ScriptLine line)
    {
        switch (line.Keyword)
        {
            case "count": _count = (int)line.Float(1); break;
            case "delay": _delay = line.Seconds(1); break;
            case "over": _over = line.Seconds(1); break;
            // Lives are written in thousandths of a second, so 'life 500' gives 0.5. The first
            // number must be above 0 because ages and rounds are divided by lives.
            case "life": _life = line.Float(1) > 0 ? Spread.Read(line, 0.001f) : throw line.Error("a life must be longer than 0"); break;
            case "x": _x = Spread.Read(line); break;
            case "y": _y = Spread.Read(line); break;
            case "angle": _angle = Spread.Read(line); break;
            case "speed": _speed = Spread.Read(line); break;
            case "flat": _flat = line.Float(1); break;
            case "gravity": _gravity = line.Float(1); break;
            case "drag": _drag = line.Float(1); break;
            case "floor": _floor = Spread.Read(line); break;
            case "sway": _sway = line.Float(1); break;
            case "orbit": (_orbit, _orbitSpeed) = (new Vector2(line.Float(1), line.Float(2)), line.Float(3)); break;
            case "size": _size = Spread.Read(line); break;
            case "turn": _turn = Spread.Read(line); break;
            case "spin": _spin = Spread.Read(line); break;
            case "flutter": _flutter = line.Float(1); break;
            case "aim": _aims = true; break;
            case "pivot": _pivot = new Vector2(line.Float(1), line.Float(2)); break;
            case "grow": _grow = ReadCurve(line); break;
            case "grow-x": _growX = ReadCurve(line); break;
            case "grow-y": _growY = ReadCurve(line); break;
            case "alpha": _alpha = ReadCurve(line); break;
            case "color": _colors = [.. Enumerable.Range(1, Math.Max(1, line.Words.Length - 1)).Select(line.Color)]; break;
            case "additive": _additive = true; break;
            case "glare": _glares = true; break;
            default: throw line.Error($"'{line.Keyword}' is nothing that particles have");
        }
    }

    /// <summary>Draws the particles alive at a time; in a loop each is born again as it dies, until <paramref name="stopTime"/>.</summary>
    internal void Draw(Painter painter, double time, double stopTime, bool loops, int seed, Color tint)
    {
        // With reduced motion a glaring layer is left out if it plays once. In a loop it is held
        // at its first moment, where only particles born right at the delay show.
        if (_glares && Comfort.ReducedMotion)
        {
            if (!loops)
            {
                return;
            }

            time = _delay;
        }

        _sprites ??= [.. source.Words.Skip(1).Select(Art.Get)];
        var origin = painter.Transform;
        painter.Additive = _additive;
        for (var i = 0; i < _count; i++)
        {
            // Births are spread evenly: 4 particles over 1 second start at 0, 0.25, 0.5 and 0.75
            // after the delay.
            var birth = _delay + (double)_over * i / _count;
            // Rounds last as long as the longest life. With a longest life of 2 and a birth at 0,
            // time 5 falls in round 2, born at 4, so the age is 1. A particle with a shorter life
            // stays away until its next round.
            var round = loops ? Math.Max(0, Math.Floor((time - birth) / _life.Max)) : 0;
            birth += round * _life.Max;
            // The round is part of the seed, so a particle born again gets new values, while
            // within a round each draw repeats the same ones.
            var dice = new Dice((uint)(seed + i * 7919 + (long)round * 104729));
            var life = _life.Pick(ref dice);
            // Testing the birth against the stop time lets particles already in the air finish
            // their lives.
            if (time >= birth && time < birth + life && birth <= stopTime && _sprites[i % _sprites.Length] is { } sprite)
            {
                DrawParticle(painter, origin, sprite, i, (float)(time - birth), life, dice, tint);
            }
        }

        painter.Transform = origin;
    }

    private static Curve ReadCurve(ScriptLine line) => new([.. Curve.ParseKeys(line, line.Words.Skip(1), 0.01f)]);

    /// <summary>
    /// The dice arrive with the roll for the life already spent. Each particle owns a slice of the
    /// angle range: of 4 over 0 to 360 degrees, number 1 starts between 90 and 180.
    /// </summary>
    private void DrawParticle(Painter painter, in Matrix3x2 origin, Sprite sprite, int index, float age, float life, Dice dice, Color tint)
    {
        // Directions are dealt out evenly, so that few particles never clump on one side.
        var angle = float.DegreesToRadians(float.Lerp(_angle.Min, _angle.Max, (index + dice.Next()) / _count));
        var velocity = new Vector2(MathF.Cos(angle), MathF.Sin(angle) * _flat) * _speed.Pick(ref dice);
        var position = new Vector2(_x.Pick(ref dice), _y.Pick(ref dice)) + Travel(velocity, age, _floor.Pick(ref dice), out var airTime);
        var phase = dice.Next() * MathF.Tau;
        var around = MathF.Tau * index / _count + float.DegreesToRadians(_orbitSpeed * age);
        position += _orbit * new Vector2(MathF.Cos(around), MathF.Sin(around)) + new Vector2(_sway * MathF.Sin(phase + 5 * age), 0);

        var share = age / life;
        var scale = new Vector2(_growX.Evaluate(share), _growY.Evaluate(share)) * _size.Pick(ref dice) * _grow.Evaluate(share);
        // The cosine squeezes and flips the sprite as if it tumbled. Flutter and spin follow air
        // time rather than age, so both end when the particle comes to rest.
        scale.Y *= _flutter > 0 ? MathF.Cos(phase + _flutter * MathF.Tau * airTime) : 1;
        var turn = float.DegreesToRadians(_turn.Pick(ref dice) + _spin.Pick(ref dice) * airTime);
        // Aiming turns the sprite along the launch velocity plus what gravity has added so far.
        turn += _aims ? MathF.Atan2(velocity.Y + _gravity * age, velocity.X) : 0;
        // A roll stays below 1, so the index stays inside the array.
        var color = _colors[(int)(dice.Next() * _colors.Length)] * tint;

        // The order matters: size and turn apply around the pivot before the particle is moved and
        // placed in the node's space.
        painter.Transform = Matrix3x2.CreateScale(scale) * Matrix3x2.CreateRotation(turn) * Matrix3x2.CreateTranslation(position) * origin;
        painter.Draw(sprite, new Rect(-_pivot * sprite.Size, sprite.Size), color.WithAlpha(color.A * _alpha.Evaluate(share)));
    }

    /// <summary>How far a particle has come; with a floor it bounces once and then lies still.</summary>
    private Vector2 Travel(Vector2 velocity, float age, float floor, out float airTime)
    {
        airTime = age;
        // Without a floor or downward gravity the path is a single formula, and only here does
        // drag count. Drag makes the distance level off: at 2, a particle never gets further than
        // half a second of its launch speed.
        if (_floor == default || _gravity <= 0)
        {
            var coasted = _drag > 0 ? (1 - MathF.Exp(-_drag * age)) / _drag : age;
            return velocity * coasted + new Vector2(0, _gravity * (_drag > 0 ? (age - coasted) / _drag : age * age / 2));
        }

        // Solves the fall for the moment of reaching the floor, with y growing downwards. Launch
        // speed -100, gravity 200 and floor 75 give an impact speed of 200 after 1.5 seconds. The
        // clamp avoids the root of a negative number when the particle cannot rise to the floor.
        var impactSpeed = MathF.Sqrt(Math.Max(0, velocity.Y * velocity.Y + 2 * _gravity * floor));
        var impact = (impactSpeed - velocity.Y) / _gravity;
        if (age < impact)
        {
            return velocity * age + new Vector2(0, _gravity * age * age / 2);
        }

        var rebound = impactSpeed * Bounciness;
        // The bounce ends when the particle is back on the floor. In the example it rebounds at 80
        // and lasts 0.8 seconds, so air time stops at 2.3 and the position no longer changes.
        var after = Math.Min(age - impact, 2 * rebound / _gravity);
        airTime = impact + after;
        return new Vector2(velocity.X * (impact + after * Bounciness), floor - rebound * after + _gravity * after * after / 2);
    }

    private readonly record struct Spread(float Min, float Max)
    {
        /// <summary>
        /// A single number serves as both ends, which makes the value fixed.
        /// </summary>
        public static Spread Read(ScriptLine line, float unit = 1) => new(line.Float(1) * unit, line.Float(2, line.Float(1)) * unit);

        /// <summary>
        /// The dice must come by reference; a copy would leave the caller's state where it was, and
        /// the next pick would repeat the roll.
        /// </summary>
        public float Pick(ref Dice dice) => float.Lerp(Min, Max, dice.Next());
    }

    /// <summary>The same numbers from 0 up to 1 for the same seed.</summary>
    private struct Dice(uint seed)
    {
        private uint _state = seed * 0x9E3779B9;

        public float Next()
        {
            _state = _state * 747796405 + 2891336453;
            var mixed = ((_state >> (int)((_state >> 28) + 4)) ^ _state) * 277803737;
            // Keeps 24 bits, which a float holds exactly, so the result cannot round up to 1.
            return ((mixed >> 22 ^ mixed) >> 8) / (float)(1 << 24);
        }
    }
}
