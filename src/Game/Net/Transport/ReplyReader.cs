using System.Collections;
using System.Diagnostics.CodeAnalysis;
using System.Reflection;
using System.Runtime.CompilerServices;
using Newtonsoft.Json;
using Newtonsoft.Json.Serialization;

namespace Game.Net;

/// <summary>
/// Reads the game server's JSON replies. One that lacks a <c>required</c> member or a parameter of its record is no reply at all, and a
/// null leaves what the record starts with, such as an empty list. An <see cref="object"/> takes any answer, even an empty one.
/// </summary>
public static class ReplyReader
{
    private static readonly JsonSerializerSettings Settings = new()
    {
        NullValueHandling = NullValueHandling.Ignore,
        ContractResolver = new ReplyContracts(),
    };

    public static bool TryRead<T>(string text, [NotNullWhen(true)] out T? reply, out string fault)
    {
        if (typeof(T) == typeof(object))
        {
            (reply, fault) = ((T)(object)text, "");
            return true;
        }

        try
        {
            reply = JsonConvert.DeserializeObject<T>(text, Settings);
            fault = reply is null ? "The reply is empty." : "";
            return reply is not null;
        }
        catch (JsonException error)
        {
            (reply, fault) = (default, error.Message);
            return false;
        }
    }

    private sealed class ReplyContracts : DefaultContractResolver
    {
        protected override JsonProperty CreateProperty(MemberInfo member, MemberSerialization memberSerialization)
        {
            var property = base.CreateProperty(member, memberSerialization);
            if (member is PropertyInfo info && (member.IsDefined(typeof(RequiredMemberAttribute)) || IsConstructorParameter(info)))
            {
                property.Required = CanBeNull(info) ? Required.AllowNull : Required.Always;
            }

            return property;
        }

        private static bool IsConstructorParameter(PropertyInfo property) => property.DeclaringType!.GetConstructors()
            .Any(constructor => constructor.GetParameters().Any(given => given.Name == property.Name && !given.HasDefaultValue));

        private static bool CanBeNull(PropertyInfo property) =>
            (property.PropertyType != typeof(string) && property.PropertyType.IsAssignableTo(typeof(IEnumerable)))
            || new NullabilityInfoContext().Create(property).ReadState == NullabilityState.Nullable;
    }
}
