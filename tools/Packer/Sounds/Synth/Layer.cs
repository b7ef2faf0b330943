/*
 * Turns one recipe line into sound that is added to a stereo buffer. The constructor reads the
 * options once, and Play then walks through the repeats, PlayVoices splits a repeat into detuned
 * voices, and PlayVoice renders a voice block by block: source, filters, drive, envelope, pan.
 * Sources and filters are made anew for a voice, so notes share the settings but no running state.
 * Random numbers are drawn from the caller's generator as the work proceeds, so adding or moving a
 * draw changes how seeded sounds come out.
 */
namespace Packer.Sounds;

/// <summary>One line of a voice or sound: a source with its pitch, envelope, filters and repeats.</summary>
internal sealed class Layer
{
    /// <summary>
    /// Pitch and filter cutoffs are worked out once per block, so a larger block is cheaper but
    /// makes their sweeps coarser.
    /// </summary>
    private const int Block = 32;
    private const double MiddleC = 60;
    private const string KnownOptions = "wave ratio index ring bright tint dust body hard note shift pitch vib uni gain a h d s r len trem "
        + "lp hp bp q track drive pan at rep every climb fade loose stray";

    private readonly string _kind;
    private readonly Options _options;
    private readonly Envelope _envelope;
    private readonly Curve? _pitch;
    private readonly Curve? _modulation;
    private readonly Curve? _gap;
    private readonly (char Kind, Curve Hz)[] _filters;
    private readonly double[] _vibrato;
    private readonly double[] _unison;
    private readonly double _ring;
    private readonly double _sharpness;
    private readonly double _tracking;
    private readonly double _drive;
    private readonly double _gain;
    private readonly double _pan;
    private readonly double? _fixedNote;

    public Layer(string kind, Options options)
    {
        _kind = kind;
        _options = options.Only(KnownOptions);
        _ring = options.Value("ring", 0.5);
        _envelope = new Envelope(options, kind is "pluck" or "struck" ? _ring : null);
        _pitch = options.Curve("pitch");
        _modulation = options.Curve("index");
        _gap = options.Curve("every");
        // The filters run in the order lp, bp, hp, whatever order the recipe line has. Names
        // without text are dropped first, which is why the curve can't be null here.
        _filters = [.. new[] { "lp", "bp", "hp" }.Where(name => options.Text(name) != "").Select(name => (name[0], options.Curve(name)!))];
        _vibrato = options.List("vib");
        _unison = options.List("uni");
        _sharpness = options.Value("q", 0.7);
        _tracking = options.Value("track", 0);
        _drive = options.Value("drive", 0);
        _gain = Options.Gain(options.Value("gain", 0));
        _pan = options.Value("pan", 0);
        // A fixed note replaces the one in the touch; shift, climb, stray and bend still move it.
        _fixedNote = options.Text("note") is { Length: > 0 } name ? Notation.Midi(name) : null;

        // A mistake in the options shows while they are read, with the number of the line.
        MakeSource(new Touch(MiddleC, 0, 1, 0), voice: 0, new SeededRandom(1));
    }

    /// <summary>How long the layer is held when no note tells it.</summary>
    public double Length => _envelope.Length;

    /// <summary>Adds the layer to a buffer, with all its repeats and unison voices.</summary>
    public void Play(Stereo to, Touch touch, SeededRandom random)
    {
        var first = _options.Value("at", 0);
        var at = first;
        for (var round = 0; round < (int)_options.Value("rep", 1); round++)
        {
            // Shift, climb and stray are in semitones: with shift=12 and climb=2 the third round
            // (round 2) lies 16 above the note. The random number is drawn even when stray is 0.
            var midi = (_fixedNote ?? touch.Midi) + _options.Value("shift", 0) + (round * _options.Value("climb", 0))
                + (_options.Value("stray", 0) * random.Signed());
            // The gap is read from its curve at the time since the first round, so repeats can
            // speed up or slow down.
            var gap = _gap?.At(at - first, true) ?? 0.1;
            // Looseness moves only this start and not the running time, so the errors don't add up
            // over the rounds. The first round stays in place.
            var start = at + (round > 0 ? gap * _options.Value("loose", 0) * random.Signed() * 0.5 : 0);
            var gain = _gain * Options.Gain(round * _options.Value("fade", 0));
            PlayVoices(to, touch with { Midi = midi + touch.Bend }, start, gain, random);
            at += gap;
        }
    }

    private static double Hz(double midi) => 440 * Math.Pow(2, (midi - 69) / 12);

    private void PlayVoices(Stereo to, Touch touch, double at, double gain, SeededRandom random)
    {
        // With fewer than two numbers in uni there is a single voice, and numbers after the second
        // are ignored.
        if (_unison is not [var count, var cents, ..])
        {
            PlayVoice(to, touch, new Spot(at, gain, Math.Clamp(_pan, -1, 1)), voice: 0, random);
            return;
        }

        var voices = (int)count;
        for (var voice = 0; voice < voices; voice++)
        {
            // Spreads the voices from -1 to 1: three voices at 10 cents get -0.1, 0 and 0.1
            // semitones, and lie 0.4 to the left, in the middle and 0.4 to the right of the
            // layer's pan. A single voice must skip the division by zero.
            var side = voices > 1 ? (2.0 * voice / (voices - 1)) - 1 : 0;
            var detuned = touch with { Midi = touch.Midi + (side * cents / 100) };
            // Dividing by the root of the number keeps the power about level, since detuned voices
            // add up like unrelated signals.
            PlayVoice(to, detuned, new Spot(at, gain / Math.Sqrt(voices), Math.Clamp(_pan + (side * 0.4), -1, 1)), voice, random);
        }
    }

