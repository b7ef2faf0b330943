namespace Server.Arena;

/// <summary>An attack as its defender remembers it.</summary>
public sealed record ArenaAttack(long Attacker, long Time, int ScoreChange)
{
    public bool IsAvenged { get; set; }
}
