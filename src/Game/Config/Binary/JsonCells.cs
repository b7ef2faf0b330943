using System.Globalization;
using System.Text.Json;

namespace Game.Config;

/// <summary>Reads the members of the JSON tables. Any scalar may be written as a number or as a string.</summary>
public static class JsonCells
{
    public static string Text(JsonElement json, string key) => json.GetProperty(key).ToString();

    public static int Int(JsonElement json, string key) => ParseInt(json.GetProperty(key));

    public static int[] Ints(JsonElement json, string key) => [.. json.GetProperty(key).EnumerateArray().Select(ParseInt)];

    public static float Float(JsonElement json, string key) => float.Parse(Text(json, key), CultureInfo.InvariantCulture);

    /// <summary>A text that is no number is logged and counts as 0.</summary>
    public static int LenientInt(JsonElement json, string key) => UIHelper.ParseInt(Text(json, key));

    private static int ParseInt(JsonElement json) => int.Parse(json.ToString(), CultureInfo.InvariantCulture);
}
