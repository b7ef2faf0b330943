namespace Protocol;

/// <summary>Whether the score of a fight was taken.</summary>
public sealed record BlocWarBattleResultResonse(int Result);
