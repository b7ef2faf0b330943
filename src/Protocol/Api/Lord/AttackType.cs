namespace Protocol;

/// <summary>What a lord fight is about.</summary>
public enum AttackType
{
    conquer = 1,
    revolt = 2,
    save = 3,
}
