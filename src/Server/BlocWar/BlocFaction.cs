namespace Server.BlocWar;

/// <summary>What the people of a faction have done together in a war.</summary>
public sealed record BlocFaction(int Id, int People, int Score, int[] Donated);
