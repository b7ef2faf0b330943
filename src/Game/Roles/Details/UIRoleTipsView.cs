/*
 * Shows a hero on a stage above a profile at the preview level, both filled in
 * RefreshLocalizationFunction by the role system that the model carries.
 */
namespace Game.Roles;

/// <summary>Previews a hero that a reward promises, fully grown.</summary>
public sealed class UIRoleTipsView : UIBaseView<UIRoleTipsComponents, UIRoleTipsModel>
{
    public override UIModel CreateSample() => new UIRoleTipsModel(RoleSamples.Guest, SystemsManager.GetInstance().roleSystem);

    /// <summary>
    /// The first argument must be a boxed int, the hero's id; null or another type throws.
    /// </summary>
    [Tips(UITipsType.RoleTips)]
    internal static void ShowTips(object?[] args) =>
        UIManager.GetInstance().Open<UIRoleTipsView>(new UIRoleTipsModel((int)args[0]!, SystemsManager.Current.roleSystem));

    protected override void RefreshLocalizationFunction()
    {
        // An unknown hero closes the window.
        if (Model.RoleSystem.tableDatas.GetRoleTableData(Model.RoleID) is not { } role)
        {
            CloseSelf();
            return;
        }

        Ui.Stage.Show(role.roleID);
        Ui.Profile.Show(Model.RoleSystem, role, UIRoleMsgsPanelView.Preview);
    }
}
