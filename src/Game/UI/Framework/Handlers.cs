namespace Game.UI;

/// <summary>Finds the static methods that features have marked with an attribute, so that no shared list has to name them.</summary>
internal static class Handlers
{
    public static Dictionary<TKey, THandler> Find<TAttribute, TKey, THandler>(Func<TAttribute, TKey> keyOf)
        where TAttribute : Attribute
        where TKey : notnull
        where THandler : Delegate =>
        AssemblyIndex.MethodsWith<TAttribute>()
            .ToDictionary(marked => keyOf(marked.Mark), marked => marked.Method.CreateDelegate<THandler>());
}
