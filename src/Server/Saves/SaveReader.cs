using Microsoft.Extensions.Caching.Memory;

namespace Server.Saves;

/// <summary>
/// Takes something out of people's saves. Unpacking is the costly part, so each version is read once as long as somebody looks at it;
/// callers must not change the result.
/// </summary>
public sealed class SaveReader<T>(SaveStore saves, Func<SaveBundle, T?> read)
    where T : class
{
    private static readonly MemoryCacheEntryOptions WhileUsed = new() { SlidingExpiration = TimeSpan.FromMinutes(10) };

    private readonly MemoryCache _known = new(new MemoryCacheOptions());

    public T? Of(long userId) => saves.LatestStamp(userId) is { } stamp ? Of(stamp) : null;

    public T? Of(SaveStamp stamp)
    {
        if (!_known.TryGetValue(stamp, out T? result))
        {
            result = saves.Read(stamp.UserId) is { } save ? read(save) : null;
            _known.Set(stamp, result, WhileUsed);
        }

        return result;
    }
}
