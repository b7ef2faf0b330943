/// <summary>One analytics event as it is handed to the sinks.</summary>
public sealed record AnalyticsEvent(string Name, IReadOnlyDictionary<string, object?> Parameters, bool OnlyAttribution);
