namespace Engine.Animation;

/// <summary>A named motion as it is written: tracks and text events over a length in seconds.</summary>
public sealed class Clip(string name, float length, ClipEnding ending)
{
    public string Name => name;

    public float Length => length;

    public ClipEnding Ending => ending;

    public List<Track> Tracks { get; } = [];

    public List<ClipEvent> Events { get; } = [];

    /// <summary>In a rig: the clip takes nothing over from more general blocks.</summary>
    internal bool StartsAfresh { get; private set; }

    /// <summary>Reads a file that holds nothing but clips.</summary>
    public static List<Clip> Parse(IEnumerable<ScriptLine> lines)
    {
        List<Clip> clips = [];
        foreach (var line in lines)
        {
            if (line.Keyword == "clip")
            {
                clips.Add(Begin(line));
            }
            else
            {
                (clips.LastOrDefault() ?? throw line.Error("'clip' must come first")).Read(line);
            }
        }

        return clips;
    }

    /// <summary>Reads "clip NAME MILLISECONDS [loop|hold]".</summary>
    internal static Clip Begin(ScriptLine line) => line.Float(2) > 0
        ? new Clip(line[1], line.Seconds(2), line.Words.Length > 3 ? line.Choice<ClipEnding>(line[3]) : ClipEnding.Rest)
        : throw line.Error("a clip must last longer than 0 ms");

    internal void Read(ScriptLine line)
    {
        switch (line.Keyword)
        {
            case "reset":
                StartsAfresh = true;
                break;
            case "event":
                var phase = line.Seconds(1) / Length;
                Events.Add(phase is >= 0 and <= 1 ? new ClipEvent(phase, line[2]) : throw line.Error("the event lies outside its clip"));
                break;
            default:
                Tracks.Add(new Track(line, this));
                break;
        }
    }
}
