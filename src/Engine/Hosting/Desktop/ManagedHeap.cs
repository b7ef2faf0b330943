namespace Engine;

/// <summary>The memory of the game itself. What its start leaves behind is collected once and thoroughly.</summary>
internal static class ManagedHeap
{
    private static bool _wasReleased;

    /// <summary>Lets go of what nothing uses any more. Only the first time, after the start, does the game wait for it.</summary>
    public static void Release()
    {
        if (Interlocked.Exchange(ref _wasReleased, true))
        {
            GC.Collect(GC.MaxGeneration, GCCollectionMode.Forced, blocking: false);
        }
        else
        {
            GC.Collect(GC.MaxGeneration, GCCollectionMode.Aggressive, blocking: true, compacting: true);
        }
    }
}
