namespace Game.Social;

/// <summary>One piece of news. A feature keeps the rows of its own type in its own folder.</summary>
/// <param name="Parameter1">The values that make this news.</param>
[Table("broadcastnews")]
public sealed record BroadcaseNewsDataTables(int ID, NewsType Type, int Priority, int[] Parameter1, string Text);
