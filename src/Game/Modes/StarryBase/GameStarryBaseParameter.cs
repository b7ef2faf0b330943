namespace Game.Modes.StarryBase;

/// <summary>What the star map is entered with: the room's server data, and the outcome of the fight that just ended, if any.</summary>
public sealed record GameStarryBaseParameter(RoomData RoomData, object? args);
