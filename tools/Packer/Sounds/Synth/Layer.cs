namespace Packer.Sounds;

/// <summary>One line of a voice or sound: a source with its pitch, envelope, filters and repeats.</summary>
internal sealed class Layer
{
    private const int Block = 32;
    private const string KnownOptions = "wave ratio index ring bright tint dust body hard note shift pitch vib uni gain a h d s r len trem "
        + "lp hp bp q track drive pan at rep every climb fade loose stray";

    private readonly string _kind;
    private readonly Options _o;
    private readonly Curve? _pitch, _index, _every;
    private readonly (char Kind, Curve Hz)[] _filters;
    private readonly double[] _vibrato, _unison, _tremolo;
    private readonly double _note, _a, _h, _d, _s, _r, _q, _track, _drive, _ring, _gain, _pan;
    private readonly bool _struck, _held;

    /// <summary>How long the layer is held when no note tells it.</summary>
    public double Length { get; }

    public Layer(string kind, Options o)
    {
        (_kind, _o) = (kind, o.Only(KnownOptions));
        (_pitch, _index, _every) = (o.Curve("pitch"), o.Curve("index"), o.Curve("every"));
        _filters = [.. new[] { "lp", "bp", "hp" }.Where(f => o.Text(f) != "").Select(f => (f[0], o.Curve(f)!))];
        (_vibrato, _unison, _tremolo) = (o.List("vib"), o.List("uni"), o.List("trem"));
        _note = o.Text("note") is { Length: > 0 } name ? Notation.Midi(name) : double.NaN;
        _struck = kind is "pluck" or "struck";
        (_a, _h, _d, _s, _ring) = (o.Value("a", 0.001), o.Value("h", 0), o.Value("d", _struck ? 60 : 0.2), o.Value("s", 0),
            o.Value("ring", 0.5));
        (_r, _held) = (o.Value("r", 0.08), _s > 0 || o.Text("r") != "");
        (_q, _track, _drive, _gain, _pan) =
            (o.Value("q", 0.7), o.Value("track", 0), o.Value("drive", 0), Options.Gain(o.Value("gain", 0)), o.Value("pan", 0));
        Length = o.Value("len", _a + _h + (_struck ? Math.Min(_ring * 1.1, _d * 1.6) : _d * 1.6));
        MakeSource(60, 1, 0, new SeededRandom(1));       // finds mistakes while reading
    }

    private Source MakeSource(double midi, double force, int voice, SeededRandom random) => _kind switch
    {
        "tone" => new ToneSource(Wave.Get(_o.Text("wave", "sine")), voice * 0.37 % 1, _o.Value("ratio", 1), _index, 0.4 + 0.6 * force),
        "pluck" => new PluckSource(Hz(midi), _ring, _o.Value("bright", 0.5) * (0.6 + 0.4 * force), random),
        "struck" => new StruckSource(_o.Text("body", "wood"), _ring, _o.Value("hard", 1) * (0.4 + 0.6 * force)),
        "noise" => new NoiseSource(_o.Text("tint") == "soft", _o.Value("dust", 0), random),
        _ => throw new FormatException($"unknown layer {_kind}")
    };

    /// <summary>Adds the layer to a buffer, with all its repeats and unison voices.</summary>
    public void Play(Stereo to, double midi, double gate, double force, double bend, SeededRandom random)
    {
        double at = _o.Value("at", 0), first = at;
        for (var n = 0; n < (int)_o.Value("rep", 1); n++)
        {
            var pitch = (double.IsNaN(_note) ? midi : _note) + _o.Value("shift", 0) + n * _o.Value("climb", 0) + _o.Value("stray", 0)
                * random.Signed();
            double gap = _every?.At(at - first, true) ?? 0.1, start = at + (n > 0 ? gap * _o.Value("loose", 0) * random.Signed() * 0.5 : 0);
            var voices = _unison.Length > 1 ? (int)_unison[0] : 1;
            for (var v = 0; v < voices; v++)
            {
                double side = voices > 1 ? 2.0 * v / (voices - 1) - 1 : 0,
                    gain = _gain * Options.Gain(n * _o.Value("fade", 0)) / Math.Sqrt(voices);
                Sound(to, start, pitch + bend + (voices > 1 ? side * _unison[1] / 100 : 0), gate, force, bend, gain,
                    Math.Clamp(_pan + side * 0.4, -1, 1), v, random);
            }

            at += gap;
        }
    }

    private void Sound(Stereo to, double at, double midi, double gate, double force, double bend, double gain, double pan, int voice,
        SeededRandom random)
    {
        var open = Math.Pow(2, bend / 12) * (1 + _track * (Math.Pow(2, (midi - 60) / 12) - 1)) * (0.55 + 0.45 * force);
        var total = _held ? Math.Min(gate + _r * 1.5, _s > 0 ? 1e9 : Length) : Length;
        int start = Math.Max(0, (int)(at * Recording.Rate)), count = (int)(total * Recording.Rate);
        to.Need(start + count + Block);
        var source = MakeSource(midi, force, voice, random);
        Filter[] filters = [.. _filters.Select(f => new Filter(f.Kind))];
        float left = (float)(gain * Math.Min(1, 1 - pan)), right = (float)(gain * Math.Min(1, 1 + pan)),
            push = (float)Options.Gain(_drive), level = 0;
        Span<float> block = stackalloc float[Block];
        for (var i = 0; i < count; i += Block)
        {
            double time = i / (double)Recording.Rate, pitch = midi + (_pitch?.At(time) ?? 0);
            if (_vibrato.Length > 1)
            {
                pitch += _vibrato[0] * Math.Sin(6.283 * _vibrato[1] * time)
                    * (_vibrato.Length > 2 ? Math.Clamp((time - _vibrato[2]) * 5, 0, 1) : 1);
            }

            source.Fill(block, Hz(pitch), time);
            for (var f = 0; f < filters.Length; f++)
            {
                filters[f].Set(_filters[f].Hz.At(time, true) * open, _q);
                foreach (ref var x in block)
                {
                    x = filters[f].Next(x);
                }
            }

            if (_drive > 0)
            {
                foreach (ref var x in block)
                {
                    x = MathF.Tanh(x * push);
                }
            }

            var slope = ((float)Envelope(time + (double)Block / Recording.Rate, gate, total) - level) / Block;
            for (var k = 0; k < Block; k++)
            {
                level += slope;
                to.L[start + i + k] += block[k] * level * left;
                to.R[start + i + k] += block[k] * level * right;
            }
        }
    }

    /// <summary>Attack, hold, then a fall to 2 % above the sustain level within the decay time.</summary>
    private double Envelope(double time, double gate, double total)
    {
        var t = _held ? Math.Min(time, gate) : time;
        var level = t < _a ? t / _a : t < _a + _h ? 1 : _s + (1 - _s) * Math.Exp(-4 * (t - _a - _h) / _d);
        if (_held && time > gate)
        {
            level *= Math.Exp(-4 * (time - gate) / _r);
        }

        if (_tremolo.Length > 1)
        {
            level *= 1 - _tremolo[0] * (0.5 + 0.5 * Math.Sin(6.283 * _tremolo[1] * time));
        }

        return level * Math.Clamp((total - time) / 0.006, 0, 1);
    }

    private static double Hz(double midi) => 440 * Math.Pow(2, (midi - 69) / 12);
}
