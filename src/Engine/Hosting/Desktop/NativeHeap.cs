using System.Runtime.InteropServices;

namespace Engine;

/// <summary>
/// The memory of drivers and libraries. On Linux the system library hands it back and asks for it again with every draw call of a
/// software driver, which makes a call ten times as dear, and yet keeps what a busy moment has left in pieces.
/// </summary>
internal static unsafe class NativeHeap
{
    private const int TrimThreshold = -1, TopPad = -2, MapThreshold = -3;
    private const int Megabyte = 1 << 20;

    private static readonly TimeSpan BetweenReleases = TimeSpan.FromMinutes(1);

    private static TimeSpan _nextRelease = TimeSpan.FromSeconds(20);

    /// <summary>Call before the driver is loaded.</summary>
    public static void Tune()
    {
        var set = (delegate* unmanaged[Cdecl]<int, int, int>)Find("mallopt");
        if (set != null)
        {
            _ = (set(MapThreshold, Megabyte), set(TrimThreshold, 32 * Megabyte), set(TopPad, 4 * Megabyte));
        }
    }

    /// <summary>Call in every frame. Now and then a worker gives back what is no longer needed, while the game goes on.</summary>
    public static void ReleaseWhenDue(TimeSpan now)
    {
        if (now >= _nextRelease)
        {
            _nextRelease = now + BetweenReleases;
            Task.Run(Release);
        }
    }

    private static void Release()
    {
        ManagedHeap.Release();
        var trim = (delegate* unmanaged[Cdecl]<nuint, int>)Find("malloc_trim");
        if (trim != null)
        {
            _ = trim(Megabyte);
        }
    }

    private static nint Find(string function) =>
        OperatingSystem.IsLinux() && NativeLibrary.TryLoad("libc.so.6", out var library)
            && NativeLibrary.TryGetExport(library, function, out var found)
            ? found
            : 0;
}
