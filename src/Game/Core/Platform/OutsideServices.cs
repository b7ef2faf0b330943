namespace Game.Core;

/// <summary>
/// The services of a store platform. These answer at once and send nothing anywhere, though analytics keep a log on this machine;
/// a host that has the real ones puts them here before it launches the game.
/// </summary>
public sealed class OutsideServices : CSingleton<OutsideServices>
{
    public ConsentService Consent { get; set; } = new();

    public TrackingService Tracking { get; set; } = new();

    public AttributionService Attribution { get; set; } = new();

    public AppEvents AppEvents { get; set; } = new();

    public ProductAnalytics ProductAnalytics { get; set; } = new();
}
