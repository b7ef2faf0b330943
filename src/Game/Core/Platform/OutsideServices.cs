namespace Game.Core;

/// <summary>
/// The services of a store platform that the start of the game asks. These answer at once and send nothing anywhere;
/// a host that has the real ones puts them here before it launches the game.
/// </summary>
public sealed class OutsideServices : CSingleton<OutsideServices>
{
    public ConsentService Consent { get; set; } = new();

    public TrackingService Tracking { get; set; } = new();

    public AttributionService Attribution { get; set; } = new();
}
