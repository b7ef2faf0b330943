using System.Collections;

namespace Server.Accounts;

/// <summary>One login of a player: its token, and which request numbers it has used.</summary>
/// <param name="userId">Who has logged in.</param>
/// <param name="token">What proves it.</param>
/// <param name="newest">The highest number known to be used; no earlier one is taken.</param>
public sealed class Session(long userId, string token, long newest)
{
    // Requests overtake each other, so numbers are remembered for a while instead of having to rise.
    private const int RememberedRequests = 1024;

    private readonly BitArray _used = new(RememberedRequests, defaultValue: true);

    public long UserId { get; } = userId;

    public string Token { get; } = token;

    public long Newest { get; private set; } = newest;

    public DateTimeOffset LastSeen { get; set; }

    /// <summary>True the first time a request number is seen.</summary>
    public bool TryUse(long sequence)
    {
        lock (_used)
        {
            if (sequence <= Newest - RememberedRequests)
            {
                return false;
            }

            for (var number = sequence; number > Math.Max(Newest, sequence - RememberedRequests); number--)
            {
                _used[(int)(number % RememberedRequests)] = false;
            }

            Newest = Math.Max(Newest, sequence);
            var isNew = !_used[(int)(sequence % RememberedRequests)];
            _used[(int)(sequence % RememberedRequests)] = true;
            return isNew;
        }
    }
}
