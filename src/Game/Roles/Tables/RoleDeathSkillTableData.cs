namespace Game.Roles;

/// <summary>A skill that a fallen hero leaves to those who fight next.</summary>
public sealed class RoleDeathSkillTableData(TableDatas.RowHandle row) : RoleSkillBaseTableData(
    row.Int("DeadSkill"),
    row.Int("DeadSkillHide"),
    row.Text("DeadSkillicon"),
    row.Ints("DeadSkillUnlock"),
    row.Ints("DeadSkillUnlockValue"))
{
    public override eRoleSkillType skillType => eRoleSkillType.DeathSkill;

    /// <summary>To how many of the following heroes it is carried over.</summary>
    public int transferTimes { get; } = row.Int("DeadSkillTransfer");
}
