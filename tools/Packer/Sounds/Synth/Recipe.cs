using System.Globalization;

namespace Packer.Sounds;

/// <summary>One sound or piece of music and the rules for playing it.</summary>
public sealed class Recipe
{
    private readonly Dictionary<string, List<Layer>> _voices;
    private readonly List<Layer> _layers = [];
    private readonly List<(List<Layer> Voice, Options Notes)> _plays = [];
    private readonly Score? _score;
    private Options _vary = new([]);
    private readonly Dictionary<string, double[]> _set = new()
    {
        ["limit"] = [1, 0],
        ["loop"] = [0],
        ["room"] = [0, 0],
        ["echo"] =
        [0, 0, 0],
        ["top"] = [16000],
        ["drive"] = [0],
        ["loud"] = [-24],
        ["lower"] = [0],
        ["pause"] = [0.4],
        ["speed"] = [0.03]
    };

    internal Recipe(string name, bool music, Dictionary<string, List<Layer>> voices) =>
        (Name, _voices, _score) = (name, voices, music ? new Score(voices) : null);

    public string Name { get; }

    /// <summary>What the sound is for, in words.</summary>
    public string Use { get; private set; } = "";
    public bool IsMusic => _score != null;
    public int Variations { get; private set; } = 1;
    public string[] Aliases { get; private set; } = [];
    public bool IsField { get; private set; }

    private bool HasSteps => _vary.List("steps").Length > 0;

    /// <summary>What the game needs to know to play the sound, given the length of each variation.</summary>
    public SoundClip Describe(float[] seconds) => new()
    {
        Name = Name,
        Seconds = seconds,
        Aliases = Aliases,
        IsMusic = IsMusic,
        BarSeconds = (float)(_score?.BarSeconds ?? 0),
        IsField = IsField,
        Limit = (int)_set["limit"][0],
        Gap = (float)_set["limit"][1],
        Loudness = (float)_set["loud"][0],
        LowersMusic = (float)_set["lower"][0],
        StepPause = HasSteps ? (float)_set["pause"][0] : 0,
        SpeedSpread = HasSteps || IsMusic ? 0 : (float)_set["speed"][0],
    };

    internal void Read(string[] words)
    {
        switch (words[0])
        {
            case "use":
                Use = string.Join(' ', words[1..]);
                break;
            case "also":
                Aliases = words[1..];
                break;
            case "field":
                IsField = true;
                break;
            case "vary":
                (_vary, Variations) = (new Options(words[1..]), int.Parse(words[1], CultureInfo.InvariantCulture));
                break;
            case "play":
                _plays.Add((_voices[words[1]], new Options(words[2..])));
                break;
            case var word when _set.TryGetValue(word, out var set):
                words[1..].Select(Options.Number).ToArray().CopyTo(set, 0);
                break;
            case var _ when _score != null:
                _score.Read(words);
                break;
            default:
                _layers.Add(new Layer(words[0], new Options(words[1..])));
                break;
        }
    }

    public Recording Render(int variation = 0)
    {
        var seed = 2166136261;
        foreach (var c in Name)
        {
            seed = (seed ^ c) * 16777619;
        }

        var random = new SeededRandom(seed + (uint)variation * 7919);
        if (_score != null)
        {
            var (dry, send) = _score.Render(variation, random);
            return new Recording(Master(dry, send, true, 0), true);
        }
        var steps = _vary.List("steps");
        double spread = (variation + 1) * 0.618 % 1 * 2 - 1, trim = _vary.Value("gain", 0) * random.Signed();
        var bend = steps.Length > 0 ? steps[variation % steps.Length] : spread * _vary.Value("pitch", 0);
        var mix = new Stereo();
        foreach (var layer in _layers)
        {
            layer.Play(mix, 60, layer.Length, 1, bend, random);
        }

        foreach (var (voice, o) in _plays)
        {
            var step = o.Value("step", 0.1);
            foreach (var mark in Notation.Tune(o.Words, 0).Marks)
            {
                var note = new Stereo();
                foreach (var layer in voice)
                {
                    layer.Play(note, mark.Midi, mark.Length * step * 0.95, mark.Force, bend, random);
                }

                mix.Add(note, (int)((o.Value("at", 0) + mark.Start * step) * Recording.Rate),
                    Options.Gain(o.Value("gain", 0)) * mark.Force, o.Value("pan", 0));
            }
        }
        if (_set["loop"][0] == 0)
        {
            return new Recording(Master(mix, mix, false, trim), false);
        }

        var ring = new Stereo((int)Math.Round(_set["loop"][0] * Recording.Rate), true);
        ring.Add(mix, 0, 1, 0);
        return new Recording(Master(ring, ring, true, trim), true);
    }

