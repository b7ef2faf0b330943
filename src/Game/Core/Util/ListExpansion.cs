namespace Game.Core;

/// <summary>Binary searches over a list that is sorted for the given comparison of an element with the value.</summary>
public static class ListExpansion
{
    /// <summary>The first index whose element does not order before the value; the count when there is none.</summary>
    public static int LowerBound<T, TValue>(this IReadOnlyList<T> list, TValue value, Func<T, TValue, int> comparison) =>
        list.LowerBound(value, comparison, 0, list.Count);

    public static int LowerBound<T, TValue>(
        this IReadOnlyList<T> list, TValue value, Func<T, TValue, int> comparison, int first, int last) =>
        Search(list, value, comparison, first, last, skipEqual: false);

    /// <summary>The first index whose element orders after the value; the count when there is none.</summary>
    public static int UpperBound<T, TValue>(this IReadOnlyList<T> list, TValue value, Func<T, TValue, int> comparison) =>
        list.UpperBound(value, comparison, 0, list.Count);

    public static int UpperBound<T, TValue>(
        this IReadOnlyList<T> list, TValue value, Func<T, TValue, int> comparison, int first, int last) =>
        Search(list, value, comparison, first, last, skipEqual: true);

    private static int Search<T, TValue>(
        IReadOnlyList<T> list, TValue value, Func<T, TValue, int> comparison, int first, int last, bool skipEqual)
    {
        while (first < last)
        {
            var middle = first + ((last - first) / 2);
            var order = comparison(list[middle], value);
            if (order < 0 || (order == 0 && skipEqual))
            {
                first = middle + 1;
            }
            else
            {
                last = middle;
            }
        }

        return first;
    }
}
