namespace Game.Battle;

/// <summary>Whether the unit chooses to use a skill or a trigger sets it off.</summary>
public enum UseType
{
    ACTIVE = 1,
    PASSIVE = 2,
}
