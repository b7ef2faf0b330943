using System.Globalization;

namespace Packer.Sounds;

/// <summary>The plain words and key=value pairs of a recipe line.</summary>
internal sealed class Options(string[] words)
{
    private readonly Dictionary<string,
        string> _values = words.Where(w => w.Contains('=')).Select(w => w.Split('=', 2)).ToDictionary(p => p[0], p => p[1]);
    public string[] Words { get; } = [.. words.Where(w => !w.Contains('='))];

    public static double Number(string text) => double.Parse(text, NumberStyles.Float, CultureInfo.InvariantCulture);

    public static double Gain(double decibel) => Math.Pow(10, decibel / 20);

    public string Text(string key, string otherwise = "") => _values.GetValueOrDefault(key, otherwise);

    public double Value(string key, double otherwise) => _values.TryGetValue(key, out var text) ? Number(text) : otherwise;

    public double[] List(string key) => _values.TryGetValue(key, out var text) ? [.. text.Split(',').Select(Number)] : [];

    public Curve? Curve(string key) => _values.TryGetValue(key, out var text) ? new Curve(text) : null;

    public Options Only(string known) => _values.Keys.FirstOrDefault(k => !known.Split(' ').Contains(k)) is { } odd
        ? throw new FormatException($"unknown option {odd}") : this;
}
