namespace Packer.Sounds;

/// <summary>A piece of music: a form of sections, their chords, and parts that follow them.</summary>
internal sealed class Score(Dictionary<string, List<Layer>> voices)
{
    private sealed record Part(string Kind, string Name, List<Layer> Voice, Options Options)
    {
        public Dictionary<string, string> Lines { get; } = [];

        /// <summary>A2 takes the line of A when it has none of its own; patterns go on with their first line.</summary>
        public string? Line(string section) => Lines.GetValueOrDefault(section) ?? Lines.GetValueOrDefault(section[..1])
            ?? (Kind is "comp" or "beat" ? Lines.Values.First() : null);
    }

    private readonly List<Part> _parts = [];
    private string[] _form = [];
    private string _last = "", _leader = "";
    private double _tempo = 120, _swing, _late = 0.006, _uneven = 0.08, _recover = 0.2;
    private int _bar = 16, _tonic;
    private double Step => 15 / _tempo;

    public double BarSeconds => _bar * Step;

    public void Read(string[] words)
    {
        double Value(int i) => Options.Number(words[i]);
        if (words[0] == "|")
        {
            _parts[^1].Lines[_last] += ' ' + string.Join(' ', words);
        }
        else if (char.IsUpper(words[0][0]))
        {
            _parts[^1].Lines[_last = words[0]] = string.Join(' ', words[1..]);
        }
        else
        {
            switch (words[0])
            {
                case "tempo":
                    _tempo = Value(1);
                    break;
                case "bar":
                    _bar = (int)Value(1);
                    break;
                case "swing":
                    _swing = Value(1);
                    break;
                case "human":
                    (_late, _uneven) = (Value(1), Value(2));
                    break;
                case "key":
                    _tonic = Notation.Chord(words[1]) is var (tones, root) && (tones[1] - root + 12) % 12 == 3 ? root + 3 : root;
                    break;
                case "form":
                    _form = words[1..];
                    break;
                case "duck":
                    (_leader, _recover) = (words[1], Value(2));
                    break;
                case "chords":
                    _parts.Add(new Part("chords", "chords", [], new Options([])));
                    break;
                case "tune" or "comp" or "beat":
                    _parts.Add(new Part(words[0], words[1], voices[words[2]],
                        new Options(words[3..]).Only("gain pan wet duck low strum as under shift in take short")));
                    break;
                default:
                    throw new FormatException($"unknown word {words[0]}");
            }
        }
    }

    private string[][] Bars(string section) => [.. _parts.First(p => p.Kind == "chords").Line(section)!.Split('|')
        .Select(b => b.Split(' ', StringSplitOptions.RemoveEmptyEntries))];

    public List<Note> Notes(int variation)
    {
        var notes = new List<Note>();
        double from = 0;
        foreach (var section in _form)
        {
            var bars = Bars(section);
            var length = bars.Length * _bar;
            string ChordAt(double step) => bars[(int)step % length / _bar] is var bar ? bar[(int)step % _bar * bar.Length / _bar] : "";
            foreach (var part in _parts)
            {
                var o = part.Options;
                var leader = o.Text("as", o.Text("under", part.Name));
                var source = _parts.First(p => p.Name == leader);
                if (part.Kind == "chords" || o.Text("in") != "" && !o.Text("in").Split(',').Contains(section))
                {
                    continue;
                }

                if (o.Value("take", variation + 1) != variation + 1 || source.Line(section) is not { } line)
                {
                    continue;
                }

                foreach (var m in source.Kind == "tune" ? Melody(line, length) : Grid(part, line, length, ChordAt))
                {
                    notes.Add(new Note(part.Name, section, Seconds(from + m.Start), from + m.Start, m.Length, (int)o.Value("shift", 0)
                        + (o.Text("under") == "" ? m.Midi : Below(m, ChordAt(m.Start))), m.Force, ChordAt(m.Start)));
                }
            }

            from += length;
        }

        return notes;
    }

    private IEnumerable<Mark> Melody(string line, int length)
    {
        var (marks, used) = Notation.Tune(line.Split(' ', StringSplitOptions.RemoveEmptyEntries), _bar);
        if (length % used != 0)
        {
            throw new FormatException($"a section has {length} steps, its tune {used}");
        }

        return Enumerable.Range(0, (int)(length / used)).SelectMany(n => marks.Select(m => m with { Start = m.Start + n * used }));
    }

