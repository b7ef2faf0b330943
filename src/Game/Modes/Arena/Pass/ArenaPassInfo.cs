namespace Game.Modes.Arena;

/// <summary>A period of the arena pass, in days since the player's first one began.</summary>
public readonly record struct ArenaPassInfo(string Id, int Start, int Close);
