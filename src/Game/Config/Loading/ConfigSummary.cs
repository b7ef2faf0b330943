using System.Text.RegularExpressions;

namespace Game.Config;

/// <summary>The streaming files by configuration tag and file name.</summary>
public sealed partial class ConfigSummary
{
    private readonly Dictionary<string, Dictionary<string, RawAsset>> _byTag = [];
    private readonly HashSet<string> _names = [];

    /// <summary>Sorts the entries by tag; an unsafe path, or a name that stands twice in one tag, raises an error.</summary>
    public ConfigSummary(IEnumerable<RawAsset> entries)
    {
        foreach (var entry in entries)
        {
            if (entry?.name == null || !Settings.IsPlainRelativePath(entry.directory))
            {
                throw new ArgumentException($"The entry \"{entry?.directory}\" has no name or leaves the folder of the streaming files.");
            }

            _names.Add(entry.name);
            if (TagFolder().Match(entry.directory) is { Success: true } match)
            {
                _byTag.TryAdd(match.Groups[1].Value, []);
                _byTag[match.Groups[1].Value].Add(entry.name, entry);
            }
        }
    }

    /// <summary>The tags in the order of their first file.</summary>
    public IReadOnlyList<string> GetAllConfigTags() => [.. _byTag.Keys];

    public IReadOnlyCollection<RawAsset> GetRawAssets(string tag)
    {
        if (_byTag.TryGetValue(tag, out var entries))
        {
            return entries.Values;
        }

        Log.Warning($" >>>> Config Tag [{tag}] Not Exists");
        return [];
    }

    /// <summary>Whether a file of that name is listed, with a tag or without.</summary>
    public bool Lists(string fileName) => _names.Contains(fileName);

    public RawAsset? GetRawAsset(string fileName, string tag) => _byTag.GetValueOrDefault(tag)?.GetValueOrDefault(fileName);

    /// <summary>The file of a tag, or else the common one, with the tag it was looked up in last.</summary>
    public (RawAsset? Asset, string Tag) SearchRawAsset(string fileName, string tag) =>
        GetRawAsset(fileName, tag) is { } own ? (own, tag) : (GetRawAsset(fileName, ConfigLoad.CommonTag), ConfigLoad.CommonTag);

    [GeneratedRegex(@"config_(\S+?)/", RegexOptions.IgnoreCase)]
    private static partial Regex TagFolder();
}
