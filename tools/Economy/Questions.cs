/*
 * Turns a request that answers by callback into a plain call, by running the game until the reply
 * comes or LongestWait is over, which throws.
 */
namespace Economy;

/// <summary>Waits for the server's answers, as no player does.</summary>
public static class Questions
{
    private const double LongestWait = 10;

    public static TReply Ask<TReply>(this HeadlessHost host, Action<Action<TReply>> request)
        where TReply : class
    {
        TReply? reply = null;
        request(answer => reply = answer);
        host.RunUntil(() => reply is not null, LongestWait);
        return reply ?? throw new TimeoutException($"No {typeof(TReply).Name} has come.");
    }
}
