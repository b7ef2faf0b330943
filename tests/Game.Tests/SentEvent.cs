namespace Game.Tests;

/// <summary>An analytics event with its own parameters and those that describe the player.</summary>
public sealed record SentEvent(string Name, OrderedDictionary<string, object?> Parameters, OrderedDictionary<string, object?> Common)
{
    private static readonly string[] Fixed =
        ["app_id", "SdkUid", "client_time", "server_time", "debug_mode", "advertising_id", "android_id"];

    /// <summary>The name and what the sender has added, as "Name key=value key=value".</summary>
    public override string ToString() => string.Join(' ',
        [Name, .. Parameters.Where(entry => !Fixed.Contains(entry.Key)).Select(entry => $"{entry.Key}={Describe(entry.Value)}")]);

    private static string Describe(object? value) => value switch
    {
        IEnumerable<string> list => $"[{string.Join(';', list)}]",
        long number => $"{number}L",
        _ => FormattableString.Invariant($"{value}"),
    };
}
