namespace Protocol;

/// <summary>What a lord mail tells of.</summary>
public enum LordOperation
{
    Conquest = 1,
    Revolt = 2,
    Rescue = 3,
    Pardon = 4,
    Tribute = 5,
    RescueReward = 6,
    Refund = 7,
}
