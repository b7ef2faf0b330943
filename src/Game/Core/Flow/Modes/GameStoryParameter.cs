/// <summary>What the replay is entered with: the server's report of the fight, and something of the caller's to hand back.</summary>
public sealed record GameStoryParameter(object StoryReport, object? Args);
