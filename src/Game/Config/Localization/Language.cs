/*
 * Holds key-to-text pairs that Localization fills from table rows, where a repeated key keeps its
 * last text; Find answers null for an absent key, while the indexer logs it and gives an empty
 * text.
 */
namespace Game.Config;

/// <summary>The texts of one language by key.</summary>
public sealed class Language
{
    private readonly Dictionary<string, string> _contents = [];

    public string this[string key]
    {
        get
        {
            if (Find(key) is { } text)
            {
                return text;
            }

            DebugLog.Error("Localization don't hava key--" + key);
            return "";
        }

        set => _contents[key] = value;
    }

    public bool HasKey(string key) => _contents.ContainsKey(key);

    public string? Find(string key) => _contents.GetValueOrDefault(key);
}
