/*
 * Turns JSON text into plain values and back, with no knowledge of the objects behind them;
 * ObjParser adds that on top. Reading lets Newtonsoft build a token tree, which ToPlain then walks
 * from the root down. Writing goes through Write, which picks the form by runtime type and calls
 * itself again for the contents of maps and lists, all appending to one shared StringBuilder.
 */
using System.Collections;
using System.Globalization;
using System.Text;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace VURUD.Util;

/// <summary>
/// Reads JSON text into plain values (dictionaries, lists, texts, 64-bit numbers, booleans and null) and writes such values as ASCII.
/// </summary>
public static class Json
{
    /// <summary>
    /// Without this, Newtonsoft would turn texts that look like ISO dates into DateTime values, and
    /// ToPlain would pass those on in place of the text.
    /// </summary>
    private static readonly JsonSerializerSettings PlainTexts = new() { DateParseHandling = DateParseHandling.None };

    /// <summary>The value of a text, or null when it is no JSON.</summary>
    public static object? Deserialize(string? text)
    {
        try
        {
            // Empty text, malformed text and the literal null all come back as null, so a caller
            // cannot tell them apart.
            return string.IsNullOrEmpty(text) ? null : ToPlain(JsonConvert.DeserializeObject<JToken>(text, PlainTexts));
        }
        catch (JsonException)
        {
            return null;
        }
    }

    public static string Serialize(object? value)
    {
        var text = new StringBuilder();
        Write(text, value);
        return text.ToString();
    }

    /// <summary>
    /// Whole numbers arrive as long while they fit, and as BigInteger beyond that. The order of the
    /// two BigInteger arms matters: 9223372036854775808 still fits and becomes a ulong, while
    /// 18446744073709551616, or anything below the range of long, falls to the second arm and
    /// becomes a double.
    /// </summary>
    private static object? ToPlain(JToken? token) => token switch
    {
        JObject map => map.Properties().ToDictionary(property => property.Name, property => ToPlain(property.Value)),
        JArray list => list.Select(ToPlain).ToList(),
        JValue { Value: BigInteger big } when big.Sign > 0 && big <= ulong.MaxValue => (ulong)big,
        JValue { Value: BigInteger big } => (double)big,
        JValue plain => plain.Value,
        _ => null,
    };

    private static void Write(StringBuilder text, object? value)
    {
        // An object of a type not listed here ends up as its quoted text, so ObjParser.ToJson
        // first reduces objects to maps and lists. NaN and the infinities fail the guards below
        // and also reach the default, which writes them as "NaN" or "Infinity" in quotes, since
        // JSON has no such numbers.
        switch (value)
        {
            case null:
                text.Append("null");
                break;
            case bool flag:
                text.Append(flag ? "true" : "false");
                break;
            case sbyte or byte or short or ushort or int or uint or long or ulong:
                text.Append(CultureInfo.InvariantCulture, $"{value}");
                break;
            // A float has its own case because widening it to double first would write 0.1f as
            // 0.10000000149011612.
            case float number when float.IsFinite(number):
                text.Append(number.ToString(CultureInfo.InvariantCulture));
                break;
            // A decimal is narrowed to double here, so digits beyond double precision are lost. A
            // whole double such as 1.0 is written as 1 and reads back as a long.
            case double or decimal when Convert.ToDouble(value, CultureInfo.InvariantCulture) is var number && double.IsFinite(number):
                text.Append(number.ToString(CultureInfo.InvariantCulture));
                break;
            case IDictionary map:
                WriteMap(text, map);
                break;
            case IList list:
                WriteList(text, list);
                break;
            default:
                WriteText(text, TextOf(value));
                break;
        }
    }

    private static void WriteMap(StringBuilder text, IDictionary map)
    {
        // The opening brace serves as the first separator and a comma as every later one. An empty
        // map never enters the loop, which is why the last line has to write both braces in that
        // case.
        var separator = '{';
        foreach (DictionaryEntry entry in map)
        {
            text.Append(separator);
            WriteText(text, TextOf(entry.Key));
            text.Append(':');
            Write(text, entry.Value);
            separator = ',';
        }

        text.Append(map.Count == 0 ? "{}" : "}");
    }

    private static void WriteList(StringBuilder text, IList list)
    {
        text.Append('[');
        for (var i = 0; i < list.Count; i++)
        {
            text.Append(i == 0 ? "" : ",");
            Write(text, list[i]);
        }

        text.Append(']');
    }

    private static void WriteText(StringBuilder text, string value)
    {
        text.Append('"');
        foreach (var letter in value)
        {
            _ = letter switch
            {
                '"' => text.Append("\\\""),
                '\\' => text.Append(@"\\"),
                '\b' => text.Append("\\b"),
                '\f' => text.Append("\\f"),
                '\n' => text.Append("\\n"),
                '\r' => text.Append("\\r"),
                '\t' => text.Append("\\t"),
                >= ' ' and <= '~' => text.Append(letter),
                _ => text.Append(CultureInfo.InvariantCulture, $"\\u{(int)letter:x4}"),
            };
        }

        text.Append('"');
    }

    /// <summary>
    /// The invariant culture keeps keys and texts the same on devices with different regional
    /// settings.
    /// </summary>
    private static string TextOf(object value) => Convert.ToString(value, CultureInfo.InvariantCulture) ?? "";
}
