namespace Game.Battle;

/// <summary>What a skill does at each hit.</summary>
public enum SkillAction
{
    IMPACT = 1,
    BULLET = 2,
    SUMMONER = 3,
    BUFF = 4,
    AURA = 5,
    CUSTOMIZE = 6,
    RECOVER = 7,
    SHIELD = 8,
    INVINCIBLE = 9,
}
