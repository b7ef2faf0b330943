namespace Server.Unions;

/// <summary>What a member has done to today's bosses, or to the limited one.</summary>
public sealed class BossScore
{
    public int Attacks { get; set; }
    public long Shields { get; set; }
    public double Damage { get; set; }
}
