namespace Server.News;

/// <summary>Who achieved what: a row of the game's news table with its parameter.</summary>
public sealed record NewsItem(long Id, long UserId, long NewsId, string Param);
