namespace Game.Save;

/// <summary>Finds the logged changes that a newer one at the same path or above it has made pointless.</summary>
internal static class SupersededChanges
{
    /// <summary>The rows that still count, in their order, and the ids of the others.</summary>
    public static (List<ArchiveLogTable> Kept, List<long> Superseded) Part(List<ArchiveLogTable> rows)
    {
        var seenPaths = new HashSet<string>();
        var kept = new List<ArchiveLogTable>();
        var superseded = new List<long>();
        foreach (var row in Enumerable.Reverse(rows))
        {
            if (IsAtOrBelow(row.Path, seenPaths))
            {
                superseded.Add(row.Id);
            }
            else
            {
                seenPaths.Add(row.Path);
                kept.Add(row);
            }
        }

        kept.Reverse();
        return (kept, superseded);
    }

    private static bool IsAtOrBelow(string path, HashSet<string> seenPaths)
    {
        for (var end = path.Length; end >= 0; end = end > 0 ? path.LastIndexOf('.', end - 1) : -1)
        {
            if (seenPaths.Contains(path[..end]))
            {
                return true;
            }
        }

        return false;
    }
}
