namespace Game.Social;

/// <summary>
/// What the leaderboard client knows of one board. A feature derives one class from this, most often through
/// <see cref="RankBoard{TRow}"/>, and adds a row to a table "ranking"; nothing else has to know of it.
/// </summary>
/// <param name="api">Empty for a board that the feature builds by itself in <see cref="BuildLocally"/>.</param>
public abstract class RankBoard(RankType type, string api)
{
    public RankType Type { get; } = type;

    public string Api { get; } = api;

    public virtual bool IsPosted => false;

    /// <summary>Asks the server. The callback hears null when no board came, and whether the server has answered at all.</summary>
    public virtual void Ask(GameRequest request, object? data, Action<ServerRankData?, bool> onAnswer) => onAnswer(null, false);

    /// <summary>The standings of a board without an API; null while they are not complete.</summary>
    public virtual ServerRankData? BuildLocally() => null;

    /// <summary>The standings that were answered a while ago, with what the game knows better by now.</summary>
    public virtual ServerRankData Update(ServerRankData data) => data;

    /// <summary>The score on the player's own row when the reply tells it apart from the list.</summary>
    public virtual string? OwnScore(ServerRankData data) => null;

    public virtual void ShowPlayer(string uid) => PvpPlayerInfo.Request(uid, Type);
}
