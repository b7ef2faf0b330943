using System.Text.RegularExpressions;
using GameUtil.Script;

namespace Game.Config;

/// <content>The file summary: the streaming files by configuration tag and file name.</content>
public sealed partial class ConfigLoad
{
    private Dictionary<string, Dictionary<string, RawAsset>> _summary = [];

    /// <summary>The tags in the order of their first file.</summary>
    public IReadOnlyList<string> GetAllConfigTags() => [.. _summary.Keys];

    public IReadOnlyCollection<RawAsset> GetRawAssets(string tag)
    {
        if (_summary.TryGetValue(tag, out var entries))
        {
            return entries.Values;
        }

        Log.Warning($" >>>> Config Tag [{tag}] Not Exists");
        return [];
    }

    public RawAsset? GetRawAsset(string fileName, string tag) => _summary.GetValueOrDefault(tag)?.GetValueOrDefault(fileName);

    /// <summary>The file of a tag, or else the common one, with the tag it was looked up in last.</summary>
    public (RawAsset? Asset, string Tag) SearchRawAsset(string fileName, string tag) =>
        GetRawAsset(fileName, tag) is { } own ? (own, tag) : (GetRawAsset(fileName, CommonTag), CommonTag);

    /// <summary>Sorts the files by tag; an unsafe path, or a name that stands twice in one tag, raises an error.</summary>
    public void SetSummary(IReadOnlyCollection<RawAsset> entries)
    {
        ClearSummary();
        var patches = HotFixScriptManager.Instance;
        patches.NeedLoadHotFix = false;
        foreach (var entry in entries)
        {
            if (entry?.name == null || !Settings.IsPlainRelativePath(entry.directory))
            {
                throw new ArgumentException($"The entry \"{entry?.directory}\" has no name or leaves the folder of the streaming files.");
            }

            patches.NeedLoadHotFix |= entry.name == patches.GetHotFixFileName();
            if (TagFolder().Match(entry.directory) is { Success: true } match)
            {
                _summary.TryAdd(match.Groups[1].Value, []);
                _summary[match.Groups[1].Value].Add(entry.name, entry);
            }
        }
    }

    public void ClearSummary() => _summary = [];

    [GeneratedRegex(@"config_(\S+?)/", RegexOptions.IgnoreCase)]
    private static partial Regex TagFolder();

    private bool TrySetSummary(IReadOnlyCollection<RawAsset>? entries, string path)
    {
        if (entries == null)
        {
            ClearSummary();
            return false;
        }

        try
        {
            SetSummary(entries);
            return true;
        }
        catch (ArgumentException error)
        {
            Log.Error($" >>>> LoadSummary [{path}] Load Error: {error.Message}");
            ClearSummary();
            return false;
        }
    }
}
