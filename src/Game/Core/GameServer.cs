namespace Game.Core;

/// <summary>
/// Holds what belongs to the scene or mode being played rather than to the player. Whoever builds such an object stores it here;
/// a feature declares its slots in a further part of this class, in its own folder. An account switch leaves the slots as they are,
/// except for what goes on for the player beyond any scene.
/// </summary>
public sealed partial class GameServer : SingletonObject<GameServer>
{
    /// <summary>Whether the power-saving screen is up.</summary>
    public bool inSleepMode { get; set; }

    public bool inHighPerformanceMode { get; set; }

    public EventHub eventHub { get; } = new();

    public TableCache TableCache { get; } = new();
}
