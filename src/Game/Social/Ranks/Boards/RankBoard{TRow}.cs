namespace Game.Social;

/// <summary>A board that the server answers with rows of one kind.</summary>
public abstract class RankBoard<TRow>(RankType type, string api) : RankBoard(type, api)
    where TRow : ServerRank
{
    private const int NobodyListed = 50011;
    private const int NoRoom = 80610;

    /// <summary>Whether its replies name an outcome, so that one without it is no board.</summary>
    protected virtual bool HasResult => false;

    /// <summary>Whether a refusal is shown as a board without rows instead of a request that failed.</summary>
    protected virtual bool IsEmptyWhenRefused => false;

    public sealed override void Ask(GameRequest request, object? data, Action<ServerRankData?, bool> onAnswer)
    {
        if (IsPosted)
        {
            request.Post<RankReply<TRow>>(Api, reply => onAnswer(Read(reply), true), () => onAnswer(null, false), Fields(data));
        }
        else
        {
            request.Get<RankReply<TRow>>(Api, reply => onAnswer(Read(reply), true), () => onAnswer(null, false), Fields(data));
        }
    }

    /// <summary>The request's own fields; the argument is whatever the asker gave to <see cref="RankSystem.RequestData"/>.</summary>
    protected virtual (string Name, object Value)[] Fields(object? data) => [];

    /// <summary>Override it to note the group, to drop rows, or to answer <see cref="ServerRankData.AroundOwnScore"/>.</summary>
    protected virtual ServerRankData Convert(RankReply<TRow> reply) => new(reply.SelfRank ?? ServerRankData.Unlisted, reply.Rows)
    {
        selfScore = reply.SelfScore,
        selfBigScore = reply.SelfBigScore,
        id = reply.Id,
    };

    // Only those two outcomes mean that nobody is listed; any other refusal says nothing about the ranks.
    protected ServerRankData? Read(RankReply<TRow> reply)
    {
        switch (reply.Result ?? (HasResult || reply.SelfRank == null ? 0 : ApiResult.Success))
        {
            case ApiResult.Success:
                return Convert(reply);
            case NobodyListed or NoRoom:
                return Empty();
            default:
                Log.Error($"Request {Type} {reply.Result} ");
                return IsEmptyWhenRefused ? Empty() : null;
        }

        static ServerRankData Empty() => new(ServerRankData.Unlisted, []);
    }
}
