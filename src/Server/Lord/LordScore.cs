namespace Server.Lord;

/// <summary>How often somebody has come to the rescue, and what they have paid their lords.</summary>
public readonly record struct LordScore(long UserId, int Love, double Tribute);
