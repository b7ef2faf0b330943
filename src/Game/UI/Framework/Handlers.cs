using System.Reflection;

namespace Game.UI;

/// <summary>Finds the static methods that features have marked with an attribute, so that no shared list has to name them.</summary>
internal static class Handlers
{
    public static Dictionary<TKey, THandler> Find<TAttribute, TKey, THandler>(Func<TAttribute, TKey> keyOf)
        where TAttribute : Attribute
        where TKey : notnull
        where THandler : Delegate
    {
        const BindingFlags anyStatic = BindingFlags.Static | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;
        return typeof(Handlers).Assembly.GetTypes()
            .SelectMany(type => type.GetMethods(anyStatic))
            .SelectMany(method => method.GetCustomAttributes<TAttribute>(), (method, mark) => (Key: keyOf(mark), Method: method))
            .ToDictionary(marked => marked.Key, marked => marked.Method.CreateDelegate<THandler>());
    }
}
