namespace Game.Social;

/// <summary>A board that the server answers with rows of one kind.</summary>
public abstract class RankBoard<TRow>(RankType type, string api) : RankBoard(type, api)
    where TRow : ServerRank
{
    private const int NobodyListed = 50011;
    private const int NoRoom = 80610;

    public sealed override ServerRankData? Read(string response)
    {
        if (RankSystem.JsonToObj<RankReply<TRow>>(response) is not { } reply)
        {
            return null;
        }

        if (reply.Result == ApiResult.Success)
        {
            return Convert(reply);
        }

        if (reply.Result is not (NobodyListed or NoRoom))
        {
            Log.Error($"Request {Type} {reply.Result} ");
        }

        return new ServerRankData(ServerRankData.Unlisted, []);
    }

    /// <summary>Override it to note the group, to drop rows, or to answer <see cref="ServerRankData.AroundOwnScore"/>.</summary>
    protected virtual ServerRankData Convert(RankReply<TRow> reply) =>
        new(reply.SelfRank, reply.Rows) { selfScore = reply.SelfScore, selfBigScore = reply.SelfBigScore, id = reply.Id };
}
