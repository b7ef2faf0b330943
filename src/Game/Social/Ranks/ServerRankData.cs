namespace Game.Social;

/// <summary>A leaderboard in the form that every reply is converted to.</summary>
public sealed class ServerRankData(int ownPosition, IEnumerable<ServerRank> rows)
{
    public const int Unlisted = -1;

    /// <summary>The player's position from 0; one outside the list means that they are not listed.</summary>
    public int selfRank { get; } = ownPosition;

    public List<ServerRank> rankData { get; } = [.. rows];

    public int selfScore { get; set; }

    public FightData? selfBigScore { get; set; }

    /// <summary>Which run of a repeating event the board belongs to.</summary>
    public int id { get; set; }

    public ServerRank? Self => rankData.ElementAtOrDefault(selfRank);

    /// <summary>The server's copy of the player's score may be old: this puts the present one in and sorts again.</summary>
    public static ServerRankData AroundOwnScore<TRow, TScore>(
        int serverPosition, IEnumerable<TRow> rows, Action<TRow> setOwnScore, Func<TRow, TScore> score)
        where TRow : ServerRank
    {
        var list = rows.ToList();
        if (list.Find(row => row.Uid == User.UserID) is not { } own)
        {
            // A position among the rows would point at a stranger.
            return new ServerRankData(serverPosition < list.Count ? Unlisted : serverPosition, list);
        }

        setOwnScore(own);
        list = [.. list.OrderByDescending(score)];
        return new ServerRankData(list.IndexOf(own), list);
    }
}
