using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace Server.Saves;

/// <summary>Looks into a module of a save. Clients wrote it, so whatever is missing or of the wrong kind reads as empty or 0.</summary>
public readonly struct SavedModule(JToken? json)
{
    // Several times the longest module of a real save; reading much more would keep others waiting.
    private const int LongestText = 256 * 1024;

    public SavedModule this[string name] => new((json as JObject)?[name]);

    public string Text => json is JValue { Value: string text } ? text : "";

    public double Number => json is JValue { Value: long or double } value && double.IsFinite((double)value) ? (double)value : 0;

    public int Int => (int)Number;

    /// <summary>The values of a saved list, in order.</summary>
    public IEnumerable<SavedModule> Items => this["_kwdRealList"].Members.Select(member => member.Value);

    /// <summary>The pairs of a saved dictionary.</summary>
    public IEnumerable<(string Key, SavedModule Value)> Entries => this["_kwdRealDic"].Members;

    private IEnumerable<(string Key, SavedModule Value)> Members =>
        (json as JObject)?.Properties().Select(property => (property.Name, new SavedModule(property.Value))) ?? [];

    public static SavedModule Of(SaveBundle bundle, string module)
    {
        var text = bundle.Modules.GetValueOrDefault(module) ?? "";
        if (text.Length is 0 or > LongestText)
        {
            return default;
        }

        try
        {
            using var reader = new JsonTextReader(new StringReader(text));
            reader.DateParseHandling = DateParseHandling.None;
            return new SavedModule(JToken.Load(reader));
        }
        catch (JsonException)
        {
            return default;
        }
    }

    /// <summary>One value of a saved dictionary.</summary>
    public SavedModule Entry(long key) => this["_kwdRealDic"][$"{key}"];
}
