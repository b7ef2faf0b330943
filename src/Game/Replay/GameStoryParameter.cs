namespace Game.Replay;

/// <summary>
/// What the replay is entered with: the server's report, and a <see cref="FightResultModel"/> or <see cref="IStorySpoils"/>.
/// </summary>
public sealed record GameStoryParameter(StoryReport StoryReport, object? Args);
