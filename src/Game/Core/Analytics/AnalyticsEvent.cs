namespace Game.Core;

/// <summary>One analytics event as it is handed to the sinks.</summary>
public sealed record AnalyticsEvent(string Name, IReadOnlyDictionary<string, object?> Parameters, bool OnlyAttribution)
{
    /// <summary>The device, the clock and the install's attribution.</summary>
    public IReadOnlyDictionary<string, object?> FixedFields { get; init; } = new Dictionary<string, object?>();

    /// <summary>The player's state; empty for a pure event and until the archive is loaded.</summary>
    public IReadOnlyDictionary<string, object?> CommonParameters { get; init; } = new Dictionary<string, object?>();
}
