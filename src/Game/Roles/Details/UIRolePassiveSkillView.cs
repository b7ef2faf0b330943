/*
 * Lists the levels of one skill, marks those the hero has reached and names the condition for the
 * others. The model fixes hero, skill and level when the window opens; RefreshLocalizationFunction
 * looks the skill up by them, fills the header and has ShowStep draw a row per level.
 */
namespace Game.Roles;

/// <summary>Explains every level of a hero's skill, and what unlocks those not yet reached.</summary>
public sealed class UIRolePassiveSkillView : UIBaseView<UIRolePassiveSkillComponents, UIRoleSkillModel>
{
    public override UIModel CreateSample()
    {
        var role = RoleTableDatas.GetInstance().roleTableDatas[RoleSamples.Guest];
        return new UIRoleSkillModel(role.roleID, role.skillTableDatas[0].skillID, skillLv: 2);
    }

    protected override void OnOpenFunction() => Ui.List.Offset = Vector2.Zero;

    protected override void RefreshLocalizationFunction()
    {
        // A hero and skill that do not match a table entry leave nothing to explain, so the window
        // closes.
        if (RoleTableDatas.GetInstance().GetRoleSkillCellTableData(Model.RoleID, Model.SkillID) is not { } skill)
        {
            CloseSelf();
            return;
        }

        Ui.Icon.Show(skill.skillIcon);
        Ui.SkillName.Text = RoleTexts.SkillName(skill.skillID);
        Ui.SkillLevel.Text = UIHelper.FormatLevel(skill.ShownLevel(Model.SkillLv));
        Ui.Levels.Show(skill.level2UnlockConditions, (row, step) => ShowStep(row, step, SkillConfig.GetSkillData(skill.skillID)));
    }

    /// <summary>
    /// A condition of any other type gives an empty text.
    /// </summary>
    private static string ConditionOf(RoleSkillCondition step) => step.Type switch
    {
        eRoleRoleSkillUnlockConditionType.RoleLevel => Localization.Format("角色被动等级条件", step.Value),
        eRoleRoleSkillUnlockConditionType.RolePromotionLv => Localization.Format("角色被动星级条件", step.Value),
        _ => "",
    };

    private void ShowStep(UIRolePassiveSkillComponents.Step row, RoleSkillCondition step, SkillData? skill)
    {
        // At skill level 2 the steps for 1 and 2 are unlocked and step 3 shows its condition.
        var isUnlocked = Model.SkillLv >= step.SkillLevel;
        row.Plate.Show(isUnlocked ? "ui-item-epic" : "ui-item-common");
        row.Level.Text = UIHelper.FormatLevel(step.SkillLevel);
        // Without skill data the row remains, with a blank description.
        row.Description.Text = skill?.GetDescription(step.SkillLevel) ?? "";
        row.Description.Color = Theme.ColorOf(isUnlocked ? "ink-house" : "text-sub");
        UIHelper.SetText(row.Condition, isUnlocked ? "" : ConditionOf(step));
    }
}
