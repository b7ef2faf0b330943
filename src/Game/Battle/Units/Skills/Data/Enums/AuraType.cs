namespace Game.Battle;

/// <summary>What an aura changes; PROPERTY_MODIFY_Operation grows by powers instead of by steps.</summary>
public enum AuraType
{
    STRENGTHEN_SKILL = 1,
    PROPERTY_MODIFY = 2,
    PROPERTY_TRANSFER = 3,
    PROPERTY_MODIFY_Operation = 4,
}