    /// <summary>Rhythm patterns: hits for drums, tones of the present chord for everything else.</summary>
    private IEnumerable<Mark> Grid(Part part, string line, int length, Func<double, string> chordAt)
    {
        var grid = line.Replace(" ", "").Replace("|", "");
        var low = Notation.Midi(part.Options.Text("low", "c3"));
        int Up(int tone, int floor) => floor + ((tone - floor) % 12 + 12) % 12;
        for (var s = 0; s < length; s++)
        {
            var c = grid[s % grid.Length];
            if (c is '.' or '-')
            {
                continue;
            }

            var held = 1;
            while (s + held < length && grid[(s + held) % grid.Length] == '-')
            {
                held++;
            }

            var (tones, bass) = Notation.Chord(chordAt(s));
            int root = Up(bass, low), next = Up(Notation.Chord(chordAt(s + held)).Bass, low);
            int[] close = [.. tones.Select(t => Up(t, low)).Order()];
            var force = part.Kind == "beat" ? c == 'X' ? 1 : c == 'o' ? 0.5 : 0.78 : s % _bar == 0 ? 0.95 : s % 4 == 0 ? 0.86 : 0.76;
            var pitches = c switch
            {
                _ when part.Kind == "beat" => [60],
                'c' => close,
                >= 'w' and <= 'z' => [close[(c - 'w') % close.Length] + (c - 'w' >= close.Length ? 12 : 0)],
                'a' => [next > root ? next - 1 : next + 2],
                '1' => [root],
                '8' => [root + 12],
                '3' => [Up(tones[1], root)],
                '5' => [Up(tones[2], root)],
                '0' => [Up(tones[2], root) - 12],
                _ => throw new FormatException($"unknown sign {c}")
            };
            foreach (var pitch in pitches)
            {
                yield return new Mark(s, held, pitch, force);
            }
        }
    }

    /// <summary>A second voice under a tune: tones of the chord on the beat, thirds of the key in between.</summary>
    private int Below(Mark mark, string chord)
    {
        var tones = Notation.Chord(chord).Tones;
        var strong = mark.Start % 4 == 0 || mark.Length >= 4;
        bool Fits(int gap) => strong
            ? tones.Contains((mark.Midi - gap) % 12) : gap < 5 && "101011010101"[(mark.Midi - gap - _tonic + 12) % 12] == '1';
        return mark.Midi - ((int[])[3, 4, 5, 8, 9, 7]).FirstOrDefault(Fits, 12);
    }

    /// <summary>Swing makes the first half of every beat longer.</summary>
    private double Seconds(double step) => Step * (step + _swing * (step % 4 < 2 ? step % 4 : 4 - step % 4));

    public (Stereo Dry, Stereo Send) Render(int variation, SeededRandom random)
    {
        var length = (int)Math.Round(_form.Sum(s => Bars(s).Length) * _bar * Step * Recording.Rate);
        Stereo dry = new(length, true), send = new(length, true);
        var notes = Notes(variation).ToLookup(n => n.Part);
        foreach (var part in _parts)
        {
            var o = part.Options;
            double gain = Options.Gain(o.Value("gain", 0)), pan = o.Value("pan", 0), wet = o.Value("wet", 0.5),
                strum = o.Value("strum", 0), before = -1;
            var duck = o.Text("duck") == "" ? null : Duck(notes[_leader], length, o.Value("duck", 0));
            var ready = new Dictionary<(int, int, int, int), Stereo>();
            int turn = 0, order = 0;
            foreach (var note in notes[part.Name])
            {
                order = note.Time == before ? order + 1 : 0;
                before = note.Time;
                int force = (int)Math.Round(note.Force * 5), gate = (int)(note.Steps * Step * o.Value("short", 0.94) * 1000);
                if (!ready.TryGetValue((note.Midi, gate, force, turn++ % 2), out var sound))
                {
                    ready[(note.Midi, gate, force, (turn - 1) % 2)] = sound = new Stereo();
                    foreach (var layer in part.Voice)
                    {
                        layer.Play(sound, note.Midi, gate / 1000.0, force / 5.0, 0, random);
                    }
                }

                double late = _late * random.Signed() * (part.Kind == "beat" ? 0.5 : 1) + order * strum,
                    loud = gain * Math.Pow(note.Force, 1.4) * (1 + _uneven * random.Signed());
                var at = (int)((note.Time + late) * Recording.Rate);
                dry.Add(sound, at, loud, pan, duck);
                if (wet > 0)
                {
                    send.Add(sound, at, loud * wet, pan, duck);
                }
            }
        }

        return (dry, send);
    }

    /// <summary>Lowers a part at every hit of the leading one and lets it rise again.</summary>
    private float[] Duck(IEnumerable<Note> hits, int length, double depth)
    {
        var curve = new float[length / 64 + 1];
        Array.Fill(curve, 1f);
        foreach (var hit in hits)
        {
            for (var t = -0.01; t < _recover; t += 64.0 / Recording.Rate)
            {
                var i = ((int)((hit.Time + t) * Recording.Rate / 64) + curve.Length) % curve.Length;
                curve[i] = Math.Min(curve[i], (float)Options.Gain(-depth * (t < 0 ? 1 + t * 100 : 1 - t / _recover)));
            }
        }

        return curve;
    }
}
