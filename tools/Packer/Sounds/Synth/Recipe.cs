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
        ["echo"] = [0, 0, 0],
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
                // It tells the reader of the file what the sound is for.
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
        var mastering = new Mastering(_set, IsMusic);
        if (_score != null)
        {
            var (dry, send) = _score.Render(variation, random);
            return new Recording(mastering.Finish(dry, send, loops: true, trim: 0), Loops: true);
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
            return new Recording(mastering.Finish(mix, mix, loops: false, trim), Loops: false);
        }

        var ring = new Stereo((int)Math.Round(_set["loop"][0] * Recording.Rate), true);
        ring.Add(mix, 0, 1, 0);
        return new Recording(mastering.Finish(ring, ring, loops: true, trim), Loops: true);
    }
}
