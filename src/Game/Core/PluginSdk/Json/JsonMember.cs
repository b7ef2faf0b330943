/*
 * Describes the members of a type through reflection, so that ObjParser can fill and read objects
 * without knowing them. Of builds one entry per member, pairing its JSON key with delegates that
 * take the target object.
 */
using System.Reflection;

namespace VURUD.Util;

/// <summary>A public field or settable property, as it appears in JSON.</summary>
internal sealed class JsonMember
{
    private const BindingFlags Public = BindingFlags.Instance | BindingFlags.Public;

    private JsonMember(MemberInfo member)
    {
        // A member Level gets the key "Level" without the attribute, "level" with an unnamed one,
        // and "lv" when the attribute says "lv".
        Key = member.GetCustomAttribute<JsonFieldAttribute>() switch
        {
            null => member.Name,
            { Name: "" } => member.Name.ToLowerInvariant(),
            var field => field.Name,
        };
    }

    public string Key { get; }

    public required Type Type { get; init; }

    public required Action<object, object?> Write { get; init; }

    /// <summary>Null for a property that can only be set.</summary>
    public required Func<object, object?>? Read { get; init; }

    /// <summary>
    /// Inherited public members are included, and indexers are left out because they need
    /// arguments. Keys must be unique within a type, since ObjParser.ToDic throws on a repeated
    /// one.
    /// </summary>
    public static IEnumerable<JsonMember> Of(Type type)
    {
        var fields = type.GetFields(Public)
            .Select(field => new JsonMember(field) { Type = field.FieldType, Read = field.GetValue, Write = field.SetValue });
        var properties = type.GetProperties(Public)
            .Where(property => property.CanWrite && property.GetIndexParameters().Length == 0)
            .Select(property => new JsonMember(property)
            {
                Type = property.PropertyType,
                Read = property.CanRead ? property.GetValue : null,
                Write = property.SetValue,
            });
        return fields.Concat(properties);
    }
}
