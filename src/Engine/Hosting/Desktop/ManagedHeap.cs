using System.Runtime;

namespace Engine;

/// <summary>The memory of the game itself. What its start leaves behind is collected once and thoroughly.</summary>
internal static class ManagedHeap
{
    private const long StartBytes = 240L << 20;

    private static bool _isStarting;

    /// <summary>Has the game start without collections, each of which stops every thread, unless it takes more memory.</summary>
    public static void BeginStart()
    {
        try
        {
            _isStarting = GC.TryStartNoGCRegion(StartBytes, disallowFullBlockingGC: true);
        }
        catch (ArgumentOutOfRangeException)
        {
            // The machine, or the share of it that the game may have, is too small.
        }
    }

    /// <summary>Lets go of what nothing uses any more. Only the first time, after the start, does the game wait for it.</summary>
    public static void Release()
    {
        if (!Interlocked.Exchange(ref _isStarting, false))
        {
            GC.Collect(GC.MaxGeneration, GCCollectionMode.Forced, blocking: false);
            return;
        }

        if (GCSettings.LatencyMode == GCLatencyMode.NoGCRegion)
        {
            GC.EndNoGCRegion();
        }

        GC.Collect(GC.MaxGeneration, GCCollectionMode.Aggressive, blocking: true, compacting: true);
    }
}
