/*
 * Sorts the words of a recipe line into plain words, kept in order, and key=value pairs. Values
 * stay text until asked for, so a malformed number throws only when its key is read as one.
 */
using System.Globalization;

namespace Packer.Sounds;

/// <summary>The plain words and key=value pairs of a recipe line.</summary>
internal sealed class Options(string[] words)
{
    /// <summary>
    /// Only the first = splits, so a value may contain more of them. A key given twice throws.
    /// </summary>
    private readonly Dictionary<string, string> _values =
        words.Where(word => word.Contains('=')).Select(word => word.Split('=', 2)).ToDictionary(pair => pair[0], pair => pair[1]);

    public string[] Words { get; } = [.. words.Where(word => !word.Contains('='))];

    public static double Number(string text) => double.Parse(text, NumberStyles.Float, CultureInfo.InvariantCulture);

    /// <summary>
    /// 0 dB gives 1, 20 dB gives 10 and -6 dB about 0.5.
    /// </summary>
    public static double Gain(double decibel) => Math.Pow(10, decibel / 20);

    public string Text(string key, string otherwise = "") => _values.GetValueOrDefault(key, otherwise);

    /// <summary>
    /// The fallback serves only a missing key; an empty value throws.
    /// </summary>
    public double Value(string key, double otherwise) => _values.TryGetValue(key, out var text) ? Number(text) : otherwise;

    public double[] List(string key) => _values.TryGetValue(key, out var text) ? [.. text.Split(',').Select(Number)] : [];

    public Curve? Curve(string key) => _values.TryGetValue(key, out var text) ? new Curve(text) : null;

    /// <summary>The same options, unless one is not among the known.</summary>
    public Options Only(string known) => _values.Keys.Except(known.Split(' ')).FirstOrDefault() is { } odd
        ? throw new FormatException($"unknown option {odd}")
        : this;
}
