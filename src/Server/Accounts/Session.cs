using Protocol;

namespace Server.Accounts;

/// <summary>One login of a player: its token, and which request numbers it has used.</summary>
public sealed class Session(long userId)
{
    // Requests overtake each other, so numbers are remembered for a while instead of having to rise.
    private const int RememberedRequests = 1024;

    private readonly long[] _newestInSlot = new long[RememberedRequests];

    public long UserId { get; } = userId;

    public string Token { get; } = Secrets.NewToken();

    /// <summary>True the first time a request number is seen.</summary>
    public bool TryUse(long sequence)
    {
        lock (_newestInSlot)
        {
            ref var newest = ref _newestInSlot[sequence % RememberedRequests];
            if (sequence <= newest)
            {
                return false;
            }

            newest = sequence;
            return true;
        }
    }
}
