namespace Game.Battle;

/// <summary>COMMON is a normal attack; PET is a spirit's skill, which never queues.</summary>
public enum SkillType
{
    COMMON = 1,
    SKILL = 2,
    PET = 3,
}
