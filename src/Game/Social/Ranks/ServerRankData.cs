/// <summary>A leaderboard in the form that every reply is converted to.</summary>
public sealed class ServerRankData(StageRankData server)
{
    /// <summary>The player's position from 0; one outside the list means that they are not listed.</summary>
    public int selfRank { get; } = server.SelfRank;

    public List<ServerRank> rankData { get; } = [.. server.RankData?.OfType<ServerRank>() ?? []];

    public ServerRank? Self => rankData.ElementAtOrDefault(selfRank);

    /// <summary>Null for a board without a reply of its own, and for a text that is no such reply.</summary>
    public static ServerRankData? ToServerRankData(RankType rankType, string response) =>
        rankType == RankType.STAGE && RankSystem.JsonToObj<StageRankData>(response) is { } reply ? new ServerRankData(reply) : null;
}
