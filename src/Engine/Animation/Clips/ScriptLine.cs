using System.Globalization;

namespace Engine.Animation;

/// <summary>One line of a rig, clip or effect file, split into words, that knows where it stands for error messages.</summary>
public sealed record ScriptLine(string File, int Number, string[] Words)
{
    public string Keyword => Words[0];

    public string this[int index] => index < Words.Length ? Words[index] : throw Error("a value is missing");

    /// <summary>The lines of a text, without blank ones and without comments, which start with "# ".</summary>
    public static IEnumerable<ScriptLine> Split(string file, string text)
    {
        var number = 0;
        foreach (var line in text.Split('\n'))
        {
            number++;
            string[] words = [.. line.Split((char[]?)null, StringSplitOptions.RemoveEmptyEntries).TakeWhile(word => word != "#")];
            if (words.Length > 0)
            {
                yield return new ScriptLine(file, number, words);
            }
        }
    }

    /// <summary>The lines of each matching file in a folder of the packed content.</summary>
    public static IEnumerable<IEnumerable<ScriptLine>> ReadFolder(string folder, string pattern) =>
        Directory.GetFiles(GameContent.PathOf(folder), pattern)
            .Order(StringComparer.Ordinal)
            .Select(file => Split(file, System.IO.File.ReadAllText(file)));

    public float Float(int index) => Parse(this[index]);

    public float Float(int index, float fallback) => index < Words.Length ? Float(index) : fallback;

    /// <summary>Times are written in milliseconds and used in seconds.</summary>
    public float Seconds(int index) => Float(index) / 1000;

    public float Parse(string text) =>
        float.TryParse(text, CultureInfo.InvariantCulture, out var value) && float.IsFinite(value)
            ? value
            : throw Error($"'{text}' is not a number");

    public Color Color(int index) =>
        Engine.Color.TryParse(this[index], out var color) ? color : throw Error($"'{this[index]}' is no colour");

    public T Choice<T>(string word) where T : struct, Enum =>
        Enum.TryParse(word, ignoreCase: true, out T value) && char.IsLetter(word[0])
            ? value
            : throw Error($"'{word}' is not one of {string.Join(", ", Enum.GetNames<T>()).ToLowerInvariant()}");

    public ScriptException Error(string problem) => new(this, problem);
}
