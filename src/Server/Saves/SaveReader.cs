using System.Collections.Concurrent;

namespace Server.Saves;

/// <summary>
/// Takes something out of people's saves. Unpacking is the costly part, so each version is read once; callers must not change the result.
/// </summary>
public sealed class SaveReader<T>(SaveStore saves, Func<SaveBundle, T?> read)
    where T : class
{
    private readonly ConcurrentDictionary<long, (SaveStamp Stamp, T? Result)> _known = new();

    public T? Of(long userId) => saves.LatestStamp(userId) is { } stamp ? Of(stamp) : null;

    public T? Of(SaveStamp stamp)
    {
        if (_known.TryGetValue(stamp.UserId, out var known) && known.Stamp == stamp)
        {
            return known.Result;
        }

        var result = saves.Read(stamp.UserId) is { } save ? read(save) : null;
        _known[stamp.UserId] = (stamp, result);
        return result;
    }
}
