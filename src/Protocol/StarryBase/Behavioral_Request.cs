namespace Protocol;

/// <summary>A deed on a star, and the lineups of the player who does it.</summary>
public sealed record Behavioral_Request(int TargetStarID, ItemData[]? RoleDatas_attack, ItemData[]? RoleDatas_protect);
