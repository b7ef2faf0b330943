/*
 * Shows the whole roster with one hero marked as chosen, and opens UIRoleView for a tapped card.
 * The click handlers added on load read _chosen only when they run, so OnOpenFunction must have
 * set it from the model by then. While the view is open, hero and piece messages and the closing
 * of other views redraw the roster around the same _chosen.
 */
namespace Game.Roles;

/// <summary>All heroes at a glance; a tap on one opens the hero screen. Nothing leads to it.</summary>
public sealed class UIRoleListView : UIBaseView<UIRoleListComponents, UIRoleModel>
{
    private RoleTableData _chosen = null!;

    protected override UIRoleModel DefaultModel => new(RoleProxy.GetInstance().CurrentRoleID, OpenSource.Collection);

    public override void Dismiss()
    {
        CloseSelf();
        MSG_UI_SWITCH_MAIN_TOGGLE.Post((int)MainTab.Role, 0);
    }

    protected override void OnLoadedFunction()
    {
        Ui.Roster.HasNews = SystemsManager.GetInstance().roleSystem.CanMerge;
        Ui.Roster.Cards.CardTapped.Add(card => OpenHero(card.RoleID));
        Ui.Collection.Clicked.Add(() => RoleFeatures.GetInstance().Collection.Open(_chosen.roleID));
    }

    protected override void OnOpenFunction()
    {
        _chosen = Model.FirstChoice;
        MSG_ROLE_OBTAIN_ROLE.Listen(OpenScope, _ => Refresh());
        MSG_ROLE_ADD_PIECE.Listen(OpenScope, (_, _) => Refresh());
        // Reacts to a closing view of any name, because the hero screen opened from here can
        // change levels and ownership.
        UIManager.GetInstance().OnViewClose.Add(OpenScope, _ => Refresh());
        Refresh();
        Ui.Roster.Cards.PlayEntrance();
    }

    private void Refresh() => Ui.Roster.Show(_chosen);

    private void OpenHero(int roleID)
    {
        _chosen = RoleTableDatas.GetInstance().roleTableDatas[roleID];
        Refresh();
        UIManager.GetInstance().Open<UIRoleView>(new UIRoleModel(roleID, OpenSource.Collection));
    }
}
