namespace Game.Save;

public static class KwdListExt
{
    public static int Count<T>(this KwdList<T> list, T item) => list.Count(other => EqualityComparer<T>.Default.Equals(other, item));

    public static int IndexOf<T>(this KwdList<T> list, T item)
    {
        for (var i = 0; i < list.Count(); i++)
        {
            if (EqualityComparer<T>.Default.Equals(list[i], item))
            {
                return i;
            }
        }

        return -1;
    }

    public static int LastIndexOf<T>(this KwdList<T> list, T item)
    {
        var index = list.Count() - 1;
        while (index >= 0 && !EqualityComparer<T>.Default.Equals(list[index], item))
        {
            index--;
        }

        return index;
    }

    /// <summary>Moves the items from the index on one place back; every key keeps its position.</summary>
    public static void Insert<T>(this KwdList<T> list, int index, T item)
    {
        if (index < 0 || index > list.Count())
        {
            throw new IndexOutOfRangeException("The index is out of range.");
        }

        // Each item leaves the tree before it takes the next place, so models can be shifted too.
        for (var i = index; i < list.Count(); i++)
        {
            (item, list[i]) = (list[i], item);
        }

        list.Add(item);
    }
}
