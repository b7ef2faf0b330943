namespace Protocol;

/// <summary>The tier that a finished season has led to.</summary>
public sealed record TierRank_Response(eStarryBaseResultType Result, int Tier);
