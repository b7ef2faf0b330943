namespace Game.Roles;

/// <summary>A skill of a hero and the level it has; 0 while it is locked.</summary>
public sealed class UIRoleSkillModel(int roleID, int skillID, int skillLv) : UIModel
{
    public int RoleID { get; } = roleID;

    public int SkillID { get; } = skillID;

    public int SkillLv { get; } = skillLv;
}
