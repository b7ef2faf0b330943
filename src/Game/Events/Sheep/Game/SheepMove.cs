namespace Game.Events.Sheep;

/// <summary>A card that went from a block into a slot of the tray, and whether it completed three of a kind there.</summary>
public readonly record struct SheepMove(int BlockIndex, int Slot, bool IsMatch);
