using System.Reflection;

namespace Game.Core;

/// <summary>The members of an enumeration by position, in the order of their values, with their display names.</summary>
public static class EnumNames
{
    public static string[] GetEnumNames<T>()
        where T : struct, Enum =>
        [.. Enum.GetNames<T>().Select(name => typeof(T).GetField(name)!.GetCustomAttribute<EnumAttirbute>()?.Name ?? name)];

    public static string GetEnumName<T>(int index)
        where T : struct, Enum => GetEnumNames<T>().ElementAtOrDefault(index) ?? "";

    public static T GetEnum<T>(int index)
        where T : struct, Enum => Enum.GetValues<T>()[index];

    public static int GetEnumIndex<T>(T value)
        where T : struct, Enum => Math.Max(0, Array.IndexOf(Enum.GetNames<T>(), value.ToString()));
}
