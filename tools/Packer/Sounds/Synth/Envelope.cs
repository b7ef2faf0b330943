namespace Packer.Sounds;

/// <summary>The level of a layer over time: attack, hold, a fall to the sustained level, and the release once the note ends.</summary>
internal sealed class Envelope
{
    private const double FadeSeconds = 0.006;
    private const double Endless = 1e9;

    private readonly double _attack;
    private readonly double _hold;
    private readonly double _decay;
    private readonly double _sustain;
    private readonly double _release;
    private readonly double[] _tremolo;
    private readonly bool _followsNote;

    /// <param name="ring">How long a body rings that is plucked or struck; null for any other source.</param>
    public Envelope(Options options, double? ring)
    {
        _attack = options.Value("a", 0.001);
        _hold = options.Value("h", 0);
        _decay = options.Value("d", ring.HasValue ? 60 : 0.2);
        _sustain = options.Value("s", 0);
        _release = options.Value("r", 0.08);
        _tremolo = options.List("trem");
        _followsNote = _sustain > 0 || options.Text("r") != "";
        Length = options.Value("len", _attack + _hold + Math.Min(ring * 1.1 ?? double.MaxValue, _decay * 1.6));
    }

    /// <summary>How long the layer sounds when no note ends it.</summary>
    public double Length { get; }

    public double SecondsOf(double gate) => _followsNote ? Math.Min(gate + (_release * 1.5), _sustain > 0 ? Endless : Length) : Length;

    /// <summary>The decay time ends 2 % above the sustained level.</summary>
    public double At(double time, double gate)
    {
        var held = _followsNote ? Math.Min(time, gate) : time;
        var level = held < _attack ? held / _attack
            : held < _attack + _hold ? 1
            : _sustain + ((1 - _sustain) * Math.Exp(-4 * (held - _attack - _hold) / _decay));
        if (_followsNote && time > gate)
        {
            level *= Math.Exp(-4 * (time - gate) / _release);
        }

        if (_tremolo is [var depth, var rate, ..])
        {
            level *= 1 - (depth * (0.5 + (0.5 * Math.Sin(6.283 * rate * time))));
        }

        return level * Math.Clamp((SecondsOf(gate) - time) / FadeSeconds, 0, 1);
    }
}
