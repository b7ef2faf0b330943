namespace Game.Roles;

/// <summary>The hero level or the number of stars that one level of a hero's skill needs.</summary>
public readonly record struct RoleSkillCondition(int SkillLevel, eRoleRoleSkillUnlockConditionType Type, int Value)
{
    public bool Holds(int level, int promotionLv) => Type switch
    {
        eRoleRoleSkillUnlockConditionType.RoleLevel => level >= Value,
        eRoleRoleSkillUnlockConditionType.RolePromotionLv => promotionLv >= Value,
        _ => false,
    };
}
