namespace Game.Social;

/// <summary>
/// A board that players enter by a deed and that the server reads out of their saves. The last upload may be older than the deed, so the
/// player's own row is made here, and agrees with the screen beside it.
/// </summary>
public abstract class SavedRankBoard<TRow>(RankType type, string api) : RankBoard<TRow>(type, api)
    where TRow : ServerRank, new()
{
    public sealed override ServerRankData Update(ServerRankData data)
    {
        var own = ServerRank.GetMyInfo<TRow>();
        if (!TakePresentScore(own))
        {
            return data;
        }

        var others = data.rankData.OfType<TRow>().Where(row => row.Uid != own.Uid);
        var rows = SortByScore([.. others, own]).ThenByDescending(static row => (OperationData)row.FightPower)
            .Take(Leaderboards.ListedPlayers).ToList();
        return new ServerRankData(rows.IndexOf(own), rows);
    }

    /// <summary>False for a player who does not take part.</summary>
    protected abstract bool TakePresentScore(TRow own);

    protected abstract IOrderedEnumerable<TRow> SortByScore(List<TRow> rows);
}
