namespace Game.Battle;

/// <summary>The values of a skill that levels and auras can raise.</summary>
public enum VariableType
{
    CD_TIME = 1,
    SUMMONER_TIME = 2,
    DAMAGE_ADDITION = 3,
    RELEASE_COUNT = 4,
    RELEASE_INTERVAL = 5,
    RELEASE_TIME = 6,
    BUFF_VALUE = 7,
    BUFF_TIME = 8,
    SUMMONER_COUNT = 9,
    RELEASE_LIMIT = 10,
    TRIGGER_PR = 11,
    DAMAGE_PR = 12,
    EFFECT_PR = 13,
    EFFECT_TIME = 14,
    RECOVER_PR = 15,
    SHIELD_TIME = 16,
    SHIELD_PR = 17,
    INVINCIBLE_TIME = 18,
    INVINCIBLE_COUNT = 19,
}
