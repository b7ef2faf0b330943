namespace Packer.Sounds;

/// <summary>All sounds and music of the game, read from recipe texts. The format is described in content/sounds/README.md.</summary>
public sealed class SoundBook
{
    private readonly Dictionary<string, List<Layer>> _voices = [];
    private readonly Dictionary<string, Recipe> _recipes = [];
    public IReadOnlyDictionary<string, Recipe> Recipes => _recipes;

    /// <summary>Adds a recipe text. Voices must be known before the sounds that use them.</summary>
    public SoundBook Add(string text)
    {
        Action<string[]> read = _ => throw new FormatException("a line outside of any sound");
        var number = 0;
        foreach (var raw in text.Split('\n'))
        {
            number++;
            var line = raw.Split(" #")[0].TrimEnd();
            if (line == "" || line[0] == '#')
            {
                continue;
            }

            var words = line.Split(' ', StringSplitOptions.RemoveEmptyEntries);
            try
            {
                if (line[0] == ' ')
                {
                    read(words);
                }
                else if (words is ["voice", var voice])
                {
                    var layers = _voices[voice] = [];
                    read = w => layers.Add(new Layer(w[0], new Options(w[1..])));
                }
                else if (words is ["sound" or "music", var name])
                {
                    read = (_recipes[name] = new Recipe(name, words[0] == "music", _voices)).Read;
                }
                else
                {
                    throw new FormatException("expected voice, sound or music, and a name");
                }
            }
            catch (Exception e) when (e is FormatException or KeyNotFoundException or IndexOutOfRangeException or InvalidOperationException)
            {
                throw new FormatException($"Line {number}, \"{line.Trim()}\": {e.Message}", e);
            }
        }

        return this;
    }
}
