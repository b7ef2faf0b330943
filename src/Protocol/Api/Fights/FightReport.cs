namespace Protocol;

/// <summary>One step of a fight, in which both sides strike.</summary>
public sealed class FightReport
{
    public const int Critical = 1;
    public const int Miss = 2;

    /// <summary>How side 1's blow went.</summary>
    public int HurtType1 { get; set; }

    /// <summary>The damage of side 1's blow.</summary>
    public FightData? Blood1 { get; set; }

    public int HurtType2 { get; set; }

    public FightData? Blood2 { get; set; }

    /// <summary>The share of its whole team's health that side 1 loses.</summary>
    public double BloodChange1 { get; set; }

    public double BloodChange2 { get; set; }

    /// <summary>Side 1's hero falls, and its next one comes in.</summary>
    public bool ChangeMonster1 { get; set; }

    public bool ChangeMonster2 { get; set; }
}
