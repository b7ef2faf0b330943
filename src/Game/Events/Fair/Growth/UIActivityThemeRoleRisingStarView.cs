/*
 * Shows the special hero's growth beside the list of targets, and lets the player activate the
 * bonus of a target that has been reached. The growth is read from the role system in the model,
 * while activation goes to the rising star system of the theme. ShowTarget derives a row's look
 * and button from the target's status, and each activation is followed by a full refresh.
 */
using static Game.Events.Fair.ActivityThemeRoleRisingStarSystem;
using static Game.Events.Fair.ActivityThemeRoleRisingStarTableData;

namespace Game.Events.Fair;

/// <summary>The special hero and the targets set for it; each one reached can be turned into a bonus for the rest of the theme.</summary>
public sealed class UIActivityThemeRoleRisingStarView
    : UIBaseView<UIActivityThemeRoleRisingStarComponents, UIActivityThemeRoleRisingStarModel>
{
    public override UIModel CreateSample()
    {
        ThemeSamples.BeginRun();
        return new UIActivityThemeRoleRisingStarModel(
            ActivityThemeProxy.CurrentStorageHelper.SpecialRoleID, SystemsManager.GetInstance().roleSystem, "养成目标系统提示1");
    }

    protected override void OnLoadedFunction() => Ui.Help.Clicked.Add(() => UIManager.GetInstance().Open<UIRoleHelperView>());

    protected override void RefreshLocalizationFunction()
    {
        var (roles, roleID) = (Model.RoleSystem, Model.SpecialRoleID);
        Ui.Stand.Show(roleID, Model.TipsKey);
        Ui.Summary.Show(roles, roles.tableDatas.roleTableDatas[roleID], leastLevel: 1);
        Ui.Experience.Show(roles, roleID);
        // Targets are sorted by the value of their status and then by ID, so the order of the
        // members of eBuffStatus decides which group comes first.
        Ui.Targets.Show([.. Targets.OrderBy(GetBuffStatus).ThenBy(target => target.id)], ShowTarget);
    }

    private void ShowTarget(UIActivityThemeRoleRisingStarComponents.Target row, ActivityThemeRoleRisingStarTableData target)
    {
        var (status, attributeID) = (GetBuffStatus(target), target.attributeParametersMark.affectedAttributeID);
        var isStars = target.activeConditionType == eActiveConditionType.SpecialRoleUpgrade2GivenStar;
        row.Root.Name = $"Target{target.id}";
        row.Root.Means(status);
        row.Value.Text = $"{target.conditionArgs1}";
        row.Unit.Key = isStars ? "专属升星活动key8" : "fair_target_unit_level";
        row.Bonus.Text = $"{AttributeMsgTableData.GetName(attributeID)} {RoleTexts.SignedPercent(target.value)}";
        row.Goal.Format(target.descKey, target.conditionArgs1);
        row.Done.Active = status == eBuffStatus.Actived;
        row.Activate.Active = !row.Done.Active;
        row.Dot.ActiveValue = status == eBuffStatus.EnableActive;
        // Only a target that can be activated now has a working button, and the dot marks the same
        // case. The caption below reads Interactable, so it must be set after this.
        row.Activate.RestsFor(row.Dot.ActiveValue ? null : "rest_goal");
        row.Activate.Key = row.Activate.Interactable ? "fair_target_activate" : "fair_target_locked";
        // The handler captures the target, and sorting may give the row another one at the next
        // refresh, so it is set along with the row's content.
        row.Activate.Clicked.Set(() =>
        {
            SystemsManager_ActivityTheme.GetInstance().activityThemeRoleRisingStarBuffSystem.ActiveBuff(target);
            Ui.Stand.Stage.PlayLevelUp();
            // The new status can change the target's place in the list as well as its button, so
            // redrawing this row alone would not do.
            RefreshLocalizationFunction();
        });
    }
}
