namespace Game.Core;

/// <summary>For what is asked every second, such as red points: with a static lambda these searches allocate nothing.</summary>
public static class ListSearch
{
    public static bool Exists<T>(this IReadOnlyList<T> list, Func<T, bool> matches) =>
        list.Exists(matches, static (item, test) => test(item));

    public static bool Exists<T, TState>(this IReadOnlyList<T> list, TState state, Func<T, TState, bool> matches)
    {
        for (var index = 0; index < list.Count; index++)
        {
            if (matches(list[index], state))
            {
                return true;
            }
        }

        return false;
    }
}
