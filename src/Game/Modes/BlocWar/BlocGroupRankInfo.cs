namespace Game.Modes.BlocWar;

/// <summary>A faction among the others by its strength.</summary>
public sealed record BlocGroupRankInfo(int Group, int Score, int Rank);
