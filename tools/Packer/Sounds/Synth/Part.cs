namespace Packer.Sounds;

/// <summary>A part of a piece of music: what plays it, and its line for each section.</summary>
internal sealed record Part(string Kind, string Name, List<Layer> Voice, Options Options)
{
    public const string Chords = "chords";
    public const string Tune = "tune";
    public const string Accompaniment = "comp";
    public const string Drums = "beat";

    public Dictionary<string, string> Lines { get; } = [];

    /// <summary>A2 takes the line of A when it has none of its own; patterns go on with their first line.</summary>
    public string? LineOf(string section) => Lines.GetValueOrDefault(section) ?? Lines.GetValueOrDefault(section[..1])
        ?? (Kind is Accompaniment or Drums ? Lines.Values.First() : null);
}
