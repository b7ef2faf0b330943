namespace Game.Social;

/// <summary>Which leaderboard a view shows.</summary>
public sealed class UIRankModel(RankType board) : UIModel
{
    public enum OpenSource
    {
        Setting = 0,
        Lord = 1,
    }

    public RankType rankType { get; } = board;

    /// <summary>Where the small panel's upper left corner is, from that of the screen.</summary>
    public Vector2 miniPosition { get; init; }

    public OpenSource source { get; init; }

    /// <summary>Handed to the board's request, such as the record of one of several running events.</summary>
    public object? RequestData { get; init; }
}