    private float[] Master(Stereo dry, Stereo send, bool loop, double trim)
    {
        double[] roomSet = _set["room"], echoSet = _set["echo"];
        float roomMix = (float)roomSet[0] * 0.35f, echoMix = (float)echoSet[0];
        var room = roomMix > 0 ? new Room(roomSet[1], 0.6f, 683, 797, 941, 1109, 1279, 1451, 1619, 1861) : null;
        var echo = echoMix > 0 ? new Room(echoSet[1], 0.4f, (int)(echoSet[2] * Recording.Rate),
            (int)(echoSet[2] * Recording.Rate)) : null;
        if (!loop)
        {
            dry.Need(dry.Length + (int)(Recording.Rate * (roomSet[1] + echoSet[1])));
        }

        Filter[] tone = [new Filter('l').Set(_set["top"][0]), new Filter('l').Set(_set["top"][0]), new Filter('h').Set(35),
            new Filter('h').Set(35)];
        var length = dry.Length;
        var mix = new float[length * 2];
        // The end of a loop runs through the effects before its start, so that its tail rings on.
        for (var i = loop ? -Math.Min(length, 4 * Recording.Rate) : 0; i < length; i++)
        {
            var k = i < 0 ? i + length : i;
            float l = dry.L[k], r = dry.R[k], sendL = send.L[k], sendR = send.R[k];
            if (echo?.Next(sendL, sendR) is var (a, b))
            {
                (l, r) = (l + a * echoMix, r + b * echoMix);
            }

            if (room?.Next(sendL, sendR) is var (c, d))
            {
                (l, r) = (l + c * roomMix, r + d * roomMix);
            }

            (l, r) = (tone[2].Next(tone[0].Next(l)), tone[3].Next(tone[1].Next(r)));
            if (i >= 0)
            {
                (mix[i * 2], mix[i * 2 + 1]) = (l, r);
            }
        }
        var drive = _set["drive"][0];
        var push = drive > 0 ? (float)Options.Gain(drive) / Math.Max(1e-9f, mix.Max(Math.Abs)) : 0;
        if (drive > 0)
        {
            for (var i = 0; i < mix.Length; i++)
            {
                mix[i] = MathF.Tanh(mix[i] * push);
            }
        }

        var gain = (float)Options.Gain(_set["loud"][0] + trim - Loudness(mix, IsMusic));
        for (var i = 0; i < mix.Length; i++)
        {
            float x = mix[i] * gain, over = Math.Abs(x) - 0.6f;     // a soft ceiling for accidents
            mix[i] = over <= 0 ? x : MathF.CopySign(0.6f + 0.3f * MathF.Tanh(over / 0.3f), x);
        }
        if (loop)
        {
            return mix;
        }

        var end = length;
        while (end > 400 && Math.Abs(mix[end * 2 - 1]) + Math.Abs(mix[end * 2 - 2]) < 2e-4f)
        {
            end--;
        }

        for (var i = 0; i < 600; i++)
        {
            mix[end * 2 - 1 - i] *= i / 2 / 300f;
        }

        return mix[..(end * 2)];
    }

    /// <summary>Loudness, near enough to LUFS: of the whole piece, or of the loudest tenth of a second.</summary>
    private static double Loudness(float[] mix, bool whole)
    {
        const int Half = Recording.Rate / 20;
        var power = new double[mix.Length / 2 / Half + 2];
        for (var channel = 0; channel < 2; channel++)
        {
            Filter treble = new Filter('h').Set(1500), low = new Filter('h').Set(50);
            for (var i = channel; i < mix.Length; i += 2)
            {
                var x = low.Next(mix[i] + 0.585f * treble.Next(mix[i]));
                power[i / 2 / Half] += x * x;
            }
        }
        var loud = whole ? power.Sum() / (mix.Length / 2) : power.Zip(power.Skip(1), (a, b) => a + b).Max() / (2 * Half);
        return 10 * Math.Log10(loud + 1e-12) - 0.2;
    }
}
