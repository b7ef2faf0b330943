namespace Game.Modes.Fishing;

/// <summary>A bonus of a piece of tackle, and what it will be after the next step.</summary>
public readonly record struct TackleProperty(FishingBonus Bonus, string? Next);
