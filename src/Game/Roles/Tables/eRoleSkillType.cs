/*
 * Tells passive skills from death skills; each skill class returns its own value.
 */
namespace Game.Roles;

public enum eRoleSkillType
{
    PassiveSkill = 0,
    DeathSkill = 1,
}
