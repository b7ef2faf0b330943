namespace Protocol;

/// <summary>The outcome of a deed, and the room after it.</summary>
public sealed record Behavioral_Response(eStarryBaseResultType Result, RoomData? RoomData);