    private void PlayVoice(Stereo to, in Touch touch, in Spot spot, int voice, SeededRandom random)
    {
        var start = Math.Max(0, (int)(spot.At * Stereo.Rate));
        var count = (int)(_envelope.SecondsOf(touch.Gate) * Stereo.Rate);
        // The loop below writes whole blocks, so it can run up to 31 frames past count; the extra
        // block makes room for them.
        to.Need(start + count + Block);

        var source = MakeSource(touch, voice, random);
        var filters = Array.ConvertAll(_filters, filter => new Filter(filter.Kind));
        var openness = OpennessOf(touch);
        // Panning only lowers the far side: pan 0.5 gives left 0.5 and right 1, and the middle
        // leaves both at full gain.
        var left = (float)(spot.Gain * Math.Min(1, 1 - spot.Pan));
        var right = (float)(spot.Gain * Math.Min(1, 1 + spot.Pan));
        var level = 0f;
        Span<float> block = stackalloc float[Block];
        for (var i = 0; i < count; i += Block)
        {
            var time = i / (double)Stereo.Rate;
            source.Fill(block, Hz(PitchAt(touch.Midi, time)), time);
            Shape(block, filters, time, openness);
            // The level glides from where the last block ended to the envelope's value at the end
            // of this one. It starts from 0, so even an instant attack takes one block and doesn't
            // click.
            var slope = ((float)_envelope.At(time + ((double)Block / Stereo.Rate), touch.Gate) - level) / Block;
            for (var k = 0; k < Block; k++)
            {
                level += slope;
                to.L[start + i + k] += block[k] * level * left;
                to.R[start + i + k] += block[k] * level * right;
            }
        }
    }

    /// <summary>
    /// Force makes the tone brighter or harder: a pluck with bright=0.5 and force 0.5 gets 0.4. The
    /// pluck takes its pitch here and ignores the one given to Fill, so the pitch curve and vibrato
    /// don't move it.
    /// </summary>
    private Source MakeSource(in Touch touch, int voice, SeededRandom random) => _kind switch
    {
        "tone" => new ToneSource(
            Wave.Get(_options.Text("wave", "sine")), voice * 0.37 % 1, _options.Value("ratio", 1), _modulation, 0.4 + (0.6 * touch.Force)),
        "pluck" => new PluckSource(Hz(touch.Midi), _ring, _options.Value("bright", 0.5) * (0.6 + (0.4 * touch.Force)), random),
        "struck" => new StruckSource(_options.Text("body", "wood"), _ring, _options.Value("hard", 1) * (0.4 + (0.6 * touch.Force))),
        "noise" => new NoiseSource(_options.Text("tint") == "soft", _options.Value("dust", 0), random),
        _ => throw new FormatException($"unknown layer {_kind}"),
    };

    private double PitchAt(double midi, double time)
    {
        var pitch = midi + (_pitch?.At(time) ?? 0);
        // With a third number the vibrato waits that many seconds and then grows to full depth
        // within 0.2 s: with a delay of 0.5 it is at half depth at 0.6 s.
        return _vibrato switch
        {
            [var depth, var rate, var delay, ..] => pitch + (depth * Math.Sin(6.283 * rate * time) * Math.Clamp((time - delay) * 5, 0, 1)),
            [var depth, var rate] => pitch + (depth * Math.Sin(6.283 * rate * time)),
            _ => pitch,
        };
    }

    /// <summary>How far the filters open: further for a hard touch, and with tracking also for a high note.</summary>
    private double OpennessOf(in Touch touch) => Math.Pow(2, touch.Bend / 12)
        * (1 + (_tracking * (Math.Pow(2, (touch.Midi - MiddleC) / 12) - 1))) * (0.55 + (0.45 * touch.Force));

    private void Shape(Span<float> block, Filter[] filters, double time, double openness)
    {
        for (var i = 0; i < filters.Length; i++)
        {
            // Only the coefficients change from block to block; the filter keeps its state, so the
            // sound runs on across the border.
            filters[i].Set(_filters[i].Hz.At(time, true) * openness, _sharpness);
            foreach (ref var sample in block)
            {
                sample = filters[i].Next(sample);
            }
        }

        if (_drive > 0)
        {
            var push = (float)Options.Gain(_drive);
            foreach (ref var sample in block)
            {
                sample = MathF.Tanh(sample * push);
            }
        }
    }

    /// <summary>When a voice begins in seconds, how loud it is and on which side.</summary>
    private readonly record struct Spot(double At, double Gain, double Pan);
}
