/*
 * Reads one numbered set of passive-skill columns from a hero's row; number 2 reads
 * PassiveSkills2, PassiveSkills2hide, PassiveSkill2sicon, PassiveSkill2Unlock and
 * PassiveSkill2UnlockValue.
 */
namespace Game.Roles;

/// <summary>A skill that works while its hero fights.</summary>
public sealed class RolePassiveSkillTableData(TableDatas.RowHandle row, int number) : RoleSkillBaseTableData(
    row.Int($"PassiveSkills{number}"),
    row.Int($"PassiveSkills{number}hide"),
    row.Text($"PassiveSkill{number}sicon"),
    row.Ints($"PassiveSkill{number}Unlock"),
    row.Ints($"PassiveSkill{number}UnlockValue"))
{
    public override eRoleSkillType skillType => eRoleSkillType.PassiveSkill;
}
