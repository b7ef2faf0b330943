using System.Globalization;
using com.archive.pb;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace Game.Save;

/// <summary>Names the kinds of archived values, turns values into the log's texts and finds the kind that the service knows.</summary>
public static class ValueTypeUtil
{
    public const string Null = "null";
    public const string List = "list";

    private const string Enumeration = "enum";
    private const string Structure = "struct";
    private const string Dictionary = "dictionary";
    private const string Instance = "object";
    private const string JsonText = "jsonString";

    /// <summary>The name that the log keeps with a value.</summary>
    public static string GetDBValueType(object? value) => value switch
    {
        null => Null,
        Enum => Enumeration,
        sbyte or byte or short or ushort or int or uint or long or ulong => "number",
        float => "float",
        double => "double",
        bool => "bool",
        char => "char",
        ValueType => Structure,
        string text => IsJsonString(text) ? JsonText : "string",
        Array => List,
        _ when IsOf(typeof(List<>), value) => List,
        _ when IsOf(typeof(Dictionary<,>), value) => Dictionary,
        _ => Instance,
    };

    /// <summary>Whether the text is a JSON object.</summary>
    public static bool IsJsonString(string? text)
    {
        if (string.IsNullOrEmpty(text) || !text.AsSpan().TrimStart().StartsWith('{'))
        {
            return false;
        }

        try
        {
            JObject.Parse(text);
            return true;
        }
        catch (JsonException)
        {
            return false;
        }
    }

    /// <summary>The text that the log keeps for a value whose kind has this name.</summary>
    public static string ToDBText(object value, string valueType) => valueType switch
    {
        Instance or Dictionary or Structure => JsonConvert.SerializeObject(value),
        Enumeration => ((Enum)value).ToString("D"),
        _ => Convert.ToString(value, CultureInfo.InvariantCulture) ?? "",
    };

    /// <summary>The kind for the service. The name may also be one that a model gives for the type of its property.</summary>
    public static DataType ValueTypeDoPbDataType(string? valueType) => valueType switch
    {
        "string" or "String" or "char" => DataType.String,
        "number" or Enumeration or "byte" or "sByte" or "sbyte" or "short" or "ushort" or "int" or "uint" or "long" or "ulong"
            or "Int16" or "UInt16" or "Int32" or "UInt32" or "Int64" or "UInt64" => DataType.Number,
        "float" or "double" or "Double" => DataType.Float,
        "bool" or "Boolean" => DataType.Boolean,
        _ => DataType.Object,
    };

    /// <summary>The JSON text of a list, for a log line.</summary>
    public static string ListToString(IEnumerable<object> list)
    {
        try
        {
            return JsonConvert.SerializeObject(list);
        }
        catch (JsonException error)
        {
            return error.Message;
        }
    }

    private static bool IsOf(Type generic, object value) =>
        value.GetType() is { IsGenericType: true } type && type.GetGenericTypeDefinition() == generic;
}
