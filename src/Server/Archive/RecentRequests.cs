/*
 * Remembers random texts in a set, and in a queue ordered by the timestamps sent with them. Each
 * call first drops what has become too old, so the memory stays bounded by ten minutes' worth of
 * timestamps on either side of the clock.
 */
using System.Globalization;

namespace Server.Archive;

/// <summary>Accepts a request once: it must be recent, and its random text new.</summary>
[Service]
public sealed class RecentRequests(TimeProvider clock)
{
    // Devices' clocks are never quite right.
    private static readonly TimeSpan Memory = TimeSpan.FromMinutes(10);

    private const int LongestRandom = 64;

    private readonly HashSet<string> _known = [];
    private readonly PriorityQueue<string, long> _byTime = new();

    public bool TryAdd(string timestamp, string random)
    {
        var now = clock.GetUtcNow().ToUnixTimeMilliseconds();
        if (random.Length > LongestRandom
            || !long.TryParse(timestamp, NumberStyles.None, CultureInfo.InvariantCulture, out var time)
            || Math.Abs(now - time) > Memory.TotalMilliseconds)
        {
            return false;
        }

        lock (_known)
        {
            // A text is dropped only when its own timestamp would be refused: one stamped
            // 1,000,000 goes once the clock passes 1,600,000.
            while (_byTime.TryPeek(out var oldest, out var oldTime) && now - oldTime > Memory.TotalMilliseconds)
            {
                _byTime.Dequeue();
                _known.Remove(oldest);
            }

            if (!_known.Add(random))
            {
                return false;
            }

            _byTime.Enqueue(random, time);
            return true;
        }
    }
}
