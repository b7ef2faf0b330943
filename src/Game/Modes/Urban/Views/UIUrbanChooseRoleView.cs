/// <summary>Picks who fights a monster of the map, in turn. The team is only kept when the battle is entered.</summary>
public sealed class UIUrbanChooseRoleView : UIBaseView<UIUrbanChooseRoleComponents, UIUrbanChooseRoleModel>
{
    private const int Places = UrbanActivatingChapterProxy.MaxRoleCount;

    private List<int> _team = [];

    private static UrbanActivatingChapterProxy Run => UrbanActivatingChapterProxy.GetInstance();

    public override UIModel CreateSample() => new UIUrbanChooseRoleModel(Rows<UrbanChapterItem>.All[0].Levels[0], itemID: 0);

    protected override void OnLoadedFunction()
    {
        Ui.Board.PlaceTapped.Add(Toggle);
        Ui.Board.Cards.CardTapped.Add(card => Toggle(card.RoleID));
        Ui.Enter.Clicked.Add(OnClickEnter);
    }

    protected override void OnOpenFunction()
    {
        Run.TrimDeadRoles();
        _team = Run.GetRoleIds();
        Refresh();
        Ui.Board.Cards.PlayEntrance();
    }

    private void Toggle(int roleID)
    {
        if (!_team.Remove(roleID) && _team.Count < Places && RoleProxy.GetInstance().IsOwnThisRole(roleID) && !Run.HasRoleDead(roleID))
        {
            _team.Add(roleID);
        }

        Refresh();
    }

    private void Refresh()
    {
        Ui.Board.ShowPlaces(_team, Places, numbered: Places);
        Ui.Board.Cards.Show([.. RoleRoster.ByGrowth().OrderBy(role => (!role.IsOwned, Run.HasRoleDead(role.RoleID)))], card =>
        {
            card.IsChosen = card.IsFighting = _team.Contains(card.State.RoleID);
            card.IsFallen = Run.HasRoleDead(card.State.RoleID);
        });
    }

    private void OnClickEnter()
    {
        Run.SaveToRts(_team);
        if (_team.Count == 0)
        {
            UICommonTools.ShowTips("主角替换提示文字");
            return;
        }

        MSG_GAMESTATE_GOTO_SLIME_WAR.Post(Model.LevelID, Model.ItemID, Run.GetRoleIds());
    }
}
