using System.Reflection;

namespace Game.Core;

/// <summary>The members of an enumeration by position, in the order of their values, with their display names.</summary>
public static class EnumNames
{
    public static string[] GetEnumNames<T>()
        where T : struct, Enum =>
        [.. Enum.GetNames<T>().Select(name => typeof(T).GetField(name)!.GetCustomAttribute<EnumAttirbute>()?.Name ?? name)];
}
