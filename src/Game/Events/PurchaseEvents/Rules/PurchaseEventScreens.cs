/*
 * Lets the shared views open each event's own screens by name; a name left out of the initializer
 * does not compile.
 */
namespace Game.Events.PurchaseEvents;

/// <summary>The view names of an event's own screens.</summary>
public sealed record PurchaseEventScreens
{
    public required string Main { get; init; }
    public required string Select { get; init; }
    public required string Roulette { get; init; }
    public required string DailyTask { get; init; }
    public required string Pass { get; init; }
    public required string Package { get; init; }
}
