using System.Collections;
using System.Globalization;

namespace VURUD.Util;

/// <summary>Fills objects from the plain values of <see cref="Json"/> and turns objects into such values, member by member.</summary>
public static class ObjParser
{
    /// <summary>The object or list that a text holds, or the default when it holds neither.</summary>
    public static T? ParseObj<T>(string? json) => Json.Deserialize(json) switch
    {
        Dictionary<string, object?> map => ParseObj<T>(map),
        List<object?> list => (T?)ParseList(typeof(T), list),
        _ => default,
    };

    public static T? ParseObj<T>(Dictionary<string, object?>? dataDic) => (T?)ParseObj(typeof(T), dataDic);

    /// <summary>A new object with the members that the map has a value for.</summary>
    public static object? ParseObj(Type objectType, Dictionary<string, object?>? dataDic)
    {
        if (dataDic is null || objectType == typeof(object))
        {
            return dataDic;
        }

        if (ParseDic(objectType, dataDic) is { } dictionary)
        {
            return dictionary;
        }

        var type = Nullable.GetUnderlyingType(objectType) ?? objectType;
        var result = Activator.CreateInstance(type)!;
        foreach (var member in JsonMember.Of(type))
        {
            if (dataDic.GetValueOrDefault(member.Key) is { } value)
            {
                member.Write(result, ParseValue(member.Type, value));
            }
        }

        return result;
    }

    /// <summary>A dictionary of that type, or null when the type is none.</summary>
    public static IDictionary? ParseDic(Type objectType, Dictionary<string, object?>? dataDic)
    {
        if (dataDic is null || !IsGeneric(objectType, typeof(Dictionary<,>)))
        {
            return null;
        }

        var (keyType, valueType) = (objectType.GenericTypeArguments[0], objectType.GenericTypeArguments[1]);
        var result = (IDictionary)Activator.CreateInstance(objectType)!;
        foreach (var (key, value) in dataDic)
        {
            result.Add(ConvertObj(keyType, key)!, ParseValue(valueType, value));
        }

        return result;
    }

    /// <summary>A list or array of that type, or null when the type is neither.</summary>
    public static IList? ParseList(Type objectType, List<object?>? dataList)
    {
        if (dataList is null || !(objectType.IsArray || IsGeneric(objectType, typeof(List<>))))
        {
            return null;
        }

        var elementType = objectType.GetElementType() ?? objectType.GenericTypeArguments[0];
        var result = Array.CreateInstance(elementType, dataList.Count);
        for (var i = 0; i < dataList.Count; i++)
        {
            result.SetValue(ParseValue(elementType, dataList[i]), i);
        }

        return objectType.IsArray ? result : (IList)Activator.CreateInstance(objectType, result)!;
    }

    /// <summary>Converts a single value: between numbers, and from texts to numbers, enumerations and times.</summary>
    public static object? ConvertObj(Type toType, object? obj)
    {
        var type = Nullable.GetUnderlyingType(toType) ?? toType;
        return obj switch
        {
            null => null,
            _ when type.IsInstanceOfType(obj) => obj,
            _ when type.IsEnum => Enum.Parse(type, Convert.ToString(obj, CultureInfo.InvariantCulture)!),
            string text when type == typeof(DateTime) => DateTime.Parse(text, CultureInfo.InvariantCulture, DateTimeStyles.RoundtripKind),
            _ => Convert.ChangeType(obj, type, CultureInfo.InvariantCulture),
        };
    }

    public static string ToJson<T>(T? obj) => Json.Serialize(ConvertValue(obj));

    /// <summary>The entries of a dictionary, or the members of any other object, by their keys in JSON.</summary>
    public static Dictionary<string, object?> ToDic(object obj)
    {
        if (obj is IDictionary dictionary)
        {
            return dictionary.Keys.Cast<object>()
                .ToDictionary(key => Convert.ToString(key, CultureInfo.InvariantCulture)!, key => ConvertValue(dictionary[key]));
        }

        return JsonMember.Of(obj.GetType())
            .Where(member => member.Read is not null)
            .ToDictionary(member => member.Key, member => ConvertValue(member.Read!(obj)));
    }

    /// <summary>The value in a form that <see cref="Json"/> writes whole.</summary>
    public static object? ConvertValue(object? value) => value switch
    {
        null => null,
        DateTime time => time.ToString("O", CultureInfo.InvariantCulture),
        IConvertible => value,
        IList list => list.Cast<object?>().Select(ConvertValue).ToList(),
        _ => ToDic(value),
    };

    private static object? ParseValue(Type type, object? value) => value switch
    {
        Dictionary<string, object?> map => ParseObj(type, map),
        List<object?> list when type != typeof(object) => ParseList(type, list),
        _ => ConvertObj(type, value),
    };

    private static bool IsGeneric(Type type, Type definition) => type.IsGenericType && type.GetGenericTypeDefinition() == definition;
}
