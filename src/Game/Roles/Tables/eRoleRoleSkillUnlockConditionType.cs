/*
 * Selects what a skill condition compares, hero level or stars; table numbers are cast straight to
 * these values.
 */
namespace Game.Roles;

public enum eRoleRoleSkillUnlockConditionType
{
    RoleLevel = 1,
    RolePromotionLv = 2,
}
