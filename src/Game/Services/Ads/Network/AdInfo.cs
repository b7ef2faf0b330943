/*
 * Carries the details of one video from the mediation's callbacks to the event reports. Only the
 * ad unit is required, and the rest fall back to the defaults below.
 */
namespace Game.Services;

/// <summary>What a service tells of one video.</summary>
public sealed record AdInfo(string AdUnitIdentifier)
{
    public string AdFormat { get; init; } = "REWARDED";
    public string NetworkName { get; init; } = "";
    public string NetworkPlacement { get; init; } = "";
    public string Placement { get; init; } = "";
    public string CreativeIdentifier { get; init; } = "";
    public double Revenue { get; init; }
    public string RevenuePrecision { get; init; } = "";
    public string DspName { get; init; } = "";

    /// <summary>
    /// Builds a new dictionary on each call. The keys come from nameof, so renaming a property also
    /// renames the parameter in the reports.
    /// </summary>
    public Dictionary<string, object?> ToParameters() => new()
    {
        [nameof(AdUnitIdentifier)] = AdUnitIdentifier,
        [nameof(AdFormat)] = AdFormat,
        [nameof(NetworkName)] = NetworkName,
        [nameof(NetworkPlacement)] = NetworkPlacement,
        [nameof(Placement)] = Placement,
        [nameof(CreativeIdentifier)] = CreativeIdentifier,
        [nameof(Revenue)] = Revenue,
        [nameof(RevenuePrecision)] = RevenuePrecision,
        [nameof(DspName)] = DspName,
    };
}
