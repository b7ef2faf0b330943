namespace Game.Roles;

// Passive and death skills. Their levels follow from the hero's level and stars.
public sealed partial class RoleSystem
{
    // Skills ask for their level at every hit, so the levels are kept until a hero changes.
    private readonly Dictionary<int, int> _skillLevels = [];

    /// <summary>The level of a hero's skill by its id or hidden id; 1 for any other skill.</summary>
    public int GetRoleSkillLv(int skillID) => _skillLevels.GetValueOrDefault(skillID, 1);

    public bool IsUnlockSkill(int roleID, int skillID, out int skillLevel)
    {
        skillLevel = tableDatas.GetRoleSkillCellTableData(roleID, skillID) is { } skill ? LevelOf(roleID, skill) : 0;
        return skillLevel > 0;
    }

    /// <summary>The levels of a hero's unlocked skills by id and hidden id, the death skill included.</summary>
    public bool GetCurrentRoleAllSkillStatus(int roleID, out Dictionary<int, int> passiveSkillID2Level)
    {
        passiveSkillID2Level = SkillLevelsOf(roleID).Where(skill => skill.Level > 0).ToDictionary();
        return passiveSkillID2Level.Count > 0;
    }

    /// <summary>The ids and hidden ids of the passive skills that a hero has unlocked.</summary>
    public IEnumerable<int> UnlockedPassives(int roleID) =>
        SkillsOf(roleID).Where(skill => skill is RolePassiveSkillTableData && LevelOf(roleID, skill) > 0)
            .SelectMany(skill => skill.SkillIDs);

    /// <summary>A hero's passive skills help whoever takes over from it, but a new run begins with those of its first hero alone.</summary>
    public void EndPassivesOfOthers(int roleID)
    {
        var others = OwnedRoles.Select(role => role.roleID).Where(id => id != roleID).SelectMany(UnlockedPassives);
        foreach (var skillID in others.Except(UnlockedPassives(roleID)))
        {
            if (SkillConfig.GetSkillData(skillID) is { } skill)
            {
                SkillAuraManager.GetInstance().RemoveAura(skill);
            }
        }
    }

    public bool GetRoleDeathSkillIDWithLevel(int roleID, out int deathSkillID, out int deathSkillID_hide, out int transferTimes)
    {
        var skill = tableDatas.GetRoleTableData(roleID)?.GetDeathSkillTableData();
        (deathSkillID, deathSkillID_hide, transferTimes) =
            skill is null ? (-1, -1, 0) : (skill.skillID, skill.skillID_hide, skill.transferTimes);
        return skill is not null;
    }

    private IReadOnlyList<RoleSkillBaseTableData> SkillsOf(int roleID) => tableDatas.GetRoleTableData(roleID)?.skillTableDatas ?? [];

    private int LevelOf(int roleID, RoleSkillBaseTableData skill) =>
        skill.LevelAt(GetRole_Level_Exp(roleID).Level, ProxyLogic.GetRolePormotionLevel(roleID));

    private IEnumerable<(int SkillID, int Level)> SkillLevelsOf(int roleID) =>
        SkillsOf(roleID).SelectMany(skill => skill.SkillIDs.Select(id => (id, LevelOf(roleID, skill))));

    private void RefreshSkillLevels()
    {
        _skillLevels.Clear();
        foreach (var (skillID, level) in OwnedRoles.SelectMany(role => SkillLevelsOf(role.roleID)))
        {
            _skillLevels[skillID] = level;
        }
    }

    private void EquipUnlockedPassives(int roleID)
    {
        foreach (var skillID in UnlockedPassives(roleID))
        {
            skillmentSystem.EquipBySystem(skillID);
        }
    }
}
