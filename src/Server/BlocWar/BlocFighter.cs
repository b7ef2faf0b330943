namespace Server.BlocWar;

/// <summary>What a person or a robot has scored for a faction, and donated to each of its attributes.</summary>
public sealed record BlocFighter(long UserId, int Faction, int Score, int[] Donated)
{
    public const int Factions = 3;
    public const int Attributes = 3;
}
