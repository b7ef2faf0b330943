using Protocol;

namespace Server.StarryBase;

/// <summary>The stored document of a room.</summary>
public sealed class StarRoom
{
    public int Season { get; set; }

    public RoomData Data { get; set; } = new();

    /// <summary>The teams with which the people of the room defend their stars.</summary>
    public Dictionary<string, PlayerInfo> Defences { get; set; } = [];

    /// <summary>The time up to which the robots have played.</summary>
    public long PlayedUntil { get; set; }
}
