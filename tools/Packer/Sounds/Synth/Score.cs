namespace Packer.Sounds;

/// <summary>A piece of music as it is written: a form of sections, their chords, and the parts that follow them.</summary>
internal sealed class Score(Dictionary<string, List<Layer>> voices)
{
    private const string KnownOptions = "gain pan wet duck low strum as under shift in take short";

    private string _section = "";
    private double _tempo = 120;

    public List<Part> Parts { get; } = [];

    public string[] Form { get; private set; } = [];

    public int StepsInBar { get; private set; } = 16;

    /// <summary>The first tone of the major scale that the piece is written in.</summary>
    public int Tonic { get; private set; }

    /// <summary>How much of a step the first half of each beat is longer.</summary>
    public double Swing { get; private set; }

    /// <summary>How far the players miss the beat, in seconds.</summary>
    public double Lateness { get; private set; } = 0.006;

    /// <summary>How unequal in strength their notes are.</summary>
    public double Unevenness { get; private set; } = 0.08;

    /// <summary>The part at whose notes others give way.</summary>
    public string Leader { get; private set; } = "";

    public double SecondsToRecover { get; private set; } = 0.2;

    public double StepSeconds => 15 / _tempo;

    public double BarSeconds => StepsInBar * StepSeconds;

    public Harmony HarmonyOf(string section) => new(Parts.First(part => part.Kind == Part.Chords).LineOf(section)!, StepsInBar);

    public void Read(string[] words)
    {
        if (words[0] == "|")
        {
            Parts[^1].Lines[_section] += ' ' + string.Join(' ', words);
        }
        else if (char.IsUpper(words[0][0]))
        {
            _section = words[0];
            Parts[^1].Lines[_section] = string.Join(' ', words[1..]);
        }
        else
        {
            ReadSetting(words);
        }
    }

    private static int TonicOf(string chord)
    {
        var (tones, root) = Notation.Chord(chord);
        var isMinor = (tones[1] - root + 12) % 12 == 3;
        return isMinor ? root + 3 : root;
    }

    private void ReadSetting(string[] words)
    {
        switch (words[0])
        {
            case "tempo":
                _tempo = Options.Number(words[1]);
                break;
            case "bar":
                StepsInBar = (int)Options.Number(words[1]);
                break;
            case "swing":
                Swing = Options.Number(words[1]);
                break;
            case "human":
                (Lateness, Unevenness) = (Options.Number(words[1]), Options.Number(words[2]));
                break;
            case "key":
                Tonic = TonicOf(words[1]);
                break;
            case "form":
                Form = words[1..];
                break;
            case "duck":
                (Leader, SecondsToRecover) = (words[1], Options.Number(words[2]));
                break;
            case Part.Chords:
                Parts.Add(new Part(Part.Chords, Part.Chords, [], new Options([])));
                break;
            case Part.Tune or Part.Accompaniment or Part.Drums:
                Parts.Add(new Part(words[0], words[1], voices[words[2]], new Options(words[3..]).Only(KnownOptions)));
                break;
            default:
                throw new FormatException($"unknown word {words[0]}");
        }
    }
}
