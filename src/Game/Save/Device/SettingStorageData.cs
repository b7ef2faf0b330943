using System.Globalization;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace Game.Save;

/// <summary>The settings of a device, and the JSON text they are stored as.</summary>
public sealed class SettingStorageData
{
    public Dictionary<int, int> settingType2Value { get; } = [];

    public string? settingLanguage { get; set; }

    /// <summary>The played day to which the marks belong.</summary>
    public int birthday { get; set; }

    /// <summary>The entrances that were visited on that day, each marked 1.</summary>
    public Dictionary<string, int> systemEnteredStatus { get; } = [];

    /// <summary>A member that is missing or of the wrong kind keeps its default.</summary>
    /// <exception cref="JsonException">The text is no JSON object.</exception>
    public static SettingStorageData ReadJson(string text)
    {
        var json = JObject.Parse(text);
        var data = new SettingStorageData
        {
            settingLanguage = Text(json[nameof(settingLanguage)]),
            birthday = Number(json[nameof(birthday)]),
        };
        foreach (var pair in Pairs(json[nameof(settingType2Value)]))
        {
            data.settingType2Value[Number(pair["key"])] = Number(pair["value"]);
        }

        foreach (var pair in Pairs(json[nameof(systemEnteredStatus)]))
        {
            data.systemEnteredStatus[Text(pair["key"]) ?? ""] = Number(pair["value"]);
        }

        return data;
    }

    public string ToJson()
    {
        var json = new JObject();
        AddPairs(json, nameof(settingType2Value), settingType2Value);
        AddPairs(json, nameof(systemEnteredStatus), systemEnteredStatus);
        json[nameof(settingLanguage)] = settingLanguage;
        json[nameof(birthday)] = birthday;
        return json.ToString(Formatting.None);
    }

    private static string? Text(JToken? token) => (string?)(token as JValue);

    private static int Number(JToken? token) => int.TryParse(Text(token), CultureInfo.InvariantCulture, out var number) ? number : 0;

    private static IEnumerable<JObject> Pairs(JToken? token) => (token as JArray)?.OfType<JObject>() ?? [];

    private static void AddPairs<TKey>(JObject json, string name, Dictionary<TKey, int> map) where TKey : notnull
    {
        if (map.Count > 0)
        {
            json[name] = JArray.FromObject(map.Select(pair => new { key = pair.Key, value = pair.Value }));
        }
    }
}
