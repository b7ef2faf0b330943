using System.Globalization;
using System.Text;

namespace Game.Debug;

/// <summary>One run of a command: the words typed behind it, and what it answers.</summary>
public sealed class CommandRun(CommandType type, string[] words, UITestView? view)
{
    private readonly StringBuilder _answer = new();

    public CommandType Type => type;

    /// <summary>The console that the command was typed into; none for a command that was not typed.</summary>
    public UITestView? View => view;

    public int Count => words.Length;

    public string Answer => _answer.ToString();

    public string Text(int index) => index < Count ? words[index] : throw new FormatException($"参数{index + 1}缺失");

    public string TextOr(int index, string fallback) => index < Count ? words[index] : fallback;

    /// <summary>A whole number; anything else ends the command with a word about it.</summary>
    public int Int(int index) => int.TryParse(Text(index), CultureInfo.InvariantCulture, out var value)
        ? value
        : throw new FormatException($"参数{index + 1}不是整数：{words[index]}");

    public int IntOr(int index, int fallback) => index < Count ? Int(index) : fallback;

    /// <summary>A whole number, or none when the word is missing or is no number.</summary>
    public int? TryInt(int index) =>
        index < Count && int.TryParse(words[index], CultureInfo.InvariantCulture, out var value) ? value : null;

    public float Decimal(int index) => TryDecimal(index) ?? throw new FormatException($"参数{index + 1}不是数字：{Text(index)}");

    public float? TryDecimal(int index) =>
        index < Count && float.TryParse(words[index], CultureInfo.InvariantCulture, out var value) && float.IsFinite(value) ? value : null;

    public void Print(string text) => _answer.Append(text);

    public void PrintLine(string text) => _answer.Append(text).Append('\n');
}
