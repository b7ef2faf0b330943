namespace Game.Config;

/// <summary>
/// Holds each feature's digest of its tables, built on first use and again after the tables have changed. Those that several features
/// read have a property, which the owner declares in its own folder. Any thread may ask.
/// </summary>
public sealed partial class TableCache
{
    public static T Get<T>() where T : class, ITableCache, new() =>
        Slot<T>.Digest is { } digest && digest.Version == TableDatas.Version ? digest.Cache : Build<T>();

    private static T Build<T>() where T : class, ITableCache, new()
    {
        lock (Slot<T>.Building)
        {
            var version = TableDatas.Version;
            if (Slot<T>.Digest is { } digest && digest.Version == version)
            {
                return digest.Cache;
            }

            var cache = new T();
            cache.CacheConfig();
            Slot<T>.Digest = new Digest<T>(cache, version);
            return cache;
        }
    }

    private static class Slot<T> where T : class
    {
        public static readonly Lock Building = new();
        public static volatile Digest<T>? Digest;
    }

    private sealed record Digest<T>(T Cache, int Version);
}
