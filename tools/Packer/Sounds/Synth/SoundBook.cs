namespace Packer.Sounds;

/// <summary>All sounds and music of the game, read from recipe texts. The format is described in content/sounds/README.md.</summary>
public sealed class SoundBook
{
    private readonly Dictionary<string, List<Layer>> _voices = [];
    private readonly Dictionary<string, Recipe> _recipes = [];

    public IReadOnlyDictionary<string, Recipe> Recipes => _recipes;

    /// <summary>Adds a recipe text. Voices must be known before the sounds that use them.</summary>
    public void Add(string text)
    {
        Action<string[]> owner = _ => throw new FormatException("a line outside of any sound");
        foreach (var (index, raw) in text.Split('\n').Index())
        {
            var line = raw.Split(" #")[0].TrimEnd();
            if (line == "" || line[0] == '#')
            {
                continue;
            }

            try
            {
                var words = line.Split(' ', StringSplitOptions.RemoveEmptyEntries);
                if (line[0] == ' ')
                {
                    owner(words);
                }
                else
                {
                    owner = Begin(words);
                }
            }
            catch (Exception e) when (e is FormatException or KeyNotFoundException or IndexOutOfRangeException or InvalidOperationException)
            {
                throw new FormatException($"Line {index + 1}, \"{line.Trim()}\": {e.Message}", e);
            }
        }
    }

    /// <summary>Begins a voice, a sound or a piece of music, and answers what reads the indented lines below it.</summary>
    private Action<string[]> Begin(string[] words)
    {
        switch (words)
        {
            case ["voice", var name]:
                var layers = _voices[name] = [];
                return line => layers.Add(new Layer(line[0], new Options(line[1..])));
            case [("sound" or "music") and var kind, var name]:
                return (_recipes[name] = new Recipe(name, isMusic: kind == "music", _voices)).Read;
            default:
                throw new FormatException("expected voice, sound or music, and a name");
        }
    }
}
