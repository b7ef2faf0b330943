namespace Game.Social;

/// <summary>A leaderboard, by the number of its <see cref="RankType"/>: the feature that unlocks it, and its icon.</summary>
/// <param name="Land">Whose scenery is the banner of an event's board.</param>
[Table("ranking")]
public sealed record RankCsv(int ID, string SystemID, string RankingIcon, int Land);
