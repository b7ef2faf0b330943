/*
 * Collects the lines of one sound or piece and renders it to samples. Read takes one line at a
 * time and fills the settings, layers, jingles or score; Render is called afterwards, once for a
 * variation. A piece of music goes through Performance, a sound through its layers and jingles,
 * and both end in Mastering. The random generator is seeded from name and variation, so the same
 * recipe renders the same way again.
 */
using System.Globalization;

namespace Packer.Sounds;

/// <summary>One sound or piece of music and the rules for playing it.</summary>
public sealed class Recipe
{
    private readonly Dictionary<string, List<Layer>> _voices;
    private readonly List<Layer> _layers = [];
    private readonly List<(List<Layer> Voice, Options Notes)> _jingles = [];
    private readonly Score? _score;
    /// <summary>
    /// The defaults, and also the words that Read accepts as settings. Read overwrites the arrays
    /// in place, so their lengths are the most values a line may give.
    /// </summary>
    private readonly Dictionary<string, double[]> _settings = new()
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
        ["speed"] = [0.03],
    };

    private Options _spread = new([]);

    internal Recipe(string name, bool isMusic, Dictionary<string, List<Layer>> voices) =>
        (Name, _voices, _score) = (name, voices, isMusic ? new Score(voices) : null);

    public string Name { get; }

    public bool IsMusic => _score != null;

    public int Variations { get; private set; } = 1;

    public string[] Aliases { get; private set; } = [];

    public bool IsBlow { get; private set; }

    public bool Resumes { get; private set; }

    private bool HasSteps => _spread.List("steps").Length > 0;

    /// <summary>What the game needs to know to play the sound, given the length of each variation.</summary>
    public SoundClip Describe(float[] seconds) => new()
    {
        Name = Name,
        Seconds = seconds,
        Aliases = Aliases,
        IsMusic = IsMusic,
        BarSeconds = (float)(_score?.BarSeconds ?? 0),
        IsBlow = IsBlow,
        Resumes = Resumes,
        Limit = (int)_settings["limit"][0],
        Gap = (float)_settings["limit"][1],
        Loudness = (float)_settings["loud"][0],
        LowersMusic = (float)_settings["lower"][0],
        StepPause = HasSteps ? (float)_settings["pause"][0] : 0,
        SpeedSpread = HasSteps || IsMusic ? 0 : (float)_settings["speed"][0],
    };

    /// <summary>Interleaved stereo samples at <see cref="Stereo.Rate"/>. A loop joins its own end without a seam.</summary>
    public float[] Render(int variation = 0)
    {
        // The variation shifts the seed, so variations of one sound differ in their random details
        // as well as in their bend.
        var random = new SeededRandom(SeedOf(Name) + ((uint)variation * 7919));
        var mastering = new Mastering(_settings, IsMusic);
        if (_score != null)
        {
            var (dry, send) = new Performance(_score, random).Play(variation);
            return mastering.Finish(dry, send, loops: true, trim: 0);
        }

        // The number is drawn before the sound is played, and even without a gain spread, so
        // setting that spread leaves the draws of the layers as they were.
        var trim = _spread.Value("gain", 0) * random.Signed();
        var mix = Play(BendOf(variation), random);
        var loopSeconds = _settings["loop"][0];
        if (loopSeconds == 0)
        {
            return mastering.Finish(mix, mix, loops: false, trim);
        }

        // The ring has exactly the loop's length, rounded to whole frames, however long the layers
        // ring.
        var ring = new Stereo((int)Math.Round(loopSeconds * Stereo.Rate), ring: true);
        ring.Add(mix, at: 0, gain: 1, pan: 0);
        return mastering.Finish(ring, ring, loops: true, trim);
    }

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
            case "blow":
                IsBlow = true;
                break;
            case "resumes":
                Resumes = true;
                break;
            // The first word after vary is the count, and the spread options follow it.
            case "vary":
                (_spread, Variations) = (new Options(words[1..]), int.Parse(words[1], CultureInfo.InvariantCulture));
                break;
            case "play":
                // The voice has to be known by now, otherwise the lookup throws.
                _jingles.Add((_voices[words[1]], new Options(words[2..])));
                break;
            // A line with fewer values than the setting holds leaves the rest as they were: limit
            // 3 keeps its second value. Settings come before the score, so they work in music too.
            case var word when _settings.TryGetValue(word, out var values):
                words[1..].Select(Options.Number).ToArray().CopyTo(values, 0);
                break;
            case var _ when _score != null:
                _score.Read(words);
                break;
            default:
                // In a sound, any other word is taken as the kind of a layer, whose constructor
                // throws if there is none of that name.
                _layers.Add(new Layer(words[0], new Options(words[1..])));
                break;
        }
    }

    /// <summary>
    /// An FNV-1a hash, whose multiplication is meant to wrap around. The hash built into strings
    /// would not do, since .NET changes it from run to run.
    /// </summary>
    private static uint SeedOf(string name)
    {
        var seed = 2166136261;
        foreach (var letter in name)
        {
            seed = (seed ^ letter) * 16777619;
        }

        return seed;
    }

    private static void PlayJingle(Stereo mix, List<Layer> voice, Options options, double bend, SeededRandom random)
    {
        var step = options.Value("step", 0.1);
        foreach (var mark in Notation.Tune(options.Words, 0).Marks)
        {
            // Layers play from the start of a buffer, so a note gets one of its own and is then
            // placed in the mix at its time.
            var note = new Stereo();
            foreach (var layer in voice)
            {
                // A note is held for 95 percent of its length, which sets it off from the next: 2
                // steps of 0.1 s give 0.19 s.
                layer.Play(note, new Touch(mark.Midi, mark.Length * step * 0.95, mark.Force, bend), random);
            }

            var at = (int)((options.Value("at", 0) + (mark.Start * step)) * Stereo.Rate);
            // Force counts twice, in the touch for the tone and here for the volume.
            mix.Add(note, at, Options.Gain(options.Value("gain", 0)) * mark.Force, options.Value("pan", 0));
        }
    }

    /// <summary>How many semitones a variation is off: its own step, or its place in the spread.</summary>
    private double BendOf(int variation)
    {
        var steps = _spread.List("steps");
        // Steps start over when the variations outnumber them. Otherwise multiples of 0.618
        // scatter the variations evenly without repeating soon: with pitch=1 the first three are
        // about 0.24, -0.53 and 0.71 semitones off.
        return steps.Length > 0
            ? steps[variation % steps.Length]
            : ((((variation + 1) * 0.618) % 1 * 2) - 1) * _spread.Value("pitch", 0);
    }

    private Stereo Play(double bend, SeededRandom random)
    {
        var mix = new Stereo();
        foreach (var layer in _layers)
        {
            // No note is written for a layer of its own, so it gets middle c at full force and is
            // held for its own length.
            layer.Play(mix, new Touch(60, layer.Length, 1, bend), random);
        }

        foreach (var (voice, options) in _jingles)
        {
            PlayJingle(mix, voice, options, bend, random);
        }

        return mix;
    }
}
