namespace Game.Union;

/// <summary>The player's union as the server last described it.</summary>
public sealed class UnionInfo
{
    /// <summary>Without an id until the server has answered.</summary>
    public UnionBaseInfo baseInfo { get; set; } = new();

    public List<UnionRank> playerList { get; set; } = [];
}
